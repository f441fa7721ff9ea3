/*
 * The screen for declaring one traveller reads the route's parameters and hands them to a hook
 * that supplies the form, its steps and the visa found for it. The two refs go to that hook before
 * the modals below exist, so they have to be read when needed, not during the first render.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { useStore } from 'zustand';
import { StepFormScreen } from '@/app/modules/form';
import { CheckExistProfileModal, type CheckExistProfileHandle } from '@/app/modules/profile';
import type { ApplyArrivalParams } from '@/shared/routeParameters/declarations';
import type { RouteParameters } from '@/shared/routes';
import { DirectionModal, type DirectionHandle } from './DirectionModal';
import { useArrivalForm } from './useArrivalForm';

/** Route "APPLY_ARRIVAL_FORM": one traveller's declaration. With other parameters the form starts again. */
export function ApplyArrival() {
  const { params = {} } = useRoute<RouteProp<RouteParameters, 'APPLY_ARRIVAL_FORM'>>();
  const { formKey, is_copy, selectedProfileKey } = params;
  // React mounts the form afresh when this key changes. Missing parts become empty in the join: a
  // copy of "a" without a profile has the key "a,true,". Changing visaKey or visa_code alone keeps
  // the mounted form.
  return <ApplyArrivalScreen key={[formKey, is_copy, selectedProfileKey].join()} {...params} />;
}

function ApplyArrivalScreen(params: ApplyArrivalParams) {
  const { formKey, visaKey, visa_code } = params;
  const direction = useRef<DirectionHandle>(null);
  const existing = useRef<CheckExistProfileHandle>(null);
  const { form, steps, visaDetail } = useArrivalForm(params, direction, existing);
  const disable_visa = useStore(form.store, ({ shown }) => !shown.includes('visa'));
  return (
    <>
      <StepFormScreen
        form={form}
        steps={steps}
        purpose="applyEArrival"
        facts={{ headerKey: formKey ?? undefined, visaKey: visaKey ?? undefined, visa_code, visaDetail, disable_visa }}
        hasLanguages
      />
      <DirectionModal ref={direction} />
      <CheckExistProfileModal ref={existing} onClose={() => existing.current?.close()} />
    </>
  );
}
