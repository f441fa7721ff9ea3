import { FormPhone, ManualText, ShadowViewer, useForm } from '@/app/modules/form';
import { OccupationRows } from './OccupationRows';
import { strings } from '@/shared/i18n/catalogue';

/** What the traveller does, and where they can be reached. A group needn't say it. */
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
