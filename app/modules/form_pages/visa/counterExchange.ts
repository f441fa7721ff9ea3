import type { StepForm } from '@/app/modules/form';
import { logFailure } from '@/platform/logFailure';
import { getBackend } from '@/services/backend';
import { useAuthStore } from '@/services/session/store';
import type { VisaChoice } from '@/shared/domain/applications/fixedVisa';
import { isOneArrival } from '@/shared/domain/declarations/arrivalDays';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { findMember } from '@/shared/domain/groups/groupMembers';
import type { DayKey } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import type { FormRows } from '@/shared/domain/saves/formSave';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { isPaidAtCounter } from '@/shared/domain/visas/counterVisa';
import { hasSeveralEntries } from '@/shared/domain/visas/stayLimits';
import { isGranted } from '@/shared/domain/visas/visaProgress';
import { getEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { fetchServingVisas, journeyDay } from './ownVisas';
import { chooseApplication } from './visaChoices';

/** Somebody who declared that they will pay for a visa at the counter may have got a visa since. Then they needn't pay there. */

interface Exchange {
  traveller: GroupMember;
  choice: VisaChoice;
}

/** Whether nobody will miss the visa on another journey: it was bought for an arrival on this day, or for no certain day, or lets its holder enter again. */
const isMeantFor = (day: DayKey | null, { intendedDateOfEntryKey, visaType }: VisaMovement): boolean =>
  !day || !intendedDateOfEntryKey || hasSeveralEntries(visaType) || isOneArrival(intendedDateOfEntryKey, day, useAuthStore.getState().config);

async function exchangeFor(traveller: GroupMember, atCounter: VisaMovement, values: FormValues): Promise<Exchange[]> {
  // Only a visa that was chosen from earlier applications has this key.
  if ((traveller.visaOption?.visaDetailKey ?? atCounter.key) !== atCounter.key) return [];
  const day = journeyDay(values);
  const { free } = await fetchServingVisas(traveller, day);
  const other = free.find(({ visa }) => visa.key !== atCounter.key && isGranted(visa) && isMeantFor(day, visa));
  return other ? [{ traveller, choice: chooseApplication(other.visa, getEdition()) }] : [];
}

/**
 * Asks whoever corrects a declaration that was handed in whether the visas that its travellers have by now replace those of the counter. `isShown` says
 * whether the form is still there when the server has answered.
 */
export async function offerOwnVisas(form: StepForm, stored: FormValues, { visaHeader }: FormRows, isShown: () => boolean): Promise<void> {
  if (!visaHeader) return;
  try {
    const { getVisaByHeaderKey } = await getBackend();
    const atCounter = (await getVisaByHeaderKey(visaHeader.key)).filter((row) => !row.isHeader && isPaidAtCounter(row));
    const { members, ...values } = stored;
    const found = atCounter.map(async (row) => {
      const traveller = findMember(members ?? [values], row);
      return traveller ? exchangeFor(traveller, row, values) : [];
    });
    const exchanges = (await Promise.all(found)).flat();
    if (exchanges.length === 0 || !isShown()) return;
    const use = () => {
      if (!members) return void form.replace(exchanges[0]!.choice);
      const present = form.store.getState().values.members ?? [];
      form.set(
        'members',
        present.map((member) => ({ ...member, ...exchanges.find(({ traveller }) => findMember([member], traveller))?.choice })),
      );
    };
    showAlert(exchanges.map(({ traveller }) => fullName(traveller)).join(', '), strings('useOwnVisa'), [
      { text: strings('No'), style: 'cancel' },
      { text: strings('Yes'), onPress: use },
    ]);
  } catch (error) {
    logFailure('The visas that travellers have beside those of the counter are not known', error);
  }
}
