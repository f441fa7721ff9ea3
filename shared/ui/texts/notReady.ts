import { isOneOf, type Status, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { THEME } from '../theme/theme';

/** The sign beside somebody of a group who has no code yet: officers look at their visa, or something is to be done. */
export const notReadySign = (status: Status | null | undefined) =>
  isOneOf(status, STATUS_OBJ_V2.IN_REVIEW) ? ({ name: 'time', color: THEME.LINK } as const) : ({ name: 'alert-circle', color: THEME.RED } as const);
