export interface DateChooserProps {
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  onChange: (date: Date) => void;
  /** Called when the system's dialog was closed without a choice. */
  onDismiss?: () => void;
}
