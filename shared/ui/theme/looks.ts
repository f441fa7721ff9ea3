import type { Edition } from '@/shared/domain/edition';
import { getEdition } from '@/shared/edition';
import type { GlyphSet } from '@/shared/domain/menus';
import { THEME } from './theme';

interface Look {
  khmer: { regular: 'KohSantepheap-Regular' | 'Nokora-Regular'; bold: 'KohSantepheap-Bold' | 'Nokora-Bold' };
  /** The weight of the titles of the main tabs. */
  titleWeight: 'semi' | 'bold';
  /** The badge on the main tabs shows the user name of an account without a full name. Holding the badge clears the caches. */
  hasFullBadge: boolean;
  /** The search in the header of a list: how long it takes to open, and its background. */
  search: { duration: number; box: string; hasGradient: boolean };
  /** The tabs above a list are coloured. */
  hasColourfulTabs: boolean;
  /** The menu of a card in a list. */
  menu: { width: number; signs: GlyphSet };
  /** A short value on a card gets smaller letters instead of a second line. */
  hasShrinkingValues: boolean;
  /** Khmer values beside their labels are semi-bold. */
  hasStrongValues: boolean;
  hasBigFlags: boolean;
  /** A touch beside a pop-up with choices doesn't close it. */
  hasFirmChoices: boolean;
  /** Pop-ups may have a colour other than white. */
  hasColouredPopups: boolean;
  /** The remote configuration can add logos. */
  hasMoreLogos: boolean;
}

/** All differences between the editions in the common components. */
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

/** The look of the current edition. */
export const getLook = (): Look => LOOKS[getEdition()];
