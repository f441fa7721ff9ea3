/*
 * Shows one stored profile and keeps it up to date by observing its row through the key in the
 * route. The outer component decides between loading, nothing to show and the profile, and owns
 * the menu that edits or removes it. The inner one is drawn only with a row at hand, and lays out
 * the pictures and two cards of labelled rows.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { findKeyAndObserve, ShadowViewer } from '@/app/modules/form';
import type { CardMenuRow } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type Navigation, openAbove, type RouteParameters } from '@/shared/routes';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { DetailInfoRow } from '@/shared/ui/texts/DetailInfoRow';
import { ListState } from '@/shared/ui/lists/ListState';
import { STYLES } from '@/shared/ui/theme/styles';
import { usePagePadding } from '@/shared/ui/screen/usePagePadding';
import { ProfileDAO } from '@/storage/DBLocal';
import type { ProfileRow } from '@/storage/tables/profiles';
import { useRow } from '@/storage/useRows';
import { onRemoveProfiles } from '../select/onRemoveProfiles';
import { ProfileCardMenu } from '../select/ProfileCardMenu';
import { contactRows, passportRows } from './detailRows';
import { SummaryHeader } from './SummaryHeader';

/** Route "DETAIL_PROFILE_INFO": one traveller's profile. The page follows every change. */
export function DetailProfileInformation() {
  const navigation = useNavigation<Navigation>();
  const { params } = useRoute<RouteProp<RouteParameters, 'DETAIL_PROFILE_INFO'>>();
  const row = useRow(ProfileDAO, findKeyAndObserve<ProfileRow>(params?.selectedProfileKey));
  // Undefined means that the row is still being read, and null that there is none. A deleted row
  // is turned into null, so the page shows the empty state and loses its menu instead of loading
  // forever.
  const data = row?.isDeleted ? null : row;
  const goBack = () => navigation.goBack();

  // Bound to the profile that is on display. Any action other than EDIT leads to removal, so a new
  // menu row needs a branch of its own here. Removal is handed `goBack`, since the page has
  // nothing left to show afterwards.
  const onMenu = (profile: ProfileRow) => (action: CardMenuRow['key']) => {
    if (action === 'EDIT') openAbove(navigation, 'NEW_PROFILE', { cardType: params?.cardType, selectedProfileKey: profile.key });
    else onRemoveProfiles([profile.key], goBack);
  };

  return (
    <View style={STYLES.containerNewBg}>
      <ArrowBackHeader
        title={strings('ProfileDetail')}
        goBack={goBack}
        renderRightButton={() => data && <ProfileCardMenu profile={data} icon="ellipsis-horizontal" onMenu={onMenu(data)} />}
      />
      {data ? <DetailProfileInformationScreen data={data} /> : <ListState state={data === undefined ? 'loading' : 'ready'} />}
    </View>
  );
}

function DetailProfileInformationScreen({ data }: { data: ProfileRow }) {
  const { language } = useHookLanguage();
  const paddingHorizontal = usePagePadding();
  // Each label serves as the key of its row, so labels must differ within a card. A row without a
  // value stays and reads Unknown.
  const cards = [
    { title: strings('PassportDetail'), rows: passportRows(data, language) },
    { title: strings('ContactDetail'), rows: contactRows(data, language) },
  ];
  return (
    <ScrollView contentContainerStyle={{ paddingHorizontal }}>
      <View style={styles.page}>
        <SummaryHeader photo={data.photo?.downloadUrl} passport={data.passport?.downloadUrl} />
        {cards.map(({ title, rows }) => (
          <ShadowViewer key={title} title={title}>
            {rows.map(([label, value]) => (
              <DetailInfoRow key={label} title={label} value={value || strings('Unknown')} />
            ))}
          </ShadowViewer>
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * On wide screens the content stops at 760 and is centred.
 */
const styles = StyleSheet.create({ page: { width: '100%', maxWidth: 760, alignSelf: 'center', paddingBottom: 80 } });
