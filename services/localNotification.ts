import { createChannel, readBadge, showNotification } from '@/platform/localNotifications';
import { environment } from './environment';

const { CHANNEL_ID, CHANNEL_NAME, CHANNEL_DESCRIPTION } = environment;

/** Shows a notice of the device at once. `withoutBadge` leaves the count on the application's icon as it is. */
export async function localNotification(
  title: string | undefined,
  message: string | undefined,
  data: Record<string, string | undefined> = {},
  withoutBadge = false,
): Promise<void> {
  await createChannel({ id: CHANNEL_ID, name: CHANNEL_NAME, description: CHANNEL_DESCRIPTION });
  const badge = withoutBadge ? undefined : (await readBadge()) + 1;
  await showNotification({ channelId: CHANNEL_ID, title: title ?? '', body: message ?? '', data: { ...data, id: data.key }, badge });
}
