/*
 * Turns a visa record into the content of the decision card, without drawing anything. Labels and
 * the title are keys that the view translates, while the values are finished texts in the given
 * language. The edition decides whether there is a card at all, whose details it shows and how the
 * nationality is written. The decision then picks the title and the dates.
 */
import type { Edition } from '@/shared/domain/edition';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { fullName, nationalityName, nationalityWithCode, plainName } from '@/shared/domain/travellers/travellerNames';
import { isVisaOptionIn, no_application_options } from '@/shared/domain/visas/visaOptionSets';
import { isGranted, isRefused } from '@/shared/domain/visas/visaProgress';
import { visaStay } from '@/shared/domain/visas/visaTexts';
import { type LanguageCode, strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { readDay } from '@/shared/utilities/dates';
import { toDateDMY } from '@/shared/utilities/dateTexts';

type Line = readonly [label: TextKey, value: string | null | undefined];

export interface ApprovalCard {
  isRefused: boolean;
  title: TextKey;
  name: string;
  photo: string | null | undefined;
  /** The lines about the traveller, above the QR code. */
  person: Line[];
  /** The lines about the decision, below the QR code. */
  visa: Line[];
}

/**
 * On the mainland edition the nationality is in English whatever the language of the app.
 */
function nationalityLine({ nationality }: Pick<VisaMovement, 'nationality'>, edition: Edition, language: LanguageCode): Line {
  return ['nationality', edition === 'mainland' ? nationalityName(nationality, 'en') : nationalityWithCode(nationality, language)];
}

/** The texts of the card that shows the decision on an application. Null if no officer decides on it. */
export function approvalCard(row: VisaMovement, edition: Edition, language: LanguageCode): ApprovalCard | null {
  const isGlobal = edition === 'global';
  if (isGlobal && isVisaOptionIn(row.visaOption, no_application_options)) return null;

  const { visaType, portOfEntry, application_no } = row;
  const code = visaType?.code;
  // In the global edition the card names the leader of the group if the row has one. Otherwise the
  // row itself supplies name, photo, passport and nationality.
  const traveller = (isGlobal && row.groupLeader) || row;

  // Only the officers set these days, so the app never calculates them.
  const granted = readDay(row.issue_date_key, row.issue_date);
  // In the global edition the type K gets no expiry line, even if the record holds such a date.
  const expiry = isGlobal && code === 'K' ? null : readDay(row.exp_visa_date_key, row.exp_visa_date);
  // A refused application doesn't use these lines. For a global K visa with a grant date they are
  // the remark, since "K" contains no "E", the length of stay and the grant date. A missing code
  // also brings the remark.
  const decided: Line[] = [
    ...(code?.includes('E') ? [] : [['Remark', strings('Employmentnotpermitted')] as const]),
    ['lengthOfStay', visaStay(visaType)],
    ...(granted ? [['VisaGrantedDate', toDateDMY(granted)] as const] : []),
    ...(expiry ? [['VisaExpiredDate', toDateDMY(expiry)] as const] : []),
  ];

  // Tested before isGranted in the title. It also replaces the decided lines with the intended
  // date of entry.
  const wasRefused = isRefused(row);
  return {
    isRefused: wasRefused,
    title: wasRefused ? 'NotificationofRefusal' : isGranted(row) ? 'VisaApprovalConfirmation' : 'dravelin',
    name: fullName(traveller),
    photo: traveller.photo?.downloadUrl,
    person: [['passportNo', traveller.passportNumber], nationalityLine(traveller, edition, language)],
    visa: [
      ['applicationNo', application_no],
      ['VisaType', code],
      ...(wasRefused ? [['IntendedDateOfEntry', toDateDMY(readDay(row.intendedDateOfEntryKey, row.intendedDateOfEntry))] as const] : decided),
      ['PortofEntry', plainName(portOfEntry, language)],
    ],
  };
}
