import type { ManualInputProps } from './ManualInput.types';
import { OptionRow } from './OptionRow';
import { TextRow } from './TextRow';

/** A field of a form: its label, its value, and under it what is wrong. */
export function ManualInput({ option, onOption, ...props }: ManualInputProps) {
  return option ? <OptionRow {...props} onPress={onOption} /> : <TextRow {...props} />;
}
