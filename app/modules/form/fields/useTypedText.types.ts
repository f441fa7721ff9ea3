import type { RefObject } from 'react';
import type { TextInputProps } from 'react-native';
import type { TextFieldHandle } from '@/shared/ui/texts/TextField';

export interface TypedText {
  field: RefObject<TextFieldHandle | null>;
  /** The text that the form has. */
  text: string;
  /** The text that the form gets for a typed one; null when it takes none such. */
  take: (typed: string) => string | null;
  onTaken?: (text: string) => void;
}

export interface Typing {
  /** The last change was not taken. */
  isRefused: boolean;
  input: Pick<TextInputProps, 'onChange' | 'onBlur'> & { value: string };
}
