import { useState } from 'react';
import type { TypedText, Typing } from './useTypedText.types';

/**
 * Gives the form the text in the shape that it accepts. The field itself shows the text as typed until the person leaves it: phones don't tell when
 * the keyboard has finished a word, and some type a word twice when the field changes too early.
 */
export function useTypedText({ text, take, onTaken }: TypedText): Typing {
  const [typed, setTyped] = useState(text);
  const [isRefused, setRefused] = useState(false);
  return {
    isRefused,
    input: {
      // The form may have received another text in the meantime.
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
