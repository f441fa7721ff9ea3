// The rules for required and valid answers in declarations, visa applications and profiles. This feature has no screens.
export {
  type ArrivalStep,
  type GroupArrivalStep,
  type MemberArrivalStep,
  validateArrivalForm,
  validateGroupArrivalForm,
  validateMemberArrivalForm,
} from './arrivalFields';
export { checkAnswers, checkArrivalDay, checkEmail, checkEntryDay, checkPhone } from './commonFields';
export { counterValues, followStay } from './counterValues';
export { checkPassportOnArrival, checkPassportOnEntry, needsNewPassport, warnIfPassportExpired } from './passport';
export { paymentMethods, paymentPause } from './paymentMethods';
export { modifyValidateProfileField, takesFiles } from './profileFields';
export { checkStay, checkVisaEnd, latestDeparture } from './visaTime';
export { type GroupVisaStep, validateGroupVisaForm, validateMemberVisaForm, validateVisaForm, type VisaStep } from './visaFields';
