import { createContext, useCallback, useContext, useMemo, useState, type PropsWithChildren } from 'react';
import { I18nManager } from 'react-native';
import { i18n, setLanguage, type LanguageCode } from './catalogue';
import { dateCodeOf } from './languages';

interface LanguageContextValue {
  language: LanguageCode;
  setLanguage(code: LanguageCode): void;
}

I18nManager.allowRTL(true);

export const LanguageContext = createContext<LanguageContextValue>({ language: i18n.locale, setLanguage: () => {} });

/** Carries the chosen language down the screen tree and draws it again when the traveller picks another. */
export function LanguageProvider({ children }: PropsWithChildren) {
  const [language, setState] = useState(i18n.locale);
  const updateLanguage = useCallback((code: LanguageCode) => {
    setState(code);
    setLanguage(code);
    I18nManager.allowRTL(true);
  }, []);
  const value = useMemo(() => ({ language, setLanguage: updateLanguage }), [language, updateLanguage]);
  return <LanguageContext.Provider value={value}>{children}</LanguageContext.Provider>;
}

/** The language in force and the way to change it; draws its caller again after a change. */
export function useHookLanguage(): LanguageContextValue {
  return useContext(LanguageContext);
}

/** The date library's locale of the language in force. */
export function useLocalDateCode() {
  return { code: dateCodeOf(useHookLanguage().language) };
}
