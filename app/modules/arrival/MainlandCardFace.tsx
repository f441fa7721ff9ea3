/*
 * Draws a declaration's card in two parts: the traveller with photo, passport, gender, birth date
 * and nationality, and below that the journey as one or two dates. The texts follow the current
 * language, and the dates are formatted before the markup so that their presence can decide which
 * parts of the journey appear. The small Day component at the end lays out one date over its label
 * for both ends of the journey.
 */
import { StyleSheet, View } from 'react-native';
import { getArrivalStatusText } from '@/shared/domain/statusLabels';
import { genderName, nationalityName } from '@/shared/domain/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { RobotoMonoBold } from '@/shared/ui/fonts';
import { Glyph } from '@/shared/ui/Glyph';
import { IMAGES } from '@/shared/ui/images';
import { InfoRow } from '@/shared/ui/InfoRow';
import { StatusChip } from '@/shared/ui/StatusChip';
import { getArrivalStatusColor } from '@/shared/ui/statusColors';
import { STYLES } from '@/shared/ui/styles';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { TransformImageView } from '@/shared/ui/TransformImageView';
import { readDay } from '@/shared/utilities/dates';
import { toSQLDateV2 } from '@/shared/utilities/dateTexts';
import { cardFacts } from './cardFacts';
import type { CardFaceProps } from './GlobalCardFace';

/** Who travels above, and the journey from arrival to departure below. */
export function MainlandCardFace({ item }: CardFaceProps) {
  const { language } = useHookLanguage();
  // Passed to each toSQLDateV2 call here, so that the birth, arrival and departure dates are
  // written in the same way.
  const isKhmer = language === 'kh';
  const { traveller, isGroup, name } = cardFacts(item, language);
  const photo = traveller.photo?.downloadUrl;
  // The arrival is read from its day key and its date together through readDay, as the birth date
  // is below; the departure has a single field and goes straight to the formatter.
  const arrival = toSQLDateV2(readDay(item.dateArrivalKey, item.dateOfArrival), isKhmer);
  const departure = toSQLDateV2(item.dateDoreduruDeparture, isKhmer);
  // With neither date the journey and its top border are left out. With an arrival alone one date
  // stands there; with a departure, the line with the plane comes before it, even if the arrival
  // is missing. The double negations turn the texts into booleans, so that an empty string is not
  // rendered outside a Text, which React Native does not accept. The kind is put in capitals after
  // joining: "Type" and "Group" would give "TYPE: GROUP".
  return (
    <>
      <View style={styles.top}>
        <TransformImageView source={photo ? { uri: photo } : IMAGES.PROFILE} size="200" style={styles.photo} />
        <View style={STYLES.flx1}>
          <Text weight="bold" style={styles.name}>
            {name}
          </Text>
          <InfoRow icon="passport" set="material" value={traveller.passportNumber} font={RobotoMonoBold} />
          <InfoRow icon="gender-male-female" set="material" value={genderName(traveller.gender, language)} />
          <InfoRow icon="calendar-account" set="material" value={toSQLDateV2(readDay(traveller.dob_key, traveller.dateOfBirth), isKhmer)} />
          <InfoRow icon="globe" value={nationalityName(traveller.nationality, language)} />
        </View>
        <View style={styles.side}>
          <Text style={styles.kind}>{`${strings('Type')}: ${strings(isGroup ? 'Group' : 'Individual')}`.toUpperCase()}</Text>
          <StatusChip text={getArrivalStatusText(item.status)} color={getArrivalStatusColor(item.status, 'mainland')} />
        </View>
      </View>
      {!!(arrival || departure) && (
        <View style={styles.journey}>
          {!!arrival && <Day date={arrival} label={strings('ArrivedDate')} />}
          {!!departure && (
            <>
              <View style={styles.way}>
                <View style={STYLES.dot} />
                <View style={styles.line} />
                <Glyph name="airplane" color={THEME.LINK} style={styles.plane} />
                <View style={styles.line} />
                <View style={STYLES.dot} />
              </View>
              <Day date={departure} label={strings('DepartureDate')} />
            </>
          )}
        </View>
      )}
    </>
  );
}

/**
 * Expects a date that is already formatted; the face checks that it is there before rendering
 * this.
 */
const Day = ({ date, label }: { date: string; label: string }) => (
  <View>
    <Text weight="semi" style={styles.date}>
      {date}
    </Text>
    <Text style={styles.label}>{label}</Text>
  </View>
);

/**
 * A radius of 25 on a square of 50 makes the photo a circle. Each line has flex 1, so the two
 * share the free width equally and the plane stays in the middle between the dots.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', gap: 12, padding: 12 },
  photo: { width: 50, height: 50, borderRadius: 25, backgroundColor: THEME.BACKGROUND_IMAGE },
  name: { fontSize: THEME.FONT_H6 },
  /** Below the card's menu. */
  side: { alignItems: 'flex-end', gap: 4, paddingTop: 32 },
  kind: { fontSize: THEME.FONT_S, color: THEME.SUB_TEXT },
  journey: { ...STYLES.rows, gap: 8, padding: 12, borderTopWidth: 1, borderTopColor: THEME.BORDER },
  way: { ...STYLES.rows, flex: 1 },
  line: { flex: 1, height: 1, backgroundColor: THEME.BORDER_COLOR },
  plane: { marginHorizontal: 4 },
  date: { fontSize: THEME.FONT_H7 },
  label: { fontSize: THEME.FONT_S, color: THEME.SUB_TEXT },
});
