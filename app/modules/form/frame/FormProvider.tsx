import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import type { VisaOptionObj } from '@/shared/domain/records/movement';
import type { VisaMovement } from '@/shared/domain/records/visa';
import type { FormValues } from '@/shared/domain/forms/formValues';

/** What the sections of a form know about the form around them. */
export interface FormContext {
  /** The form's values. In a member's form, the member's profile. */
  profile?: FormValues | null;
  visaKey?: string;
  headerKey?: string;
  formType?: string;
  visaOption?: VisaOptionObj | null;
  /** The visa for which the form was opened. */
  visa_code?: string;
  /** The application that is being paid for. */
  visaDetail?: VisaMovement | null;
  /** Whether the form has members, or will have some. */
  isGroup: boolean;
  /** Whether the form leaves out the choice of a visa. */
  disable_visa: boolean;
  is_visa_form: boolean;
  /** Whether this is the form of one member of a group. */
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

/** Derives what the sections need: a citizen isn't asked for a visa, and a form with members is a group's form. */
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

/** The fields of the traveller on which sections depend. A change of any other field doesn't draw the sections again. */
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
