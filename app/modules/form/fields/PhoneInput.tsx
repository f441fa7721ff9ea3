/*
 * Joins two fields: a row that opens the choice of a country, and a text field for the number. The
 * country's calling code links them, since it stands before the number and takes part in how the
 * number is spelled. Both values belong to the parent.
 */
import { strings } from '@/shared/i18n/catalogue';
import type { PhoneCountryCode } from '@/shared/domain/records/references';
import { toNationalNumber } from '@/shared/utilities/phoneNumbers';
import { ManualInput } from './ManualInput';

interface PhoneInputProps {
  country?: PhoneCountryCode | null;
  /** The number without the calling code. */
  phone?: string | null;
  onCountry: () => void;
  phoneChange: (phone: string) => void;
  required?: boolean;
  /** Whether the country is missing. */
  countryError?: boolean;
  error?: boolean;
  /**
   * Marks the number as wrong by itself, even when `error` isn't set.
   */
  errorText?: string;
  disabled?: boolean;
  /** Whether this is the last field of its card. */
  isBottom?: boolean;
}

/** A phone number with the country of its calling code. */
export function PhoneInput({ country, phone, onCountry, phoneChange, required, countryError, disabled, error, errorText, isBottom }: PhoneInputProps) {
  // A calling code of 855 gives "+855". Without a country only "+" is left, which isn't shown,
  // because both fields check for the country first.
  const code = `+${country?.callingCode ?? ''}`;
  // Used for the stored number as well as for typed text, so that both follow the same spelling.
  const spell = (typed: string) => toNationalNumber(typed, country?.callingCode);
  return (
    <>
      <ManualInput
        option
        label={strings('countryCode')}
        value={country && `${code} ${country.name ?? ''}`}
        required={required}
        error={countryError}
        disabled={disabled}
        onOption={onCountry}
      />
      <ManualInput
        error={error || Boolean(errorText)}
        errorText={errorText}
        isBottom={isBottom}
        label={strings('PersonalContact')}
        required={required}
        prefix={country ? code : undefined}
        value={spell(phone ?? '')}
        disabled={disabled}
        stringType="phone"
        spell={spell}
        keyboardType="number-pad"
        inputMode="tel"
        autoComplete="tel-national"
        onChangeText={phoneChange}
      />
    </>
  );
}
