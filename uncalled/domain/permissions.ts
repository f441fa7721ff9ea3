// What the accounts of an office may do.

interface Permission {
  key: number;
  name: string;
  isAdmin?: boolean;
  actions: readonly string[];
}

export const ACCOUNT_PERMISSIONS_ARRAY: readonly Permission[] = [
  { key: 4, name: 'Guest', actions: [] },
  { key: 1, name: 'Administrator', isAdmin: true, actions: [] },
  { key: 2, name: 'Creator', actions: ['account'] },
  { key: 3, name: 'Editor', actions: ['public_file'] },
];

export const USER_PERMISSION_V2 = {
  GUEST: { key: 4, name: 'Guest', isAdmin: false },
  ADMINISTRATOR: { key: 1, name: 'Administrator', isAdmin: true },
  PRIMARY: { key: 2, name: 'Primary', isAdmin: false },
  SECONDARY: { key: 3, name: 'Secondary', isAdmin: false },
} as const;

export const checkUserPermission = (permission: Pick<Permission, 'key' | 'isAdmin'> | null | undefined, action: string): boolean =>
  Boolean(permission?.isAdmin) || ACCOUNT_PERMISSIONS_ARRAY.some(({ key, actions }) => key === permission?.key && actions.includes(action));

/** Whether an account with this permission may see all workplaces. */
export const fullControlPermission = (key: number | null | undefined): boolean =>
  key === USER_PERMISSION_V2.ADMINISTRATOR.key || key === USER_PERMISSION_V2.GUEST.key;

interface Officer {
  account_permission?: { key: number } | null;
  committeeKey?: string | null;
}

/** The workplace whose records an officer sees: the chosen workplace if they may choose one, otherwise their own. */
export const getWorkplaceKey = (officer: Officer, chosenKey?: string | null): string =>
  (fullControlPermission(officer.account_permission?.key) && chosenKey) || officer.committeeKey || '';
