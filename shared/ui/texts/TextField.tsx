import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

export type TextFieldHandle = TextInput;

interface TextFieldProps extends TextInputProps {
  ref?: Ref<TextFieldHandle>;
}

/** A bare input. What is typed here are names, numbers and addresses: no keyboard corrects or completes them, unless the screen asks for it. */
export const TextField = (props: TextFieldProps) => <TextInput autoCorrect={false} spellCheck={false} autoComplete="off" autoCapitalize="none" {...props} />;
