import type { Edition } from '@/shared/domain/edition';
import { getEdition } from '@/shared/edition';
import type { GlyphSet } from '@/shared/domain/menus';
import { THEME } from './theme';

interface Look {
  khmer: { regular: 'KohSantepheap-Regular' | 'Nokora-Regular'; bold: 'KohSantepheap-Bold' | 'Nokora-Bold' };
  /** Of the main tabs. */
  titleWeight: 'semi' | 'bold';
  /** The main tabs name an account without a name by its user name, and clear the caches when its badge is held. */
  hasFullBadge: boolean;
  /** The header of a list: how long its search takes to open, and what lies behind it. */
  search: { duration: number; box: string; hasGradient: boolean };
  /** The strip of tabs over a list. */
  hasColourfulTabs: boolean;
  /** The menu of a card. */
  menu: { width: number; signs: GlyphSet };
  /** A short value of a card becomes smaller rather than taking a second line. */
  hasShrinkingValues: boolean;
  /** Khmer values beside their labels. */
  hasStrongValues: boolean;
  hasBigFlags: boolean;
  /** A touch beside a choice leaves it open. */
  hasFirmChoices: boolean;
  /** A pop-up may have another colour than white. */
  hasColouredPopups: boolean;
  /** The configuration names further logos. */
  hasMoreLogos: boolean;
}

/** In what the common components differ between the editions. */
const LOOKS: Record<Edition, Look> = {
  global: {
    khmer: { regular: 'KohSantepheap-Regular', bold: 'KohSantepheap-Bold' },
    titleWeight: 'bold',
    hasFullBadge: true,
    search: { duration: 150, box: THEME.TELEGRAM_BACKGROUND, hasGradient: false },
    hasColourfulTabs: false,
    menu: { width: 200, signs: 'material' },
    hasShrinkingValues: true,
    hasStrongValues: false,
    hasBigFlags: false,
    hasFirmChoices: true,
    hasColouredPopups: true,
    hasMoreLogos: true,
  },
  mainland: {
    khmer: { regular: 'Nokora-Regular', bold: 'Nokora-Bold' },
    titleWeight: 'semi',
    hasFullBadge: false,
    search: { duration: 200, box: 'rgba(255,255,255,.78)', hasGradient: true },
    hasColourfulTabs: true,
    menu: { width: 175, signs: 'ionicons' },
    hasShrinkingValues: false,
    hasStrongValues: true,
    hasBigFlags: true,
    hasFirmChoices: false,
    hasColouredPopups: false,
    hasMoreLogos: false,
  },
};

/** How the edition looks that runs now. */
export const getLook = (): Look => LOOKS[getEdition()];
