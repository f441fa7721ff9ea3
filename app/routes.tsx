import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { Edition } from '@/shared/domain/edition';
import type { RouteName } from '@/shared/routes';
import { featureScreen as screen, largeScreen } from './featureScreen';
import { WelcomeContainer } from './modules/start';
import { APP_TAB } from './shell/APP_TAB';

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
const travel = () => import('./modules/travel');
const help = () => import('./modules/help');
const stations = () => import('./modules/stations');

/** Every screen of both editions. The first is where a start begins. */
export const ROUTES: Route[] = [
  { name: 'WELCOME', screen: WelcomeContainer, options: fade },
  { name: 'INTRODUCTION', screen: screen(account, 'Introduction'), options: lockedModal },
  { name: 'SYNC_SCREEN', screen: screen(account, 'SyncContainer'), options: lockedModal },
  { name: 'CHECK_PAYMENT', editions: ['global'], screen: screen(travel, 'CheckPaymentContainer'), options: lockedModal },
  { name: 'APP_TAB', screen: APP_TAB, options: { animation: 'fade', gestureEnabled: false } },
  { name: 'NO_ACCOUNT', screen: screen(account, 'NoAccountContainer') },
  { name: 'SIGN_IN', editions: ['global'], screen: screen(account, 'SignInWithPoliceID') },
  { name: 'ATTACHMENT', screen: screen(travel, 'AttachmentTab'), options: modal },
  { name: 'CHECK_VISA', screen: screen(travel, 'CheckVisaContainer') },
  { name: 'SELECT_PROFILE', screen: largeScreen(travel, 'SelectProfile') },
  { name: 'GROUP_SELECT_PROFILE', screen: screen(travel, 'GroupProfileContainer'), options: modal },
  { name: 'GROUP_MEMBER', screen: screen(travel, 'GroupMemberContainer'), options: modal },
  { name: 'MESSAGE', screen: screen(travel, 'MessageContainer') },
  { name: 'MRZ', screen: screen(travel, 'CameraMRZScreen') },
  { name: 'SCAN_QR', editions: ['global'], screen: screen(travel, 'ScanQr') },
  { name: 'NEW_PROFILE', screen: largeScreen(travel, 'NewProfileContainer') },
  { name: 'GROUP_DETAIL', screen: screen(travel, 'GroupDetailNew'), options: modal },
  { name: 'CAMORFOREIGN', editions: ['mainland'], screen: screen(travel, 'CamOrForeign') },
  { name: 'LIST_DECLARATION', screen: largeScreen(travel, 'ListDeclaration') },
  { name: 'IAndGTab', editions: ['mainland'], screen: largeScreen(travel, 'IAndGSubmissionTopTabV2'), options: { animation: 'simple_push' } },
  { name: 'ARRIVAL_TAB', screen: largeScreen(travel, 'ArrivalTabScreen') },
  { name: 'VISA_TAB', screen: largeScreen(travel, 'VisaTabContainer') },
  { name: 'VISA_HOME_TAB', screen: largeScreen(travel, 'VisaHomeTabContainer') },
  { name: 'LIST_TEMPLE', screen: screen(travel, 'ListTempleContainer') },
  { name: 'LIST_ARRIVAL', editions: ['global'], screen: largeScreen(travel, 'ListArrivalContainer') },
  { name: 'LIST_VISA_ONLINE', screen: largeScreen(travel, 'ListVisaOnlineContainer') },
  { name: 'LIST_EXIST_ARRIVAL', screen: screen(travel, 'ListExistArrivalContainer'), options: modal },
  { name: 'APPLY_VISA_FORM', screen: largeScreen(travel, 'ApplyVisaContainer') },
  { name: 'APPLY_MEMBER_VISA', screen: largeScreen(travel, 'ApplyMemberVisaContainer') },
  { name: 'APPLY_GROUP_VISA_FORM', screen: largeScreen(travel, 'ApplyGroupVisaContainer') },
  { name: 'APPLY_ARRIVAL_FORM', screen: largeScreen(travel, 'ApplyArrival') },
  { name: 'EDIT_ARRIVAL_FORM', screen: largeScreen(travel, 'EditArrivalContainer') },
  { name: 'APPLY_MEMBER_ARRIVAL', screen: largeScreen(travel, 'ApplyMemberArrivalContainer') },
  { name: 'APPLY_GROUP_ARRIVAL', screen: largeScreen(travel, 'ApplyGroupArrival') },
  { name: 'GROUP_MEMBER_DECLARATION_INPUT', screen: screen(travel, 'GroupMemberDeclarationFormComponent') },
  { name: 'DATA_SELECTOR', screen: screen(travel, 'ListOptionContainer'), options: modal },
  { name: 'DATA_SELECTOR_LOCAL', screen: screen(travel, 'DataSelectorLocalFetchContainer'), options: modal },
  { name: 'MULTI_DATA_SELECTOR', screen: screen(travel, 'MultiDataSelectorContainer'), options: modal },
  { name: 'COUNTRY', screen: screen(travel, 'CountryContainer'), options: modal },
  { name: 'DETAIL_SUMMIT_INFO', screen: largeScreen(travel, 'DetailSummitInformationContainer') },
  { name: 'DETAIL_PROFILE_INFO', screen: screen(travel, 'DetailProfileInformation') },
  { name: 'DETAIL_E_VISA_INFO', screen: largeScreen(travel, 'DetailEVisaInformation') },
  { name: 'EMPTY', screen: screen(travel, 'EmptyScreenWithNavigate') },
  { name: 'YOUTUBE_VIDEO', screen: screen(help, 'YoutubeVideoContainer') },
  { name: 'DECLARATION_SELECTOR', screen: screen(travel, 'SelectedGoodDeclaration'), options: modal },
  { name: 'WEB_VIEW', screen: screen(travel, 'WebViewContainer'), options: fromBottom },
  { name: 'WEB_DISPLAY', screen: screen(travel, 'WebDisplayContainer'), options: { ...modal, ...fromBottom } },
  { name: 'TRANSACTION', screen: screen(travel, 'TransactionContainer'), options: fade },
  { name: 'CONFIRM_TOKEN_HOTLINE', screen: screen(help, 'ConfirmToken'), options: modal },
  { name: 'HOTLINE_LISTING', screen: screen(help, 'HotlineListing') },
  { name: 'VISA_FOUND_MODAL', screen: screen(travel, 'VisaFoundScreen'), options: modal },
  { name: 'DETAIL_TEMPLE', screen: screen(travel, 'DetailTempleContainer'), options: ({ isTablet, isFoldable }) => (isTablet || isFoldable ? modal : {}) },
  { name: 'VIDEO_SLIDE', editions: ['mainland'], screen: screen(travel, 'DiscoverContainer') },
  { name: 'TOURIST_TAB', editions: ['mainland'], screen: screen(travel, 'TouristTabs') },
  { name: 'GPS', screen: screen(stations, 'GPSContainer'), options: { gestureEnabled: false } },
  { name: 'SEARCH_IN_MAP', screen: screen(stations, 'SearchInMapContainer'), options: fade },
  { name: 'TUTORIAL', screen: screen(help, 'TutorialContainer') },
  { name: 'DISCOVER_TOP_TAB', screen: screen(travel, 'DiscoverTopTab') },
  { name: 'SEARCH_VISA_TYPE', editions: ['global'], screen: screen(travel, 'SearchVisaTypeContainer') },
  { name: 'DETAIL_TEMPLE_IMAGE', screen: screen(travel, 'DetailTempleImageContainer'), options: { animation: 'slide_from_right' } },
];
