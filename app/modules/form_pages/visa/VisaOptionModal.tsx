import type { RefObject } from 'react';
import { strings } from '@/shared/i18n/catalogue';
import { PopupModal, type PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { useSheetPlace } from '@/shared/ui/popups/useSheetPlace';

interface VisaOptionModalProps {
  ref: RefObject<PopupModalHandle | null>;
  /** The person has closed the sheet. */
  onClose?: () => void;
  /** Only its handle closes the sheet. */
  disableBackDrop?: boolean;
}

/** An empty sheet beside the form of a group's member, whose page offers the visa options itself. */
export const VisaOptionModal = ({ ref, onClose, disableBackDrop }: VisaOptionModalProps) => (
  <PopupModal
    ref={ref}
    label={strings('VisaOptions')}
    containerStyle={useSheetPlace()}
    notCancelable={disableBackDrop}
    onBackdropPress={() => ref.current?.close(onClose)}
  />
);
