/*
 * Puts together the payment page from three blocks: the choice of a payment option, the facts and
 * costs of the visas, and the remarks. The blocks pass nothing to each other. They share the form
 * instead: Methods writes `payment_option` there, and both VisaPayment and Remarks read it, so a
 * new choice reaches the amounts and the remarks through the form values.
 */
import { StyleSheet, View } from 'react-native';
import { ManualText, useForm, useFormActions, useFormState, useFormValues, Viewer } from '@/app/modules/form';
import { VisaRemarks, VisaTermsLink } from '@/app/modules/visa';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { plainName } from '@/shared/domain/travellers/travellerNames';
import { PAYMENT_OPTIONS } from '@/shared/domain/visas/paymentOptions';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { LabelValueRow } from '@/shared/ui/texts/LabelValueRow';
import { Text } from '@/shared/ui/texts/Text';
import { toSQLDate } from '@/shared/utilities/dateTexts';
import { ChoiceGroup } from './ChoiceGroup';
import { PaymentOption } from './PaymentOption';
import { useVisaTypeTitle } from './useVisaTypeTitle';
import { VisaPayment } from './VisaPayment';

/** The page on which travellers see what their visas cost, and choose how to pay. */
export const VisaPaymentStep = () => (
  <>
    <Methods />
    <Details />
    <Remarks />
  </>
);

/**
 * The form holds the choice, and this block keeps no state of its own. A press sets
 * `payment_option` in the form, and the value comes back as `selectedOption`.
 */
function Methods() {
  const { set } = useFormActions();
  const { payment_option, portOfEntry } = useFormValues('payment_option', 'portOfEntry');
  // Reduced to a yes or no, since the label and the group need to know that an error exists and
  // not what it says. Both get the same flag, so they can't disagree.
  const isMissing = useFormState(({ errors }) => Boolean(errors.payment_option));
  return (
    <Viewer>
      <ManualText label={strings('selectPaymentOption')} required error={isMissing} labelStyle={styles.heading} />
      <ChoiceGroup label={strings('selectPaymentOption')} isMissing={isMissing} note={strings('Pleasechoosebelowpaymentoption')}>
        <PaymentOption selectedOption={payment_option} onSelectedOption={(method) => set('payment_option', method)} port_of_entry={portOfEntry} />
      </ChoiceGroup>
    </Viewer>
  );
}

/**
 * For a group the row with the visa type is left out, because VisaPayment names the type at each
 * cost. The date is the intended day of entry, and the day of arrival stands in where that is null
 * or undefined.
 */
function Details() {
  const { language } = useHookLanguage();
  const { isGroup } = useForm();
  const { visaType, intendedDateOfEntry, dateOfArrival, portOfEntry } = useFormValues('visaType', 'intendedDateOfEntry', 'dateOfArrival', 'portOfEntry');
  const visaTitle = useVisaTypeTitle(visaType);
  return (
    <Viewer title={strings('PaymentDetails')}>
      <View style={styles.facts}>
        {!isGroup && <LabelValueRow title={strings('VisaType')} value={visaTitle} />}
        <LabelValueRow title={strings('IntendedDateOfEntry')} value={toSQLDate(intendedDateOfEntry ?? dateOfArrival, true, language === 'kh')} />
        <LabelValueRow title={strings('PortofEntry')} value={plainName(portOfEntry, language)} />
      </View>
      <VisaPayment />
    </Viewer>
  );
}

/**
 * The note about the counter depends on the option chosen at this moment, so it comes and goes as
 * the traveller changes between cash and another option. The other two remarks stay.
 */
function Remarks() {
  const isCash = isOneOf(useFormValues('payment_option').payment_option, PAYMENT_OPTIONS.CASH);
  return (
    <Viewer title={strings('Remark')} lastItem>
      <View style={styles.remarks}>
        {isCash && <Text>{strings('visaAtCounter')}</Text>}
        <VisaRemarks />
        <VisaTermsLink />
      </View>
    </Viewer>
  );
}

const styles = StyleSheet.create({
  heading: { paddingBottom: 8 },
  facts: { gap: 4, paddingHorizontal: 16, paddingTop: 8 },
  remarks: { gap: 8, padding: 16 },
});
