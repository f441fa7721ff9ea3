/*
 * Keeps a tick of its own that starts from the caller's value and reports each press through
 * onSelected. The caller's value takes over again only when it changes. An error shows while the
 * box is unticked, and its place is given to useErrorPlace.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { RequiredMark } from '@/shared/ui/texts/RequiredMark';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { useErrorPlace } from './errorPlaces';
import { Tick } from './Tick';

interface AgreeCheckBoxProps {
  title: string;
  /** Whether the box is ticked at first. Presses change the box until this value changes. */
  initValue?: boolean | null;
  onSelected: (isTicked: boolean) => void;
  required?: boolean;
  error?: boolean;
  disabled?: boolean;
}

/** A sentence that the person agrees to. */
export function AgreeCheckBox({ title, initValue, onSelected, required, error, disabled }: AgreeCheckBoxProps) {
  // Null and undefined count as false, so a change from null to false resets nothing.
  const given = Boolean(initValue);
  const [state, setState] = useState({ given, isTicked: given });
  // Set during render, so React renders again before the old tick is shown. If the value goes from
  // false to true, the box becomes ticked, whatever was pressed before.
  if (state.given !== given) setState({ given, isTicked: given });
  const { isTicked } = state;
  // Ticking hides the error at once, even while the caller still passes it.
  const isWrong = Boolean(error) && !isTicked;
  const field = useRef<View>(null);
  useErrorPlace(field, isWrong);

  const press = () => {
    // `given` stays as it was, so a press isn't mistaken for a new value from the caller.
    setState({ given, isTicked: !isTicked });
    onSelected(!isTicked);
  };

  return (
    <View ref={field} style={styles.field}>
      <Tick
        isTicked={isTicked}
        disabled={disabled}
        onPress={press}
        label={
          <>
            {title}
            {required && <RequiredMark />}
          </>
        }
      />
      {isWrong && <Text style={styles.wrong}>{strings('required')}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 16, paddingVertical: 2 },
  wrong: { fontSize: THEME.FONT_P, color: THEME.RED, marginLeft: 36 },
});
