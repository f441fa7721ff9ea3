/*
 * Mounts one date picker and one sheet of options for a whole form, and hands the fields below it
 * the functions that open them, along with one that attaches a file. A field's request travels
 * through the context to the handle of the shared sheet.
 */
import { createContext, type PropsWithChildren, useContext, useMemo, useRef } from 'react';
import { ActionSheetModal, type ActionSheetHandle } from '@/shared/ui/popups/ActionSheetModal';
import { DatePickerModal, type DatePickerHandle } from '../fields/DatePickerModal';
import { useAttachFile } from '../fields/useAttachFile';
import type { FormValues } from '@/shared/domain/forms/formValues';

interface Sheets {
  /** Lets the person attach a file to a field. */
  attachFile: (field: keyof FormValues) => void;
  openDate: DatePickerHandle['open'];
  openOptions: ActionSheetHandle['open'];
}

const Context = createContext<Sheets | null>(null);

/** The sheets in which fields of a form ask for a date or for one of a few options. */
export function useFieldSheets(): Sheets {
  const sheets = useContext(Context);
  if (!sheets) throw new Error('This field belongs into the page of a form');
  return sheets;
}

export function FieldSheets({ onAttachFile, children }: PropsWithChildren<{ onAttachFile?: Sheets['attachFile'] }>) {
  const attachFile = useAttachFile();
  const dates = useRef<DatePickerHandle>(null);
  const options = useRef<ActionSheetHandle>(null);
  // Stays the same object while both functions do, so that a new draw of the provider alone
  // doesn't redraw the context's readers. The refs are read only at the call, as they are still
  // null during the first draw.
  const sheets = useMemo(
    (): Sheets => ({
      attachFile: onAttachFile ?? attachFile,
      openDate: (request) => dates.current?.open(request),
      openOptions: (request) => options.current?.open(request),
    }),
    [onAttachFile, attachFile],
  );
  return (
    <Context value={sheets}>
      {children}
      <DatePickerModal ref={dates} />
      <ActionSheetModal ref={options} />
    </Context>
  );
}
