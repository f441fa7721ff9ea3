export const environment = {
  /** The Android channel of local notifications. */
  CHANNEL_ID: 'vantor-gov-channel-id',
  CHANNEL_NAME: 'VANTOR',
  CHANNEL_DESCRIPTION: 'VANTOR',
  /** The configuration document for all accounts that don't name another. */
  CONFIG: 'eform',
  SYS_SETTING: 'e_arrival',
  /** The push topic of every device that may receive messages. */
  publicNotify: '___PUBLIC___',
} as const;
