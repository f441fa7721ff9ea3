import { FormPhone, ManualText, ShadowViewer, useForm } from '@/app/modules/form';
import { OccupationRows } from './OccupationRows';
import { strings } from '@/shared/i18n/catalogue';

/** The traveller's occupation, and how to reach them. A group may leave these fields empty. */
export function ContactForm() {
  const required = !useForm().isGroup;
  return (
    <ShadowViewer>
      <OccupationRows required={required} />
      <ManualText label={strings('Contactnumber')} />
      <FormPhone required={required} />
    </ShadowViewer>
  );
}
