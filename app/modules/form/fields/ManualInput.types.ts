import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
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
  /** The sign at the end of such a row. */
  rightIcon?: GlyphName;
  /** Shown in such a row in place of the value; a press on it calls `onImage`. */
  image?: { path?: string | null; downloadUrl?: string | null } | null;
  onImage?: () => void;
  /** The value is only read. */
  isReview?: boolean;
  /** Laid over the label of a row that opens a choice, and over the typed text of the others. */
  font?: StyleProp<TextStyle>;
  /** Leaves out the mark of a required field. */
  noDotCenter?: boolean;
  /** Stands before the text: a calling code. */
  prefix?: string;
  /** Something is looked up for what was typed. */
  loading?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** The characters that the text field takes. */
  stringType?: CharacterSet;
  /** How it writes what is typed, where the set alone doesn't say. */
  spell?: (typed: string) => string;
}
