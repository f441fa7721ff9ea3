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
  /** The number on the app's icon. Without a value the number doesn't change. */
  badge?: number;
}
