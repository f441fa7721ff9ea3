import { SystemDatePicker } from '@/platform/datePicker';
import { useLocalDateCode } from '@/shared/i18n/LanguageProvider';
import type { DateChooserProps } from './DateChooser.types';

/** The system's wheels; on Android they stand in a dialog of their own. */
export function DateChooser({ onChange, ...rest }: DateChooserProps) {
  const { code } = useLocalDateCode();
  return <SystemDatePicker {...rest} mode="date" display="spinner" locale={code} onValueChange={(_event, date) => onChange(date)} />;
}
