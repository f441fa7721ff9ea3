import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { Edition } from '@/shared/domain/edition';
import type { RouteName } from '@/shared/routes';
import { featureScreen as screen } from './featureScreen';
import { WelcomeContainer } from './modules/start';
import { AppTabs } from './shell/AppTabs';

export interface DeviceClass {
  isTablet: boolean;
  isFoldable: boolean;
}

interface Route {
  name: RouteName;
  /** Where it exists; both editions when left out. */
  editions?: Edition[];
  /** Without one the route shows a plain page with its title and a way back. */
  screen?: ComponentType;
  options?: NativeStackNavigationOptions | ((device: DeviceClass) => NativeStackNavigationOptions);
}

const modal: NativeStackNavigationOptions = { presentation: 'modal' };
const lockedModal: NativeStackNavigationOptions = { presentation: 'modal', gestureEnabled: false };
const fade: NativeStackNavigationOptions = { animation: 'fade' };
const fromBottom: NativeStackNavigationOptions = { animation: 'slide_from_bottom' };

const account = () => import('./modules/account');
const attachments = () => import('./modules/attachments');
const arrival = () => import('./modules/arrival');
const declaration = () => import('./modules/declaration');
const arrivalForm = () => import('./modules/arrival_form');
const form = () => import('./modules/form');
const profile = () => import('./modules/profile');
const payment = () => import('./modules/payment');
const scan = () => import('./modules/passport_scan');
const web = () => import('./modules/web');

/** Every screen of both editions. The first is where a start begins. */
export const ROUTES: Route[] = [
  { name: 'WELCOME', screen: WelcomeContainer, options: fade },
  { name: 'INTRODUCTION', screen: screen(account, 'Introduction'), options: lockedModal },
  { name: 'SYNC_SCREEN', screen: screen(account, 'SyncContainer'), options: lockedModal },
  { name: 'CHECK_PAYMENT', editions: ['global'], screen: screen(payment, 'CheckPaymentContainer'), options: lockedModal },
  { name: 'APP_TAB', screen: AppTabs, options: { animation: 'fade', gestureEnabled: false } },
  { name: 'NO_ACCOUNT', screen: screen(account, 'NoAccountContainer') },
  { name: 'SIGN_IN', editions: ['global'] },
  { name: 'ATTACHMENT', screen: screen(attachments, 'AttachmentTab'), options: modal },
  { name: 'CHECK_VISA' },
  { name: 'SELECT_PROFILE', screen: screen(profile, 'SelectProfile') },
  { name: 'GROUP_SELECT_PROFILE', options: modal },
  { name: 'GROUP_MEMBER', options: modal },
  { name: 'MESSAGE' },
  { name: 'MRZ', screen: screen(scan, 'CameraMRZScreen') },
  { name: 'SCAN_QR', editions: ['global'] },
  { name: 'NEW_PROFILE', screen: screen(profile, 'NewProfileContainer') },
  { name: 'GROUP_DETAIL', options: modal },
  { name: 'CAMORFOREIGN', editions: ['mainland'], screen: screen(arrival, 'CamOrForeign') },
  { name: 'LIST_DECLARATION', screen: screen(arrival, 'ListDeclaration') },
  { name: 'IAndGTab', editions: ['mainland'], screen: screen(arrival, 'IAndGSubmissionTopTabV2'), options: { animation: 'simple_push' } },
  { name: 'ARRIVAL_TAB', screen: screen(arrival, 'ArrivalTabScreen') },
  { name: 'VISA_TAB' },
  { name: 'VISA_HOME_TAB' },
  { name: 'LIST_TEMPLE' },
  { name: 'LIST_ARRIVAL', editions: ['global'], screen: screen(arrival, 'ListArrivalContainer') },
  { name: 'LIST_VISA_ONLINE' },
  { name: 'LIST_EXIST_ARRIVAL', screen: screen(arrival, 'ListExistArrivalContainer'), options: modal },
  { name: 'APPLY_VISA_FORM' },
  { name: 'APPLY_MEMBER_VISA' },
  { name: 'APPLY_GROUP_VISA_FORM' },
  { name: 'APPLY_ARRIVAL_FORM', screen: screen(arrivalForm, 'ApplyArrival') },
  { name: 'EDIT_ARRIVAL_FORM', editions: ['global'], screen: screen(arrival, 'EditArrivalContainer') },
  { name: 'APPLY_MEMBER_ARRIVAL' },
  { name: 'APPLY_GROUP_ARRIVAL' },
  { name: 'GROUP_MEMBER_DECLARATION_INPUT' },
  { name: 'DATA_SELECTOR', screen: screen(form, 'ListOptionContainer'), options: modal },
  { name: 'DATA_SELECTOR_LOCAL', screen: screen(form, 'DataSelectorLocalFetchContainer'), options: modal },
  { name: 'MULTI_DATA_SELECTOR', screen: screen(form, 'MultiDataSelectorContainer'), options: modal },
  { name: 'COUNTRY', screen: screen(form, 'CountryContainer'), options: modal },
  { name: 'DETAIL_SUMMIT_INFO', screen: screen(declaration, 'DetailSummitInformationContainer') },
  { name: 'DETAIL_PROFILE_INFO' },
  { name: 'DETAIL_E_VISA_INFO' },
  { name: 'EMPTY', screen: screen(declaration, 'EmptyScreenWithNavigate') },
  { name: 'YOUTUBE_VIDEO' },
  { name: 'DECLARATION_SELECTOR', screen: screen(form, 'SelectedGoodDeclaration'), options: modal },
  { name: 'WEB_VIEW', screen: screen(payment, 'WebViewContainer'), options: fromBottom },
  { name: 'WEB_DISPLAY', screen: screen(web, 'WebDisplayContainer'), options: { ...modal, ...fromBottom } },
  { name: 'TRANSACTION', screen: screen(payment, 'TransactionContainer'), options: fade },
  { name: 'VISA_FOUND_MODAL', options: modal },
  { name: 'CONFIRM_TOKEN_HOTLINE', options: modal },
  { name: 'HOTLINE_LISTING' },
  { name: 'DETAIL_TEMPLE', options: ({ isTablet, isFoldable }) => (isTablet || isFoldable ? modal : {}) },
  { name: 'VIDEO_SLIDE', editions: ['mainland'] },
  { name: 'TOURIST_TAB', editions: ['mainland'] },
  { name: 'GPS', options: { gestureEnabled: false } },
  { name: 'SEARCH_IN_MAP', options: fade },
  { name: 'TUTORIAL' },
  { name: 'DISCOVER_TOP_TAB' },
  { name: 'SEARCH_VISA_TYPE', editions: ['global'] },
  { name: 'DETAIL_TEMPLE_IMAGE', options: { animation: 'slide_from_right' } },
];
