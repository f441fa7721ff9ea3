import { useNavigation } from '@react-navigation/native';
import { ADD_MENU, onCreateArrival } from '@/app/modules/start';
import { strings } from '@/shared/i18n/catalogue';
import type { Navigation } from '@/shared/routes';
import { Button } from '@/shared/ui/buttons/Button';
import { EmptyScreen } from '@/shared/ui/lists/EmptyScreen';

/** Stands in an empty list of declarations, and begins one. */
export function NoArrivals() {
  const navigation = useNavigation<Navigation>();
  return (
    <EmptyScreen noBackground title={strings('noArrivals')} description={strings('applyEArrivalDes')}>
      <Button label={strings('applyEArrival')} onPress={() => onCreateArrival(ADD_MENU.INDIVIDUAL_ARRIVAL, navigation)} style={{ marginTop: 8 }} />
    </EmptyScreen>
  );
}
