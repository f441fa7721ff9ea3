import { ActionSheetModal, type ActionSheetHandle } from './ActionSheetModal';

let sheet: ActionSheetHandle | null = null;

const keepSheet = (handle: ActionSheetHandle | null) => {
  sheet = handle;
};

/** The sheet of choices that the whole app shares. */
export const ActionSheetHost = () => <ActionSheetModal ref={keepSheet} />;

/** Lets the person choose from anywhere, also where no component stands ready to draw the choices. */
export const openActionSheet: ActionSheetHandle['open'] = (request) => sheet?.open(request);
