import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { type Navigation, openRoute, type RouteParameters } from '@/shared/routes';
import { type Answers, onAnswer } from './answers';

/** Opens a picker and waits for its answer. Only the screen that opened the picker gets the answer, and it stops waiting when it is in front again. */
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
