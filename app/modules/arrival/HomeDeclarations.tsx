/*
 * Shows a few upcoming declarations and a few drafts on the home screen, each under a heading that
 * leads to the longer list. Three subscriptions feed it: one for upcoming ones, one for drafts,
 * and one that asks for a single declaration of whatever status to learn whether there are any.
 * Until all three have answered, the children are held back too and at most the notice about a
 * full device is shown. While a deletion is being processed, an overlay lies over the rest.
 */
import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { RecordsHeading } from '@/app/modules/records';
import { useSubscribeVisaArrival } from '@/app/modules/visa';
import { useEdition } from '@/shared/edition';
import { useListArrival } from '@/services/records/listStore';
import { ownAccountOf } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { STATUS_OBJ_V2 } from '@/shared/domain/statuses';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { LoadingOverlay } from '@/shared/ui/AbsoluteLoading';
import { InfoComponent } from '@/shared/ui/InfoComponent';
import { useRoomStore } from '@/storage/store';
import { useHookSnapshotCamArrivalMovement } from '@/storage/sync/useSnapshotBackground';
import { ArrivalCard } from './ArrivalCard';
import { useExpiryKey } from './useExpiryKey';
import { useSubscribeArrival } from './useSubscribeArrival';

const { ACTIVE, PENDING, IN_REVIEW, SUBMITTED } = STATUS_OBJ_V2;

/** Planes are late, and some land after midnight: the code of a declaration counts for so many days. */
const DAYS_AFTER_ARRIVAL = 3;

/** The declarations that a traveller needs next, and the way to all of them. What comes below waits until they are there. */
export function HomeDeclarations({ children }: PropsWithChildren) {
  const navigation = useNavigation<Navigation>();
  const edition = useEdition();
  // Stands above the early return further down, like the other hooks, because React needs the same
  // hooks in the same order on each render.
  useHookSnapshotCamArrivalMovement(useAuthStore(ownAccountOf));
  const isDeleting = useListArrival(({ processing }) => processing);

  const expiryKey = useExpiryKey(DAYS_AFTER_ARRIVAL);
  // At most three, and the comparison is strict: a declaration whose dateArrivalKey equals
  // expiryKey is left out.
  const upcoming = useSubscribeArrival({ status_keys: [ACTIVE.key, SUBMITTED.key, IN_REVIEW.key] }, 3, ['dateArrivalKey', '>', expiryKey]);
  const drafts = useSubscribeArrival({ status_key: PENDING.key }, 2);
  const any = useSubscribeArrival({}, 1);
  // The visa of a draft may be paid for by now.
  const newest = edition === 'global' ? drafts?.[0] : undefined;
  // Called on each render, with undefined for both keys when the edition is not global or there is
  // no draft, since a hook can't be put inside a condition.
  useSubscribeVisaArrival(newest?.visa_key, newest?.headerKey);
  const isFull = useRoomStore((state) => state.isFull);
  const notice = isFull && (
    <View style={styles.notice}>
      <InfoComponent type="WARNING" leftIcon="information-circle" text={strings('deviceFull')} />
    </View>
  );
  // An empty list passes this test, as an empty array is truthy; undefined alone means still
  // waiting. With no declarations at all the children therefore do appear.
  if (!upcoming || !drafts || !any) return notice;

  // Both ways carry the same title and status filter; outside the global edition the tab is opened
  // instead, with is_home added.
  const openDrafts = () => {
    const list = { title: strings('myEArrivalDrafts'), filterOption: { status_key: PENDING.key } };
    if (edition === 'global') openRoute(navigation, 'LIST_ARRIVAL', list);
    else openRoute(navigation, 'ARRIVAL_TAB', { ...list, is_home: true });
  };

  // The drafts get their own heading when upcoming ones stand above them. With 0 upcoming and 2
  // drafts, the general heading comes directly before the drafts.
  return (
    <>
      {notice}
      {any.length > 0 && (
        <RecordsHeading
          title={strings('MyEArrivalDeclarations')}
          onAll={() => openRoute(navigation, 'ARRIVAL_TAB', { title: strings('MyEArrivalDeclarations') })}
        />
      )}
      {upcoming.map((item) => (
        <ArrivalCard key={item.key} item={item} />
      ))}
      {upcoming.length > 0 && drafts.length > 0 && <RecordsHeading title={strings('myEArrivalDrafts')} onAll={openDrafts} />}
      {drafts.map((item) => (
        <ArrivalCard key={item.key} item={item} />
      ))}
      {children}
      {isDeleting && <LoadingOverlay />}
    </>
  );
}

const styles = StyleSheet.create({ notice: { marginTop: 12, marginHorizontal: 12 } });
