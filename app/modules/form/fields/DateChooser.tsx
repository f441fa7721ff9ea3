import { useEffect, useEffectEvent } from 'react';
import { DateWheels, openDateDialog } from '@/platform/datePicker';
import { isAndroid } from '@/platform/device';
import { useLocalDateCode } from '@/shared/i18n/LanguageProvider';
import type { DateChooserProps } from './DateChooser.types';

/** The system's wheels; on Android they stand in a dialog of their own. */
export const DateChooser = (props: DateChooserProps) => (isAndroid ? <Dialog {...props} /> : <Wheels {...props} />);

function Wheels({ onChange, ...rest }: DateChooserProps) {
  const { code } = useLocalDateCode();
  return <DateWheels {...rest} mode="date" display="spinner" locale={code} onValueChange={(_event, date) => onChange(date)} />;
}

/** Opened anew the dialog would jump back to where it began, so it opens once, whatever is drawn meanwhile. */
function Dialog({ value, minimumDate, maximumDate, onChange, onDismiss }: DateChooserProps) {
  const open = useEffectEvent(() => openDateDialog({ value, minimumDate, maximumDate, onChange, onDismiss: () => onDismiss?.() }));
  useEffect(() => open(), []);
  return null;
}
