/*
 * Lists the applications as cards of one radio group. A press turns the application into form
 * values with chooseApplication, and the card whose key equals the stored visaDetailKey shows as
 * selected.
 */
import { View } from 'react-native';
import { ShadowViewer, useFormValues } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { strings } from '@/shared/i18n/catalogue';
import { useOwnApplication } from './usePreselection';
import { useVisaChoice } from './useVisaChoice';
import { VisaCard } from './VisaCard';
import { chooseApplication } from './visaChoices';

/** The traveller's own visa applications that they can use to enter. */
export function VisaApplications({ applications }: { applications: readonly VisaMovement[] }) {
  // The selection is read from the form, not kept here, so choosing another kind of visa elsewhere
  // on the page also deselects these cards.
  const { visaOption } = useFormValues('visaOption');
  const choose = useVisaChoice();
  const edition = useEdition();
  useOwnApplication(applications);
  return (
    <ShadowViewer title={strings('yourVisas')}>
      <View role="radiogroup" aria-label={strings('yourVisas')}>
        {applications.map((item, index) => (
          <VisaCard
            key={item.key}
            item={item}
            is_selected={visaOption?.visaDetailKey === item.key}
            isLast={index === applications.length - 1}
            onPress={() => choose(chooseApplication(item, edition))}
          />
        ))}
      </View>
    </ShadowViewer>
  );
}
