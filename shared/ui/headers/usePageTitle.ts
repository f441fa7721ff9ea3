import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { tellTitle } from './tellTitle';

/** Tells the browser and screen readers the title of a screen, each time that this screen comes to the front. */
export function usePageTitle(title: string | null | undefined) {
  const navigation = use(NavigationContext);
  useEffect(() => {
    if (!navigation || !title) return;
    const tell = () => tellTitle(title);
    if (navigation.isFocused()) tell();
    return navigation.addListener('focus', tell);
  }, [navigation, title]);
}
