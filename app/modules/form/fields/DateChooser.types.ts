export interface DateChooserProps {
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  onChange: (date: Date) => void;
  /** The system's dialog was closed without a choice. */
  onDismiss?: () => void;
}
