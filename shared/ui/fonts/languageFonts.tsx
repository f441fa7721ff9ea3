import { type PropsWithChildren, type ReactNode, useCallback, useEffect, useState } from 'react';
import { i18n, type LanguageCode } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { loadFaces } from './fontFiles';
import { facesOf } from './fonts';

/** After this long, texts are shown in the device's own font. */
const LIMIT = 3000;

async function loadLanguageFonts(language: LanguageCode) {
  try {
    await raceTimeOut(loadFaces(facesOf(language), language), LIMIT);
  } catch {
    // The device's own font serves until the file is there.
  }
}

// Fetched while it is still being asked which edition to run.
void loadLanguageFonts(i18n.locale);

/** Shows the screens once the fonts of the chosen language are ready, so that no text jumps. */
export function FontGate({ fallback = null, children }: PropsWithChildren<{ fallback?: ReactNode }>) {
  const { language } = useHookLanguage();
  const [ready, setReady] = useState(false);
  useEffect(() => {
    void loadLanguageFonts(language).then(() => setReady(true));
  }, [language]);
  return ready ? children : fallback;
}

/** Changes the language of the app when its fonts are ready. */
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
