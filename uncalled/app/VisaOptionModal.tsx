import type { RefObject } from 'react';
import { strings } from '@/shared/i18n/catalogue';
import { PopupModal, type PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { useSheetPlace } from '@/shared/ui/popups/useSheetPlace';

interface VisaOptionModalProps {
  ref: RefObject<PopupModalHandle | null>;
  /** Called when the person has closed the sheet. */
  onClose?: () => void;
  /** Whether only the handle closes the sheet, and not a touch beside it. */
  disableBackDrop?: boolean;
}

/** An empty sheet beside the form of a group's member. The form's page itself offers the visa options. */
export const VisaOptionModal = ({ ref, onClose, disableBackDrop }: VisaOptionModalProps) => (
  <PopupModal
    ref={ref}
    label={strings('VisaOptions')}
    containerStyle={useSheetPlace()}
    notCancelable={disableBackDrop}
    onBackdropPress={() => ref.current?.close(onClose)}
  />
);
