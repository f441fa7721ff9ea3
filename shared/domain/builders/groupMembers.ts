import { type ProfileParams, toProfileParams } from '../recordMappers';
import type { ArrivalMovement } from '../records/arrival';
import type { VisaMovement } from '../records/visa';
import { toVisaTypeObj } from '../storedShapes';
import type { Edition } from '../edition';

type OwnAnswers = Partial<
  Pick<
    ArrivalMovement,
    | 'visaOption'
    | 'visaType'
    | 'confirmDeclaration'
    | 'overLimitMoney'
    | 'haveGoodToDeclare'
    | 'exist_visa_no'
    | 'exist_visa_issue_date'
    | 'exist_visa_expire_date'
    | 'exist_visa_file'
    | 'refOtherDocumentsFiles'
    | 'declarationAnswers'
    | 'goodDeclarations'
  >
>;

/** A member of a group declaration as its form holds it. Members are told apart by `profile_key`. */
export type GroupMemberEntry = ProfileParams &
  OwnAnswers &
  Partial<Pick<VisaMovement, 'qty' | 'price' | 'fee' | 'total_amount'>> & {
    /** The member's own rows, of the declaration and of the visa application; missing until they are saved. */
    arrival_key?: string | null;
    visa_key?: string | null;
  };

const answersOf = (source: OwnAnswers, edition: Edition): OwnAnswers => ({
  visaOption: source.visaOption,
  visaType: toVisaTypeObj(source.visaType, edition),
  confirmDeclaration: source.confirmDeclaration ?? null,
  overLimitMoney: source.overLimitMoney ?? null,
  haveGoodToDeclare: source.haveGoodToDeclare ?? null,
  exist_visa_no: source.exist_visa_no ?? null,
  exist_visa_issue_date: source.exist_visa_issue_date ?? null,
  exist_visa_expire_date: source.exist_visa_expire_date ?? null,
  exist_visa_file: source.exist_visa_file ?? null,
  refOtherDocumentsFiles: source.refOtherDocumentsFiles ?? [],
  declarationAnswers: source.declarationAnswers ?? [],
  goodDeclarations: source.goodDeclarations ?? [],
});

/** What the member form hands back. The group form adds the keys of the member that it edited. */
export const memberToArrivalMovement = (form: Partial<ArrivalMovement>, edition: Edition): GroupMemberEntry => ({
  ...toProfileParams(form),
  ...answersOf(form, edition),
});

/** The member list of a stored group, or of one just saved. */
export const mapMemberToState = (
  pairs: readonly { arrival_member: ArrivalMovement; visa_member?: VisaMovement | null }[] | null | undefined,
  edition: Edition,
): GroupMemberEntry[] =>
  (pairs ?? []).map(({ arrival_member, visa_member }) => {
    // A visa that the traveller had before isn't the group's to change, nor to delete with the member.
    const isGroups = visa_member?.headerKey === arrival_member.visa_header_key;
    return {
      ...toProfileParams(arrival_member),
      ...answersOf(arrival_member, edition),
      // The member's row of the declaration has the group's documents.
      refOtherDocumentsFiles: visa_member?.refOtherDocumentsFiles ?? arrival_member.refOtherDocumentsFiles ?? [],
      arrival_key: arrival_member.key,
      visa_key: (isGroups && visa_member?.key) || null,
      qty: visa_member?.qty ?? null,
      price: visa_member?.price ?? null,
      fee: visa_member?.fee ?? null,
      total_amount: visa_member?.total_amount ?? null,
    };
  });
