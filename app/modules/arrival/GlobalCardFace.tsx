/*
 * Draws the face of a declaration's card from one movement and a flag that says whether it has
 * expired. The traveller, the names and the visa come from cardFacts in the current language,
 * while the arrival date is formatted here with the local date code. The expired flag is decided
 * by the caller and outranks the movement's own status in the chip. Nothing is stored or fetched
 * here, so the face changes with its props, the language and the date code.
 */
import { StyleSheet, View } from 'react-native';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses';
import { getArrivalStatusText } from '@/shared/domain/statusLabels';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage, useLocalDateCode } from '@/shared/i18n/LanguageProvider';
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
import { toFormDate } from '@/shared/utilities/dateTexts';
import { cardFacts } from './cardFacts';

/**
 * Shared with MainlandCardFace, so both faces can be given the same props; a change here reaches
 * both.
 */
export interface CardFaceProps {
  item: ArrivalMovement;
  expired: boolean;
}

/** A large photo at the left, beside it who travels and when. */
export function GlobalCardFace({ item, expired }: CardFaceProps) {
  // A group shows the GroupSub label in the row where a single traveller has the arrival date.
  const { language } = useHookLanguage();
  const { code } = useLocalDateCode();
  const { traveller, isGroup, name, country, passportType, visa } = cardFacts(item, language);
  // Undefined when there is no photo; that or an empty address makes the image fall back to
  // AVATAR_ACCOUNT.
  const photo = traveller.photo?.downloadUrl;
  return (
    <View style={styles.face}>
      <TransformImageView source={photo ? { uri: photo } : IMAGES.AVATAR_ACCOUNT} size="200" contentFit="cover" style={styles.photo} />
      <View style={styles.details}>
        <Text weight="bold" numberOfLines={3} style={styles.name}>
          {name}
        </Text>
        <InfoRow icon="passport" set="material" value={traveller.passportNumber} font={RobotoMonoBold} />
        <InfoRow icon="globe" value={country} />
        <InfoRow icon="albums" value={passportType} />
        {isGroup ? (
          <InfoRow icon="people" value={strings('GroupSub')} />
        ) : (
          <InfoRow icon="calendar-account" set="material" value={toFormDate(item.dateArrivalKey, code)} />
        )}
        <InfoRow icon="stamper" set="material" value={visa} />
        <View style={styles.chip}>
          <StatusChip
            text={expired ? strings('Expired') : getArrivalStatusText(item.status)}
            color={expired ? THEME.RED : getArrivalStatusColor(item.status, 'global')}
          />
          {/* What the border asks for is behind this card. */}
          {!expired && isOneOf(item.status, STATUS_OBJ_V2.ACTIVE) && <Glyph name="qr-code" size={THEME.FONT_H3} />}
        </View>
      </View>
    </View>
  );
}

/**
 * The photo has a width of 104 but no height, so the row stretches it to the height of the
 * details. In chip, STYLES.rows is spread first so that the settings after it win.
 */
const styles = StyleSheet.create({
  face: { flexDirection: 'row' },
  photo: { width: 104, backgroundColor: THEME.LIGHT_BLUE },
  details: { flex: 1, padding: 12 },
  /** Clear of the card's menu. */
  name: { marginBottom: 4, paddingRight: 32, fontSize: THEME.FONT_H6 },
  chip: { ...STYLES.rows, justifyContent: 'space-between', marginTop: 8 },
});
