export const environment = {
  /** The Android channel of local notifications. */
  CHANNEL_ID: 'vantor-gov-channel-id',
  CHANNEL_NAME: 'VANTOR',
  CHANNEL_DESCRIPTION: 'VANTOR',
  /** The configuration of everybody whose account names no other. */
  CONFIG: 'eform',
  SYS_SETTING: 'e_arrival',
  /** The push topic of every device that may receive messages. */
  publicNotify: '___PUBLIC___',
} as const;

/** The local tables. Some of them are filled from a collection of another name. */
export const TABLE_NAME = {
  PROFILE: 'profiles',
  SYMPTOM: 'symptoms',
  COUNTRIES: 'countries',
  CAM_ARRIVAL_MOVEMENT: 'cam_arrival_movement',
  CAM_VISA_ONLINE_MOVEMENT: 'cam_visa_online_movement',
  CONTACT_ROOM_CHAT: 'contact_room_chat',
  CONTACT_ROOM_CHAT_MESSAGES: 'contact_room_chat_messages',
  PASSPORT_TYPE: 'passport_type',
  OCCUPATION: 'occupations',
  TRAVEL_PURPOSE: 'travel_purpose',
  TEMPLE: 'temple',
  NOTIFICATION: 'notification',
} as const;
