import { createContext, useCallback, useContext, useEffect, useMemo, useState, type PropsWithChildren, type ReactNode } from 'react';
import { I18nManager, Platform } from 'react-native';
import { i18n, loadTexts, setLanguage, type LanguageCode } from './catalogue';
import { dateCodeOf, LANGUAGES } from './languages';

interface LanguageContextValue {
  language: LanguageCode;
  setLanguage(code: LanguageCode): void;
}

/** Long enough for the first screens to have what they need. */
const FETCH_OTHERS_AFTER = 10_000;

/** After this long the first screen is shown in English, until its texts come. */
const LIMIT = 5_000;

I18nManager.allowRTL(true);
const firstTexts = loadTexts(i18n.locale);

export const LanguageContext = createContext<LanguageContextValue>({ language: i18n.locale, setLanguage: () => {} });

/** Carries the chosen language down the screen tree, and draws it again when the traveller picks another. */
export function LanguageProvider({ fallback, children }: PropsWithChildren<{ fallback?: ReactNode }>) {
  const [language, show] = useState<LanguageCode>();
  const updateLanguage = useCallback(async (code: LanguageCode) => {
    await setLanguage(code);
    I18nManager.allowRTL(true);
    show(i18n.locale);
  }, []);

  useEffect(() => {
    void firstTexts.then(() => show(i18n.locale));
    const timer = setTimeout(() => show((shown) => shown ?? 'en'), LIMIT);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    if (Platform.OS !== 'web') return;
    // A browser fetches them while it has a connection, so that any language can be chosen without one.
    const timer = setTimeout(() => LANGUAGES.forEach(({ code }) => void loadTexts(code)), FETCH_OTHERS_AFTER);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    // Tells screen readers how to speak, and the browser which of the East Asian letters to draw.
    if (Platform.OS === 'web' && language) document.documentElement.lang = dateCodeOf(language);
  }, [language]);

  const value = useMemo(() => language && { language, setLanguage: updateLanguage }, [language, updateLanguage]);
  // The first drawing waits for its texts, rather than show English for a moment.
  return value ? <LanguageContext.Provider value={value}>{children}</LanguageContext.Provider> : fallback;
}

/** The language in force and the way to change it; draws its caller again after a change. */
export function useHookLanguage(): LanguageContextValue {
  return useContext(LanguageContext);
}

/** The date library's locale of the language in force. */
export function useLocalDateCode() {
  return { code: dateCodeOf(useHookLanguage().language) };
}
