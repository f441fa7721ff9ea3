import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RouteParameters } from '@/shared/routes';
import { ApplyVisaScreen } from './ApplyVisaScreen';

/**
 * Route "APPLY_VISA_FORM": the visa application of one traveller, or of travellers who were chosen together. With another application the form starts
 * again.
 */
export function ApplyVisaContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'APPLY_VISA_FORM'>>();
  const { visaHeaderKey, is_copy, selectedProfileKey, group_members } = params;
  return <ApplyVisaScreen key={[visaHeaderKey, is_copy, selectedProfileKey].join()} isOfGroup={Boolean(group_members?.length)} {...params} />;
}

/** Route "APPLY_GROUP_VISA_FORM": the application of people who travel together. */
export function ApplyGroupVisaContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'APPLY_GROUP_VISA_FORM'>>();
  return <ApplyVisaScreen key={params?.visaHeaderKey} isOfGroup {...params} />;
}
