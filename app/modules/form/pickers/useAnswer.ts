import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { type Navigation, openRoute, type RouteParameters } from '@/shared/routes';
import { type Answers, onAnswer } from './answers';

/**
 * Opens a picker and hears its one answer. Only the screen that opened it does:
 * once that is in front again, it no longer listens.
 */
export function useAnswer<Name extends keyof Answers>(name: Name) {
  const navigation = useNavigation<Navigation>();
  const stop = useRef(() => {});
  useEffect(() => {
    const end = () => stop.current();
    const unsubscribe = navigation.addListener('focus', end);
    return () => {
      unsubscribe();
      end();
    };
  }, [navigation]);

  return useCallback(
    <Route extends keyof RouteParameters>(route: Route, params: RouteParameters[Route], onChosen: (answer: Answers[Name]) => void) => {
      stop.current();
      stop.current = onAnswer(name, (answer) => {
        stop.current();
        onChosen(answer);
      });
      openRoute(navigation, route, params);
    },
    [name, navigation],
  );
}
