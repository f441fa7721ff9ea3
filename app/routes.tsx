/*
 * Maps each route name to its screen, its navigation options and, where needed, the editions that
 * have it. Most screens are given as a loader and a function that picks the component from what
 * was loaded, so the table can name them without importing their modules directly. The welcome
 * screen and the tabs are the exceptions: they are imported together with this table. Because the
 * table is a `Record` over `RouteName`, a name added to that type without an entry here fails the
 * type check, and so does an entry with an unknown name.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { Edition } from '@/shared/domain/edition';
import type { RouteName } from '@/shared/routes';
import { featureScreen as screen, largeScreen } from './featureScreen';
import { journey } from './journey';
import { WelcomeContainer } from './modules/start';
import { APP_TAB } from './shell/APP_TAB';

/**
 * What a route may know about the device when its options depend on it. The two flags are
 * separate, so a check for a large display has to look at both of them.
 */
interface DeviceClass {
  isTablet: boolean;
  isFoldable: boolean;
}

/**
 * An entry is plain data. Leaving an edition out of `editions` has an effect only through the code
 * that reads this table, so a screen that links to such a route should belong to the same
 * editions.
 */
interface Route {
  /** The editions that have the route; both when left out. */
  editions?: Edition[];
  /**
   * Takes no props, so a screen reads its parameters from the navigation itself, as
   * `WebDisplayContainer` does with `useRoute`.
   */
  screen: ComponentType;
  /**
   * An object serves every device alike, while a function is given the device and returns the
   * options for it. Code that reads this field must handle both forms, and also undefined, since
   * many routes set no options and keep the navigator's defaults.
   */
  options?: NativeStackNavigationOptions | ((device: DeviceClass) => NativeStackNavigationOptions);
}

/**
 * These shared option objects are used by several routes at once, so a change to one changes all
 * of its routes. To vary a single route, spread the object into a new one, as `WEB_DISPLAY` does:
 * `modal` and `fromBottom` together give `presentation: 'modal'` with `animation:
 * 'slide_from_bottom'`. They set different keys, so neither overrides the other.
 */
const modal: NativeStackNavigationOptions = { presentation: 'modal' };
/**
 * For modals that must not be swiped away: synchronising, the introduction and the payment check.
 * With the gesture off, the screen itself has to offer the way out.
 */
const lockedModal: NativeStackNavigationOptions = { presentation: 'modal', gestureEnabled: false };
/**
 * Changes only the animation and leaves the gesture as it is. `APP_TAB` therefore writes out its
 * own options, because it fades but also turns the gesture off.
 */
const fade: NativeStackNavigationOptions = { animation: 'fade' };
/**
 * Sets only the direction of the movement, not the presentation. `WEB_VIEW` uses it alone and so
 * remains an ordinary screen of the stack, while `WEB_DISPLAY` adds the modal presentation.
 */
const fromBottom: NativeStackNavigationOptions = { animation: 'slide_from_bottom' };

/**
 * These are functions and not promises, so the import starts when one is called and not when this
 * table is read. Calling one again is cheap, since a module that has loaded is kept by the module
 * system. The import paths must stay literal texts, because the bundler has to find them when it
 * builds the app.
 */
const account = () => import('./modules/account');
/**
 * Serves the videos, the hotline, the tutorial and the token confirmation. The function that picks
 * the screen gets this module's exports directly, whereas with `journey` it first picks a feature,
 * such as `visa`, and then the screen within it.
 */
const help = () => import('./modules/help');
/**
 * Shared by the two map routes, `GPS` and `SEARCH_IN_MAP`, so both take their screens from the
 * same module.
 */
const stations = () => import('./modules/stations');

/** Every screen of both editions. The app starts with the first one. */
export const ROUTES: Record<RouteName, Route> = {
  WELCOME: { screen: WelcomeContainer, options: fade },
  SYNC_SCREEN: { screen: screen(account, ({ SyncContainer }) => SyncContainer), options: lockedModal },
  APP_TAB: { screen: APP_TAB, options: { animation: 'fade', gestureEnabled: false } },
  NO_ACCOUNT: { screen: screen(account, ({ NoAccountContainer }) => NoAccountContainer) },
  SIGN_IN: { editions: ['global'], screen: screen(account, ({ SignInWithPoliceID }) => SignInWithPoliceID) },
  ATTACHMENT: { screen: screen(journey, ({ attachments }) => attachments.AttachmentTab), options: modal },
  CHECK_VISA: { screen: screen(journey, ({ visa }) => visa.CheckVisaContainer) },
  SELECT_PROFILE: { screen: largeScreen(journey, ({ profile }) => profile.SelectProfile) },
  GROUP_SELECT_PROFILE: { screen: screen(journey, ({ profile }) => profile.GroupProfileContainer), options: modal },
  GROUP_MEMBER: { screen: screen(journey, ({ profile }) => profile.GroupMemberContainer), options: modal },
  MESSAGE: { screen: screen(journey, ({ chat }) => chat.MessageContainer) },
  MRZ: { screen: screen(journey, ({ passport_scan }) => passport_scan.CameraMRZScreen) },
  SCAN_QR: { editions: ['global'], screen: screen(journey, ({ portal_login }) => portal_login.ScanQr) },
  NEW_PROFILE: { screen: largeScreen(journey, ({ profile }) => profile.NewProfileContainer) },
  GROUP_DETAIL: { screen: screen(journey, ({ group_declaration }) => group_declaration.GroupDetailNew), options: modal },
  CAMORFOREIGN: { editions: ['mainland'], screen: screen(journey, ({ declaration_lists }) => declaration_lists.CamOrForeign) },
  ARRIVAL_TAB: { screen: largeScreen(journey, ({ declaration_lists }) => declaration_lists.ArrivalTabScreen) },
  // Two lists of visa applications: one sorted by status, and one that separates single travellers from groups (behind "View all" on home).
  VISA_TAB: { screen: largeScreen(journey, ({ visa }) => visa.VisaTabContainer) },
  VISA_HOME_TAB: { screen: largeScreen(journey, ({ visa }) => visa.VisaHomeTabContainer) },
  LIST_ARRIVAL: { editions: ['global'], screen: largeScreen(journey, ({ declaration_lists }) => declaration_lists.ListArrivalContainer) },
  LIST_EXIST_ARRIVAL: { screen: screen(journey, ({ declaration_lists }) => declaration_lists.ListExistArrivalContainer), options: modal },
  APPLY_VISA_FORM: { screen: largeScreen(journey, ({ visa_form }) => visa_form.ApplyVisaContainer) },
  APPLY_MEMBER_VISA: { screen: largeScreen(journey, ({ visa_form }) => visa_form.ApplyMemberVisaContainer) },
  APPLY_GROUP_VISA_FORM: { screen: largeScreen(journey, ({ visa_form }) => visa_form.ApplyGroupVisaContainer) },
  APPLY_ARRIVAL_FORM: { screen: largeScreen(journey, ({ declaration_form }) => declaration_form.ApplyArrival) },
  EDIT_ARRIVAL_FORM: { screen: largeScreen(journey, ({ declaration_lists }) => declaration_lists.EditArrivalContainer) },
  APPLY_MEMBER_ARRIVAL: { screen: largeScreen(journey, ({ group_declaration }) => group_declaration.ApplyMemberArrivalContainer) },
  APPLY_GROUP_ARRIVAL: { screen: largeScreen(journey, ({ group_declaration }) => group_declaration.ApplyGroupArrival) },
  DATA_SELECTOR: { screen: screen(journey, ({ form }) => form.ListOptionContainer), options: modal },
  COUNTRY: { screen: screen(journey, ({ form }) => form.CountryContainer), options: modal },
  DETAIL_SUMMIT_INFO: { screen: screen(journey, ({ declaration_detail }) => declaration_detail.DetailSummitInformationContainer) },
  DETAIL_PROFILE_INFO: { screen: screen(journey, ({ profile }) => profile.DetailProfileInformation) },
  DETAIL_E_VISA_INFO: { screen: screen(journey, ({ visa }) => visa.DetailEVisaInformation) },
  YOUTUBE_VIDEO: { screen: screen(help, ({ YoutubeVideoContainer }) => YoutubeVideoContainer) },
  DECLARATION_SELECTOR: { screen: screen(journey, ({ form_pages }) => form_pages.SelectedGoodDeclaration), options: modal },
  WEB_VIEW: { screen: screen(journey, ({ payment }) => payment.WebViewContainer), options: fromBottom },
  WEB_DISPLAY: { screen: screen(journey, ({ web }) => web.WebDisplayContainer), options: { ...modal, ...fromBottom } },
  TRANSACTION: { screen: screen(journey, ({ payment }) => payment.TransactionContainer), options: fade },
  HOTLINE_LISTING: { screen: screen(help, ({ HotlineListing }) => HotlineListing) },
  VISA_FOUND_MODAL: { screen: screen(journey, ({ visa }) => visa.VisaFoundScreen), options: modal },
  DETAIL_TEMPLE: {
    screen: screen(journey, ({ tourism }) => tourism.DetailTempleContainer),
    // The one route whose options depend on the device. A foldable that isn't a tablet still gets
    // the modal, since one flag is enough; a device with neither flag gets an empty object, which
    // means the navigator's defaults.
    options: ({ isTablet, isFoldable }) => (isTablet || isFoldable ? modal : {}),
  },
  GPS: { screen: screen(stations, ({ GPSContainer }) => GPSContainer), options: { gestureEnabled: false } },
  SEARCH_IN_MAP: { screen: screen(stations, ({ SearchInMapContainer }) => SearchInMapContainer), options: fade },
  TUTORIAL: { screen: screen(help, ({ TutorialContainer }) => TutorialContainer) },
  SEARCH_VISA_TYPE: { editions: ['global'], screen: screen(journey, ({ visa_form }) => visa_form.SearchVisaTypeContainer) },
  DETAIL_TEMPLE_IMAGE: { screen: screen(journey, ({ tourism }) => tourism.DetailTempleImageContainer), options: { animation: 'slide_from_right' } },

  // The app offers these routes but doesn't open them itself.
  INTRODUCTION: { screen: screen(account, ({ Introduction }) => Introduction), options: lockedModal },
  CHECK_PAYMENT: { editions: ['global'], screen: screen(journey, ({ payment }) => payment.CheckPaymentContainer), options: lockedModal },
  LIST_DECLARATION: { screen: largeScreen(journey, ({ declaration_lists }) => declaration_lists.ListDeclaration) },
  IAndGTab: {
    editions: ['mainland'],
    screen: largeScreen(journey, ({ declaration_lists }) => declaration_lists.IAndGSubmissionTopTabV2),
    options: { animation: 'simple_push' },
  },
  LIST_VISA_ONLINE: { screen: largeScreen(journey, ({ visa }) => visa.ListVisaOnlineContainer) },
  LIST_TEMPLE: { screen: screen(journey, ({ tourism }) => tourism.ListTempleContainer) },
  GROUP_MEMBER_DECLARATION_INPUT: { screen: screen(journey, ({ group_declaration }) => group_declaration.GroupMemberDeclarationFormComponent) },
  DATA_SELECTOR_LOCAL: { screen: screen(journey, ({ form }) => form.DataSelectorLocalFetchContainer), options: modal },
  MULTI_DATA_SELECTOR: { screen: screen(journey, ({ form }) => form.MultiDataSelectorContainer), options: modal },
  EMPTY: { screen: screen(journey, ({ declaration_detail }) => declaration_detail.EmptyScreenWithNavigate) },
  CONFIRM_TOKEN_HOTLINE: { screen: screen(help, ({ ConfirmToken }) => ConfirmToken), options: modal },
  VIDEO_SLIDE: { editions: ['mainland'], screen: screen(journey, ({ tourism }) => tourism.DiscoverContainer) },
  TOURIST_TAB: { editions: ['mainland'], screen: screen(journey, ({ tourism }) => tourism.TouristTabs) },
  DISCOVER_TOP_TAB: { screen: screen(journey, ({ tourism }) => tourism.DiscoverTopTab) },
};
