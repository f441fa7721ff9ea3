import { StyleSheet, View } from 'react-native';
import { ShadowViewer, useForm, useFormValues } from '@/app/modules/form';
import { dayOfVisa } from '@/app/modules/required_fields';
import { useQuery } from '@/services/queryCache';
import { useAuthStore } from '@/services/session/store';
import { useToday } from '@/services/today';
import { isSpent } from '@/shared/domain/declarations/arrivalDays';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { getUniqueRefId } from '@/shared/domain/travellers/travellerReference';
import { endsBefore } from '@/shared/domain/visas/visaProgress';
import { strings } from '@/shared/i18n/catalogue';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { outdatedRecords } from '@/storage/outdatedRecords';
import { useApplications } from './VisaApplications';
import { VisaCard } from './VisaCard';
import { useValidApplications } from './visaReads';

interface EarlierApplicationsProps {
  applications: readonly VisaMovement[];
  note?: 'appliedAlready' | 'onlyForPassport';
}

/** Tells a traveller who is applying for a visa that they already have one or have applied for one, so that nobody pays twice for one journey. */
export const EarlierApplications = ({ applications, note = 'appliedAlready' }: EarlierApplicationsProps) => (
  <ShadowViewer title={strings('yourVisas')}>
    <View style={styles.note}>
      <InfoComponent type="NOTE" leftIcon="information-circle" text={strings(note)} />
    </View>
    {applications.map((item, index) => (
      <VisaCard key={item.key} item={item} isLast={index === applications.length - 1} namesPassport={note === 'onlyForPassport'} />
    ))}
  </ShadowViewer>
);

/** The traveller's visas that another declaration uses, and that last until this arrival. After that journey, only a visa with several entries counts. */
export function useDeclaredApplications() {
  const { profile } = useForm();
  const day = dayOfVisa(useFormValues('dateOfArrival'));
  const { data: free = [] } = useApplications();
  const today = useToday();
  const config = useAuthStore((state) => state.config);
  const applications = useValidApplications(profile);
  const isDeclared = (visa: VisaMovement) => !free.some(({ key }) => key === visa.key) && !endsBefore(visa, day) && !isSpent(visa, today, config);
  return { ...applications, data: applications.data?.filter(isDeclared) };
}

/**
 * The traveller's applications that the form can't use, as they name another passport or another name than the traveller has now. Nobody should learn
 * this only at the border, or pay again without knowing why.
 */
export function useOutdatedApplications() {
  const { profile } = useForm();
  const readOutdated = async () => (await outdatedRecords(profile!)).visas;
  return useQuery({ queryKey: ['outdatedRecords', getUniqueRefId(profile)], queryFn: readOutdated, enabled: Boolean(profile) });
}

const styles = StyleSheet.create({ note: { paddingHorizontal: 16, paddingTop: 8 } });
