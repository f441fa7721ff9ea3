import { type PropsWithChildren, type ReactNode, useCallback, useEffect, useState } from 'react';
import { i18n, type LanguageCode } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { loadFaces } from './fontFiles';
import { facesOf } from './fonts';

/** In milliseconds: when the fonts take longer, texts are shown in a font of the device. */
const LIMIT = 3000;

async function loadLanguageFonts(language: LanguageCode) {
  try {
    await raceTimeOut(loadFaces(facesOf(language), language), LIMIT);
  } catch {
    // Texts are shown in a font of the device until the file has loaded.
  }
}

// Begin at once, while the app still finds out which edition to run.
void loadLanguageFonts(i18n.locale);

/** Shows the screens when the fonts of the chosen language have loaded, so that texts don't move afterwards. */
export function FontGate({ fallback = null, children }: PropsWithChildren<{ fallback?: ReactNode }>) {
  const { language } = useHookLanguage();
  const [ready, setReady] = useState(false);
  useEffect(() => {
    void loadLanguageFonts(language).then(() => setReady(true));
  }, [language]);
  return ready ? children : fallback;
}

/** Gives a function that changes the app's language as soon as the new fonts have loaded. */
export function useChangeLanguage() {
  const current = useHookLanguage();
  return useCallback(
    async (language: LanguageCode) => {
      await loadLanguageFonts(language);
      current.setLanguage(language);
    },
    [current],
  );
}
