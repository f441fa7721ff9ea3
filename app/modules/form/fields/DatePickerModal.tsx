/*
 * Lets a screen ask for a date through a handle, and answers through the callback in the request.
 * `open` stores the request and the first date, and the chooser is drawn only while there is a
 * request. On Android the date from the dialog goes straight to `choose`; elsewhere the chooser
 * only changes `date`, and the confirm button passes that on. `choose` closes, brings the date
 * within the limits and reports it, at most once for each opening.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { strings } from '@/shared/i18n/catalogue';
import { ChoiceSheet } from '@/shared/ui/popups/ChoiceSheet';
import type { PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { PressableScale } from '@/shared/ui/buttons/PressableScale';
import { STYLES } from '@/shared/ui/theme/styles';
import { Text } from '@/shared/ui/texts/Text';
import { THEME } from '@/shared/ui/theme/theme';
import { toDateKey } from '@/shared/utilities/dates';
import { DateChooser } from './DateChooser';

export interface DateRequest {
  title?: string;
  /** The date that is selected at first; today when left out. */
  initDate?: Date | null;
  minimumDate?: Date;
  maximumDate?: Date;
  /**
   * Gets the date after the limits are applied. It isn't called when the person cancels.
   */
  onSelectedDate: (date: Date) => void;
}

export interface DatePickerHandle {
  open(request: DateRequest): void;
  close(): void;
}

/** Asks for a date: on Android in the system's dialog, elsewhere in a sheet. */
export function DatePickerModal({ ref }: { ref?: Ref<DatePickerHandle> }) {
  const [request, setRequest] = useState<DateRequest>();
  const [date, setDate] = useState(() => new Date());
  const sheet = useRef<PopupModalHandle>(null);
  // A sheet can still be pressed while it closes, so only the first answer counts.
  const isAnswered = useRef(false);

  // On Android, clearing the request removes the chooser, so the next `open` mounts a new one, and
  // mounting is what shows the dialog. Elsewhere the request stays, so the title and the chooser
  // don't vanish from a sheet that is still closing.
  const close = () => {
    if (Platform.OS === 'android') setRequest(undefined);
    else sheet.current?.close();
  };

  useImperativeHandle(ref, () => ({
    open(next) {
      Keyboard.dismiss();
      isAnswered.current = false;
      setRequest(next);
      setDate(next.initDate ?? new Date());
      // There is no sheet on Android, so the ref is null and this does nothing there.
      sheet.current?.open();
    },
    close,
  }));

  const choose = (chosen: Date) => {
    if (isAnswered.current) return;
    isAnswered.current = true;
    // A choice can only follow an `open`, so there is a request. Its parts are taken out here, and
    // the callback still gets its limits after `close` has cleared the state.
    const { minimumDate, maximumDate, onSelectedDate } = request!;
    close();
    // The wheels may start at a date outside the limits.
    const isLate = maximumDate && toDateKey(chosen)! > toDateKey(maximumDate)!;
    // The lower limit compares exact times: with a minimum of 10 May 09:00, a choice of 10 May
    // 08:00 becomes 09:00. The upper limit compares date keys, so a choice with the same key as
    // the maximum is kept as it is.
    onSelectedDate(minimumDate && chosen < minimumDate ? minimumDate : isLate ? maximumDate : chosen);
  };

  const limits = { minimumDate: request?.minimumDate, maximumDate: request?.maximumDate };
  if (Platform.OS === 'android') return request && <DateChooser value={date} {...limits} onChange={choose} onDismiss={close} />;

  return (
    <ChoiceSheet ref={sheet} label={request?.title}>
      <View style={styles.header}>
        <Text weight="bold" style={styles.title}>
          {request?.title}
        </Text>
        <View style={styles.actions}>
          <PressableScale onPress={close} style={styles.button}>
            <Text style={styles.action}>{strings('cancel')}</Text>
          </PressableScale>
          <PressableScale onPress={() => choose(date)} style={styles.button}>
            <Text weight="semi" style={[styles.action, styles.confirm]}>
              {strings('confirm')}
            </Text>
          </PressableScale>
        </View>
      </View>
      {request && <DateChooser value={date} {...limits} onChange={setDate} />}
    </ChoiceSheet>
  );
}

/**
 * The automatic left margin keeps the two buttons at the right edge, also when they move to a line
 * below the title.
 */
const styles = StyleSheet.create({
  // A long title gets a line of its own.
  header: { ...STYLES.rows, flexWrap: 'wrap', borderBottomWidth: 1, borderBottomColor: THEME.BORDER },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', flexShrink: 1, marginLeft: 'auto' },
  button: { minHeight: 52, justifyContent: 'center', paddingHorizontal: 16 },
  title: { flexShrink: 1, paddingVertical: 8, paddingHorizontal: 16, fontSize: THEME.FONT_H5 },
  action: { fontSize: THEME.FONT_H6 },
  confirm: { color: THEME.LINK },
});
