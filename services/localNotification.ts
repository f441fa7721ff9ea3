import { createChannel, readBadge, setBadge, showNotification } from '@/platform/localNotifications';
import { requestPushPermission, subscribeToTopic } from '@/platform/push';
import { environment } from './environment';
import { whenRegistered } from './topics';

const { CHANNEL_ID, CHANNEL_NAME, CHANNEL_DESCRIPTION } = environment;

const channel = { id: CHANNEL_ID, name: CHANNEL_NAME, description: CHANNEL_DESCRIPTION };

/** Asks for the permission to show notices, and then subscribes to the notices for everybody. */
export async function initialNotification(): Promise<void> {
  await createChannel(channel);
  await setBadge(0);
  if (!(await requestPushPermission(channel))) return;
  await whenRegistered();
  await subscribeToTopic(environment.publicNotify);
}

/** Shows a notice at once. With `withoutBadge` the number on the app's icon doesn't change. */
export async function localNotification(
  title: string | undefined,
  message: string | undefined,
  data: Record<string, string | undefined> = {},
  withoutBadge = false,
): Promise<void> {
  await createChannel(channel);
  const badge = withoutBadge ? undefined : (await readBadge()) + 1;
  await showNotification({ channelId: CHANNEL_ID, title: title ?? '', body: message ?? '', data: { ...data, id: data.key }, badge });
}
