/*
 * Runs the builders of a declaration's records against services that need neither a server nor a
 * device. The fake services count the new keys, fail for one chosen picture and find visas in a
 * plain table, so that keys, lost pictures and statuses can be foretold. The tests cover groups
 * first and then a single traveller, each for visitors and for citizens.
 */
import { describe, expect, it } from 'vitest';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import {
  mapFormGroup,
  mapStateToGroupSubmissionCamForm,
  mapStateToGroupSubmissionForm,
  mapStateToIndividualCamForm,
  mapStateToIndividualForm,
  type SubmissionServices,
} from './submissions';

const { DRAFT, REVIEW, GRANTED } = VISA_STATUS_OBJ;
/**
 * Stands for the server's time. The builders only pass it on, so its real type doesn't matter.
 */
const MARKER = new Date(0) as unknown as ReturnType<SubmissionServices['serverTimestamp']>;

/**
 * A fresh set for each call, so the count of new keys starts again at `new-1`.
 */
function services(visas: Record<string, typeof DRAFT | typeof REVIEW | typeof GRANTED> = {}): SubmissionServices {
  let count = 0;
  return {
    edition: 'global',
    createId: () => `new-${(count += 1)}`,
    serverTimestamp: () => MARKER,
    uploadMultiFile: async ([file]) => {
      // Lets a test lose one picture while the others are stored.
      if (file?.key === 'lost') throw new Error('No connection');
      return [{ ...file, downloadUrl: 'https://stored' } as never];
    },
    findVisas: async (keys) => keys.flatMap((key) => (visas[key] ? { status: visas[key] } : [])),
  };
}

const file = (key: string) => ({ key, downloadUrl: `file://${key}` });
/**
 * The blank group name and the purpose without a chosen option are there on purpose: the first
 * must give way to a name made from the date, the second must become null. Month 2 is March, hence
 * `05/03/2024`.
 */
const journey: FormValues = {
  groupName: ' ',
  dateOfArrival: new Date(2024, 2, 5),
  carrierCode: { iata: 'XY' },
  flightNumber: '123',
  travelPurpose: 'typed',
  isConfirmed: true,
};
const member = (name: string, change: Partial<GroupMember> = {}): GroupMember => ({
  profile_key: name,
  surname: 'LI',
  givenName: name,
  hasSymptoms: false,
  ...change,
});

describe('a group', () => {
  // Anna has a stored key and one picture that fails; Bo has no key yet and is the leader.
  const members = [member('anna', { key: 'a', photo: file('p'), passport: file('lost') }), member('bo', { profile_type: { key: 1, name: 'leader' } as never })];
  const earlier = ['a', 'b', 'c'].map((key) => ({ key }));

  it('has a row for each member, a leader, and says who has left', async () => {
    const { headerMovement, detailMovements, membersRemove } = await mapStateToGroupSubmissionForm(
      journey,
      members,
      'me',
      { key: 'h' },
      earlier,
      false,
      services(),
    );
    expect(headerMovement).toMatchObject({
      key: 'h',
      isHeader: true,
      groupName: 'TRIP-05/03/2024',
      flightNumber: 'XY123',
      travelPurpose: null,
      groupLeader: { key: 'bo' },
    });
    // Anna keeps her key and her photo although the passport is lost. Bo gets the first new key,
    // since the header already has one. The answer `false` about symptoms is stored as null.
    expect(detailMovements).toMatchObject([
      { key: 'a', headerKey: 'h', photo: { downloadUrl: 'https://stored' }, passport: null, hasSymptoms: null, countriesIn14Days: null },
      { key: 'new-1', headerKey: 'h', created_by: 'me' },
    ]);
    // Only `a` is still among the members, so the other two stored rows are to be removed.
    expect(membersRemove).toEqual([{ key: 'b' }, { key: 'c' }]);
  });

  it('has new keys alone as a copy, and no leader without members', async () => {
    // The arguments are those of the test above except for `isCopy`, so the stored keys `h` and
    // `a` must not come back, and no row of the original may be listed for removal.
    const copy = await mapStateToGroupSubmissionForm(journey, members, 'me', { key: 'h' }, earlier, true, services());
    expect([copy.headerMovement, ...copy.detailMovements].every(({ key }) => key.startsWith('new-'))).toBe(true);
    expect(copy.membersRemove).toEqual([]);
    const { headerMovement } = await mapStateToGroupSubmissionForm(journey, [], 'me', null, null, false, services());
    // With no names to work on, the keywords consist of one placeholder.
    expect(headerMovement).toMatchObject({ groupLeader: null, keywords: ['~N/A~'] });
  });

  it.each([
    ['without visas', true, [], 1],
    ['with granted visas', true, [GRANTED, GRANTED], 1],
    ['with a visa in review', true, [REVIEW, GRANTED], 3],
    ['that is not confirmed', false, [GRANTED], 2],
  ] as const)('of visitors %s has its status', async (_, isConfirmed, statuses, expected) => {
    // Gives each visa the key `v` and its place, which the members below repeat, so each member
    // has one visa.
    const visas = Object.fromEntries(statuses.map((status, place) => [`v${place}`, status]));
    const people = statuses.map((__, place) => member(`m${place}`, { visa_key: `v${place}` }));
    const { headerMovement } = await mapStateToGroupSubmissionForm({ ...journey, isConfirmed }, people, 'me', null, null, false, services(visas));
    expect(headerMovement.status?.key).toBe(expected);
  });

  it('of citizens is one, whatever the form holds, and names no way out', async () => {
    const { headerMovement, detailMovements } = await mapStateToGroupSubmissionCamForm(journey, members, 'me', null, null, false, services());
    for (const row of [headerMovement, ...detailMovements]) {
      // The form never says that the travellers are citizens; the builder for citizens sets it.
      expect(row).toMatchObject({ isKhmerCitizen: true, status: { key: 1 } });
      expect(row).not.toHaveProperty('nextCity');
    }
    // Matches by the key 1 of the type, although its name here differs from that in
    // `GROUP_DETAIL_TYPE`.
    expect(
      mapFormGroup([
        { key: 'x', type: { key: 1, name: 'group' } },
        { key: 'y', type: { key: 2, name: 'individual' } },
      ]).members?.key,
    ).toBe('x');
  });
});

describe('one traveller', () => {
  // The own name must not appear in the result, because only groups may name their trip.
  const form = { ...journey, groupName: 'Own', surname: 'LI' };

  // A draft is neither granted nor in review, so the declaration stays pending with 2. No visa at
  // all holds nothing back and gives 1.
  it.each([
    [GRANTED, 1],
    [REVIEW, 3],
    [DRAFT, 2],
    [null, 1],
  ])('whose visa is %o has a status of their own', async (status, expected) => {
    const { headerMovement, detailMovement, removedMovement } = await mapStateToIndividualForm(
      form,
      'me',
      { key: 'h' },
      { key: 'd' },
      { status },
      false,
      services(),
    );
    // The form has no profile key, so one is created for the row, and the header's leader must
    // carry the same one.
    expect(headerMovement).toMatchObject({ groupName: 'TRIP-05/03/2024', status: { key: expected }, groupLeader: { key: detailMovement.profile_key } });
    expect([detailMovement.key, removedMovement]).toEqual(['d', null]);
  });

  it('who is a citizen needs no visa', async () => {
    const { detailMovement } = await mapStateToIndividualCamForm(form, 'me', null, null, false, services());
    expect(detailMovement.status?.key).toBe(1);
    expect(detailMovement).not.toHaveProperty('visaOption');
  });
});
