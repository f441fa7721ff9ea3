import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { tellTitle } from './tellTitle';

/** Says where one is, each time the screen with this title comes to the front. */
export function usePageTitle(title: string | null | undefined) {
  const navigation = use(NavigationContext);
  useEffect(() => {
    if (!navigation || !title) return;
    const tell = () => tellTitle(title);
    if (navigation.isFocused()) tell();
    return navigation.addListener('focus', tell);
  }, [navigation, title]);
}
