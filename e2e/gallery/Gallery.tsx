/*
 * Shows the app's shared interface parts with sample data, one page at a time, so that they can be
 * seen apart from the real screens. The address picks the page, the edition and the language. The
 * edition is set while the module loads, Gallery then wraps the chosen page in the providers, and
 * ChosenLanguage changes the language after the first render. The pages share the sample people,
 * the styles and a handler that does nothing.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { arrivalMenu, MENU_OPTIONS_ARRAY } from '@/shared/domain/menus';
import type { Edition } from '@/shared/domain/edition';
import { LanguageProvider, useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type LanguageCode, langT, strings } from '@/shared/i18n/catalogue';
import { AbsoluteLoading } from '@/shared/ui/AbsoluteLoading';
import { ActivityButton } from '@/shared/ui/ActivityButton';
import { showAlert } from '@/shared/ui/alerts';
import { AnimatedCollapsible } from '@/shared/ui/AnimatedCollapsible';
import { ArrowBackHeader } from '@/shared/ui/ArrowBackHeader';
import { ArrowBackHeaderForMenu } from '@/shared/ui/ArrowBackHeaderForMenu';
import { BubbleTopTabNav } from '@/shared/ui/BubbleTopTabNav';
import { Button } from '@/shared/ui/Button';
import { ConditionView } from '@/shared/ui/ConditionView';
import { switchFlag } from '@/shared/ui/Flag';
import { RobotoMonoBold } from '@/shared/ui/fonts';
import { GestureRoot } from '@/shared/ui/GestureRoot';
import { Glyph } from '@/shared/ui/Glyph';
import { InfoRow } from '@/shared/ui/InfoRow';
import { LabelValueRow } from '@/shared/ui/LabelValueRow';
import { FontGate, useChangeLanguage } from '@/shared/ui/languageFonts';
import { ListingHeader, LISTING_HEADER_HEIGHT } from '@/shared/ui/ListingHeader';
import { Lottie } from '@/shared/ui/Lottie';
import { LOTTIES } from '@/shared/ui/lotties';
import { MenuCard } from '@/shared/ui/MenuCard';
import { MyFlashList } from '@/shared/ui/MyFlashList';
import { MyFlatList } from '@/shared/ui/MyFlatList';
import { OrientationProvider } from '@/shared/ui/OrientationProvider';
import { PopupMenu, type PopupMenuHandle } from '@/shared/ui/PopupMenu';
import { PopupModal, type PopupModalHandle } from '@/shared/ui/PopupModal';
import { PortalHost } from '@/shared/ui/PortalHost';
import { PressableScale } from '@/shared/ui/PressableScale';
import { SafeArea } from '@/shared/ui/SafeArea';
import { STYLES } from '@/shared/ui/styles';
import { SubmissionMenu } from '@/shared/ui/SubmissionMenu';
import { OverlayTabIndicator } from '@/shared/ui/TabHighlight';
import { Text } from '@/shared/ui/Text';
import { THEME } from '@/shared/ui/theme';
import { TopTabBar } from '@/shared/ui/TopTabBar';
import { TransformImageView } from '@/shared/ui/TransformImageView';
import { setEdition } from '@/shared/edition';
import { VisaPage } from './VisaPage';

/** The address says what is shown: `?page=lists&edition=mainland&language=kh`. */
const query = new URLSearchParams(window.location.search);
/**
 * Without the parameter the edition is global. The cast checks nothing at run time, so the address
 * must carry a real edition: the cards page looks up its menu rows with this value.
 */
const edition = (query.get('edition') ?? 'global') as Edition;
// Runs before the first render, so components find the edition already set. The imported modules
// have run by then, so a value that one of them computed from the edition while loading wouldn't
// change.
setEdition(edition);

export function Gallery() {
  // A missing or unknown name shows the cards. PAGES stands further down, which works because it
  // is read only during a render, when the whole module has loaded. The capital letter matters:
  // JSX would take a lower-case name for an HTML element.
  const Page = PAGES[query.get('page') as keyof typeof PAGES] ?? PAGES.cards;
  return (
    <SafeAreaProvider>
      <GestureRoot style={STYLES.containerPrimary}>
        <OrientationProvider>
          <PortalHost>
            <LanguageProvider>
              <FontGate>
                <ChosenLanguage />
                <Page />
              </FontGate>
            </LanguageProvider>
          </PortalHost>
        </OrientationProvider>
      </GestureRoot>
    </SafeAreaProvider>
  );
}

/**
 * Draws nothing. It is a component of its own because its hook has to run below the providers, and
 * Gallery, which renders them, stands above.
 */
function ChosenLanguage() {
  const change = useChangeLanguage();
  useEffect(() => {
    const code = query.get('language');
    // The effect comes after the first render, so the page may appear in the former language for a
    // moment. Nobody waits for the promise, which void makes plain.
    if (code) void change(code as LanguageCode);
  }, [change]);
  return null;
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text style={styles.label}>{title}</Text>
    {children}
  </View>
);

/**
 * Fills the places where a part takes a handler but the gallery has nothing to do.
 */
const nothing = () => {};

/** Stands for a top-tab navigator. */
function useTabs(names: string[]) {
  const [index, setIndex] = useState(0);
  // The name is also the key of the route, so the names in one set of tabs must differ.
  const routes = names.map((name) => ({ key: name, name }));
  const navigation = {
    // With the five tabs of the cards page, navigate('Payments') sets the index to 2. An unknown
    // name would set -1, so callers must use a name from the list.
    navigate: (name: string) => setIndex(names.indexOf(name)),
    // A tab bar announces a press and moves on only if no listener has prevented it. This answer
    // lets each press through.
    emit: () => ({ defaultPrevented: false }),
  };
  // Only the state and two functions of a real navigator are here, so the double cast switches the
  // type check off. A tab bar that starts to read other props, such as descriptors, would get
  // undefined without a warning from the compiler.
  return { state: { index, routes }, navigation } as never as Parameters<typeof TopTabBar>[0];
}

function Cards() {
  // The language also picks the sample name: Khmer script for "kh", otherwise Latin letters with
  // French and Vietnamese accents. Both show whether the font in use has more than the plain
  // alphabet.
  const { language } = useHookLanguage();
  // The handle lets a row of the menu close the pop-up that contains it.
  const menu = useRef<PopupMenuHandle>(null);
  // One press changes both condition views and the collapsible text together, so their changes can
  // be compared.
  const [open, setOpen] = useState(false);
  const tabs = useTabs(['Drafts', 'Review', 'Payments', 'Granted', 'Rejected']);
  // These names must equal the keys of tabData below, where each tab finds its label and icon.
  const bubbles = useTabs(['ALL', 'SUBMITTED', 'DRAFTED', 'EXPIRED']);
  return (
    <>
      <ArrowBackHeader title={strings('ProfileDetail')} goBack={nothing} onRightPress={nothing} />
      <ScrollView contentContainerStyle={styles.page}>
        <TopTabBar {...tabs} />
        <PressableScale testID="card" onPress={() => showAlert('Card')} style={[STYLES.card, styles.card]}>
          <View style={STYLES.rows}>
            <TransformImageView source={{ uri: '/seed-files/none.svg' }} size="200" style={styles.portrait} />
            <View style={STYLES.flx1}>
              <Text weight="bold" style={{ fontSize: THEME.FONT_H5 }}>
                {language === 'kh' ? 'សុខ ចាន់ថា' : 'Amélie Nguyễn'}
              </Text>
              <InfoRow icon="card-outline" value="X12345678" font={RobotoMonoBold} />
              <InfoRow icon="globe-outline" value={strings('Unknown')} />
            </View>
            <PopupMenu ref={menu} renderMenu={() => <SubmissionMenu rows={arrivalMenu(edition, null)} onMenu={() => menu.current?.close()} />}>
              <Glyph name="ellipsis-vertical" color={THEME.SUB_TEXT} />
            </PopupMenu>
          </View>
        </PressableScale>
        <View style={[STYLES.card, styles.card]}>
          <LabelValueRow title={strings('passportNumber' as never) || 'Passport'} value="X12345678" />
          <LabelValueRow value="USD 30.00" />
          <LabelValueRow title={strings('Unknown')} />
        </View>
        <View style={STYLES.card}>
          {MENU_OPTIONS_ARRAY[edition].map((row) => (
            <MenuCard key={row.key} menu={row} status={language.toUpperCase()} onPress={nothing} />
          ))}
        </View>
        <BubbleTopTabNav
          {...bubbles}
          tabData={{
            ALL: { label: strings('All'), icon: 'albums-outline' },
            SUBMITTED: { label: strings('Submitted'), icon: 'barcode-scan', set: 'material' },
            DRAFTED: { label: strings('Drafted'), icon: 'pencil-outline' },
            EXPIRED: { label: strings('Expired'), icon: 'clock-alert', set: 'material' },
          }}
        />
        <Section title="Collapsible, condition, flags">
          <PressableScale onPress={() => setOpen(!open)} style={[STYLES.rows, { gap: 12, minHeight: 44 }]}>
            <View>
              <ConditionView condition={open} primary style={styles.ring} />
              <ConditionView condition={open}>
                <Glyph name="checkmark-circle" size={24} color={THEME.LINK} />
              </ConditionView>
            </View>
            <Text>{strings('alreadyHasAValidVisa' as never) || 'Already has a valid visa'}</Text>
          </PressableScale>
          <AnimatedCollapsible expanded={open}>
            <Text>{strings('backWarn')}</Text>
          </AnimatedCollapsible>
          <View style={[STYLES.rows, { gap: 8 }]}>
            {Object.values(langT).map((code) => (
              <View key={code}>{switchFlag(code)}</View>
            ))}
          </View>
        </Section>
        <View style={{ height: 44, backgroundColor: THEME.DARKBLUE }}>
          <OverlayTabIndicator selectedTab={{ x: 20, y: 0, width: 80, height: 44 }} />
        </View>
      </ScrollView>
      <ActivityButton onSave={nothing} />
    </>
  );
}

/**
 * Puts the variants of the buttons side by side, among them disabled and loading, which are hard
 * to catch in the real app. The animations are drawn at their own width divided by 1.9, so one
 * that is 190 wide takes 100.
 */
function Buttons() {
  return (
    <>
      <ArrowBackHeaderForMenu title={strings('menu')} user={{ fullName: 'Amélie Nguyễn' }} onClearAllData={nothing} />
      <ScrollView contentContainerStyle={styles.page}>
        <Section title="Buttons">
          <Button label={strings('save')} />
          <Button label={strings('cancel')} kind="quiet" />
          <Button label={strings('Delete')} kind="destructive" />
          <Button label={strings('save')} disabled />
          <Button label={strings('save')} loading />
        </Section>
        <Section title="Action bars">
          <ActivityButton onSave={nothing} />
          <ActivityButton loading />
          <ActivityButton disableSave />
          <ActivityButton color={THEME.GREEN} />
          <ActivityButton onLeftButton={nothing} leftButtonLabel={strings('Delete')} isLeftWarning rightButton={nothing} rightButtonIcon="share-outline" />
          <ActivityButton onLeftButton={nothing} leftButtonLabel={strings('copy')} />
        </Section>
        <Section title="Animations">
          <View style={[STYLES.rows, { gap: 12 }]}>
            {Object.values(LOTTIES).map((source) => (
              <Lottie key={source.nm} source={source} style={{ width: source.w / 1.9 }} />
            ))}
          </View>
        </Section>
        <Section title="Loading">
          <View style={{ height: 160 }}>
            <AbsoluteLoading label={strings('save')} />
          </View>
        </Section>
      </ScrollView>
    </>
  );
}

/**
 * The pop-ups keep their own open state, and this page steers them only through the two handles.
 * The sheet has a button that asks a question while the sheet is still open, which shows one
 * pop-up above another.
 */
function Popups() {
  const sheet = useRef<PopupModalHandle>(null);
  const box = useRef<PopupModalHandle>(null);
  // The count is the number of buttons. 0 passes an empty list, 1 gives cancel, 2 gives cancel and
  // Delete, and 3 puts Edit before these two. The spreads keep this order whatever the count is.
  const ask = (count: number) =>
    showAlert(strings('clearAllCaches'), strings('clearCachesDescription'), [
      ...(count > 2 ? [{ text: strings('Edit') }] : []),
      ...(count > 0 ? [{ text: strings('cancel'), style: 'cancel' as const }] : []),
      ...(count > 1 ? [{ text: strings('Delete'), style: 'destructive' as const }] : []),
    ]);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Section title="Pop-ups">
        <Button testID="sheet" label="Sheet" onPress={() => sheet.current?.open()} />
        <Button testID="box" label="Box" onPress={() => box.current?.open()} />
        <Button testID="alert" label="Alert" onPress={() => ask(0)} />
        <Button testID="question" label="Question" onPress={() => ask(2)} />
        <Button testID="choice" label="Choice" onPress={() => ask(3)} />
      </Section>
      <PopupModal ref={sheet} containerStyle={{ justifyContent: 'flex-end' }} label={strings('Moreoptions')}>
        <SafeArea edges="safeBottom" style={{ padding: 20, gap: 12 }}>
          <Text weight="bold" style={{ fontSize: THEME.FONT_H4 }}>
            {strings('Moreoptions')}
          </Text>
          <Text>{strings('backWarn')}</Text>
          <Button testID="more" label={strings('clearAllCaches')} onPress={() => ask(2)} />
          <Button testID="close" label={strings('cancel')} kind="quiet" onPress={() => sheet.current?.close()} />
        </SafeArea>
      </PopupModal>
      <PopupModal ref={box} containerStyle={STYLES.center} style={{ width: 300, padding: 20 }}>
        <Text>{strings('backWarn')}</Text>
      </PopupModal>
    </ScrollView>
  );
}

/**
 * Keys count from 0 and names from 1, so person-0 is Traveller 1.
 */
const PEOPLE = Array.from({ length: 40 }, (_, index) => ({ key: `person-${index}`, name: `Traveller ${index + 1}` }));

/**
 * Draws a row both in the full list and among the search results, so the two look alike.
 */
const Person = ({ item }: { item: { name: string } }) => (
  <View style={[STYLES.card, styles.card, { marginBottom: 12 }]}>
    <Text weight="semi">{item.name}</Text>
  </View>
);

/**
 * The header comes after the list and lies over it, so the list begins with a padding of the
 * header's height plus 12; otherwise the first cards would be hidden. The search respects
 * capitals: "Traveller 1" finds 11 people, namely 1 and 10 to 19, "traveller" finds none, and an
 * empty text finds all 40.
 */
function Listing() {
  return (
    <View style={STYLES.containerPrimary}>
      <MyFlashList data={PEOPLE} renderItem={Person} contentContainerStyle={{ paddingTop: LISTING_HEADER_HEIGHT + 12 }} />
      <ListingHeader
        title={strings('arrivalTitle' as never) || 'Your e-Arrivals'}
        goBack={nothing}
        SearchResult={({ searchText }) => (
          <FlatList data={PEOPLE.filter(({ name }) => name.includes(searchText))} renderItem={Person} contentContainerStyle={{ paddingTop: 12 }} />
        )}
      />
    </View>
  );
}

/**
 * Returns a component for one state of a list. Call it only at module level, as PAGES does: a call
 * during a render would make a new component type each time and mount the page again. Two states
 * go through MyFlatList and two through MyFlashList, so both kinds of list are seen without rows.
 * No row is drawn, which is why renderItem can be null.
 */
const listPage = (state: 'loading' | 'failed' | 'offline' | 'ready') => () => (
  <View style={STYLES.containerPrimary}>
    <ArrowBackHeader title={state} goBack={nothing} />
    {state === 'loading' || state === 'offline' ? (
      <MyFlatList data={[]} renderItem={null} state={state} onRetry={nothing} />
    ) : (
      <MyFlashList data={[]} renderItem={null} state={state} onRetry={nothing} />
    )}
  </View>
);

/**
 * The keys are the values that `?page=` accepts. The table has to stay below listPage, which is a
 * constant and is called here while the module loads. The empty page is simply a list that is
 * ready but has no data.
 */
const PAGES = {
  cards: Cards,
  buttons: Buttons,
  popups: Popups,
  listing: Listing,
  loading: listPage('loading'),
  failed: listPage('failed'),
  offline: listPage('offline'),
  empty: listPage('ready'),
  visa: VisaPage,
};

/**
 * The parts above use these styles only when they render, so they can stand at the end. Where card
 * follows STYLES.card in an array, its padding wins. The ring's radius is half of its width of 24,
 * which makes it a circle.
 */
const styles = StyleSheet.create({
  page: { gap: 12, paddingBottom: 24 },
  section: { gap: 12, padding: 12 },
  label: { fontSize: THEME.FONT_P, color: THEME.DARK_TEXT },
  card: { padding: 16 },
  portrait: { width: 72, height: 72, marginRight: 12, borderRadius: 12 },
  ring: { width: 24, height: 24, borderWidth: 2, borderRadius: 12, borderColor: THEME.SUB_TEXT },
});
