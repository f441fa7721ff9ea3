/*
 * Shows a picture card with two buttons and a badge on its corner. The first button starts an
 * individual visa application, the second opens the tutorial, and both work with the same
 * navigation object.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { ADD_MENU, onCreateArrival } from '@/app/modules/start';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { Button } from '@/shared/ui/buttons/Button';
import { PictureCard } from '@/shared/ui/pictures/PictureCard';
import { VisaBadge } from './VisaBadge';

/** Cards that lead to a visa application and to information about visas. */
export function VisaSection() {
  const navigation = useNavigation<Navigation>();
  // This plain view is the frame from which the absolutely placed badge is measured. The badge
  // comes after the card, so it is painted on top of it.
  return (
    <View>
      <PictureCard image="VISA_SECTION" imagePosition="top right" title={strings('instructions2')} description={strings('DravelinDes')}>
        <View style={styles.buttons}>
          <Button label={strings('Applyvisaonlinenow')} onPress={() => onCreateArrival(ADD_MENU.INDIVIDUAL_VISA, navigation)} style={styles.main} />
          <Button kind="quiet" label={strings('LearnMore')} onPress={() => openRoute(navigation, 'TUTORIAL')} />
        </View>
      </PictureCard>
      <VisaBadge />
    </View>
  );
}

/**
 * `main` takes the width that the quiet button leaves free.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  main: { flexGrow: 1, flexShrink: 1 },
});
