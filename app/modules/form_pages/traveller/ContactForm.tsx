import { FormPhone, ManualText, ShadowViewer, useForm } from '@/app/modules/form';
import { OccupationRows } from './OccupationRows';
import { strings } from '@/shared/i18n/catalogue';

/** The traveller's occupation, and the number by which the declaration can be found. A group needn't name an occupation. */
export function ContactForm() {
  return (
    <ShadowViewer>
      <OccupationRows required={!useForm().isGroup} />
      <ManualText label={strings('Contactnumber')} />
      <FormPhone />
    </ShadowViewer>
  );
}
