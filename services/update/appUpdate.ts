import { deviceInformation, isAndroid, isIOS } from '@/platform/device';
import { exitApplication, openAddress } from '@/platform/links';
import { logFailure } from '@/platform/logFailure';
import { strings } from '@/shared/i18n/catalogue';
import { showAlert } from '@/shared/ui/popups/alerts';
import { raceTimeOut } from '@/shared/utilities/raceTimeOut';
import { followCloud, openCloud } from '../cloud';
import { currentSession } from '../session/current';
import { type SystemAppRecord, useEnvStore } from './envStore';
import { isOlderVersion } from './versions';

/** Closes the message that demands an update. The operator may change the demand or withdraw it. */
let takeDemandBack = () => {};

const onUnsubscribeSysRef = (): void => useEnvStore.getState().unsubscribeSysRef();

/**
 * From now on, demands an update whenever the installed version is older than the oldest allowed
 * one. Resolves with the operator's record about the app.
 */
export function fetchVersion(): Promise<SystemAppRecord> {
  onUnsubscribeSysRef();
  const { setUnsubscribeSysRef, setVersionData } = useEnvStore.getState().action;
  return new Promise((resolve) => {
    const follow = followCloud(({ onSnapshot, systemConfigRef }) =>
      onSnapshot(
        systemConfigRef(),
        (snapshot) => {
          const record = snapshot.data() as SystemAppRecord | undefined;
          if (!record) return;
          setVersionData(record);
          resolve(record);
          const minimum = isAndroid ? record.android_version : record.ios_version;
          takeDemandBack();
          if (isOlderVersion(deviceInformation.version, minimum)) takeDemandBack = demandUpdate(record);
        },
        (error) => logFailure('The allowed versions could not be followed', error),
      ),
    );
    setUnsubscribeSysRef(follow);
  });
}

const demandUpdate = (record: SystemAppRecord) =>
  showAlert(
    'Update Available',
    'A new version has been released please update the app.',
    [{ text: 'Update Now!', onPress: () => void openStorePage(record) }],
    {
      cancelable: !record.forceUpdate,
      isForAnybody: true,
    },
  );

/** Opens the app's page in the store. Android then ends the app; on iOS, the demand for the update comes back. */
async function openStorePage({ app_store, play_store }: SystemAppRecord) {
  try {
    await openAddress((isIOS ? app_store : play_store) ?? '');
  } catch {
    return exitApplication();
  }
  if (isAndroid) exitApplication();
  else void fetchVersion();
}

/** Offers the newest version, or says that it is installed. Shows nothing when the server doesn't answer. */
export async function checkUpdate(): Promise<void> {
  let record: SystemAppRecord | undefined;
  const session = currentSession();
  try {
    const { getDocFromServer, systemConfigRef } = await openCloud();
    record = (await session.during(raceTimeOut(getDocFromServer(systemConfigRef())))).data();
  } catch (error) {
    logFailure('The newest version could not be read', error);
  }
  if (!record) return;

  const found = record;
  if (isOlderVersion(deviceInformation.version, isAndroid ? record.android_new_version : record.ios_new_version)) {
    showAlert(strings('newerVersion'), undefined, [
      { text: strings('cancel'), style: 'cancel' },
      { text: strings('updateNow'), onPress: () => void openStorePage(found) },
    ]);
  } else {
    showAlert(strings('newestVersion'));
  }
}
