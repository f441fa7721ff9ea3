import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import type { GroupMemberEntry } from '@/shared/domain/builders/groupMembers';
import type { MemberEntry } from '@/shared/domain/builders/visaBuild';
import type { VisaOptionObj } from '@/shared/domain/records/movement';
import type { VisaMovement } from '@/shared/domain/records/visa';
import type { FormValues } from '../formValues';

/** What the sections of a form need to know of the form that they stand in. */
export interface FormContext {
  /** The form's state; in a member's form the member's profile. */
  profile?: FormValues | null;
  visaKey?: string;
  headerKey?: string;
  visaOption?: VisaOptionObj | null;
  /** The visa for which the form was opened. */
  visa_code?: string;
  /** The application that is paid for. */
  visaDetail?: VisaMovement | null;
  /** The server's time. */
  current_date?: Date;
  isGroup: boolean;
  /** The visa choice is not part of the form. */
  disable_visa: boolean;
  is_visa_form: boolean;
  /** The form of one member of a group. */
  is_member_form: boolean;
  isForeignerForm: boolean;
  memberDetailMovements: readonly (GroupMemberEntry | MemberEntry)[];
}

export type FormFacts = Partial<Omit<FormContext, 'isForeignerForm'>>;

const OUTSIDE: FormContext = {
  isGroup: false,
  disable_visa: false,
  is_visa_form: false,
  is_member_form: false,
  isForeignerForm: false,
  memberDetailMovements: [],
};

const Context = createContext(OUTSIDE);

export const useForm = (): FormContext => useContext(Context);

export function FormProvider({ children, ...facts }: PropsWithChildren<FormFacts>) {
  const { profile, visaKey, headerKey, visaOption, visa_code, visaDetail, current_date, isGroup, disable_visa } = facts;
  const { is_visa_form = false, is_member_form = false, memberDetailMovements = OUTSIDE.memberDetailMovements } = facts;
  const value = useMemo(
    (): FormContext => ({
      profile,
      visaKey,
      headerKey,
      visaOption,
      visa_code,
      visaDetail,
      current_date,
      is_visa_form,
      is_member_form,
      memberDetailMovements,
      isForeignerForm: !profile?.isKhmerCitizen,
      disable_visa: Boolean(disable_visa || profile?.isKhmerCitizen),
      isGroup: Boolean(isGroup || memberDetailMovements.length),
    }),
    [profile, visaKey, headerKey, visaOption, visa_code, visaDetail, current_date, is_visa_form, is_member_form, memberDetailMovements, isGroup, disable_visa],
  );
  return <Context value={value}>{children}</Context>;
}
