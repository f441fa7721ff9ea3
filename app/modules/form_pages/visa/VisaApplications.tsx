import { StyleSheet, View } from 'react-native';
import { ShadowViewer, useForm, useFormValues } from '@/app/modules/form';
import { dayOfVisa } from '@/app/modules/required_fields';
import { useEdition } from '@/shared/edition';
import { useAuthStore } from '@/services/session/store';
import { useToday, useTodayKey } from '@/services/today';
import { hasEnded } from '@/shared/domain/declarations/arrivalDays';
import { getUniqueRefId } from '@/shared/domain/travellers/travellerReference';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { getVisaStatusText } from '@/shared/domain/statuses/statusLabels';
import { endsBefore } from '@/shared/domain/visas/visaProgress';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { textOn } from '@/shared/ui/theme/contrast';
import { getVisaStatusColor } from '@/shared/ui/theme/statusColors';
import { STYLES } from '@/shared/ui/theme/styles';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { readDay } from '@/shared/utilities/dates';
import { toSQLDate } from '@/shared/utilities/dateTexts';
import { outdatedRecords } from '@/storage/outdatedRecords';
import { useQuery } from '@/services/queryCache';
import { ChoiceCard } from './ChoiceCard';
import { useOwnApplication } from './usePreselection';
import { useVisaChoice } from './useVisaChoice';
import { chooseApplication } from './visaChoices';
import { useFetchVisaOnlineDetail, useValidApplications } from './visaReads';

interface VisaCardProps {
  item: VisaMovement;
  is_selected?: boolean;
  isLast: boolean;
  /** Whether the card says for which passport the visa is. */
  namesPassport?: boolean;
  /** Without this function the card only informs. */
  onPress?: () => void;
}

/** A visa application that the traveller made earlier. */
function VisaCard({ item, is_selected = false, isLast, namesPassport, onPress }: VisaCardProps) {
  const { language } = useHookLanguage();
  const colour = getVisaStatusColor(item.status);
  const day = toSQLDate(readDay(item.intendedDateOfEntryKey, item.intendedDateOfEntry), true, language === 'kh');
  const facts = [
    ...(namesPassport ? [`${withColon(strings('passportNo'))}${item.passportNumber ?? '-'}`] : []),
    `${withColon(strings('IntendedDateOfEntry'))}${day || '-'}`,
  ];
  return (
    <ChoiceCard
      title={`${withColon(strings('VisaType'))}${item.visaType?.code || '-'}`}
      facts={facts.join('\n')}
      isSelected={is_selected}
      isLast={isLast}
      onPress={onPress}
      badge={
        <View style={[styles.status, { backgroundColor: colour }]}>
          <Text weight="semi" style={[styles.statusText, { color: textOn(colour) }]}>
            {getVisaStatusText(item.status)}
          </Text>
        </View>
      }
    />
  );
}

/** The traveller's own visa applications that they can use to enter. */
export function useApplications() {
  const { profile } = useForm();
  const day = dayOfVisa(useFormValues('dateOfArrival'));
  const isOff = useAuthStore(({ config }) => Boolean(config?.disable_visa_online));
  const applications = useFetchVisaOnlineDetail(getUniqueRefId(profile), useTodayKey(), !isOff);
  return { ...applications, data: applications.data?.filter((visa) => !endsBefore(visa, day)) };
}

/** The traveller's visas that another declaration uses, for a journey that isn't over, and that last until this arrival. */
export function useDeclaredApplications() {
  const { profile } = useForm();
  const day = dayOfVisa(useFormValues('dateOfArrival'));
  const { data: free = [] } = useApplications();
  const today = useToday();
  const config = useAuthStore((state) => state.config);
  const applications = useValidApplications(profile);
  const isDeclared = (visa: VisaMovement) =>
    !free.some(({ key }) => key === visa.key) && !endsBefore(visa, day) && !hasEnded({ dateArrivalKey: visa.intendedDateOfEntryKey }, today, config);
  return { ...applications, data: applications.data?.filter(isDeclared) };
}

export function VisaApplications({ applications }: { applications: readonly VisaMovement[] }) {
  const { visaOption } = useFormValues('visaOption');
  const choose = useVisaChoice();
  const edition = useEdition();
  useOwnApplication(applications);
  return (
    <ShadowViewer title={strings('yourVisas')}>
      {applications.map((item, index) => (
        <VisaCard
          key={item.key}
          item={item}
          is_selected={visaOption?.visaDetailKey === item.key}
          isLast={index === applications.length - 1}
          onPress={() => choose(chooseApplication(item, edition))}
        />
      ))}
    </ShadowViewer>
  );
}

/**
 * The traveller's applications that the form can't use, as they name another passport or another name than the traveller has now. Nobody should learn
 * this only at the border, or pay again without knowing why.
 */
export function OutdatedApplications() {
  const { profile } = useForm();
  const { data } = useQuery({ queryKey: ['outdatedRecords', getUniqueRefId(profile)], queryFn: () => outdatedRecords(profile!), enabled: Boolean(profile) });
  return !!data?.visas.length && <EarlierApplications applications={data.visas} note="onlyForPassport" />;
}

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

const styles = StyleSheet.create({
  note: { paddingHorizontal: 16, paddingTop: 8 },
  status: { ...STYLES.center, marginLeft: 'auto', paddingHorizontal: 10, paddingVertical: 2, borderRadius: THEME.RADIUS_BUTTON },
  statusText: { fontSize: THEME.FONT_S },
});
