import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { StepFormScreen } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import { useGetServerTime } from '@/services/serverTime';
import type { ApplyVisaParams } from '@/shared/routeParameters/visas';
import type { RouteParameters } from '@/shared/routes';
import { LanguageSheet } from '@/shared/ui/LanguageSheet';
import type { PopupModalHandle } from '@/shared/ui/PopupModal';
import { useVisaForm } from './useVisaForm';

/** Route "APPLY_VISA_FORM": one traveller's visa application. For another one it begins anew. */
export function ApplyVisaContainer() {
  const { params } = useRoute<RouteProp<RouteParameters, 'APPLY_VISA_FORM'>>();
  const { visaHeaderKey, is_copy, selectedProfileKey } = params;
  return <ApplyVisaScreen key={[visaHeaderKey, is_copy, selectedProfileKey].join()} {...params} />;
}

function ApplyVisaScreen(params: ApplyVisaParams) {
  const { visaOption, visa_code } = params;
  const current_date = useGetServerTime();
  const languages = useRef<PopupModalHandle>(null);
  const isGlobal = useEdition() === 'global';
  const { form, steps, visaDetail } = useVisaForm(params, current_date);
  return (
    <>
      <StepFormScreen
        form={form}
        steps={steps}
        facts={{ is_visa_form: true, visaOption, visa_code, visaDetail, current_date }}
        onLanguage={isGlobal ? () => languages.current?.open() : undefined}
      />
      <LanguageSheet ref={languages} />
    </>
  );
}
