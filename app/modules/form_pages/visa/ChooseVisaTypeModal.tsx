/*
 * Opens a sheet on request, lists the visa types given with that request and reports the one
 * chosen to the caller. The parent holds a ref and calls open with the types, the current
 * selection and a callback, so one mounted sheet can serve several kinds of visa.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { VisaType as VisaTypeItem, VisaTypeObj } from '@/shared/domain/records/references';
import { strings } from '@/shared/i18n/catalogue';
import { PopupModal, type PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { SheetHeader } from '@/shared/ui/headers/SheetHeader';
import { STYLES } from '@/shared/ui/theme/styles';
import { useSheetPlace } from '@/shared/ui/popups/useSheetPlace';
import { ProfileSummaryCard } from '../traveller/ProfileSummaryCard';
import { VisaType } from './VisaType';

interface Request {
  visaTypes: readonly VisaTypeItem[];
  selected: VisaTypeObj | null | undefined;
  /**
   * Called only for a choice, not when the sheet is closed from its header.
   */
  onChosen: (visaType: VisaTypeItem) => void;
}

export interface ChooseVisaTypeHandle {
  open: (request: Request) => void;
}

/** A sheet with the visas of one kind, for a single entry and for several entries. If the person closes the sheet without a choice, nothing changes. */
export function ChooseVisaTypeModal({ ref }: { ref: Ref<ChooseVisaTypeHandle> }) {
  const sheet = useRef<PopupModalHandle>(null);
  // Undefined until the first opening, and kept after closing until the next request replaces it,
  // so the list doesn't vanish when the sheet closes.
  const [request, setRequest] = useState<Request>();
  const containerStyle = useSheetPlace();
  const close = () => sheet.current?.close();
  useImperativeHandle(ref, () => ({
    open(next) {
      setRequest(next);
      sheet.current?.open();
    },
  }));
  // The callback belongs to the latest request, and it runs before the sheet is told to close.
  const choose = (visaType: VisaTypeItem) => {
    request?.onChosen(visaType);
    close();
  };
  return (
    <PopupModal ref={sheet} label={strings('chooseTypeVisa')} containerStyle={containerStyle}>
      <SheetHeader title={strings('chooseTypeVisa')} onClose={close} />
      <ProfileSummaryCard />
      <ScrollView style={styles.list}>
        {request && <VisaType isEnable show_all_length resultVisaType={request.visaTypes} visaType={request.selected} onModalVisaType={choose} />}
      </ScrollView>
    </PopupModal>
  );
}

const styles = StyleSheet.create({ list: { ...STYLES.bgWhite, flexGrow: 0 } });
