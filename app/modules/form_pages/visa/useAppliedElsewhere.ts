import { useState } from 'react';
import type { StepForm } from '@/app/modules/form';
import { currentSession } from '@/services/session/current';
import { hasNothingToPay } from '@/shared/domain/bills/amounts';
import type { GroupMember } from '@/shared/domain/forms/formValues';
import type { FormRows } from '@/shared/domain/saves/formSave';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { toDateKey } from '@/shared/utilities/dates';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { fetchValidApplications } from './visaReads';

/** How long a confirmation waits for the travellers' applications, in milliseconds. */
const PATIENCE = 5000;

/**
 * While a form is open, its travellers may apply for the same journey on another phone. The returned function asks the server before anybody pays here
 * too, and answers whether the form can be confirmed. If not, the person has been told. Whoever wants another visa all the same confirms once more.
 */
export function useAppliedElsewhere({ store }: StepForm, rows: () => FormRows): () => Promise<boolean> {
  const [told] = useState(() => new Set<string>());

  return async () => {
    const { values, shown } = store.getState();
    if (!shown.includes('payment')) return true;
    const session = currentSession();
    const days = [values.intendedDateOfEntry, values.dateOfArrival].flatMap((day) => toDateKey(day) ?? []);
    const payers = (values.members ?? [values]).filter((traveller) => !hasNothingToPay([traveller]));
    const isNews = async (traveller: GroupMember) => {
      const applications = await raceTimeOut(fetchValidApplications(traveller), PATIENCE).catch(() => []);
      const others = applications.filter(
        ({ key, headerKey, intendedDateOfEntryKey }) => headerKey !== rows().visaHeader?.key && days.includes(intendedDateOfEntryKey ?? 0) && !told.has(key),
      );
      for (const { key } of others) told.add(key);
      return others.length > 0;
    };
    const news = await Promise.all(payers.map(isNews));
    if (session.isOver) return false;
    const applicants = payers.filter((_, place) => news[place]);
    if (applicants.length > 0) showAlert(applicants.map(fullName).join(', '), strings('appliedAlready'));
    return applicants.length === 0;
  };
}
