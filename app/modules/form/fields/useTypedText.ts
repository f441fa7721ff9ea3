import { useState } from 'react';
import type { TypedText, Typing } from './useTypedText.types';

/**
 * Hands the form the text that it takes. Phones don't tell when a keyboard has ended a
 * word, and some write it twice when the field changes before: the field shows what was
 * typed until it is left.
 */
export function useTypedText({ text, take, onTaken }: TypedText): Typing {
  const [typed, setTyped] = useState(text);
  const [isRefused, setRefused] = useState(false);
  return {
    isRefused,
    input: {
      // The form may have got another text meanwhile.
      value: take(typed) === text ? typed : text,
      onChange: ({ nativeEvent }) => {
        const taken = take(nativeEvent.text);
        setRefused(taken === null);
        if (taken === null) return;
        setTyped(nativeEvent.text);
        onTaken?.(taken);
      },
      onBlur: () => setTyped(text),
    },
  };
}
