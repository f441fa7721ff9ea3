import { keepDraft, readDraft } from '@/app/modules/form';
import type { ArrivalFormSave } from '@/services/records/formSaves';
import { useAuthStore } from '@/services/session/store';
import type { ArrivalMovementSet } from '@/shared/domain/builders/arrivalBuild';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import type { ApplyArrivalParams } from '@/shared/routeParameters/declarations';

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

/** The records of a declaration with little more than their keys: a save that gets them writes the same ones again. */
export type BegunRows = Pick<ArrivalFormSave, 'arrivalHeader' | 'arrivalDetail' | 'visaHeader' | 'visaDetail'>;

const keysOf = ({ key, headerKey }: ArrivalMovement) => ({ key, headerKey });
const visaKeysOf = ({ key, headerKey, arrival_header_key, visaOption }: VisaMovement) => ({ key, headerKey, arrival_header_key, visaOption });

export const begunDeclaration = (form: string): BegunRows | undefined => (readDraft(begunBy(form)) as { rows?: BegunRows }).rows;

/** To be called before the records are written: they may reach the server after the form has ended. */
export function rememberDeclaration(form: string, { arrivalHeader, arrivalDetail, visaHeader, visaDetail }: ArrivalMovementSet): void {
  const rows: BegunRows = {
    arrivalHeader: keysOf(arrivalHeader),
    arrivalDetail: arrivalDetail && keysOf(arrivalDetail),
    visaHeader: visaHeader && visaKeysOf(visaHeader),
    visaDetail: visaDetail && visaKeysOf(visaDetail),
  };
  keepDraft(begunBy(form), { rows });
  keepDraft(formOf(arrivalHeader.key), { form });
}
