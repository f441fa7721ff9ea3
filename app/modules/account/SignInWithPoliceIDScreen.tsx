/*
 * Draws a form in Khmer for an account and a password, with a bar at the bottom that sends it. The
 * typed texts live in refs, and `send` hands their current values to `onSignIn`, either from the
 * bar or from the return key in the password field. `Entry` gives both fields the same frame, icon
 * and focus border. Whether a sign-in runs is known only to the parent, which reports it through
 * `progress`.
 */
import { StatusBar } from 'expo-status-bar';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { KeyboardProvider, KeyboardScrollView } from '@/platform/keyboard';
import type { GlyphName } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { switchFont } from '@/shared/ui/fonts/fonts';
import { Glyph } from '@/shared/ui/pictures/Glyph';
import { IconButton } from '@/shared/ui/buttons/IconButton';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { SafeArea } from '@/shared/ui/screen/SafeArea';
import { Spinner } from '@/shared/ui/screen/Spinner';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { TextField, type TextFieldHandle } from '@/shared/ui/texts/TextField';
import { THEME } from '@/shared/ui/theme/theme';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';

interface SignInWithPoliceIDScreenProps {
  /**
   * Disables the back button and the bar, and shows the spinner. The fields stay editable.
   */
  progress: boolean;
  onBack: () => void;
  /**
   * Can be called again during `progress`, because the return key isn't disabled as the bar is.
   * The receiver has to ignore such calls.
   */
  onSignIn: (account: string, password: string) => void;
}

/** Officers read Khmer, whatever language the last traveller chose. */
const khmer = (weight?: 'bold') => switchFont('kh', weight);

export function SignInWithPoliceIDScreen({ progress, onBack, onSignIn }: SignInWithPoliceIDScreenProps) {
  // Nothing on the page depends on the typed text, so refs are enough and typing doesn't draw the
  // page again. The fields are therefore uncontrolled: changing a ref wouldn't change what a field
  // shows.
  const account = useRef('');
  const password = useRef('');
  // Lets the return key of the account field move the focus on to the password.
  const passwordField = useRef<TextFieldHandle>(null);
  const [isShown, setIsShown] = useState(false);
  const paddingHorizontal = usePagePadding();
  // Reads the refs at the moment of sending, so it gets the latest text. It sends empty fields and
  // surrounding spaces unchanged.
  const send = () => onSignIn(account.current, password.current);

  // With `keyboardShouldPersistTaps="handled"`, the first press on the eye already switches the
  // password's visibility. Otherwise that press would just close the keyboard. The sending bar is
  // outside the scroll view, so it stays at the bottom while the fields scroll. Its colour belongs
  // to the outer part and the inset to the inner one, so the colour reaches the lower edge of the
  // screen.
  return (
    <KeyboardProvider>
      <View style={STYLES.containerWhite}>
        <StatusBar style="dark" />
        <SafeArea edges="safeTop" style={styles.top}>
          <IconButton icon="chevron-back" label={strings('GoBack')} disabled={progress} onPress={onBack} />
        </SafeArea>
        <KeyboardScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.page}
          contentContainerStyle={[styles.content, { paddingHorizontal: paddingHorizontal + 24 }]}
        >
          <Picture alt="" source={IMAGES.WEXMORLOGO_WHITE} style={styles.logo} />
          <Text style={[styles.hint, khmer()]}>សូមបញ្ចូលលេខគណនី និងពាក្យសម្ងាត់របស់លោកអ្នករួចចុចពាក្យថា “ចូលប្រព័ន្ធ” ដើម្បីចូលប្រើប្រាស់កម្មវិធី</Text>
          <Entry
            icon="person-outline"
            placeholder="គណនី"
            autoFocus
            returnKeyType="next"
            onChangeText={(text) => (account.current = text)}
            onSubmitEditing={() => passwordField.current?.focus()}
          />
          <Entry
            icon="lock-closed-outline"
            placeholder="ពាក្យសម្ងាត់"
            fieldRef={passwordField}
            secureTextEntry={!isShown}
            returnKeyType="go"
            onChangeText={(text) => (password.current = text)}
            onSubmitEditing={send}
          >
            <IconButton
              icon={isShown ? 'eye-outline' : 'eye-off-outline'}
              label="បង្ហាញពាក្យសម្ងាត់"
              aria-pressed={isShown}
              color={THEME.DARK_TEXT}
              onPress={() => setIsShown(!isShown)}
            />
          </Entry>
        </KeyboardScrollView>
        <PressableScale disabled={progress} aria-busy={progress} onPress={send} style={styles.bar}>
          <SafeArea edges="safeBottom" style={styles.barContent}>
            <Text weight="bold" style={[styles.barText, khmer('bold')]}>
              ចូលគណនី
            </Text>
            {progress && <Spinner color={THEME.WHITE} />}
          </SafeArea>
        </PressableScale>
      </View>
    </KeyboardProvider>
  );
}

/**
 * Accepts what a `TextInput` accepts, so a caller can set return key, focus and secure entry
 * directly. Children are drawn to the right of the field, as the eye is.
 */
interface EntryProps extends TextInputProps {
  icon: GlyphName;
  fieldRef?: React.Ref<TextFieldHandle>;
}

/**
 * The caller's properties are spread last and win over those set here. An `onFocus` or `onBlur`
 * from a caller would replace the handlers that colour the border, and a `style` would replace the
 * Khmer font. The placeholder is also the label for screen readers, because it disappears from
 * view once something is typed.
 */
function Entry({ icon, fieldRef, children, ...field }: EntryProps) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={[styles.entry, isFocused && styles.focused]}>
      <Glyph name={icon} size={20} color={THEME.DARK_TEXT} />
      <TextField
        ref={fieldRef}
        placeholderTextColor={THEME.DARK_TEXT}
        aria-label={field.placeholder}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[styles.field, khmer()]}
        {...field}
      />
      {children}
    </View>
  );
}

/**
 * The focus is shown by the border of `entry`, so `field` sets the browser's own outline to width
 * 0. `minWidth: 0` lets the input shrink in a browser, which leaves room for the eye on narrow
 * pages. The field's 50 and two borders of 1 make the 52 of `entry`.
 */
const styles = StyleSheet.create({
  top: { alignItems: 'flex-start', paddingHorizontal: 4 },
  page: { flex: 1 },
  content: { alignItems: 'stretch', gap: 16, paddingTop: 16, paddingBottom: 24 },
  logo: { alignSelf: 'center', width: 96, height: 96, borderRadius: THEME.CARD_RADIUS },
  hint: { marginVertical: 8, textAlign: 'center', lineHeight: 26 },
  entry: { ...STYLES.rows, gap: 12, minHeight: 52, paddingLeft: 16, borderWidth: 1, borderColor: THEME.BORDER_COLOR, borderRadius: THEME.RADIUS_BUTTON },
  focused: { borderColor: THEME.PRIMARY },
  field: { flex: 1, minWidth: 0, outlineStyle: 'solid', outlineWidth: 0, minHeight: 50, fontSize: THEME.FONT_H6, color: THEME.TEXT },
  bar: { backgroundColor: THEME.PRIMARY },
  barContent: { ...STYLES.center, flexDirection: 'row', gap: 12, minHeight: 56 },
  barText: { fontSize: THEME.FONT_H5, color: THEME.WHITE },
});
