import type { SceneProps } from '../touristTabs';
import { useFetchVideo, useFetchVideos } from './useFetchVideo';
import { VideoScreen } from './VideoScreen';

/** The tab "Videos", which loads the films page by page. */
export const VideoContainer = ({ isActive }: SceneProps) => <VideoScreen feed={useFetchVideo()} isActive={isActive} />;

/** The tab "Videos", with all films loaded at once. */
export const DiscoverVideos = ({ isActive }: SceneProps) => <VideoScreen feed={useFetchVideos()} isActive={isActive} />;
