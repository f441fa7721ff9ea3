import type { SceneProps } from '../touristTabs';
import { useFetchVideo, useFetchVideos } from './useFetchVideo';
import { VideoScreen } from './VideoScreen';

/** The scene "Videos": films page by page. */
export const VideoContainer = ({ isActive }: SceneProps) => <VideoScreen feed={useFetchVideo()} isActive={isActive} />;

/** The same with all films at once. */
export const DiscoverVideos = ({ isActive }: SceneProps) => <VideoScreen feed={useFetchVideos()} isActive={isActive} />;
