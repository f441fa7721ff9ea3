import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

/** The system's own wheels for a date. Browsers have none that follow the app's language. */
export { default as DateWheels } from '@react-native-community/datetimepicker';

interface DateDialog {
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  onChange: (date: Date) => void;
  /** It was closed without a choice. */
  onDismiss: () => void;
}

/** Android's dialog for a date. Closed by the returned function. */
export function openDateDialog({ onChange, ...rest }: DateDialog): () => void {
  DateTimePickerAndroid.open({ ...rest, mode: 'date', display: 'spinner', onValueChange: (_event, date) => onChange(date) });
  return () => void DateTimePickerAndroid.dismiss('date');
}
