import type { TextInputProps } from 'react-native';
import type { CharacterSet } from '@/shared/utilities/texts';
import type { FieldFrameProps } from './FieldFrame';

/** What a field of a form is told, whatever kind it is. */
export interface ManualInputProps extends FieldFrameProps, Omit<TextInputProps, 'value' | 'editable'> {
  value?: string | number | null;
  /** Shown while there is no value. */
  placeholder?: string;
  disabled?: boolean;
  /** Adds the mark of a required field without changing the placeholder. */
  requiredNote?: boolean;
  /** What is wrong, in words that say what to do. A field that is merely empty says so by itself. */
  errorText?: string;
  /** A row that opens a choice when it is pressed, in place of a text field. */
  option?: boolean;
  onOption?: () => void;
  /** Stands before the text: a calling code. */
  prefix?: string;
  /** The characters that the text field takes. */
  stringType?: CharacterSet;
}
