import { keepDraft, readDraft } from '@/app/modules/form';
import { useAuthStore } from '@/services/session/store';
import type { ApplyArrivalParams } from '@/shared/routes';

/**
 * Which declaration a form has made. The form may end at any moment: whoever
 * begins again for the same traveller goes on with that one, and whoever opens
 * it from a list finds what was typed and not saved.
 */

const begunBy = (form: string) => `begun:${form}`;
const formOf = (headerKey: string) => `form:${headerKey}`;

/** Names the form on the device. A counter keeps nothing of the travellers who pass; a phone on the airport's network does. */
export function formName({ formKey, is_copy, selectedProfileKey }: ApplyArrivalParams): string | undefined {
  if (useAuthStore.getState().config?.is_counter || !(formKey || selectedProfileKey)) return undefined;
  const { form } = (formKey && !is_copy ? readDraft(formOf(formKey)) : {}) as { form?: string };
  return form ?? ['arrival', is_copy && 'copy', formKey, selectedProfileKey].filter(Boolean).join(':');
}

export const begunDeclaration = (form: string): string | undefined => (readDraft(begunBy(form)) as { headerKey?: string }).headerKey;

export function rememberDeclaration(form: string, headerKey: string): void {
  if (begunDeclaration(form) === headerKey) return;
  keepDraft(begunBy(form), { headerKey });
  keepDraft(formOf(headerKey), { form });
}
