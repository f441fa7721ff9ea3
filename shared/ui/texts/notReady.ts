import { isOneOf, type Status, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { THEME } from '../theme/theme';

/** The sign beside a group's member who has no code yet: a clock while the officers check their visa, otherwise a warning that something must be done. */
export const notReadySign = (status: Status | null | undefined) =>
  isOneOf(status, STATUS_OBJ_V2.IN_REVIEW) ? ({ name: 'time', color: THEME.LINK } as const) : ({ name: 'alert-circle', color: THEME.RED } as const);
