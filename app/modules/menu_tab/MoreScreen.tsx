/*
 * Lays out the menu page from top to bottom: cards for help, the rows of the edition's menu, links
 * to web pages, the button to sign in or out, and the footer. The edition picks both the rows and
 * an entry of LOOKS, and the server's config can switch single cards off. Presses are passed up to
 * the caller, except the language row, which opens the sheet mounted at the end of the page.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { settings } from '@/platform/settings';
import type { Account, AppConfig } from '@/services/session/types';
import type { Edition } from '@/shared/domain/edition';
import { type AccountMenuRow, MENU_OPTIONS_ARRAY } from '@/shared/domain/menus';
import { type LanguageCode, strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { AppFooter } from '@/shared/ui/screen/AppFooter';
import { ArrowBackHeaderForMenu } from '@/shared/ui/headers/ArrowBackHeaderForMenu';
import { IMAGES } from '@/shared/ui/pictures/images';
import { LanguageSheet } from '@/shared/ui/popups/LanguageSheet';
import { MenuCard } from '@/shared/ui/buttons/MenuCard';
import type { PopupModalHandle } from '@/shared/ui/popups/PopupModal';
import { STYLES } from '@/shared/ui/theme/styles';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { EmergencyCall } from './EmergencyCall';
import { LogOutButton, LogOutRow } from './LogOutButton';
import { HotlineCard, ZezodeCard } from './MenuPictureCard';
import { SocialCard } from './SocialCard';

/**
 * The Record type makes the compiler ask for a label here as soon as a language is added.
 */
const LANGUAGE_LABELS: Record<LanguageCode, string> = { en: 'EN', kh: 'KH', ch: 'CH', japan: 'JP', korea: 'KR', thai: 'TH', viet: 'VN', fr: 'FR', es: 'ES' };

/**
 * What differs between the editions, looked up with LOOKS[edition], so each edition needs an
 * entry. In the mainland entry `ch` stands after the spread and therefore wins: Chinese shows as
 * ZH there and as CH in the global edition. The two Sign components must accept the same props,
 * since the page renders either through one tag.
 */
const LOOKS = {
  global: { languageLabels: LANGUAGE_LABELS, hasPictures: true, isGlobal: true, Sign: LogOutButton },
  mainland: { languageLabels: { ...LANGUAGE_LABELS, ch: 'ZH' }, hasPictures: false, isGlobal: false, Sign: LogOutRow },
};

/**
 * Read once when the module loads. The portal's address is also shown as text, with the scheme cut
 * off; a press opens it in full.
 */
const { portal, facebook, youtube } = settings.pages;

interface MoreScreenProps {
  edition: Edition;
  /**
   * Goes only to the header here. Whether somebody is signed in comes from isSignedIn, as the
   * global edition decides that by another field.
   */
  user: Account | null;
  /**
   * With null no switch counts as set: the emergency call (global) or the hotline card (mainland)
   * shows, while the Zezode card stays away because it needs a link.
   */
  config: AppConfig | null;
  /** Leaves out the links and the button to sign in or out. */
  isCounter: boolean;
  /**
   * Must agree with onSign, because the button takes its look from this value and its action from
   * that callback.
   */
  isSignedIn: boolean;
  /** Whether a sign-in or sign-out is running. */
  process: boolean;
  /**
   * LANGUAGES is left out because this page handles that row itself. A new key in AccountMenuRow
   * fails to compile until the caller supplies an action for it.
   */
  onMenu: Record<Exclude<AccountMenuRow['key'], 'LANGUAGES'>, () => void>;
  /** Opens the map of police stations, hospitals and fire stations. */
  onOpenMap: () => void;
  /**
   * The name is passed along with the link to the route that shows the page.
   */
  onOpenWebView: (link: string, name: string) => void;
  onSign: () => void;
  onUpdate: () => void;
}

/**
 * CLEAR_CACHES and HELP_SUPPORT from onMenu are used twice: by their menu rows, and by the header
 * and the hotline card. A change to either action therefore reaches both places.
 */
export function MoreScreen({ edition, user, config, isCounter, isSignedIn, process, onMenu, onOpenMap, onOpenWebView, onSign, onUpdate }: MoreScreenProps) {
  const paddingHorizontal = usePagePadding();
  const { language } = useHookLanguage();
  // The sheet is opened through its handle and not through state, so opening it does not render
  // this page again. The handle is null until the sheet is mounted, hence the `?.` at the press.
  const languages = useRef<PopupModalHandle>(null);
  const { languageLabels, hasPictures, isGlobal, Sign } = LOOKS[edition];

  return (
    <View style={STYLES.containerNewBg}>
      <ArrowBackHeaderForMenu title={strings('menu')} user={user} onClearAllData={onMenu.CLEAR_CACHES} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={[styles.content, { paddingHorizontal }]}>
        {isGlobal && !config?.disable_emergency_call && <EmergencyCall onOpenMap={onOpenMap} />}
        {!isGlobal && !config?.disable_hotline && <HotlineCard onPress={onMenu.HELP_SUPPORT} />}
        {!isGlobal && config?.eVisaZezodeLink && (
          <ZezodeCard prices={config.eVisaZezodePrices} onPress={() => onOpenWebView(config.eVisaZezodeLink!, strings('zezodeTicket'))} />
        )}
        <View style={STYLES.card}>
          {MENU_OPTIONS_ARRAY[edition].map((row) => (
            <MenuCard
              key={row.key}
              menu={row}
              status={languageLabels[language]}
              onPress={row.key === 'LANGUAGES' ? () => languages.current?.open() : onMenu[row.key]}
            />
          ))}
        </View>
        {!isCounter && (
          <>
            <View style={STYLES.card}>
              <SocialCard
                title="Orvanta"
                description={portal.replace(/^https?:\/\//, '')}
                image={hasPictures && IMAGES.WEXMORLOGO_WHITE}
                onPress={() => onOpenWebView(portal, 'Orvanta')}
              />
              <SocialCard
                title="Facebook"
                description={strings('VisitOurFacebookPage')}
                image={hasPictures && IMAGES.FACEBOOK_LOGO}
                onPress={() => onOpenWebView(facebook, 'Wexmor Facebook')}
              />
              <SocialCard
                title="Youtube"
                description={strings('VisitOurYoutubeChannel')}
                image={hasPictures && IMAGES.YOUTUBE}
                noBorder
                onPress={() => onOpenWebView(youtube, 'Wexmor Youtube')}
              />
            </View>
            <Sign isSignedIn={isSignedIn} process={process} onPress={onSign} />
          </>
        )}
        <View style={styles.footer}>
          <AppFooter config={config} onVersionLongPress={onUpdate} />
        </View>
      </ScrollView>
      <LanguageSheet ref={languages} />
    </View>
  );
}

/**
 * Holds only fixed values. The side padding comes from usePagePadding during rendering and is
 * merged in at the ScrollView.
 */
const styles = StyleSheet.create({
  // The tab bar lies over the end of the page.
  content: { gap: 16, paddingTop: 16, paddingBottom: 120 },
  footer: { marginTop: 24 },
});
