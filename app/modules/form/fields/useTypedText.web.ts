import { useEffect, useEffectEvent, useState } from 'react';
import type { TypedText, Typing } from './useTypedText.types';

/** Shows at once the text that the form takes, with the cursor where it was. */
export function useTypedText({ field, text, take, onTaken }: TypedText): Typing {
  /** Text that an input method, for Chinese for instance, is still composing. If we changed it, the person would have to begin again. */
  const [composed, setComposed] = useState<string | null>(null);
  const [isRefused, setRefused] = useState(false);

  const settle = (input: HTMLInputElement) => {
    const { value: typed, selectionStart: cursor } = input;
    const taken = take(typed);
    const shown = taken ?? text;
    if (shown !== typed) {
      input.value = shown;
      // Fields for e-mail addresses don't tell.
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
