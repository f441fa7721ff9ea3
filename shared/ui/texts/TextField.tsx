import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

export type TextFieldHandle = TextInput;

interface TextFieldProps extends TextInputProps {
  ref?: Ref<TextFieldHandle>;
}

/**
 * An input field without a label. People type names, numbers and addresses, so the keyboard must not correct
 * or complete the text, unless the screen asks for this.
 */
export const TextField = (props: TextFieldProps) => <TextInput autoCorrect={false} spellCheck={false} autoComplete="off" autoCapitalize="none" {...props} />;
