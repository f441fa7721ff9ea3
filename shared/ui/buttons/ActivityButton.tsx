/*
 * Lays out up to three buttons in a row above the bottom inset: an optional one on the left, the
 * main one, which takes the remaining width, and an optional round one on the right. The colour of
 * the main button is worked out first, and its text, its spinner and the strip in the inset follow
 * from it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { textOn } from '../theme/contrast';
import { IconButton } from './IconButton';
import { PressableScale } from './PressableScale';
import { SafeArea } from '../screen/SafeArea';
import { Spinner } from '../screen/Spinner';
import { STYLES } from '../theme/styles';
import { Text } from '../texts/Text';
import { THEME } from '../theme/theme';

interface ActivityButtonProps {
  onSave?: () => void;
  mainButtonLabel?: string;
  /** Work is running, so no button can be pressed. */
  loading?: boolean;
  /**
   * Blocks and greys the main button only; the left and right ones can still be pressed, unlike
   * with `loading`.
   */
  disableSave?: boolean;
  /**
   * Ground of the main button while it isn't greyed by `disableSave`.
   */
  color?: string;
  /** Adds a second button on the left. */
  onLeftButton?: () => void;
  /**
   * Has no default, unlike the labels of the other two buttons, so pass it together with
   * `onLeftButton`.
   */
  leftButtonLabel?: string;
  isLeftWarning?: boolean;
  /** Leaves out the left button, because the page draws something else in its place. */
  leftButtonBackground?: unknown;
  /** Adds a round button with a sign on the right. */
  rightButton?: () => void;
  /**
   * When this is changed, pass `rightButtonLabel` too: its fallback, the text for more options,
   * belongs to the default sign.
   */
  rightButtonIcon?: GlyphName;
  rightButtonLabel?: string;
}

/** The bar at the bottom of a screen, with the button for the screen's main action. */
export function ActivityButton({
  onSave,
  mainButtonLabel = strings('save'),
  loading,
  disableSave,
  color = THEME.LINK,
  onLeftButton,
  leftButtonLabel,
  isLeftWarning,
  leftButtonBackground,
  rightButton,
  rightButtonIcon = 'ellipsis-horizontal',
  rightButtonLabel,
}: ActivityButtonProps) {
  // `loading` alone keeps the colour, so a running save looks different from one that isn't
  // possible yet.
  const ground = disableSave ? THEME.CHAT_RECEIVER_GRAY : color;
  // Taken from `ground` and not from `color`, so that the text suits the grey as well when saving
  // is disabled.
  const textColour = textOn(ground);
  // From left to right. `as const` keeps each pair a tuple of two colours; without it the type
  // would be an array of unknown length.
  const leftColours = isLeftWarning ? ([THEME.RED, '#B71C1C'] as const) : (['#fe6f00', '#ff9000'] as const);
  return (
    <View style={styles.bar}>
      <View style={STYLES.rows}>
        {onLeftButton && !leftButtonBackground && (
          <PressableScale disabled={loading} onPress={onLeftButton} style={loading && styles.busy}>
            <LinearGradient colors={leftColours} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.face}>
              <Text weight="bold" style={[styles.label, { color: isLeftWarning ? THEME.WHITE : THEME.TEXT }]}>
                {leftButtonLabel}
              </Text>
            </LinearGradient>
          </PressableScale>
        )}
        <PressableScale
          disableScale
          disabled={loading || disableSave}
          aria-disabled={!!disableSave}
          aria-busy={!!loading}
          onPress={onSave}
          style={[styles.face, STYLES.flx1, { backgroundColor: ground }]}
        >
          <Text weight="bold" style={[styles.label, { color: textColour }]}>
            {mainButtonLabel}
          </Text>
          {loading && <Spinner color={textColour} />}
        </PressableScale>
        {rightButton && (
          <IconButton
            icon={rightButtonIcon}
            label={rightButtonLabel ?? strings('Moreoptions')}
            size={THEME.FONT_H4}
            color={THEME.DARK_TEXT}
            disabled={loading}
            onPress={rightButton}
            style={styles.round}
          />
        )}
      </View>
      <SafeArea edges="safeBottom" style={{ opacity: 0.4, backgroundColor: ground }} />
    </View>
  );
}

/**
 * `face` is shared by the left and the main button, which gives both the same minimum height of
 * 52. On the left it sits on the gradient inside the pressable, so `busy` fades the gradient and
 * text as one.
 */
const styles = StyleSheet.create({
  bar: { ...STYLES.shadow_facebook, backgroundColor: THEME.WHITE },
  face: { ...STYLES.rows, justifyContent: 'center', gap: 12, minHeight: 52, paddingVertical: 12, paddingHorizontal: 24 },
  busy: { opacity: 0.5 },
  label: { fontSize: THEME.FONT_H5, textAlign: 'center' },
  round: { marginHorizontal: 12, borderRadius: THEME.RADIUS_BUTTON, backgroundColor: THEME.BACKGROUND_PRIMARY },
});
