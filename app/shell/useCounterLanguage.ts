import { useEffect, useEffectEvent } from 'react';
import { deviceStorage } from '@/services/keyValue';
import { isCounterDevice } from '@/services/session/counter';
import { onPersonLeft } from '@/services/session/events';
import { accountKeyOf, useAuthStore } from '@/services/session/store';
import type { LanguageCode } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { useChangeLanguage } from '@/shared/ui/fonts/languageFonts';

const OWN = 'counterLanguage';

/** A counter uses the language in which its officer signed in. A traveller can change the language, but only for their own visit. */
export function useCounterLanguage(): void {
  const { language } = useHookLanguage();
  const change = useChangeLanguage();
  // Empty while nobody is signed in, since the same officer may choose another language the next time.
  const officer = useAuthStore((state) => (isCounterDevice(state) ? (state.isEnded ? '' : accountKeyOf(state)) : undefined));

  const keep = useEffectEvent(() => {
    const [keptFor, kept] = deviceStorage.getItem(OWN)?.split(':') ?? [];
    // Until somebody has signed in, the counter keeps the language of the last officer.
    if (keptFor !== officer) deviceStorage.setItem(OWN, `${officer}:${officer ? language : (kept ?? language)}`);
  });
  const goBack = useEffectEvent(() => {
    const own = deviceStorage.getItem(OWN)?.split(':')[1] as LanguageCode | undefined;
    if (own && own !== language) void change(own);
  });

  useEffect(() => {
    if (officer === undefined) return undefined;
    keep();
    return onPersonLeft(() => goBack());
  }, [officer]);
}
