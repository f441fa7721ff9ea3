import type { Edition } from '@/shared/domain/edition';

let shown: Edition = 'global';

/** The application says which edition's looks the components take, before it draws that edition. */
export function showEdition(edition: Edition) {
  shown = edition;
}

export const shownEdition = (): Edition => shown;
