import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import type { GlyphName } from '@/shared/domain/menus';
import type { CharacterSet } from '@/shared/utilities/texts';
import type { FieldFrameProps } from './FieldFrame';

/** The properties that all kinds of fields share. */
export interface ManualInputProps extends FieldFrameProps, Omit<TextInputProps, 'value' | 'editable'> {
  value?: string | number | null;
  /** Shown while there is no value. */
  placeholder?: string;
  disabled?: boolean;
  /** Adds the mark of a required field without changing the placeholder. */
  requiredNote?: boolean;
  /** Explains what is wrong and what to do. An empty field needs no such text. */
  errorText?: string;
  /** Makes the field a row that opens a choice when it is pressed, in place of a text field. */
  option?: boolean;
  onOption?: () => void;
  /** The sign at the end of a row that opens a choice. */
  rightIcon?: GlyphName;
  /** A picture that a row with a choice shows in place of its value. A press on the picture calls `onImage`. */
  image?: { path?: string | null; downloadUrl?: string | null } | null;
  onImage?: () => void;
  /** Whether the value can only be read. */
  isReview?: boolean;
  /** The style for the label of a row with a choice, or for the typed text of other fields. */
  font?: StyleProp<TextStyle>;
  /** Leaves out the mark of a required field. */
  noDotCenter?: boolean;
  /** A text before the value, such as a calling code. */
  prefix?: string;
  /** Whether the app is looking something up for the typed text. */
  loading?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** The characters that the text field accepts. */
  stringType?: CharacterSet;
  /** Changes the typed text into the text that the field keeps, where the set of characters isn't enough. */
  spell?: (typed: string) => string;
}
