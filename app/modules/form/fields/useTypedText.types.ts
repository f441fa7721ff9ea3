import type { RefObject } from 'react';
import type { TextInputProps } from 'react-native';
import type { TextFieldHandle } from '@/shared/ui/texts/TextField';

export interface TypedText {
  field: RefObject<TextFieldHandle | null>;
  /** The text in the form. */
  text: string;
  /** Turns a typed text into the text that the form gets; null when the form refuses the typed text. */
  take: (typed: string) => string | null;
  onTaken?: (text: string) => void;
}

export interface Typing {
  /** Whether the last change was refused. */
  isRefused: boolean;
  input: Pick<TextInputProps, 'onChange' | 'onBlur'> & { value: string };
}
