import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import type { VisaOptionObj } from '@/shared/domain/records/movement';
import type { VisaMovement } from '@/shared/domain/records/visa';
import type { FormValues } from '@/shared/domain/forms/formValues';

/** What the sections of a form need to know of the form that they stand in. */
export interface FormContext {
  /** The form's state; in a member's form the member's profile. */
  profile?: FormValues | null;
  visaKey?: string;
  headerKey?: string;
  formType?: string;
  visaOption?: VisaOptionObj | null;
  /** The visa for which the form was opened. */
  visa_code?: string;
  /** The application that is paid for. */
  visaDetail?: VisaMovement | null;
  /** The form has members, or is to have some. */
  isGroup: boolean;
  /** The visa choice is not part of the form. */
  disable_visa: boolean;
  is_visa_form: boolean;
  /** The form of one member of a group. */
  is_member_form: boolean;
  isForeignerForm: boolean;
  exist_visa_option: boolean;
  disable_port_of_entry: boolean;
}

export type FormFacts = Partial<Omit<FormContext, 'isForeignerForm'>>;

const OUTSIDE: FormContext = {
  isGroup: false,
  disable_visa: false,
  is_visa_form: false,
  is_member_form: false,
  isForeignerForm: false,
  exist_visa_option: false,
  disable_port_of_entry: false,
};

const Context = createContext(OUTSIDE);

export const useForm = (): FormContext => useContext(Context);

/** What the facts mean for the sections: a citizen is asked for no visa, and members make a group. */
export const toFormContext = (facts: FormFacts): FormContext => {
  const { profile, disable_visa, isGroup } = facts;
  return {
    ...OUTSIDE,
    ...facts,
    isForeignerForm: !profile?.isKhmerCitizen,
    disable_visa: Boolean(disable_visa || profile?.isKhmerCitizen),
    isGroup: Boolean(isGroup || profile?.members?.length),
  };
};

/** The traveller's fields on which sections depend; typing in other fields doesn't draw them again. */
const TRAVELLER = [
  'members',
  'photo',
  'surname',
  'givenName',
  'visaType',
  'nationality',
  'profile_key',
  'passportNumber',
  'passportType',
  'isKhmerCitizen',
] as const;

export const isSameTraveller = (first: FormFacts['profile'], second: FormFacts['profile']): boolean =>
  TRAVELLER.every((field) => first?.[field] === second?.[field]);

const isSame = (first: FormFacts, second: FormFacts): boolean =>
  (Object.keys({ ...first, ...second }) as (keyof FormFacts)[]).every((name) =>
    name === 'profile' ? isSameTraveller(first.profile, second.profile) : first[name] === second[name],
  );

export function FormProvider({ children, ...facts }: PropsWithChildren<FormFacts>) {
  const [given, setGiven] = useState({ facts, value: toFormContext(facts) });
  if (!isSame(facts, given.facts)) setGiven({ facts, value: toFormContext(facts) });
  return <Context value={given.value}>{children}</Context>;
}
