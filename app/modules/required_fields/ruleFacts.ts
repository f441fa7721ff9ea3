import { getEdition } from '@/shared/edition';
import { isAtCounter } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import type { AppConfig } from '@/services/session/types';
import type { Edition } from '@/shared/domain/edition';
import type { FormValues } from '@/shared/domain/forms/formValues';

export type Field = keyof FormValues;

/** The facts on which the rules depend, besides the form's values. */
export interface RuleFacts {
  edition: Edition;
  isCounter: boolean;
  config: AppConfig | null;
}

/** The present facts. */
export const ruleFacts = (): RuleFacts => ({ edition: getEdition(), isCounter: isAtCounter(), config: useAuthStore.getState().config });
