import type { SeedRecord } from './records';

/** An officer who signs in with a police ID. `key` names both the account and the officer's record in `users`. */
export interface SeedAccount {
  key: string;
  policeId: string;
  password: string;
}

export const seedAccounts: SeedAccount[] = [{ key: 'officer-100117', policeId: '100117', password: 'border-117' }];

export const users: SeedRecord[] = [
  {
    key: 'officer-100117',
    username: '100117',
    fullName: 'Sok Dara',
    last_name: 'សុខ',
    first_name: 'ដារ៉ា',
    last_name_en: 'Sok',
    first_name_en: 'Dara',
    displayName: 'Sok Dara',
    tarkel_baseUrl: '',
  },
];
