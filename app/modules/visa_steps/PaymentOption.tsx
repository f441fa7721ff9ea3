/*
 * Turns each payment method into a choice card and reports a press through `onSelect`. The
 * selection itself is held by the caller.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { type PaymentOption as Method } from '@/shared/domain/paymentOptions';
import { strings } from '@/shared/i18n/catalogue';
import { IMAGES } from '@/shared/ui/images';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { ChoiceCard } from './ChoiceCard';

interface PaymentOptionProps {
  methods: readonly Method[];
  /**
   * Only the key is compared, so the selected object need not be the same one as in `methods`.
   */
  selected: { key?: string | null } | null | undefined;
  onSelect: (method: Method) => void;
}

/** The ways to pay. */
export const PaymentOption = ({ methods, selected, onSelect }: PaymentOptionProps) =>
  methods.map((method, index) => {
    // With `code1` the translated text is the title; without it the plain name serves as the
    // label. One bank gives its logo and the name beside it, three banks give three logos without
    // a name, and an empty list gives no row at all.
    const { key, name, banks, code1, code2 } = method;
    return (
      <ChoiceCard
        key={key}
        label={code1 ? undefined : name}
        title={code1 && strings(code1)}
        description={code2 && strings(code2)}
        isSelected={selected?.key === key}
        isLast={index === methods.length - 1}
        onPress={() => onSelect(method)}
      >
        {banks.length > 0 && (
          <View style={styles.logos}>
            {banks.map((bank) => (
              <Image key={bank} source={IMAGES[bank]} contentFit="contain" style={styles.logo} />
            ))}
            {/* A wallet is known by its name; the others stand for several cards. */}
            {banks.length === 1 && <Text weight="semi">{name}</Text>}
          </View>
        )}
      </ChoiceCard>
    );
  });

const styles = StyleSheet.create({
  logos: { ...STYLES.rows, gap: 12 },
  logo: { width: 40, height: 24 },
});
