/*
 * Fills the place of an empty list with a text and a button; VisaOnlineList passes it on only when
 * no search text is set.
 */
import { useNavigation } from '@react-navigation/native';
import { ADD_MENU, onCreateArrival } from '@/app/modules/start';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation } from '@/shared/routes';
import { Button } from '@/shared/ui/buttons/Button';
import { EmptyScreen } from '@/shared/ui/lists/EmptyScreen';

/** Shown in an empty list of visa applications, with a button that begins one. */
export function NoVisas() {
  const navigation = useNavigation<Navigation>();
  // The button opens no route itself but hands the menu entry for an individual visa to
  // onCreateArrival, together with this screen's navigation.
  return (
    <EmptyScreen noBackground title={strings('noVisas')} description={strings('ApplyvisaonlineDes')}>
      <Button label={strings('Applyvisaonline')} onPress={() => onCreateArrival(ADD_MENU.INDIVIDUAL_VISA, navigation)} style={{ marginTop: 8 }} />
    </EmptyScreen>
  );
}
