/*
 * Asks for the days of arrival and departure, and in the global edition also for contact details.
 * TravelPeriodForm decides which parts appear. ArrivalDay offers a few days and stores the chosen
 * one in the form, from where DepartureDay reads it to set the limits of its own field. Both start
 * from the same useToday, and the visas chosen in the form add a notice to the one and a latest
 * day to the other.
 */
import { useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormDate, ManualText, Note, ShadowViewer, useErrorPlace, useForm, useFormActions, useFormState, useFormValues } from '@/app/modules/form';
import { latestDeparture } from '@/app/modules/required_fields';
import { useFirstEntry, useOpening } from '@/app/modules/visa';
import { useEdition } from '@/shared/edition';
import { isCountersForm } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { useToday } from '@/services/today';
import { declarableDays } from '@/shared/domain/declarations/arrivalDays';
import { type FormValues, REQUIRED } from '@/shared/domain/forms/formValues';
import { strings } from '@/shared/i18n/catalogue';
import { InfoComponent } from '@/shared/ui/texts/InfoComponent';
import { addMonth, formatFormDate, toDayMoment } from '@/shared/utilities/dates';
import { ContactForm } from '../traveller/ContactForm';
import { ListDateArrival } from './ListDateArrival';

/** The days of the journey. The global edition also asks here how to reach the traveller. */
export function TravelPeriodForm() {
  const isGlobal = useEdition() === 'global';
  const form = useFormValues('headerKey');
  // At a counter the arrival day isn't asked. In the global edition the whole card goes, departure
  // included, and the contact form remains. In the mainland edition the card stays, with the
  // departure day for foreigners.
  const isCounter = useAuthStore((state) => isCountersForm(form, state));
  const { isForeignerForm } = useForm();
  return (
    <>
      {isGlobal && <ContactForm />}
      {!(isGlobal && isCounter) && (
        <ShadowViewer title={strings('PeriodTravelDoreduru')}>
          {!isCounter && <ArrivalDay />}
          {isForeignerForm && <DepartureDay />}
        </ShadowViewer>
      )}
    </>
  );
}

/** The keys of earlier visa applications that the travellers chose in this form. */
const chosenApplications = ({ visaOption, members }: FormValues): string[] =>
  (members?.length ? members : [{ visaOption }]).flatMap((traveller) => traveller.visaOption?.visaDetailKey ?? []);

function ArrivalDay() {
  const { set } = useFormActions();
  const today = useToday();
  const { dateOfArrival } = useFormValues('dateOfArrival');
  // Holds either the REQUIRED mark, which is translated below, or a text that is shown as it
  // stands.
  const error = useFormState(({ errors }) => errors.dateOfArrival);
  const isWrong = Boolean(error);
  const place = useRef<View>(null);
  useErrorPlace(place, isWrong);
  const label = strings('dateArrivalDoreduru');
  // The list is built again when today changes, so a form left open overnight doesn't keep
  // offering the days of the day before.
  const days = useMemo(() => declarableDays(today), [today]);
  // With members, the keys come from their visas, otherwise from the form's own visaOption.
  // Travellers without a key are dropped: three members with the keys a, none and b give a and b.
  // The warning below appears only if this leads to a text.
  const opening = useOpening(useFirstEntry(chosenApplications(useFormValues('visaOption', 'members'))));
  return (
    <View ref={place}>
      <View style={styles.notice}>
        <InfoComponent type="INFO" leftIcon="information" text={strings('periodTravelMode')} />
        {opening && <InfoComponent type="WARNING" leftIcon="calendar-outline" text={opening} />}
      </View>
      <ManualText label={label} required error={isWrong} />
      <ListDateArrival
        label={label}
        listDays={days}
        dateOfArrival={dateOfArrival}
        error={error === REQUIRED ? strings('required') : error}
        onSelectedDate={(day) => set('dateOfArrival', toDayMoment(day))}
      />
    </View>
  );
}

/** The longest stay that the form offers if the visa has no limit or isn't known. */
const LONGEST_STAY = 12;

function DepartureDay() {
  const today = useToday();
  // What remains after dateOfArrival is taken out, visaType and members, is what latestDeparture
  // needs to find the limit of the stay.
  const { dateOfArrival, ...travellers } = useFormValues('dateOfArrival', 'visaType', 'members');
  // Until an arrival is chosen, the limits are counted from today.
  const arrival = formatFormDate(dateOfArrival) ?? today;
  // Without a limit from the visa, an arrival on 10 March allows a departure up to 10 March of the
  // next year. The limit is worked out at each render, so it moves along with another arrival day.
  const latest = latestDeparture(travellers, arrival) ?? addMonth(arrival, LONGEST_STAY);
  // The error also marks the note under the field, since the note belongs to the same question.
  const isWrong = useFormState(({ errors }) => Boolean(errors.dateDoreduruDeparture));
  return (
    <>
      <FormDate field="dateDoreduruDeparture" label={strings('dateDepartureDoreduru')} required minimumDate={arrival} maximumDate={latest} initDate={arrival} />
      <Note error={isWrong}>{strings('departureDateNote')}</Note>
    </>
  );
}

const styles = StyleSheet.create({ notice: { gap: 8, paddingHorizontal: 16, paddingTop: 12 } });
