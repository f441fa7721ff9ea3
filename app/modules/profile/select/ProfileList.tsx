import type { FlashListProps } from '@shopify/flash-list';
import { strings } from '@/shared/i18n/catalogue';
import { EmptyScreen } from '@/shared/ui/EmptyScreen';
import { ListLoadingFooter } from '@/shared/ui/ListLoadingFooter';
import { MyFlashList } from '@/shared/ui/MyFlashList';
import type { ProfileRow } from '@/storage/tables/profiles';
import { useSelectProfile } from '../group/multiSelection';
import type { useProfileList } from './useProfileList';

/** The panel of chosen members is so high. */
const UNDER_MEMBERS = 225;

interface ProfileListProps extends Pick<FlashListProps<ProfileRow>, 'renderItem' | 'ListHeaderComponent'> {
  profiles: ReturnType<typeof useProfileList>;
}

/** The account's profiles, a page more with every fling. */
export function ProfileList({ profiles: { list, isLoadingMore }, ...rest }: ProfileListProps) {
  const isChoosing = useSelectProfile((members) => members.length > 0);
  const footer = <ListLoadingFooter loadingMore={isLoadingMore} height={isChoosing ? UNDER_MEMBERS : undefined} />;
  return <MyFlashList {...list} {...rest} ListEmptyComponent={NoProfiles} ListFooterComponent={footer} />;
}

/** Says how the first profile is made. */
const NoProfiles = () => (
  <EmptyScreen noBackground title={strings('noProfile')} description={`${strings('pleasePress')} "${strings('addNewProfile')}" ${strings('toCreateProfile')}`} />
);
