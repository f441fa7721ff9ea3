import type { Edition } from '@/shared/domain/edition';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { getArrivalStatusText } from '@/shared/domain/statuses/statusLabels';
import { strings } from '@/shared/i18n/catalogue';
import { getArrivalStatusColor } from '../theme/statusColors';
import { THEME } from '../theme/theme';

/** The text and colour of a declaration's status, for a `StatusChip`. After the journey the stored status doesn't change, so `expired` decides. */
export const arrivalChip = (status: ArrivalMovement['status'], edition: Edition, expired: boolean) =>
  expired ? { text: strings('Expired'), color: THEME.RED } : { text: getArrivalStatusText(status), color: getArrivalStatusColor(status, edition) };
