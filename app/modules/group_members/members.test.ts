/*
 * Checks the pure functions behind a group's form: changing the list, merging it with a stored
 * one, taking over visas bought elsewhere, refusing incomplete groups, and copying answers to the
 * next member. Nothing is rendered or stored, and each case passes plain objects. Two members
 * serve most tests: Anna, whose answers can be shared, and Bo, whose passport and answers prevent
 * it. The tests spread them into new objects instead of changing them, so their order doesn't
 * matter.
 */
import { expect, test } from 'vitest';
import type { GroupMember } from '@/shared/domain/forms/formValues';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { YES_NO_DECLARATION_DATA_OBJ } from '@/shared/domain/forms/formChoices';
import { type Status, VISA_STATUS_OBJ } from '@/shared/domain/statuses/statuses';
import { VISA_OPTIONS } from '@/shared/domain/visas/visaOptions';
import { checkMembers, putMember, refuseGroup, takeOut, withBoughtVisa } from './memberList';
import { mergeMembers } from '@/shared/domain/groups/mergeMembers';
import { sharedDeclaration, sharedVisa } from './sharedAnswers';

const { YES, NO } = YES_NO_DECLARATION_DATA_OBJ;
/**
 * Nationality and passport type are the two fields that `sharedVisa` compares to find a member
 * with the same kind of passport.
 */
const FRENCH = { nationality: { key: 'FRA' }, passportType: { key: 'ordinary' } };
/**
 * Differs from `FRENCH` in nationality alone, which is enough to make it another kind of passport.
 */
const THAI = { ...FRENCH, nationality: { key: 'THA' } };

/**
 * The letter, the status, `arrival_key` and `confirmDeclaration` are there to show that they are
 * not copied to the next member.
 */
const anna: GroupMember = {
  ...FRENCH,
  profile_key: 'anna',
  visaOption: VISA_OPTIONS.VISA_T,
  visaType: { key: 't', code: 'T' },
  refOtherDocumentsFiles: [{ key: 'letter', downloadUrl: 'letter.pdf' }],
  visaStatus: VISA_STATUS_OBJ.REVIEW,
  arrival_key: 'row',
  declarationAnswers: [{ questionKey: 'fever', answer: NO }],
  haveGoodToDeclare: NO,
  overLimitMoney: NO,
  confirmDeclaration: true,
};
/**
 * One "yes" keeps the whole list of health answers from being copied. Bo has no customs answers,
 * so as the last member he leaves nothing to share.
 */
const bo: GroupMember = { ...THAI, profile_key: 'bo', visaOption: VISA_OPTIONS.VISA_EXEMPTION, declarationAnswers: [{ questionKey: 'fever', answer: YES }] };

test('members come, change and go, each in their place', () => {
  const group = putMember(putMember([], anna), bo);
  // Bo is replaced in second place, not appended. Anna has no surname, hence the `undefined` in
  // front.
  expect(putMember(group, { ...bo, surname: 'LI' }).map(({ surname }) => surname)).toEqual([undefined, 'LI']);
  // The new entry brings an undefined status, which the spread alone would let win. `putMember`
  // sets `visaStatus` last, so with the same visa Anna keeps the status she had.
  expect(putMember(group, { ...anna, visaStatus: undefined })[0]).toMatchObject({ arrival_key: 'row', visaStatus: { key: 3 } });
  // With another visa Anna makes a new application, which no officer has seen yet.
  expect(putMember(group, { profile_key: 'anna', visaOption: VISA_OPTIONS.VISA_E })[0]).toMatchObject({ arrival_key: 'row', visaStatus: null });
  // Both choices are the same kind of visa, but the former one names an earlier visa by
  // `visaHeaderKey`. Going from that to a new application must drop the granted status.
  const own = { ...anna, visaOption: { ...VISA_OPTIONS.VISA_T, visaHeaderKey: 'earlier' }, visaStatus: VISA_STATUS_OBJ.GRANTED };
  expect(putMember([own], { profile_key: 'anna', visaOption: VISA_OPTIONS.VISA_T })[0]).toMatchObject({ visaStatus: null });
  expect(takeOut(group, { profile_key: 'anna' })).toEqual([bo]);
});

test('what was typed here meets what another device has stored since', () => {
  const [carl, dora, emil] = ['carl', 'dora', 'emil'].map((profile_key): GroupMember => ({ profile_key }));
  // The list that both sides started from. Without it, a member missing on one side couldn't be
  // told apart from one added on the other: Carl is in `former` but not in `stored`, so he was
  // removed, while Emil is in neither, so he is new.
  const former = [anna, bo, carl!];
  const stored = [anna, bo, dora!];
  const typed = [{ ...anna, email: 'new' }, carl!, emil!];
  // Here Bo was removed and Emil added, elsewhere Carl was removed and Dora added.
  expect(mergeMembers(stored, typed, former)).toEqual([{ ...anna, email: 'new' }, emil, dora]);
  // Anna has typed her former answer again, after a save that seemed to fail.
  const back: GroupMember = { ...anna, exist_visa_no: 'V1', typed: ['exist_visa_no'] };
  // V1 equals the former value, so a comparison alone would see no change here and take the stored
  // V2. The field's name in `typed` makes V1 win.
  expect(mergeMembers([{ ...anna, exist_visa_no: 'V2' }], [back], [{ ...anna, exist_visa_no: 'V1' }])).toEqual([back]);
});

test('a visa that was bought on another phone is known here, and its refusal is not forgotten', () => {
  const [review, refused] = [VISA_STATUS_OBJ.REVIEW, VISA_STATUS_OBJ.REJECTED];
  // Only the fields that the lookup reads are filled in, hence the cast. `arrival_movement_key`
  // matches Anna's `arrival_key`.
  const row = (key: string, status: Status) => ({ key, status, arrival_movement_key: 'row', visaOption: VISA_OPTIONS.VISA_T }) as VisaMovement;
  // Without a refusal, the row is found by `visa_key`.
  expect(withBoughtVisa({ ...anna, visa_key: 'first', visaStatus: null }, [row('first', review)])).toMatchObject({ visaStatus: review });
  // The form has read from the server that the visa was refused, and the device doesn't know it yet.
  const left = { ...anna, visa_key: null, visaOption: null, visaStatus: refused };
  const refusedAlone = { ...anna, visa_key: 'first', visaStatus: refused };
  // `toBe` demands the same object, not an equal one: `updateMembers` writes the list only if some
  // member is a different object.
  for (const member of [left, refusedAlone]) expect(withBoughtVisa(member, [row('first', review)])).toBe(member);
  // Now the refused row is on the device too, so the other row of the same declaration counts as a
  // later application and its key replaces the empty one.
  expect(withBoughtVisa(left, [row('first', refused), row('second', review)])).toMatchObject({ visa_key: 'second', visaStatus: review });
});

test('a group without members is refused, as is one of whom something is missing', () => {
  const lacksPhoto = ({ photo }: GroupMember) => !photo;
  // The empty list has a message of its own, which `refuseGroup` recognizes by its key. Other gaps
  // share the general text.
  expect(refuseGroup(checkMembers({ members: [] }, lacksPhoto))).toEqual({ text: 'selectAtLeastOneMember' });
  expect(refuseGroup(checkMembers({ members: [anna] }, lacksPhoto))).toEqual({ text: 'Pleasefillintherequiredinformation' });
  expect(checkMembers({ members: [anna] }, lacksPhoto)).toEqual({ members: 'Required' });
  expect(checkMembers({ members: [anna] }, () => false)).toEqual({});
});

test('the next member begins with what all have in common', () => {
  const visa = { visaOption: anna.visaOption, visaType: anna.visaType };
  // Bo comes last but has another passport, so the search goes back to Anna. Her letter stays
  // behind.
  expect(sharedVisa([anna, bo], FRENCH)).toEqual(visa);
  // A visa that Anna has already doesn't let anybody else in.
  for (const own of [{ key: 'VISA_T', visaHeaderKey: 'own' }, VISA_OPTIONS.VISA_EXTENSION, VISA_OPTIONS.E_VISA]) {
    expect(sharedVisa([{ ...anna, visaOption: own, visaType: null }], FRENCH)).toEqual({});
  }
  // `confirmDeclaration` is absent from the result, since each member confirms for themselves.
  expect(sharedDeclaration([anna])).toEqual({
    declarationAnswers: anna.declarationAnswers,
    haveGoodToDeclare: NO,
    overLimitMoney: NO,
  });
  // Somebody else's fever isn't copied.
  expect(sharedDeclaration([anna, bo])).toEqual({});
  // The first member of a group has nobody to copy from and starts with empty answers, without an
  // error.
  expect([sharedVisa([], FRENCH), sharedDeclaration([])]).toEqual([{}, {}]);
});
