import { useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { usePreparing } from '@/app/modules/attachments';
import { isCounterDevice } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import type { TextKey } from '@/shared/i18n/texts/en';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { AbsoluteLoading } from '@/shared/ui/screen/AbsoluteLoading';
import { ActivityButton } from '@/shared/ui/buttons/ActivityButton';
import { LanguageSheet } from '@/shared/ui/popups/LanguageSheet';
import { useFirstMoment } from '@/shared/ui/overlay/FirstMoment';
import { usePageBack } from '@/shared/ui/overlay/usePageBack';
import type { PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { STYLES } from '@/shared/ui/theme/styles';
import type { FormValues } from '@/shared/domain/forms/formValues';
import type { StepForm, StepFormState } from '../steps/stepForm.types';
import { type Step, StepFormContext, useFormActions, useFormState } from '../steps/useStepForm';
import { ArrowBackHeaderCalender } from './ArrowBackHeaderCalender';
import { CheckConnectionModal } from './CheckConnectionModal';
import { FieldSheets } from './FieldSheets';
import { type FormFacts, FormProvider, isSameTraveller } from './FormProvider';
import { KeyboardProvider, KeyboardSpace } from './keyboard';
import { NextStepBar } from './StepBar';
import { StepPager } from './StepPager';
import { useGoOn } from './useGoOn';

interface StepFormScreenProps<Values extends object> {
  form: StepForm<Values>;
  steps: readonly Step<Values>[];
  title?: string;
  /** The purpose of the form, for the browser's tab and for screen readers: most forms only have the app's name as their title. */
  purpose?: TextKey;
  /** The colour of the step bar. */
  color?: string;
  /** What the sections need to know about the form besides its values. */
  facts?: FormFacts;
  /** Shows a button at the head of the form with which people change the language. */
  hasLanguages?: boolean;
  /** Replaces the usual way to attach a file to a field. */
  onAttachFile?: (field: keyof FormValues) => void;
}

/** A form of several steps: its header, its pages, a bar that shows how far the form has come, and one button that continues. */
export function StepFormScreen<Values extends object>({
  form,
  steps,
  title = 'Orvanta',
  purpose,
  color,
  facts,
  hasLanguages,
  onAttachFile,
}: StepFormScreenProps<Values>) {
  // Draws the screen again when the language changes.
  useHookLanguage();
  const languages = useRef<PopupModalHandle>(null);
  // A counter keeps no draft, so nobody could continue the form later.
  const keepsNothing = useAuthStore(isCounterDevice);
  return (
    <StepFormContext value={form as unknown as StepForm}>
      <KeyboardProvider>
        <View style={STYLES.containerNewBg}>
          <Facts facts={facts}>
            <FieldSheets onAttachFile={onAttachFile}>
              <FormHeader title={title} purpose={purpose} steps={steps} onLanguage={hasLanguages ? () => languages.current?.open() : undefined} />
              <StepPager steps={steps} />
              <FormFoot color={color} />
              <Loading />
            </FieldSheets>
          </Facts>
          <CheckConnectionModal cancelable={false} onGoBack={keepsNothing ? undefined : form.close} />
          {hasLanguages && <LanguageSheet ref={languages} />}
        </View>
      </KeyboardProvider>
    </StepFormContext>
  );
}

/** The form's values, which only change here when a field of the traveller changes. */
function followTraveller() {
  let last: FormValues | undefined;
  return ({ values }: StepFormState) => {
    if (!last || !isSameTraveller(last, values)) last = values;
    return last;
  };
}

function Facts({ facts, children }: PropsWithChildren<{ facts?: FormFacts }>) {
  const [travellerOf] = useState(followTraveller);
  const profile = useFormState(travellerOf);
  return (
    <FormProvider profile={profile} {...facts}>
      {children}
    </FormProvider>
  );
}

/** The label of the button that continues from the present step: short at the head of the form, in full at its foot. */
function useLabels(): { short: string; full: string } {
  const { label } = useFormActions();
  const step = useFormState((state) => state.step);
  const isLast = useFormState(({ shown }) => step === shown.at(-1));
  const own = label(step, isLast) ?? (isLast ? 'confirm' : undefined);
  if (own) return { short: strings(own), full: strings(own) };
  return { short: strings('save'), full: `${strings('save')} & ${strings('next')}` };
}

interface HeaderProps<Values extends object> extends Pick<StepFormScreenProps<Values>, 'purpose' | 'steps'> {
  title: string;
  onLanguage?: () => void;
}

function FormHeader<Values extends object>({ title, purpose, steps, onLanguage }: HeaderProps<Values>) {
  const { leave } = useFormActions();
  const { goOn } = useGoOn();
  const own = useFormState(({ step }) => steps.find(({ id }) => id === step)?.title);
  const isSaving = useFormState((state) => state.isSaving);
  const { short } = useLabels();
  return (
    <ArrowBackHeaderCalender
      title={own ? strings(own) : title}
      pageName={!own && purpose ? strings(purpose) : undefined}
      onGoBack={leave}
      onLanguage={onLanguage}
      rightText={short}
      onRight={goOn}
      process={isSaving}
    />
  );
}

function FormFoot({ color }: { color?: string }) {
  const { back, asksToLeave } = useFormActions();
  const { goOn, isOpen } = useGoOn();
  const navigation = useNavigation();
  // A swipe would leave the form without asking.
  useEffect(() => navigation.setOptions({ gestureEnabled: !asksToLeave }), [navigation, asksToLeave]);
  const isSaving = useFormState((state) => state.isSaving);
  const step = useFormState((state) => state.step);
  const index = useFormState(({ shown }) => shown.indexOf(step));
  usePageBack(index > 0 || Boolean(asksToLeave), back);
  // On the first step the device's own back button leaves the form. The bar has a back button there only if the form always asks before it closes.
  const hasBack = index > 0 || asksToLeave === 'always';
  const length = useFormState(({ shown }) => shown.length);
  const { full } = useLabels();
  const firstMoment = useFirstMoment({ of: step });
  return (
    <View aria-disabled={!isOpen} {...firstMoment}>
      {length > 1 && (
        <NextStepBar isNotAbsolute index={index} length={length} color={color} onBack={back} onNext={goOn} disableBack={!hasBack} disableNext={isSaving} />
      )}
      <ActivityButton mainButtonLabel={full} onSave={goOn} loading={isSaving} />
      <KeyboardSpace />
    </View>
  );
}

/** The form waits while a picture is still being made smaller: the picture would count as missing. */
function Loading() {
  const isPreparing = usePreparing((count) => count > 0);
  const isLoading = useFormState((state) => state.isLoading);
  return (isLoading || isPreparing) && <AbsoluteLoading />;
}
