/*
 * Joins the list of notices to the navigation: a pressed notice goes to openNotice, which decides
 * whether there is anything to open.
 */
import { useNavigation } from '@react-navigation/native';
import type { Navigation } from '@/shared/routes';
import { NotificationScreen } from './NotificationScreen';
import { openNotice } from './notices';

/** The tab "NotificationTab". */
export function NotificationContainer() {
  const navigation = useNavigation<Navigation>();
  return <NotificationScreen onPress={(notice) => openNotice(notice, navigation)} />;
}
