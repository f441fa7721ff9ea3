import { useNavigation } from '@react-navigation/native';
import { NewestRecords, RecordsHeading } from '@/app/modules/record_cards';
import { useSubscribeVisaArrival } from '@/app/modules/visa';
import { useDataStore } from '@/services/records/listStore';
import { useValidFrom } from '@/services/records/validity';
import { useToday } from '@/services/today';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { useEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type Navigation, openRoute } from '@/shared/routes';
import { LoadingOverlay } from '@/shared/ui/screen/AbsoluteLoading';
import { Drawn } from '@/shared/ui/screen/Drawn';
import { daysBetween, numberToDate } from '@/shared/utilities/dates';
import { CamArrivalMovementDAO } from '@/storage/DBLocal';
import type { ArrivalRow } from '@/storage/tables/camArrivalMovement';
import { useRows } from '@/storage/useRows';
import { ArrivalCard } from './cards/ArrivalCard';
import { HANDED_IN } from './arrivalTabs';
import { useReplaced } from './cards/useReplaced';
import { useSubscribeArrival } from './useSubscribeArrival';

const { ACTIVE, PENDING, IN_REVIEW, REJECTED, SUBMITTED } = STATUS_OBJ_V2;

/** The declarations that the traveller has begun but not handed in. */
export function MyEArrivalDraftsSection() {
  const navigation = useNavigation<Navigation>();
  const isGlobal = useEdition() === 'global';
  useHookLanguage();
  const drafts = useSubscribeArrival({ status_key: PENDING.key }, { take: 3, orderBy: 'created_at' }) ?? [];
  const [newest] = drafts;
  // Follows the visa of the newest draft: once the visa is paid for, the declaration is no longer a draft.
  const followed = isGlobal ? newest : undefined;
  useSubscribeVisaArrival(followed?.visa_key, followed?.headerKey);

  const title = strings('myEArrivalDrafts');
  const openAll = () => {
    const list = { title, filterOption: { status_key: PENDING.key } };
    if (isGlobal) openRoute(navigation, 'LIST_ARRIVAL', list);
    else openRoute(navigation, 'ARRIVAL_TAB', { ...list, is_home: true });
  };
  return (
    <NewestRecords title={title} count={drafts.length} onAll={openAll}>
      {newest && <ArrivalCard item={newest} />}
    </NewestRecords>
  );
}

/** The keys of declarations with a traveller who was refused or not paid for. The others of a group may have their codes already. */
function useUnsettledHeaders(): ReadonlySet<string | null> {
  const travellers = useRows(CamArrivalMovementDAO, {
    where: [
      ['isHeader', '=', false],
      ['isDeleted', '!=', true],
      ['status_key', 'in', [PENDING.key, REJECTED.key]],
    ],
  });
  return new Set(travellers?.map(({ headerKey }) => headerKey));
}

/** The declarations that are needed next. A family at the border finds all its codes here. */
export function MyEArrivalDeclarationsSection() {
  const navigation = useNavigation<Navigation>();
  useHookLanguage();
  const isMainland = useEdition() === 'mainland';
  const isDeleting = useDataStore(({ processing }) => processing);
  const firstDay = useValidFrom();
  const today = useToday();
  const valid =
    useSubscribeArrival(
      { status_keys: [ACTIVE.key, SUBMITTED.key, IN_REVIEW.key, REJECTED.key] },
      { where: [['dateArrivalKey', '>=', firstDay]], orderBy: 'dateArrivalKey', descending: false },
    ) ?? [];
  // Somebody who lands after midnight needs yesterday's code, not the code of the next journey.
  const distance = ({ dateArrivalKey }: ArrivalRow) => Math.abs(daysBetween(numberToDate(dateArrivalKey) ?? today, today));
  // Of two for the same day, the one with the present passport counts at the border.
  const replaced = useReplaced(valid);
  const byDistance = valid.toSorted((one, other) => distance(one) - distance(other) || Number(replaced.has(one.key)) - Number(replaced.has(other.key)));
  const waiting = useUnsettledHeaders();
  const isWaiting = ({ key, status_key }: ArrivalRow) => status_key === REJECTED.key || waiting.has(key);
  // What somebody has to act on comes first, and takes no place away from the codes.
  const shown = [...byDistance.filter(isWaiting), ...byDistance.filter((row) => !isWaiting(row)).slice(0, 3)];
  const openAll = () =>
    openRoute(navigation, 'ARRIVAL_TAB', {
      title: strings('SubmittedDeclarations2'),
      filterOption: { status_keys: HANDED_IN },
      is_home: isMainland,
    });
  return (
    <>
      {shown.length > 0 && <RecordsHeading title={strings('MyEArrivalDeclarations')} onAll={openAll} />}
      {shown.map((item) => (
        <Drawn key={item.key} of={item}>
          <ArrivalCard item={item} expire_date_key={firstDay} />
        </Drawn>
      ))}
      {isDeleting && <LoadingOverlay />}
    </>
  );
}
