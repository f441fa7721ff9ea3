import { View } from 'react-native';
import { ShadowViewer, useForm, useFormValues } from '@/app/modules/form';
import { dayOfVisa } from '@/app/modules/required_fields';
import { useEdition } from '@/shared/edition';
import { useAuthStore } from '@/services/session/store';
import { useTodayKey } from '@/services/today';
import { getUniqueRefId } from '@/shared/domain/travellers/travellerReference';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { endsBefore } from '@/shared/domain/visas/visaProgress';
import { strings } from '@/shared/i18n/catalogue';
import { useOwnApplication } from './usePreselection';
import { useVisaChoice } from './useVisaChoice';
import { VisaCard } from './VisaCard';
import { chooseApplication } from './visaChoices';
import { useFetchVisaOnlineDetail } from './visaReads';

/** The traveller's own visa applications that they can use to enter. */
export function useApplications() {
  const { profile } = useForm();
  const day = dayOfVisa(useFormValues('dateOfArrival'));
  const isOff = useAuthStore(({ config }) => Boolean(config?.disable_visa_online));
  const applications = useFetchVisaOnlineDetail(getUniqueRefId(profile), useTodayKey(), !isOff);
  return { ...applications, data: applications.data?.filter((visa) => !endsBefore(visa, day)) };
}

export function VisaApplications({ applications }: { applications: readonly VisaMovement[] }) {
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
