/*
 * Draws a pressable card with a picture under a dark layer, two texts and a label shaped like a
 * button, and runs an asynchronous action on a press. The whole card is the press target; the
 * bordered label has no handler of its own. useBusy wraps the action and gives back a flag, which
 * disables the card, sets aria-busy and shows the spinner beside the label.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useBusy } from '@/shared/ui/buttons/useBusy';

interface AskQuestionCardProps {
  bigText: string;
  smallText: string;
  buttonText: string;
  image: number;
  /** Whether the picture is bright. */
  isRGBA: boolean;
  onPress: () => Promise<void>;
}

/** A card with a picture that opens a page of the hotline. */
export function AskQuestionCard({ bigText, smallText, buttonText, image, isRGBA, onPress }: AskQuestionCardProps) {
  // The card must get `open` and not `onPress`: the flag belongs to the wrapped call, so a direct
  // call would leave the card enabled and without a spinner.
  const [isOpening, open] = useBusy(onPress);
  // The picture and the dark layer fill the card absolutely and come before the texts, so the
  // texts are painted over them. A bright picture gets black at 0.5, another one 0.25, to set off
  // the white texts.
  return (
    <PressableScale disabled={isOpening} aria-busy={isOpening} onPress={open} style={[STYLES.newShadow, styles.card]}>
      <Picture alt="" source={image} contentFit="cover" contentPosition="right bottom" style={StyleSheet.absoluteFill} />
      <View style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0,0,0,${isRGBA ? 0.5 : 0.25})` }]} />
      <View style={styles.top}>
        <Text weight="semi" style={styles.title}>
          {bigText}
        </Text>
        <Glyph name="open-outline" color={THEME.WHITE} />
      </View>
      <Text style={styles.description}>{smallText}</Text>
      <View style={styles.button}>
        {isOpening && <Spinner size={16} color={THEME.WHITE} />}
        <Text weight="bold" style={styles.buttonText}>
          {buttonText}
        </Text>
      </View>
    </PressableScale>
  );
}

/**
 * `overflow: 'hidden'` cuts the absolutely placed picture to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { gap: 8, overflow: 'hidden', padding: 16, borderRadius: THEME.CARD_RADIUS, backgroundColor: THEME.DARK_BLUE_LABEL },
  // On a wide card the text ends before the sign in the picture.
  top: { flexDirection: 'row', gap: 12, maxWidth: 480 },
  title: { flexShrink: 1, fontSize: THEME.FONT_H3, color: THEME.WHITE },
  description: { maxWidth: 480, fontSize: THEME.FONT, color: THEME.WHITE },
  button: {
    ...STYLES.rows,
    gap: 8,
    alignSelf: 'flex-start',
    minHeight: 44,
    marginTop: 8,
    paddingHorizontal: 20,
    borderWidth: 2,
    borderRadius: THEME.RADIUS_BUTTON,
    borderColor: THEME.WHITE,
  },
  buttonText: { fontSize: THEME.FONT_H6, color: THEME.WHITE },
});
