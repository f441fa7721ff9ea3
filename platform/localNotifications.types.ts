export interface NotificationChannel {
  id: string;
  name: string;
  description: string;
}

export interface LocalNotification {
  channelId: string;
  title: string;
  body: string;
  data: Record<string, string | undefined>;
  /** The number on the app's icon; left as it is when absent. */
  badge?: number;
}
