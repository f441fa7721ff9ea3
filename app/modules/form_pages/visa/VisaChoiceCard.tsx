import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { ChoiceCard } from './ChoiceCard';

interface VisaChoiceCardProps {
  title?: string;
  description?: string;
  /** The length of stay. */
  length?: string;
  isSelected: boolean;
  isLast?: boolean;
  /** Whether the card stands for a visa that the traveller already holds. Then the logo of the e-Visa shows which visas are meant. */
  isValidVisa?: boolean;
  onPress: () => void;
}

/** A card for an entry without a new visa. */
export const VisaChoiceCard = ({ length, isValidVisa, ...card }: VisaChoiceCardProps) => (
  <ChoiceCard {...card} facts={length}>
    {isValidVisa && (
      <View style={styles.eVisa}>
        <Picture alt="e-Visa" source={IMAGES.E_VISA} style={styles.logo} />
        <Text style={styles.extension}>{strings('orExtendOfStay')}</Text>
      </View>
    )}
  </ChoiceCard>
);

const styles = StyleSheet.create({
  eVisa: { ...STYLES.rows, gap: 8 },
  logo: { width: 28, height: 20 },
  extension: { fontSize: THEME.FONT_P, color: THEME.DARK_BLUE_LABEL },
});
