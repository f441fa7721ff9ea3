import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { type RefObject, useEffect, useState } from 'react';
import { View } from 'react-native';
import { onArrivalMenu } from '@/app/modules/declaration_lists';
import { SimpleHeader } from '@/app/modules/form';
import { holdEdition, useEdition } from '@/shared/edition';
import { ownAccountOf, isAtCounter } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { useCertainDay } from '@/services/today';
import type { CardMenuRow } from '@/shared/domain/menus';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, type RouteParameters } from '@/shared/routes';
import { ActivityButton } from '@/shared/ui/buttons/ActivityButton';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { EmptyScreen } from '@/shared/ui/lists/EmptyScreen';
import { STYLES } from '@/shared/ui/theme/styles';
import { useHookSnapshotCamArrivalMovement, useHookSnapshotVisaOnlineMovement } from '@/storage/sync/useSnapshotBackground';
import { AwaitedCard } from './AwaitedCard';
import { DeclarationMenu } from './DeclarationMenu';
import { DetailSummitInformationScreen } from './DetailSummitInformationScreen';
import { MemberSteps } from './MemberSteps';
import { ProfileList } from './ProfileList';
import { isGroup } from './travellers';
import { useDeclaration, useVisaOf } from './useDeclaration';

/** The route "DETAIL_SUMMIT_INFO": a declaration that was handed in, of one traveller or of a group. */
export function DetailSummitInformationContainer() {
  const { selectedSubmissionKey = '', travellerKey, title, is_form } = useRoute<RouteProp<RouteParameters, 'DETAIL_SUMMIT_INFO'>>().params;
  const navigation = useNavigation<Navigation>();
  const edition = useEdition();
  // At the border a phone changes networks. That must not switch the edition, which would take the code off the screen.
  useEffect(holdEdition, []);
  const config = useAuthStore((state) => state.config);
  const isCounter = useAuthStore(isAtCounter);
  const today = useCertainDay();

  const own = useAuthStore(ownAccountOf);
  const followed = edition === 'global' ? own : undefined;
  useHookSnapshotCamArrivalMovement(followed);
  useHookSnapshotVisaOnlineMovement(followed);

  const [shownKey, show] = useState<string>();
  // Only the first picture waits for the wanted traveller: no later refresh may take the code off the screen.
  const travellers = useDeclaration(selectedSubmissionKey, shownKey ? undefined : travellerKey);
  const find = (wanted: string | undefined) => travellers?.find(({ key }) => key === wanted);
  const known = find(shownKey) ?? find(travellerKey) ?? travellers?.[0];
  const inGroup = isGroup(travellers ?? []);
  const { visa, isRead } = useVisaOf(inGroup ? undefined : known);
  // The visa's card stands beside the code and would push it aside, so both appear at once.
  const data = isRead || shownKey ? known : undefined;
  // Remembers who is shown, so that a change of another traveller's record doesn't switch the page.
  if (data && data.key !== shownKey) show(data.key);

  // The declaration was deleted while this page was open.
  const isGone = shownKey !== undefined && travellers?.length === 0;
  useEffect(() => {
    if (isGone && navigation.isFocused()) navigation.goBack();
  }, [isGone, navigation]);

  const toStart = () => navigation.dispatch(StackActions.popToTop());
  const onMenu = (action: CardMenuRow, card?: RefObject<View | null>) => {
    if (data) onArrivalMenu(action, data, navigation, card);
  };

  return (
    <View style={STYLES.containerPrimary}>
      {inGroup ? (
        <ArrowBackHeader title={title || data?.groupName || ''} goBack={is_form ? toStart : navigation.goBack} />
      ) : edition === 'global' ? (
        <SimpleHeader title={strings('SubmissionDetail')} goBack={navigation.goBack} />
      ) : (
        <ArrowBackHeader
          title={strings('SubmissionDetail')}
          goBack={navigation.goBack}
          renderRightButton={() => data && <DeclarationMenu data={data} config={config} onMenu={onMenu} />}
        />
      )}
      {data && (
        <DetailSummitInformationScreen data={data} visaOnline={visa} viewing={{ edition, config, isCounter, today }} onMenu={onMenu}>
          {inGroup && <ProfileList groupName={title && data.groupName} items={travellers ?? []} selectedItem={data} onSelectedItem={({ key }) => show(key)} />}
        </DetailSummitInformationScreen>
      )}
      {!data && (travellers && !known ? <EmptyScreen noBackground /> : <AwaitedCard />)}
      {inGroup && data && <MemberSteps travellers={travellers ?? []} shown={data} onShow={({ key }) => show(key)} />}
      {Boolean(config?.is_counter || is_form) && <ActivityButton mainButtonLabel={strings('done')} onSave={toStart} />}
    </View>
  );
}
