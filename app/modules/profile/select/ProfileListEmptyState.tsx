import { strings } from '@/shared/i18n/catalogue';
import { EmptyScreen } from '@/shared/ui/EmptyScreen';

/** Says how the first profile is made. */
export const ProfileListEmptyState = () => (
  <EmptyScreen noBackground title={strings('noProfile')} description={`${strings('pleasePress')} "${strings('addNewProfile')}" ${strings('toCreateProfile')}`} />
);
