/*
 * Lays out a declaration's card for the mainland edition, with the days of the journey at its head
 * and the traveller's details below. The traveller and the name come from `cardFacts`; dates,
 * gender and nationality are turned into texts here. Expiry, the code and the late members arrive
 * ready-made from the card around it. For a group the details are those of its leader, if the row
 * has one, and the last line tells that it is a group.
 */
import { StyleSheet, View } from 'react-native';
import { CardFace, CardLead } from '@/app/modules/record_cards';
import { genderName, nationalityName } from '@/shared/domain/travellers/travellerNames';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { RobotoMonoBold } from '@/shared/ui/fonts/fonts';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { arrivalChip } from '@/shared/ui/texts/arrivalChip';
import { InfoRow } from '@/shared/ui/texts/InfoRow';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { readDay } from '@/shared/utilities/dates';
import { toSQLDateV2 } from '@/shared/utilities/dateTexts';
import { cardFacts, type CardFaceProps } from './cardFacts';
import { LateMembers } from './LateMembers';

export function MainlandCardFace({ item, expired, hasCode, late }: CardFaceProps) {
  const { language } = useHookLanguage();
  // The date texts take this flag, whereas the names of gender and nationality take the language
  // itself.
  const isKhmer = language === 'kh';
  const { traveller, isGroup, name } = cardFacts(item, language);
  // The arrival can be read from two fields, the day key and `dateOfArrival`, so both are handed
  // to `readDay`. The date of birth below is read the same way; the departure has a single field.
  const arrival = toSQLDateV2(readDay(item.dateArrivalKey, item.dateOfArrival), isKhmer);
  const departure = toSQLDateV2(item.dateDoreduruDeparture, isKhmer);
  // `!!` turns two empty texts into `false`, so `Journey` is drawn only with at least one day. The
  // airplane belongs to the departure: an arrival alone is shown without it.
  return (
    <CardFace
      name={name}
      photo={traveller.photo?.downloadUrl}
      lead={!!(arrival || departure) && <Journey arrival={arrival} departure={departure} />}
      status={arrivalChip(item.status, 'mainland', expired)}
      hasCode={hasCode}
    >
      {late.length > 0 && <LateMembers members={late} />}
      <InfoRow icon="passport" set="material" value={traveller.passportNumber} font={RobotoMonoBold} />
      <InfoRow icon="gender-male-female" set="material" value={genderName(traveller.gender, language)} />
      <InfoRow icon="calendar-account" set="material" value={toSQLDateV2(readDay(traveller.dob_key, traveller.dateOfBirth), isKhmer)} />
      <InfoRow icon="globe" value={nationalityName(traveller.nationality, language)} />
      <InfoRow icon={isGroup ? 'people' : 'person'} value={`${withColon(strings('Type'))}${strings(isGroup ? 'Group' : 'Individual')}`} />
    </CardFace>
  );
}

/** The days of arrival and departure. */
const Journey = ({ arrival, departure }: { arrival: string; departure: string }) => (
  <View style={styles.journey}>
    {!!arrival && <Day date={arrival} label={strings('ArrivedDate')} />}
    {!!departure && (
      <>
        <Glyph name="airplane" size={18} color={THEME.LINK} />
        <Day date={departure} label={strings('DepartureDate')} />
      </>
    )}
  </View>
);

/**
 * The date stands above its label. `Journey` leaves out a day whose text is empty, so no label
 * appears without a date.
 */
const Day = ({ date, label }: { date: string; label: string }) => (
  <View>
    <CardLead>{date}</CardLead>
    <Text style={styles.label}>{label}</Text>
  </View>
);

/**
 * On a narrow card the departure moves to the next line, because the row may wrap.
 */
const styles = StyleSheet.create({
  journey: { ...STYLES.rows, flexWrap: 'wrap', columnGap: 12 },
  label: { fontSize: THEME.FONT_S, color: THEME.SUB_TEXT },
});
