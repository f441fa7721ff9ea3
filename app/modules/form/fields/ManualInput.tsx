import type { ManualInputProps } from './ManualInput.types';
import { OptionRow } from './OptionRow';
import { TextRow } from './TextRow';

/** A field of a form, with its label, its value, and an explanation of what is wrong. */
export function ManualInput({ option, onOption, ...props }: ManualInputProps) {
  return option ? <OptionRow {...props} onPress={onOption} /> : <TextRow {...props} />;
}
