import { useVisaTypeName } from '@/app/modules/visa';
import type { VisaTypeObj } from '@/shared/domain/records/references';

/** The name of a chosen visa with its code: "Tourist visa - (T)". */
export function useVisaTypeTitle(visaType: VisaTypeObj | null | undefined): string {
  const name = useVisaTypeName(visaType);
  return [name, visaType?.code && `(${visaType.code})`].filter(Boolean).join(' - ');
}
