/*
 * Connects the inputs of a form step to the form's state. `useField` subscribes a component to one
 * value and its error, and changes go back through `set`. Typed text is set directly, while lists,
 * options and dates first open a picker or sheet whose callback sets the choice; for files, the
 * sheet gets only the field's name. The rows spread `mark` after the caller's props, so the form's
 * own error state wins.
 */
import { type PropsWithChildren, useRef } from 'react';
import { View } from 'react-native';
import { FilesInput } from '@/app/modules/attachments';
import { useEdition } from '@/shared/edition';
import { isPicture } from '@/services/uploads';
import type { SingleFile } from '@/shared/domain/saves/formUploads';
import { type ModeOfTravel, YES_NO_DECLARATION_DATA_OBJ_ARRAY, type YesNo } from '@/shared/domain/forms/formChoices';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { labelOf, strings } from '@/shared/i18n/catalogue';
import { useHookLanguage, useLocalDateCode } from '@/shared/i18n/LanguageProvider';
import { formatFormDate, toDayMoment } from '@/shared/utilities/dates';
import { toFormDate } from '@/shared/utilities/dateTexts';
import { type FormValues, REQUIRED } from '@/shared/domain/forms/formValues';
import { useFieldSheets } from '../frame/FieldSheets';
import { recordName } from '../pickers/recordName';
import { usePicker } from '../pickers/usePicker';
import { useFormActions, useFormState } from '../steps/useStepForm';
import { CheckBox } from './CheckBox';
import type { DateRequest } from './DatePickerModal';
import { useErrorPlace } from './errorPlaces';
import { type ChoiceField, FIELD_CHOICES, TRAVEL_MODES } from './fieldChoices';
import { fieldList, type ListField } from './fieldLists';
import { ManualInput } from './ManualInput';
import type { ManualInputProps } from './ManualInput.types';
import { ManualText } from './ManualText';
import { Note } from './Note';
import { PhoneInput } from './PhoneInput';

/** Fields that read and change the values of the form around them. Each field is drawn again only when its own value or error changes. */

type FieldsOf<Value> = { [Field in keyof FormValues]-?: Value extends NonNullable<FormValues[Field]> ? Field : never }[keyof FormValues];

/**
 * Leaves out the props that a bound field fills in itself, so that callers can't pass a value or
 * handler that would be overwritten. In fields that open a picker, `label` is also the picker's
 * title.
 */
type OwnRow<Field> = Omit<ManualInputProps, 'value' | 'error' | 'errorText' | 'option' | 'onOption' | 'onChangeText'> & { field: Field; label: string };

function useField<Field extends keyof FormValues>(field: Field) {
  const value = useFormState(({ values }) => values[field]);
  const error = useFormState(({ errors }) => errors[field]);
  // `REQUIRED` is a marker and not a text for people. An empty field therefore gets both flags but
  // no `errorText`, while another error, such as a sentence about a wrong number, is passed on as
  // the text itself.
  const mark = { error: Boolean(error), requiredNote: Boolean(error), errorText: error === REQUIRED ? undefined : error };
  return { value, mark };
}

/** A text field. */
export function FormText<Field extends FieldsOf<string>>({ field, ...row }: OwnRow<Field>) {
  const { set } = useFormActions();
  const { value, mark } = useField(field);
  // `FieldsOf<string>` admits only fields in which a string may be stored, so the cast of `text`
  // holds; TypeScript can't work that out from the generic field name.
  return <ManualInput {...row} {...mark} value={value as string} onChangeText={(text) => set(field, text as FormValues[Field])} />;
}

/** Opens the list from which a field is chosen, with the field's label as title. The chosen record becomes the field's value. */
export function useSelectData() {
  const { store, set } = useFormActions();
  const pick = usePicker();
  const edition = useEdition();
  // The values are read when the list is opened, not when the component is drawn. So the purposes
  // of travel follow the visa type chosen last, without this component having to subscribe to the
  // visa type.
  return (field: ListField, title: string) =>
    pick(fieldList(field, title, store.getState().values, edition), (record) => set(field, record as FormValues[ListField]));
}

/** A field for a record from one of the server's lists. */
export function FormList({ field, ...row }: OwnRow<ListField>) {
  const { language } = useHookLanguage();
  const onSelectData = useSelectData();
  const { value, mark } = useField(field);
  return <ManualInput option {...row} {...mark} value={recordName(value, language)} onOption={() => onSelectData(field, row.label)} />;
}

/** The traveller's phone number with the country of its calling code. An example shows how to write it. */
export function FormPhone() {
  const { set } = useFormActions();
  const onSelectData = useSelectData();
  // Two form fields share this input, each with its own error. The country only passes on its
  // flag; the text of an error comes from the number.
  const country = useField('phoneCountryCode');
  const { value: phone, mark } = useField('phoneNumber');
  return (
    <>
      <PhoneInput
        country={country.value}
        phone={phone}
        required
        countryError={country.mark.error}
        error={mark.error}
        errorText={mark.errorText}
        onCountry={() => onSelectData('phoneCountryCode', strings('countryCode'))}
        phoneChange={(text) => set('phoneNumber', text)}
      />
      <Note>{`${strings('phoneNote')}\n${strings('phoneExample')}`}</Note>
    </>
  );
}

/** A field with a few fixed options. */
export function FormChoice({ field, ...row }: OwnRow<ChoiceField>) {
  const { set } = useFormActions();
  const { openOptions } = useFieldSheets();
  const { value, mark } = useField(field);
  // Each entry has its own option type. The cast keeps only what is needed here: options have a
  // `key`, and `label` names the property with the message key.
  const { options, label } = FIELD_CHOICES[field] as unknown as { options: readonly { key: unknown }[]; label: keyof { key: unknown } };
  // Options are compared by `key` and not by identity, so a stored copy of an option still finds
  // its match. The row's text comes from the matched option: a stored key that no option has
  // leaves the row without a value.
  const selected = options.find(({ key }) => key === value?.key);
  const open = () =>
    openOptions({ title: row.label, items: options, field: label, selected, onSelectedItem: (option) => set(field, option as FormValues[ChoiceField]) });
  return <ManualInput option {...row} {...mark} value={selected && labelOf(String(selected[label]))} onOption={open} />;
}

/** A question that is answered with "yes" or "no". */
export function FormYesNo({ field, label, required }: { field: FieldsOf<YesNo>; label: string; required?: boolean }) {
  const { set } = useFormActions();
  const { value, mark } = useField(field);
  return (
    <CheckBox
      title={label}
      required={required}
      options={YES_NO_DECLARATION_DATA_OBJ_ARRAY}
      initValue={value as YesNo | null}
      error={mark.error}
      onSelected={(answer) => set(field, answer)}
    />
  );
}

/**
 * Unlike in `FormChoice`, the form stores a plain word here. The options wrap it as `{ mode }` for
 * the sheet, `onSelectedItem` unwraps it again before `set`, and the word itself is the message
 * key of the text shown.
 */
export function FormTravelMode(row: Omit<OwnRow<never>, 'field'>) {
  const { set } = useFormActions();
  const { openOptions } = useFieldSheets();
  const { value, mark } = useField('modeOfTravel');
  const items = TRAVEL_MODES.options;
  const selected = items.find(({ mode }) => mode === value);
  const open = () => openOptions({ title: row.label, items, field: 'mode', selected, onSelectedItem: ({ mode }) => set('modeOfTravel', mode) });
  return <ManualInput option {...row} {...mark} value={value && strings(value as ModeOfTravel)} onOption={open} />;
}

/**
 * The fields in which a `Date` object may be stored.
 */
type DateField = FieldsOf<Date>;

/** A field for a day. */
export function FormDate({
  field,
  minimumDate,
  maximumDate,
  initDate,
  ...row
}: OwnRow<DateField> & Pick<DateRequest, 'minimumDate' | 'maximumDate' | 'initDate'>) {
  const { set } = useFormActions();
  const { openDate } = useFieldSheets();
  // The code affects only how the day is written in the row, not what is stored.
  const { code } = useLocalDateCode();
  const { value, mark } = useField(field);
  // The picker opens at the field's own day; `initDate` counts only while `formatFormDate` gives
  // null or undefined. The limits go to the picker alone, so a day already stored isn't compared
  // with them here.
  const open = () =>
    openDate({
      title: row.label,
      initDate: formatFormDate(value) ?? initDate,
      minimumDate,
      maximumDate,
      onSelectedDate: (date) => set(field, toDayMoment(date) as FormValues[DateField]),
    });
  return <ManualInput option {...row} {...mark} value={toFormDate(value, code)} onOption={open} />;
}

interface AttachmentHead {
  label: string;
  required?: boolean;
  /** A text under the label while the field has an error. */
  errorNote?: string;
}

/**
 * `Attachments` draws the inherited part, the label with its note; `field` and `subTitle` are for
 * the file input below it.
 */
interface AttachmentRow<Field> extends AttachmentHead {
  field: Field;
  subTitle: string;
}

/** The label above attached files. When a step is refused, the page can scroll to this label as to any other field. */
function Attachments({ errorNote, error, children, ...label }: PropsWithChildren<AttachmentHead & { error: boolean }>) {
  const place = useRef<View>(null);
  // The place is registered only while there is an error, and is dropped when the error goes or
  // the row is removed.
  useErrorPlace(place, error);
  return (
    <View ref={place}>
      <ManualText {...label} error={error} note={error ? errorNote : undefined} />
      {children}
    </View>
  );
}

interface FormFileProps extends AttachmentRow<SingleFile> {
  /** Makes the box as high and narrow as a portrait. */
  portrait?: boolean;
  /** Whether the file can be replaced but not removed. */
  isKept?: boolean;
}

/** A field for one attached picture or document. */
export function FormFile({ field, label, subTitle, portrait, isKept, ...head }: FormFileProps) {
  const { set } = useFormActions();
  const { attachFile } = useFieldSheets();
  const { value, mark } = useField(field);
  const file = value as AttachmentFile | null | undefined;
  // A file without a type counts as a picture and is shown by its `downloadUrl`. Only a file whose
  // known type isn't a picture goes into the list; the box then gets no `onPress`, so pressing it
  // attaches nothing.
  const isDocument = Boolean(file?.type) && !isPicture(file!);
  // One handler serves both the picture and the listed document, as the field holds a single file.
  // A kept file gets no such handler but `onAttach` instead, which leaves replacing as the only
  // change.
  const remove = isKept ? undefined : () => set(field, null);
  // Nothing is returned here: the new file appears through `useField` once the form has stored it.
  const attach = () => attachFile(field);
  return (
    <Attachments {...head} label={label} error={mark.error}>
      <FilesInput
        label={label}
        img={isDocument ? null : file?.downloadUrl}
        files={isDocument ? [file!] : null}
        subTitle={subTitle}
        portrait={portrait}
        error={mark.error}
        onPress={isDocument ? undefined : attach}
        onAttach={isKept ? attach : undefined}
        onRemove={remove}
        onRemoveFile={remove}
      />
    </Attachments>
  );
}

/** A field for any number of attached pictures and documents. */
export function FormFiles({ field, label, subTitle, ...head }: AttachmentRow<'refOtherDocumentsFiles'>) {
  const { set } = useFormActions();
  const { attachFile } = useFieldSheets();
  // Removal compares by identity, so `removed` must be the very object from this list. Two entries
  // for the same picture stay separate, and the remaining files keep their order in a new array.
  const { value: files, mark } = useField(field);
  return (
    <Attachments {...head} label={label} error={mark.error}>
      <FilesInput
        label={label}
        files={files}
        subTitle={subTitle}
        error={mark.error}
        onPress={() => attachFile(field)}
        onRemoveFile={(removed) =>
          set(
            field,
            files?.filter((file) => file !== removed),
          )
        }
      />
    </Attachments>
  );
}
