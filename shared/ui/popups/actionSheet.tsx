import { ActionSheetModal, type ActionSheetHandle } from './ActionSheetModal';

let sheet: ActionSheetHandle | null = null;

const keepSheet = (handle: ActionSheetHandle | null) => {
  sheet = handle;
};

/** Draws the one sheet of choices for the whole app. */
export const ActionSheetHost = () => <ActionSheetModal ref={keepSheet} />;

/** Opens the sheet of choices. Can be called outside components too. */
export const openActionSheet: ActionSheetHandle['open'] = (request) => sheet?.open(request);

/** The sheet belongs to no screen. So it must be closed when another screen comes in front. */
export const closeActionSheet = () => sheet?.close();
