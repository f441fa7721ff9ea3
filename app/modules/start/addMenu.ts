/*
 * Lists as plain data what a traveller can begin, with the texts and picture of each row;
 * onCreateArrival takes only the `key` of an entry and switches on it to choose the route.
 */
import type { TextKey } from '@/shared/i18n/texts/en';
import type { IMAGES } from '@/shared/ui/pictures/images';

/** Something that a traveller can begin, such as a declaration. */
export interface AddMenuItem {
  key: 'ADD_PROFILE' | 'FOREIGNER_INDIVIDUAL' | 'FOREIGNER_GROUP' | 'APPLY_VISA' | 'GROUP_VISA' | 'UPDATE_ARRIVAL';
  /** Whether the row shows in the sheet of the add button. */
  show: boolean;
  /**
   * UPDATE_ARRIVAL has no picture, so code that draws a row has to manage without one.
   */
  img?: keyof typeof IMAGES;
  name: TextKey;
  description: TextKey;
}

/**
 * `satisfies` checks each entry against AddMenuItem but keeps the exact property names, so a
 * misspelt entry fails to compile.
 */
export const ADD_MENU = {
  CREATE_PROFILE: { show: true, key: 'ADD_PROFILE', img: 'ADD_PROFILE', name: 'Createnewprofile', description: 'CreatenewprofileDes' },
  INDIVIDUAL_ARRIVAL: { show: true, key: 'FOREIGNER_INDIVIDUAL', img: 'ADD_ARRIVAL', name: 'applyEArrival', description: 'applyEArrivalDes' },
  GROUP_ARRIVAL: { show: false, key: 'FOREIGNER_GROUP', img: 'ADD_ARRIVAL', name: 'SubmitgroupeArrival', description: 'applyEArrivalDes' },
  INDIVIDUAL_VISA: { show: true, key: 'APPLY_VISA', img: 'ADD_VISA', name: 'Applyvisaonline', description: 'ApplyvisaonlineDes' },
  GROUP_VISA: { show: false, key: 'GROUP_VISA', img: 'ADD_VISA', name: 'Applygroupvisaonline', description: 'ApplyvisaonlineDes' },
  UPDATE_ARRIVAL: { show: false, key: 'UPDATE_ARRIVAL', name: 'applyEArrival', description: 'applyEArrivalDes2' },
} satisfies Record<string, AddMenuItem>;
