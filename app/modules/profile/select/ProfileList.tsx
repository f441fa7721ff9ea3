import type { FlashListProps } from '@shopify/flash-list';
import { strings } from '@/shared/i18n/catalogue';
import { EmptyScreen } from '@/shared/ui/lists/EmptyScreen';
import { ListLoadingFooter } from '@/shared/ui/lists/ListLoadingFooter';
import { MyFlashList } from '@/shared/ui/lists/MyFlashList';
import type { ProfileRow } from '@/storage/tables/profiles';
import { useSelectProfile } from '../group/multiSelection';
import { useSelection } from './selection';
import type { useSubscribeProfiles } from './useSubscribeProfiles';

interface ProfileListProps extends Pick<FlashListProps<ProfileRow>, 'renderItem' | 'ListHeaderComponent'> {
  /** Says why the list is empty, if the account has other profiles. */
  emptyTitle?: string;
  profiles: ReturnType<typeof useSubscribeProfiles>;
}

/** The account's profiles. Scrolling to the end loads another page. */
export const ProfileList = ({ profiles: { list, isLoadingMore }, emptyTitle, ...rest }: ProfileListProps) => (
  <MyFlashList
    {...list}
    {...rest}
    ListEmptyComponent={<ProfileListEmptyState title={emptyTitle} canAdd={Boolean(rest.ListHeaderComponent)} />}
    ListFooterComponent={<GroupListLoadingFooter loadingMore={isLoadingMore} />}
  />
);

/** Leaves room below the last row for the bar at the foot of the screen. */
function GroupListLoadingFooter({ loadingMore }: { loadingMore: boolean }) {
  const hasMembers = useSelectProfile(({ profileVisaOption }) => profileVisaOption.length > 0);
  const hasTicks = useSelection(({ selectedItemKeys }) => selectedItemKeys.length > 0);
  return <ListLoadingFooter loadingMore={loadingMore} height={hasMembers ? 225 : hasTicks ? 160 : undefined} />;
}

/** The empty list. It explains how to add a profile, if that is possible here. */
const ProfileListEmptyState = ({ title = strings('noProfile'), canAdd }: { title?: string; canAdd: boolean }) => (
  <EmptyScreen
    noBackground
    title={title}
    description={canAdd ? `${strings('pleasePress')} "${strings('addNewProfile')}" ${strings('toCreateProfile')}` : undefined}
  />
);
