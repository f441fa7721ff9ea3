/** The system's own wheels and dialogs for a date. Browsers have none that follow the application's language. */
export { default as SystemDatePicker } from '@react-native-community/datetimepicker';
