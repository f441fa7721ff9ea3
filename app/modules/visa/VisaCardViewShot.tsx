/*
 * Draws the decision on a visa application as a card, with a button under it that shares the card.
 * approvalCard first turns the record into titles and lines, and the component then lays them out
 * from top to bottom, with the QR code between the traveller's lines and those of the decision. A
 * refused application gets another cover and no QR code. The card and the share action are tied
 * together by one ref, which goes to onVisaMenu with the record when the button is pressed.
 * Nothing is drawn if approvalCard returns null.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { QrCode } from '@/platform/qrCode';
import { useEdition } from '@/shared/edition';
import { SUBMISSION_MENU } from '@/shared/domain/menus';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { strings, withColon } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { Navigation } from '@/shared/routes';
import { Button } from '@/shared/ui/buttons/Button';
import { CardCover } from '@/shared/ui/pictures/CardCover';
import { IMAGES } from '@/shared/ui/pictures/images';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import { type ApprovalCard, approvalCard } from './approvalCard';
import { onVisaMenu } from './onVisaMenu';

/**
 * The cover picture, the card and the button share this width, so their edges line up. It also
 * gives the least height of a card with a code: 300 * 16 / 9 is about 533.
 */
const WIDTH = 300;

/** The decision on an application, as a card that people can show and keep. A button shares the card as a picture. */
export function VisaCardViewShot({ data }: { data: VisaMovement }) {
  const navigation = useNavigation<Navigation>();
  const { language } = useHookLanguage();
  // Points at the card and not at the box around it, so the Share button stays out of the picture.
  // The card has collapsable={false} because Android may otherwise drop a View that merely lays
  // out its children, and the ref would have no native view behind it.
  const view = useRef<View>(null);
  const card = approvalCard(data, useEdition(), language);
  // Must stay below the hooks: React needs the same hooks in the same order at every render.
  if (!card) return null;
  return (
    <View style={styles.box}>
      <View ref={view} collapsable={false} style={[styles.card, !card.isRefused && styles.withCode]}>
        <CardCover source={card.isRefused ? IMAGES.QR_REJECT_VISA : IMAGES.QR_VISA_COVER} width={WIDTH} />
        {/* Larger texts would leave the dark part of the picture, and white on white can't be read. */}
        <Text weight="bold" maxFontSizeMultiplier={1.2} style={styles.heading}>
          {strings('KingdomofDoreduru')}
        </Text>
        <Text weight="bold" subheading maxFontSizeMultiplier={1.2} style={styles.title}>
          {strings(card.title)}
        </Text>
        <TransformImageView source={card.photo ? { uri: card.photo } : IMAGES.AVATAR_ACCOUNT} size="400" style={styles.photo} />
        <Text weight="bold" style={styles.name}>
          {card.name}
        </Text>
        <Lines of={card.person} />
        {!card.isRefused && (
          <View style={styles.code}>
            <QrCode label={card.name} text={data.key} size={180} color={THEME.TEXT} />
          </View>
        )}
        <Lines of={card.visa} />
      </View>
      <Button
        kind="quiet"
        icon="share-outline"
        label={strings('Share')}
        onPress={() => onVisaMenu(SUBMISSION_MENU.SHARE, data, navigation, view)}
        style={styles.share}
      />
    </View>
  );
}

/**
 * The label is also the React key, so no label may occur twice in one list. A value that is null
 * or undefined leaves its label standing alone.
 */
const Lines = ({ of }: { of: ApprovalCard['person'] }) =>
  of.map(([label, value]) => (
    <Text key={label} weight="bold" style={styles.line}>
      <Text style={styles.label}>{withColon(strings(label))}</Text>
      {value}
    </Text>
  ));

/**
 * The photo is 75 wide, so a radius of 38, just over half of that, makes it round. A refused card
 * has no least height and ends with its content.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 12 },
  card: {
    alignItems: 'center',
    width: WIDTH,
    paddingVertical: 22,
    paddingHorizontal: 16,
    borderRadius: THEME.CARD_RADIUS,
    overflow: 'hidden',
    backgroundColor: THEME.WHITE,
  },
  // Longer texts, as in Khmer, make the card higher.
  withCode: { minHeight: (WIDTH * 16) / 9 },
  heading: { ...STYLES.text_dark_shadow, fontSize: THEME.FONT_H5, color: THEME.WHITE, textAlign: 'center' },
  title: { ...STYLES.text_dark_shadow, color: THEME.WHITE, textAlign: 'center' },
  photo: { width: 75, height: 75, marginVertical: 8, borderWidth: 2, borderColor: THEME.WHITE, borderRadius: 38, backgroundColor: THEME.BACKGROUND_IMAGE },
  name: { fontSize: THEME.FONT_H6, textAlign: 'center' },
  line: { fontSize: THEME.FONT_P, textAlign: 'center' },
  label: { color: THEME.SUB_TEXT },
  code: { marginVertical: 8, padding: 15, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.WHITE },
  share: { width: WIDTH },
});
