import { createContext, useCallback, useContext, useEffect, useMemo, useState, type PropsWithChildren, type ReactNode } from 'react';
import { I18nManager, Platform } from 'react-native';
import { i18n, loadTexts, setLanguage, type LanguageCode } from './catalogue';
import { useEntryNames } from './entryNames';
import { dateCodeOf, LANGUAGES } from './languages';

interface LanguageContextValue {
  language: LanguageCode;
  setLanguage(code: LanguageCode): void;
}

/** In milliseconds: long enough for the first screens to load first. */
const FETCH_OTHERS_AFTER = 10_000;

/** In milliseconds: if the texts take longer, the first screen is shown in English until they have loaded. */
const LIMIT = 5_000;

I18nManager.allowRTL(true);
const firstTexts = loadTexts(i18n.locale);

export const LanguageContext = createContext<LanguageContextValue>({ language: i18n.locale, setLanguage: () => {} });

/** Tells all screens the chosen language, and draws them again when the traveller chooses another. */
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
    // Fetch the texts of all languages while there is a connection, so that every language can be chosen later without one.
    const timer = setTimeout(() => LANGUAGES.forEach(({ code }) => void loadTexts(code)), FETCH_OTHERS_AFTER);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    // Screen readers need the language for the pronunciation, and browsers for the form of East Asian letters.
    if (Platform.OS === 'web' && language) document.documentElement.lang = dateCodeOf(language);
  }, [language]);

  const names = useEntryNames((known) => language && known[language]);
  // New names make a new value, so that every component that reads the language is drawn again.
  const value = useMemo(() => language && { language, setLanguage: updateLanguage, names }, [language, updateLanguage, names]);
  // Nothing is drawn before the texts have loaded, because otherwise they would be English for a moment.
  return value ? <LanguageContext.Provider value={value}>{children}</LanguageContext.Provider> : fallback;
}

/** Gives the current language and a function that changes it. The component is drawn again after a change. */
export function useHookLanguage(): LanguageContextValue {
  return useContext(LanguageContext);
}

/** The date library's locale for the current language. */
export function useLocalDateCode() {
  return { code: dateCodeOf(useHookLanguage().language) };
}
