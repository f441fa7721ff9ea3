// The common base of all forms: the steps, the fields, and the pickers for lists.
export { findErrors } from './steps/stepForm';
export { useTravellerChanges } from './steps/useTravellerChanges';
export type { StepForm, StepFormOptions, StepRules } from './steps/stepForm.types';
export { useVisaChanges } from './steps/useVisaChanges';
export { type Step, useFormActions, useFormState, useFormValues, useStepForm } from './steps/useStepForm';

export { ArrowBackHeaderCalender } from './frame/ArrowBackHeaderCalender';
export { useFieldSheets } from './frame/FieldSheets';
export { type FormFacts, useForm } from './frame/FormProvider';
export { KeyboardProvider, KeyboardSpace } from './frame/keyboard';
export { KeyboardPage } from './frame/KeyboardPage';
export { usePageFoot } from './frame/pageFoot';
export { ScrollForm } from './frame/ScrollForm';
export { NextStepBar } from './frame/StepBar';
export { SimpleHeader } from './frame/SimpleHeader';
export { StepFormScreen } from './frame/StepFormScreen';

export { ActionSheetModal, type ActionSheetHandle } from '@/shared/ui/popups/ActionSheetModal';
export { AgreeCheckBox } from './fields/AgreeCheckBox';
export { useErrorPlace } from './fields/errorPlaces';
export { FormChoice, FormDate, FormFile, FormFiles, FormList, FormPhone, FormText, FormTravelMode, FormYesNo, useSelectData } from './fields/boundFields';
export { CheckBox } from './fields/CheckBox';
export { FilesInput } from '@/app/modules/attachments';
export { ManualInput } from './fields/ManualInput';
export { ManualText } from './fields/ManualText';
export { MultilineTextInput } from './fields/MultilineTextInput';
export { Note } from './fields/Note';
export { PhoneInput } from './fields/PhoneInput';
export { ShadowViewer, Viewer } from './fields/ShadowViewer';
export { Tick } from './fields/Tick';
export { TitleTextInput } from './fields/TitleTextInput';

export { tellAnswer } from './pickers/answers';
export { CountryContainer } from './pickers/CountryContainer';
export { findKeyAndObserve } from './pickers/findKeyAndObserve';
export { DataSelectorLocalFetchContainer, ListOptionContainer } from './pickers/ListOptionContainer';
export { MultiDataSelectorContainer } from './pickers/MultiDataSelectorContainer';
export type { PickedRecords } from './pickers/pickedRecord';
export { recordName } from './pickers/recordName';
export { SearchBar } from '@/shared/ui/headers/SearchBar';
export { useAnswer } from './pickers/useAnswer';
export { useClosing } from './pickers/useClosing';
export { useKeyboardFocus } from './pickers/useKeyboardFocus';
export { usePicker } from './pickers/usePicker';
