/*
 * Turns one visa record into a ChoiceCard with the type's code as title, a few lines of facts and
 * a coloured status badge. The same card serves for choosing and for mere information, depending
 * on whether onPress is given. The caller also decides whether the holder is named and which day
 * is shown.
 */
import { StyleSheet, View } from 'react-native';
import type { DayKey, Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { getVisaStatusText } from '@/shared/domain/statuses/statusLabels';
import { holderLines } from '@/shared/domain/visas/otherPassport';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { textOn } from '@/shared/ui/theme/contrast';
import { getVisaStatusColor } from '@/shared/ui/theme/statusColors';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { numberToDate, readDay } from '@/shared/utilities/dates';
import { toSQLDate } from '@/shared/utilities/dateTexts';
import { ChoiceCard } from './ChoiceCard';

interface VisaCardProps {
  item: VisaMovement;
  is_selected?: boolean;
  isLast: boolean;
  /** Whether the card says for whom the visa is, and for which passport. */
  namesHolder?: boolean;
  /** The day of the declaration that uses the visa. The card then names this day. */
  arrivalKey?: DayKey | Nothing;
  /** Without this function the card only informs. */
  onPress?: () => void;
}

/** A visa application that the traveller made earlier. */
export function VisaCard({ item, is_selected = false, isLast, namesHolder, arrivalKey, onPress }: VisaCardProps) {
  const { language } = useHookLanguage();
  // Used twice below: as the badge's background, and to derive a text colour that goes with it.
  const colour = getVisaStatusColor(item.status);
  // The declaration's day takes precedence. Without a key, or with 0, the day is read from the
  // application's intended entry, which the record holds in two fields.
  const day = toSQLDate(arrivalKey ? numberToDate(arrivalKey) : readDay(item.intendedDateOfEntryKey, item.intendedDateOfEntry), true, language === 'kh');
  // The label tests arrivalKey just as the day above does; change both together, or a day gets the
  // wrong label. Holder lines come first when wanted, and a missing day shows as a dash.
  const facts = [...(namesHolder ? [holderLines(item)] : []), `${withColon(strings(arrivalKey ? 'ArrivalDate' : 'IntendedDateOfEntry'))}${day || '-'}`];
  return (
    <ChoiceCard
      title={`${withColon(strings('VisaType'))}${item.visaType?.code || '-'}`}
      facts={facts.join('\n')}
      isSelected={is_selected}
      isLast={isLast}
      onPress={onPress}
      badge={
        <View style={[styles.status, { backgroundColor: colour }]}>
          <Text weight="semi" style={[styles.statusText, { color: textOn(colour) }]}>
            {getVisaStatusText(item.status)}
          </Text>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  status: { ...STYLES.center, marginLeft: 'auto', paddingHorizontal: 10, paddingVertical: 2, borderRadius: THEME.RADIUS_BUTTON },
  statusText: { fontSize: THEME.FONT_S },
});
