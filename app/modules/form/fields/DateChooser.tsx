import { useEffect, useEffectEvent } from 'react';
import { DateWheels, openDateDialog } from '@/platform/datePicker';
import { isAndroid } from '@/platform/device';
import { useLocalDateCode } from '@/shared/i18n/LanguageProvider';
import { useIsInFront } from '@/shared/ui/overlay/useIsInFront';
import type { DateChooserProps } from './DateChooser.types';

/** The system's date wheels. On Android the system shows them in its own dialog. */
export const DateChooser = (props: DateChooserProps) => (isAndroid ? <Dialog {...props} /> : <Wheels {...props} />);

function Wheels({ onChange, ...rest }: DateChooserProps) {
  const { code } = useLocalDateCode();
  return <DateWheels {...rest} mode="date" display="spinner" locale={code} onValueChange={(_event, date) => onChange(date)} />;
}

/**
 * Opens the dialog only once, however often this component is drawn: opened again, the dialog would jump back to its first date. The dialog closes when
 * another screen comes in front.
 */
function Dialog({ value, minimumDate, maximumDate, onChange, onDismiss }: DateChooserProps) {
  const open = useEffectEvent(() => openDateDialog({ value, minimumDate, maximumDate, onChange, onDismiss: () => onDismiss?.() }));
  const dismiss = useEffectEvent(() => onDismiss?.());
  const isInFront = useIsInFront();
  useEffect(() => {
    if (isInFront) return open();
    dismiss();
  }, [isInFront]);
  return null;
}
