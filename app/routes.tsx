import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { Edition } from '@/shared/domain/edition';
import type { RouteName } from '@/shared/routes';
import { featureScreen as screen, largeScreen } from './featureScreen';
import { journey } from './journey';
import { WelcomeContainer } from './modules/start';
import { APP_TAB } from './shell/APP_TAB';

interface DeviceClass {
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
const help = () => import('./modules/help');
const stations = () => import('./modules/stations');

/** Every screen of both editions. The first is where a start begins. */
export const ROUTES: Route[] = [
  { name: 'WELCOME', screen: WelcomeContainer, options: fade },
  { name: 'SYNC_SCREEN', screen: screen(account, ({ SyncContainer }) => SyncContainer), options: lockedModal },
  { name: 'APP_TAB', screen: APP_TAB, options: { animation: 'fade', gestureEnabled: false } },
  { name: 'NO_ACCOUNT', screen: screen(account, ({ NoAccountContainer }) => NoAccountContainer) },
  { name: 'SIGN_IN', editions: ['global'], screen: screen(account, ({ SignInWithPoliceID }) => SignInWithPoliceID) },
  { name: 'ATTACHMENT', screen: screen(journey, ({ attachments }) => attachments.AttachmentTab), options: modal },
  { name: 'CHECK_VISA', screen: screen(journey, ({ visa }) => visa.CheckVisaContainer) },
  { name: 'SELECT_PROFILE', screen: largeScreen(journey, ({ profile }) => profile.SelectProfile) },
  { name: 'GROUP_SELECT_PROFILE', screen: screen(journey, ({ profile }) => profile.GroupProfileContainer), options: modal },
  { name: 'GROUP_MEMBER', screen: screen(journey, ({ profile }) => profile.GroupMemberContainer), options: modal },
  { name: 'MESSAGE', screen: screen(journey, ({ chat }) => chat.MessageContainer) },
  { name: 'MRZ', screen: screen(journey, ({ passport_scan }) => passport_scan.CameraMRZScreen) },
  { name: 'SCAN_QR', editions: ['global'], screen: screen(journey, ({ portal_login }) => portal_login.ScanQr) },
  { name: 'NEW_PROFILE', screen: largeScreen(journey, ({ profile }) => profile.NewProfileContainer) },
  { name: 'GROUP_DETAIL', screen: screen(journey, ({ group_declaration }) => group_declaration.GroupDetailNew), options: modal },
  { name: 'CAMORFOREIGN', editions: ['mainland'], screen: screen(journey, ({ declaration_lists }) => declaration_lists.CamOrForeign) },
  { name: 'ARRIVAL_TAB', screen: largeScreen(journey, ({ declaration_lists }) => declaration_lists.ArrivalTabScreen) },
  // Two lists of visa applications: by status, and by who applies (behind home's "View all").
  { name: 'VISA_TAB', screen: largeScreen(journey, ({ visa }) => visa.VisaTabContainer) },
  { name: 'VISA_HOME_TAB', screen: largeScreen(journey, ({ visa }) => visa.VisaHomeTabContainer) },
  { name: 'LIST_ARRIVAL', editions: ['global'], screen: largeScreen(journey, ({ declaration_lists }) => declaration_lists.ListArrivalContainer) },
  { name: 'LIST_EXIST_ARRIVAL', screen: screen(journey, ({ declaration_lists }) => declaration_lists.ListExistArrivalContainer), options: modal },
  { name: 'APPLY_VISA_FORM', screen: largeScreen(journey, ({ visa_form }) => visa_form.ApplyVisaContainer) },
  { name: 'APPLY_MEMBER_VISA', screen: largeScreen(journey, ({ visa_form }) => visa_form.ApplyMemberVisaContainer) },
  { name: 'APPLY_GROUP_VISA_FORM', screen: largeScreen(journey, ({ visa_form }) => visa_form.ApplyGroupVisaContainer) },
  { name: 'APPLY_ARRIVAL_FORM', screen: largeScreen(journey, ({ declaration_form }) => declaration_form.ApplyArrival) },
  { name: 'EDIT_ARRIVAL_FORM', screen: largeScreen(journey, ({ declaration_lists }) => declaration_lists.EditArrivalContainer) },
  { name: 'APPLY_MEMBER_ARRIVAL', screen: largeScreen(journey, ({ group_declaration }) => group_declaration.ApplyMemberArrivalContainer) },
  { name: 'APPLY_GROUP_ARRIVAL', screen: largeScreen(journey, ({ group_declaration }) => group_declaration.ApplyGroupArrival) },
  { name: 'DATA_SELECTOR', screen: screen(journey, ({ form }) => form.ListOptionContainer), options: modal },
  { name: 'COUNTRY', screen: screen(journey, ({ form }) => form.CountryContainer), options: modal },
  { name: 'DETAIL_SUMMIT_INFO', screen: screen(journey, ({ declaration_detail }) => declaration_detail.DetailSummitInformationContainer) },
  { name: 'DETAIL_PROFILE_INFO', screen: screen(journey, ({ profile }) => profile.DetailProfileInformation) },
  { name: 'DETAIL_E_VISA_INFO', screen: screen(journey, ({ visa }) => visa.DetailEVisaInformation) },
  { name: 'YOUTUBE_VIDEO', screen: screen(help, ({ YoutubeVideoContainer }) => YoutubeVideoContainer) },
  { name: 'DECLARATION_SELECTOR', screen: screen(journey, ({ form_pages }) => form_pages.SelectedGoodDeclaration), options: modal },
  { name: 'WEB_VIEW', screen: screen(journey, ({ payment }) => payment.WebViewContainer), options: fromBottom },
  { name: 'WEB_DISPLAY', screen: screen(journey, ({ web }) => web.WebDisplayContainer), options: { ...modal, ...fromBottom } },
  { name: 'TRANSACTION', screen: screen(journey, ({ payment }) => payment.TransactionContainer), options: fade },
  { name: 'HOTLINE_LISTING', screen: screen(help, ({ HotlineListing }) => HotlineListing) },
  { name: 'VISA_FOUND_MODAL', screen: screen(journey, ({ visa }) => visa.VisaFoundScreen), options: modal },
  {
    name: 'DETAIL_TEMPLE',
    screen: screen(journey, ({ tourism }) => tourism.DetailTempleContainer),
    options: ({ isTablet, isFoldable }) => (isTablet || isFoldable ? modal : {}),
  },
  { name: 'GPS', screen: screen(stations, ({ GPSContainer }) => GPSContainer), options: { gestureEnabled: false } },
  { name: 'SEARCH_IN_MAP', screen: screen(stations, ({ SearchInMapContainer }) => SearchInMapContainer), options: fade },
  { name: 'TUTORIAL', screen: screen(help, ({ TutorialContainer }) => TutorialContainer) },
  { name: 'SEARCH_VISA_TYPE', editions: ['global'], screen: screen(journey, ({ visa_form }) => visa_form.SearchVisaTypeContainer) },
  { name: 'DETAIL_TEMPLE_IMAGE', screen: screen(journey, ({ tourism }) => tourism.DetailTempleImageContainer), options: { animation: 'slide_from_right' } },

  // The app offers these screens and opens none of them itself.
  { name: 'INTRODUCTION', screen: screen(account, ({ Introduction }) => Introduction), options: lockedModal },
  { name: 'CHECK_PAYMENT', editions: ['global'], screen: screen(journey, ({ payment }) => payment.CheckPaymentContainer), options: lockedModal },
  { name: 'LIST_DECLARATION', screen: largeScreen(journey, ({ declaration_lists }) => declaration_lists.ListDeclaration) },
  {
    name: 'IAndGTab',
    editions: ['mainland'],
    screen: largeScreen(journey, ({ declaration_lists }) => declaration_lists.IAndGSubmissionTopTabV2),
    options: { animation: 'simple_push' },
  },
  { name: 'LIST_VISA_ONLINE', screen: largeScreen(journey, ({ visa }) => visa.ListVisaOnlineContainer) },
  { name: 'LIST_TEMPLE', screen: screen(journey, ({ tourism }) => tourism.ListTempleContainer) },
  { name: 'GROUP_MEMBER_DECLARATION_INPUT', screen: screen(journey, ({ group_declaration }) => group_declaration.GroupMemberDeclarationFormComponent) },
  { name: 'DATA_SELECTOR_LOCAL', screen: screen(journey, ({ form }) => form.DataSelectorLocalFetchContainer), options: modal },
  { name: 'MULTI_DATA_SELECTOR', screen: screen(journey, ({ form }) => form.MultiDataSelectorContainer), options: modal },
  { name: 'EMPTY', screen: screen(journey, ({ declaration_detail }) => declaration_detail.EmptyScreenWithNavigate) },
  { name: 'CONFIRM_TOKEN_HOTLINE', screen: screen(help, ({ ConfirmToken }) => ConfirmToken), options: modal },
  { name: 'VIDEO_SLIDE', editions: ['mainland'], screen: screen(journey, ({ tourism }) => tourism.DiscoverContainer) },
  { name: 'TOURIST_TAB', editions: ['mainland'], screen: screen(journey, ({ tourism }) => tourism.TouristTabs) },
  { name: 'DISCOVER_TOP_TAB', screen: screen(journey, ({ tourism }) => tourism.DiscoverTopTab) },
];
