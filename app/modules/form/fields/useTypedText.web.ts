import { useEffect, useEffectEvent, useState } from 'react';
import type { TypedText, Typing } from './useTypedText.types';

/** Shows the text at once as the form accepts it, and keeps the cursor in its place. */
export function useTypedText({ field, text, take, onTaken }: TypedText): Typing {
  /** Text that an input method is still composing, for Chinese for instance. If the app changed that text, the person would have to start again. */
  const [composed, setComposed] = useState<string | null>(null);
  const [isRefused, setRefused] = useState(false);

  const settle = (input: HTMLInputElement) => {
    const { value: typed, selectionStart: cursor } = input;
    const taken = take(typed);
    const shown = taken ?? text;
    if (shown !== typed) {
      input.value = shown;
      // Fields for e-mail addresses don't tell where the cursor is.
      if (cursor !== null) {
        const place = taken === null ? cursor - typed.length + text.length : (take(typed.slice(0, cursor)) ?? shown).length;
        input.setSelectionRange(place, place);
      }
    }
    setComposed(null);
    setRefused(taken === null);
    if (taken !== null) onTaken?.(taken);
  };

  const end = useEffectEvent(settle);
  useEffect(() => {
    const input = field.current as unknown as HTMLInputElement;
    const listener = () => end(input);
    input.addEventListener('compositionend', listener);
    return () => input.removeEventListener('compositionend', listener);
  }, [field]);

  return {
    isRefused,
    input: {
      value: composed ?? text,
      onChange: ({ target, nativeEvent }) => {
        const input = target as unknown as HTMLInputElement;
        if ((nativeEvent as unknown as InputEvent).isComposing) setComposed(input.value);
        else settle(input);
      },
    },
  };
}
