import type ionicons from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import type material from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json';
import type { TextKey } from '@/shared/i18n/texts/en';
import type { Edition } from './edition';
import type { Stored } from './records/values';

/** The published glyph set that an icon name belongs to. */
export type GlyphSet = 'ionicons' | 'material';

/**
 * The name of a glyph. Always write the full name, and never put it together from parts: the browser gets only the glyphs whose names stand in the
 * source code.
 */
export type GlyphName = keyof typeof ionicons | keyof typeof material;

export interface CardMenuRow {
  key: 'COPY_FOR_NEW_PROFILE' | 'COPY' | 'EDIT' | 'SHARE' | 'DELETE';
  text: TextKey;
  icon: GlyphName;
  /** A colour of the theme. */
  color: 'TEXT' | 'RED';
  /** Left out of the menus of cards, but offered in other places. */
  hide?: true;
}

/** The actions for a declaration, a visa application or a profile. */
export const SUBMISSION_MENU = {
  COPY_FOR_NEW_PROFILE: {
    key: 'COPY_FOR_NEW_PROFILE',
    text: 'copyForNewProfile',
    icon: 'account-box-multiple-outline',
    color: 'TEXT',
  },
  COPY: { key: 'COPY', text: 'copy', icon: 'content-copy', color: 'TEXT' },
  EDIT: { key: 'EDIT', text: 'Edit', icon: 'square-edit-outline', color: 'TEXT' },
  SHARE: { key: 'SHARE', text: 'Share', icon: 'share', color: 'TEXT', hide: true },
  DELETE: { key: 'DELETE', text: 'Delete', icon: 'text-box-remove', color: 'RED' },
} as const satisfies Record<string, CardMenuRow>;

/** The rows in each edition. The global edition uses glyphs of the "material" set, the mainland edition those of "ionicons". */
const SUBMISSION_MENU_ARRAY: Record<Edition, readonly CardMenuRow[]> = {
  global: Object.values(SUBMISSION_MENU),
  mainland: [
    { ...SUBMISSION_MENU.COPY, icon: 'copy-outline' },
    { ...SUBMISSION_MENU.EDIT, icon: 'create-outline' },
    { ...SUBMISSION_MENU.DELETE, icon: 'trash-outline' },
  ],
};

/** The actions that the remote configuration forbids. */
type MenuConfig = Stored<{ disable_edit_arrival: boolean; disable_delete_arrival: boolean }> | null | undefined;

/** The menu of a declaration. Its card locks the actions that the declaration's status and kind don't allow. */
export function arrivalMenu(
  edition: Edition,
  config: MenuConfig,
  locks: { disable_copy?: boolean; disable_edit?: boolean; disable_delete?: boolean } = {},
): readonly CardMenuRow[] {
  const isLocked: Partial<Record<CardMenuRow['key'], boolean | null>> = {
    COPY: locks.disable_copy,
    EDIT: locks.disable_edit || config?.disable_edit_arrival,
    DELETE: locks.disable_delete || config?.disable_delete_arrival,
  };
  return SUBMISSION_MENU_ARRAY[edition].filter(({ key, hide }) => !hide && !isLocked[key]);
}

/** The menu of a traveller's profile. */
export const profileMenu = (edition: Edition): readonly CardMenuRow[] => SUBMISSION_MENU_ARRAY[edition].filter(({ key }) => key === 'EDIT' || key === 'DELETE');

/** The menu of a group's member. */
export const memberMenu = (edition: Edition): readonly CardMenuRow[] =>
  SUBMISSION_MENU_ARRAY[edition].filter(({ key, hide }) => !hide && key !== 'COPY_FOR_NEW_PROFILE');

/** The menu of a visa application that is still a draft. A group's application can't be copied. */
export const visaMenu = (edition: Edition, config: MenuConfig, isGroup: boolean): readonly CardMenuRow[] =>
  edition === 'mainland'
    ? profileMenu(edition)
    : arrivalMenu(edition, config).filter(({ key }) => key !== 'COPY_FOR_NEW_PROFILE' && !(isGroup && key === 'COPY'));

export interface AccountMenuRow {
  key: 'LANGUAGES' | 'TERM_CONDITION' | 'CLEAR_CACHES' | 'TUTORIAL' | 'HELP_SUPPORT';
  title: TextKey;
  icon: GlyphName;
  glyphSet: GlyphSet;
  /** The colour of the square behind the glyph. Without a colour there is no square. */
  color?: string;
  isLast?: true;
}

/** The rows of the tab "Menu". */
const MENU_OPTIONS = {
  LANGUAGES: { key: 'LANGUAGES', title: 'chooseLanguage', icon: 'globe', glyphSet: 'ionicons', color: '#F19A38' },
  TERM_CONDITION: { key: 'TERM_CONDITION', title: 'TermsandConditions', icon: 'document-text', glyphSet: 'ionicons', color: '#65C466' },
  CLEAR_CACHES: { key: 'CLEAR_CACHES', title: 'clearAllCaches', icon: 'trash-bin', glyphSet: 'ionicons', color: '#FE453A' },
  TUTORIAL: { key: 'TUTORIAL', title: 'tutorial', icon: 'book', glyphSet: 'material', color: '#3478F7' },
  HELP_SUPPORT: { key: 'HELP_SUPPORT', title: 'help_support', icon: 'headset', glyphSet: 'material', color: '#59ABE1', isLast: true },
} as const satisfies Record<AccountMenuRow['key'], AccountMenuRow>;

export const MENU_OPTIONS_ARRAY: Record<Edition, readonly AccountMenuRow[]> = {
  global: Object.values(MENU_OPTIONS),
  mainland: [
    { ...MENU_OPTIONS.LANGUAGES, icon: 'globe-outline', color: undefined },
    { ...MENU_OPTIONS.TERM_CONDITION, icon: 'document-text-outline', color: undefined, isLast: true },
  ],
};

export interface AddMenuRow {
  key: number;
  nameTrans: TextKey;
  name: string;
  icon: GlyphName;
}

/** The add menu of the mainland edition. Its rows aren't sorted by their keys. */
export const REPORT_TO = {
  individual_submit: {
    key: 2,
    nameTrans: 'NewIndividualSubmission',
    name: 'New Individual Submission',
    icon: 'person-outline',
  },
  group_submit: { key: 3, nameTrans: 'NewGroupSubmission', name: 'New Group Submission', icon: 'people-outline' },
  create_profile: { key: 1, nameTrans: 'newProfile', name: 'New Profile', icon: 'person-add-outline' },
} as const satisfies Record<string, AddMenuRow>;
