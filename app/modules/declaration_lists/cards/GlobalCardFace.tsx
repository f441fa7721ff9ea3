/*
 * Lays out a declaration's card for the global edition. The texts come from `cardFacts`, while
 * expiry, the code and the late members were decided by the card around it and are only shown
 * here. The day follows the local date code, the other texts the chosen language.
 */
import { CardFace, CardLead } from '@/app/modules/record_cards';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage, useLocalDateCode } from '@/shared/i18n/LanguageProvider';
import { RobotoMonoBold } from '@/shared/ui/fonts/fonts';
import { arrivalChip } from '@/shared/ui/texts/arrivalChip';
import { InfoRow } from '@/shared/ui/texts/InfoRow';
import { toFormDate } from '@/shared/utilities/dateTexts';
import { cardFacts, type CardFaceProps } from './cardFacts';
import { LateMembers } from './LateMembers';

export function GlobalCardFace({ item, expired, hasCode, late }: CardFaceProps) {
  const { language } = useHookLanguage();
  const { code } = useLocalDateCode();
  // For a group, `traveller` is its leader if the row has one, so photo and passport number are
  // the leader's, while `name` may be the group's own.
  const { traveller, isGroup, name, country, passportType, visa } = cardFacts(item, language);
  // A group gets a fixed label in place of its day of arrival.
  const day = isGroup ? strings('GroupSub') : toFormDate(item.dateArrivalKey, code);
  return (
    <CardFace
      name={name}
      photo={traveller.photo?.downloadUrl}
      lead={day && <CardLead>{day}</CardLead>}
      status={arrivalChip(item.status, 'global', expired)}
      hasCode={hasCode}
    >
      {late.length > 0 && <LateMembers members={late} />}
      <InfoRow icon="passport" set="material" value={traveller.passportNumber} font={RobotoMonoBold} />
      <InfoRow icon="globe" value={country} />
      <InfoRow icon="albums" value={passportType} />
      <InfoRow icon="stamper" set="material" value={visa} />
    </CardFace>
  );
}
