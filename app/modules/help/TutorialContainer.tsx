import { useNavigation } from '@react-navigation/native';
import { useEdition } from '@/shared/edition';
import { useAuthStore } from '@/services/session/store';
import { type Navigation, openRoute } from '@/shared/routes';
import { TutorialScreen } from './TutorialScreen';
import { useFetchTutorial } from './useFetchTutorial';

/** The route "TUTORIAL", and a main tab of the mainland edition: films and questions about the app. */
export function TutorialContainer() {
  const navigation = useNavigation<Navigation>();
  const isPage = useEdition() === 'global';
  const config = useAuthStore((state) => state.config);
  return (
    <TutorialScreen
      {...useFetchTutorial()}
      config={config}
      onSelectVideo={(youtubeId, name) => openRoute(navigation, 'YOUTUBE_VIDEO', { data: { youtubeId, name } })}
      goBack={isPage ? navigation.goBack : undefined}
    />
  );
}
