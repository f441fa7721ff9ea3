import { FormPhone, ManualText, ShadowViewer } from '@/app/modules/form';
import { OccupationRows } from '@/app/modules/travel_sections';
import { strings } from '@/shared/i18n/catalogue';

/** What the traveller does, and where they can be reached. */
export const ContactForm = () => (
  <ShadowViewer>
    <OccupationRows />
    <ManualText label={strings('Contactnumber')} />
    <FormPhone />
  </ShadowViewer>
);
