/*
 * Opens and saves the arrival declaration of a group through a record session. Opening builds the
 * form's values from the saved rows and the members' profiles, and each session keeps a clock of
 * its own.
 */
import { createRecordSession, readDeclaration } from '@/app/modules/form';
import { counterValues } from '@/app/modules/travel_rules';
import { getEdition } from '@/shared/edition';
import { saveArrival } from '@/services/records/formSaves';
import { getServerTime } from '@/services/serverTime';
import { isAtCounter } from '@/services/session/counter';
import type { ArrivalMovementSet } from '@/shared/domain/builders/arrivalBuild';
import type { GroupArrivalParams } from '@/shared/routeParameters/declarations';
import { ProfileDAO } from '@/storage/DBLocal';
import { openingValues } from './openingValues';

/**
 * Missing rows pass through, as for a new group; only rows without groupMembers are refused.
 */
async function readGroup(headerKey: string) {
  const rows = await readDeclaration(headerKey);
  if (rows && !rows.groupMembers) throw new Error('This is the declaration of one traveller');
  return rows;
}

/** One opening of the form: what it begins with, and how it is saved. */
export function createGroupSession({ formKey, cardType, groupName }: GroupArrivalParams) {
  const edition = getEdition();
  const isCitizens = cardType === 'CAM';
  let now = new Date();
  const records = createRecordSession<ArrivalMovementSet>({
    kind: isCitizens ? 'groupArrival/citizens' : 'groupArrival',
    headerKey: formKey,
    read: readGroup,
    save: saveArrival,
    open: async ({ rows, isHandedIn }) => {
      // Members without a profile key drop out here, and an empty list spares the query below.
      const keys = rows?.groupMembers?.flatMap(({ profile_key }) => profile_key || []) ?? [];
      const profiles = isHandedIn || keys.length === 0 ? [] : await ProfileDAO.get({ where: [['key', 'in', keys]] });
      const values = openingValues({ edition, isCitizens, groupName, rows, profiles });
      // Spread last, the counter's values win over the opening ones; elsewhere nothing is added
      // and the server isn't asked for its time.
      return { ...values, ...(isAtCounter() && counterValues(await getServerTime(), values, edition)) };
    },
  });
  // A function, because a plain value would stay at the time of creation after followClock.
  return { ...records, now: () => now, followClock: (serverTime: Date) => void (now = serverTime) };
}
