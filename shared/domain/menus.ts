import type ionicons from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import type material from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json';
import type { TextKey } from '@/shared/i18n/texts/en';
import { keysOf } from '@/shared/utilities/fields';
import type { Edition } from './edition';
import type { GroupMember } from './forms/formValues';
import type { Stored } from './records/values';
import { hasArrived } from './statuses/statuses';

/** The published glyph set that an icon name belongs to. */
export type GlyphSet = 'ionicons' | 'material';

/**
 * The name of a glyph. Always write the full name, and never put it together from parts: the browser gets only the glyphs whose names stand in the
 * source code.
 */
export type GlyphName = keyof typeof ionicons | keyof typeof material;

/** A row of a table that serves both editions. */
interface InMainland {
  /** The row's glyph in the mainland edition, which only uses the set "ionicons". With null, that edition doesn't have the row. */
  mainland: keyof typeof ionicons | null;
}

const mainlandRows = <Row extends InMainland>(rows: readonly Row[]) => rows.flatMap(({ mainland, ...row }) => (mainland ? { ...row, icon: mainland } : []));

export interface CardMenuRow {
  key: 'COPY_FOR_NEW_PROFILE' | 'COPY' | 'EDIT' | 'SHARE' | 'DELETE';
  text: TextKey;
  icon: GlyphName;
  /** A colour of the theme. */
  color: 'TEXT' | 'RED';
  /** Left out of the menus of cards, but offered in other places. */
  hide?: true;
}

/** The actions for a declaration, a visa application or a profile. The global edition uses glyphs of the set "material". */
export const SUBMISSION_MENU = {
  COPY_FOR_NEW_PROFILE: {
    key: 'COPY_FOR_NEW_PROFILE',
    text: 'copyForNewProfile',
    icon: 'account-box-multiple-outline',
    mainland: null,
    color: 'TEXT',
  },
  COPY: { key: 'COPY', text: 'copy', icon: 'content-copy', mainland: 'copy-outline', color: 'TEXT' },
  EDIT: { key: 'EDIT', text: 'Edit', icon: 'square-edit-outline', mainland: 'create-outline', color: 'TEXT' },
  SHARE: { key: 'SHARE', text: 'Share', icon: 'share', mainland: null, color: 'TEXT', hide: true },
  DELETE: { key: 'DELETE', text: 'Delete', icon: 'text-box-remove', mainland: 'trash-outline', color: 'RED' },
} as const satisfies Record<string, CardMenuRow & InMainland>;

const SUBMISSION_MENU_ARRAY: Record<Edition, readonly CardMenuRow[]> = {
  global: Object.values(SUBMISSION_MENU),
  mainland: mainlandRows<CardMenuRow & InMainland>(Object.values(SUBMISSION_MENU)),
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

/** The menu of a group's member. Whoever is past the border stays in the group as they are. */
export const memberMenu = (edition: Edition, member: GroupMember): readonly CardMenuRow[] =>
  arrivalMenu(edition, null, { disable_edit: hasArrived(member), disable_delete: hasArrived(member) }).filter(({ key }) => key !== 'COPY_FOR_NEW_PROFILE');

/** The menu of a visa application that is still a draft. A group's application can't be copied. */
export const visaMenu = (edition: Edition, config: MenuConfig, isGroup: boolean): readonly CardMenuRow[] =>
  edition === 'mainland'
    ? profileMenu(edition)
    : arrivalMenu(edition, config).filter(({ key }) => key !== 'COPY_FOR_NEW_PROFILE' && !(isGroup && key === 'COPY'));

interface AccountMenuEntry {
  title: TextKey;
  icon: GlyphName;
  glyphSet: GlyphSet;
  /** The colour of the square behind the glyph. Without a colour there is no square. */
  color?: string;
}

/** The rows of the tab "Menu", in their order. */
const MENU_OPTIONS = {
  LANGUAGES: { title: 'chooseLanguage', icon: 'globe', mainland: 'globe-outline', glyphSet: 'ionicons', color: '#F19A38' },
  TERM_CONDITION: { title: 'TermsandConditions', icon: 'document-text', mainland: 'document-text-outline', glyphSet: 'ionicons', color: '#65C466' },
  CLEAR_CACHES: { title: 'clearAllCaches', icon: 'trash-bin', mainland: null, glyphSet: 'ionicons', color: '#FE453A' },
  TUTORIAL: { title: 'tutorial', icon: 'book', mainland: null, glyphSet: 'material', color: '#3478F7' },
  HELP_SUPPORT: { title: 'help_support', icon: 'headset', mainland: null, glyphSet: 'material', color: '#59ABE1' },
} as const satisfies Record<string, AccountMenuEntry & InMainland>;

export interface AccountMenuRow extends AccountMenuEntry {
  key: keyof typeof MENU_OPTIONS;
  /** The last row has no line below it. */
  isLast?: boolean;
}

const accountRows = keysOf(MENU_OPTIONS).map((key) => ({ key, ...MENU_OPTIONS[key] }));

const withLast = (rows: readonly AccountMenuRow[]): AccountMenuRow[] => rows.map((row, place) => ({ ...row, isLast: place === rows.length - 1 }));

export const MENU_OPTIONS_ARRAY: Record<Edition, readonly AccountMenuRow[]> = {
  global: withLast(accountRows),
  mainland: withLast(mainlandRows<AccountMenuRow & InMainland>(accountRows).map((row) => ({ ...row, glyphSet: 'ionicons', color: undefined }))),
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
