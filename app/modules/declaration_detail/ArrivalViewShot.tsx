/*
 * Draws one arrival record as a card: cover, portrait, name, passport, issuing country, code, visa
 * and arrival date, from top to bottom. It keeps no state of its own. The record, the edition and
 * the expiry verdict come from the parent, and the texts follow the language of the provider. Two
 * refs lead back out: the outer one is handed on with the menu actions as the picture to share,
 * the inner one is what the page scrolls to when it opens. A part whose data is missing is left
 * out, so the height of the card varies with the record.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { QrCode } from '@/platform/qrCode';
import type { Edition } from '@/shared/domain/edition';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { fullName, plainName } from '@/shared/domain/travellers/travellerNames';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { CardCover } from '@/shared/ui/pictures/CardCover';
import { RobotoMonoBold } from '@/shared/ui/fonts/fonts';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import { arrivalDay, visaLine } from './arrivalCard';
import { CARD_WIDTH, cardLook, CODE_SIZE } from './cardLook';

interface ArrivalViewShotProps {
  /** The whole card, which is saved as a picture. */
  ref: Ref<View>;
  /** The code with its margin. */
  codeRef: Ref<View>;
  /**
   * `key` is the whole text of the QR code. The other fields only fill the printed lines.
   */
  data: ArrivalMovement;
  /**
   * Undefined and null are both accepted and go on to `visaLine` unchanged. The visa line is drawn
   * only if that call gives a text.
   */
  visaOnline?: VisaMovement | null;
  /**
   * Passed on to `visaLine` and `arrivalDay`. The layout of the card is the same in each edition.
   */
  edition: Edition;
  /** Whether the code isn't valid any more. Then it is drawn pale, under a warning sign. */
  expire: boolean;
}

/**
 * Replaces the spaces inside the name of the document, so that a name such as "Service passport"
 * isn't split over two lines. The space before the bracket stays a normal one, so the line can
 * still break there, between the number and the bracket.
 */
const NO_BREAK = '\u00a0';

/** The card that the traveller shows at the border, with the QR code of their record and their name. */
export function ArrivalViewShot({ ref, codeRef, data, visaOnline, edition, expire }: ArrivalViewShotProps) {
  const { language } = useHookLanguage();
  // The photo, the passport number and the nationality may be missing, and each is checked before
  // it is drawn. Without a `downloadUrl`, the default avatar stays visible, because the photo is
  // only laid over it.
  const { photo, passportNumber, passportType, nationality } = data;
  // When this gives no name, the brackets after the passport number are left out too.
  const document = plainName(passportType, language);
  const visa = visaLine(data, visaOnline, edition, language);
  // `collapsable={false}` keeps React Native from flattening this view out of the native tree. The
  // ref needs a real native view to make a picture from. An expired code is still drawn, at an
  // opacity of 0.1, so the card keeps its size while the warning sign lies on top. The closing
  // note asks the traveller to keep the code ready, so it is left out once the code has expired,
  // and also while the record is in review or has arrived.
  return (
    <View ref={ref} collapsable={false} style={cardLook}>
      <CardCover source={IMAGES.QR_COVER} width={CARD_WIDTH} />
      <Text weight="bold" style={styles.heading}>
        Orvanta
      </Text>
      <View style={styles.portrait}>
        <Picture alt="" source={IMAGES.AVATAR_ACCOUNT} style={StyleSheet.absoluteFill} />
        {photo?.downloadUrl && <TransformImageView source={{ uri: photo.downloadUrl }} size="200" placeholder={null} style={StyleSheet.absoluteFill} />}
      </View>
      <Text weight="bold" subheading style={styles.name}>
        {fullName(data)}
      </Text>
      {passportNumber && (
        <Text style={styles.line}>
          {withColon(strings('passportNo'))}
          <Text style={[RobotoMonoBold, styles.number]}>{passportNumber}</Text>
          {document && ` (${document.replaceAll(' ', NO_BREAK)})`}
        </Text>
      )}
      {nationality?.alpha_3_code && (
        <Text style={styles.line}>
          {withColon(strings('PassportIssuedCountry'))}
          <Text weight="bold" style={styles.value}>
            {nationality.alpha_3_code}
          </Text>
        </Text>
      )}
      <View ref={codeRef} style={styles.code}>
        <QrCode label={fullName(data)} text={data.key} size={CODE_SIZE} color={expire ? 'rgba(0,0,0,0.1)' : THEME.TEXT} />
        {expire && <Glyph name="warning" size={60} color={THEME.RED} style={styles.warning} />}
      </View>
      {visa && (
        <Text weight="bold" style={styles.visa}>
          {visa}
        </Text>
      )}
      <Text style={styles.line}>
        {withColon(strings('ArrivalDate'))}
        <Text weight="bold" style={styles.value}>
          {arrivalDay(data, edition, language)}
        </Text>
      </Text>
      {!expire && !isOneOf(data.status, STATUS_OBJ_V2.IN_REVIEW, STATUS_OBJ_V2.ARRIVED) && (
        <Text style={styles.note}>{strings('PleasekeepthisQRcodereadyforyourarrivalintoDoreduru')}</Text>
      )}
    </View>
  );
}

/**
 * The portrait is 75 wide, so a radius of 38 is just over half and makes it a circle. `overflow:
 * 'hidden'` is what cuts the two square pictures inside to that shape. The warning is positioned
 * absolutely and takes no room, so the box around the code measures the same with and without it.
 */
const styles = StyleSheet.create({
  heading: { fontSize: THEME.FONT_H5, color: THEME.WHITE },
  portrait: {
    width: 75,
    height: 75,
    marginTop: 4,
    borderWidth: 2,
    borderColor: THEME.WHITE,
    borderRadius: 38,
    overflow: 'hidden',
    backgroundColor: THEME.BACKGROUND_IMAGE,
  },
  name: { fontSize: THEME.FONT_H4, textAlign: 'center' },
  line: { fontSize: THEME.FONT_P, textAlign: 'center', color: THEME.DARK_TEXT },
  value: { color: THEME.TEXT },
  number: { fontSize: THEME.FONT_H6, color: THEME.TEXT },
  // A scanner needs a clear margin around the code.
  code: { marginVertical: 10, padding: 10, backgroundColor: THEME.WHITE },
  warning: { position: 'absolute', alignSelf: 'center', top: 90 },
  visa: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: THEME.RADIUS,
    overflow: 'hidden',
    fontSize: THEME.FONT_H6,
    textAlign: 'center',
    color: THEME.BLUE_LABEL,
    backgroundColor: THEME.LIGHT_BLUE,
  },
  note: { marginTop: 4, fontSize: THEME.FONT_S, textAlign: 'center', color: THEME.DARK_TEXT },
});
