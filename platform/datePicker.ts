import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

/** The system's wheels for choosing a date. Browsers have no such wheels in the app's language. */
export { default as DateWheels } from '@react-native-community/datetimepicker';

interface DateDialog {
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  onChange: (date: Date) => void;
  /** The dialog was closed without a choice. */
  onDismiss: () => void;
}

/** Opens Android's dialog for a date. The returned function closes the dialog. */
export function openDateDialog({ onChange, ...rest }: DateDialog): () => void {
  DateTimePickerAndroid.open({ ...rest, mode: 'date', display: 'spinner', onValueChange: (_event, date) => onChange(date) });
  return () => void DateTimePickerAndroid.dismiss('date');
}
