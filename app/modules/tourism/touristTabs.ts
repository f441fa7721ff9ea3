import type { Edition } from '@/shared/domain/edition';
import type { TextKey } from '@/shared/i18n/texts/en';

export interface TouristTab {
  key: 'VIDEOS' | 'ATTRACTION' | 'MAPS';
  label: TextKey;
}

/** The properties that the page of each tab gets. */
export interface SceneProps {
  /** Whether the page's tab is chosen. */
  isActive: boolean;
}

const VIDEOS: TouristTab = { key: 'VIDEOS', label: 'Videos' };
const MAPS: TouristTab = { key: 'MAPS', label: 'Maps' };

/** The pages of the tourism screens, in their order. */
export const TOURIST_TAB: Record<Edition, readonly TouristTab[]> = {
  global: [VIDEOS, { key: 'ATTRACTION', label: 'Explore' }, MAPS],
  mainland: [VIDEOS, { key: 'ATTRACTION', label: 'Attractions' }, MAPS],
};
