/*
 * Connects one visa application to its detail page. The key from the route selects the record
 * through useVisa, while two subscriptions for the person's own account keep applications and
 * declarations up to date. The page then gets the record and the actions that lead away from it:
 * chat, declaration, a new application and the upload of documents. Uploads have a small hook of
 * their own, whose busy state lays an overlay over the whole screen.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useAttach } from '@/app/modules/attachments';
import { uploadVisaDocumentFiles } from '@/services/records/documents';
import { ownAccountOf } from '@/services/session/counter';
import { sayFailed } from '@/services/session/ended';
import { useAuthStore } from '@/services/session/store';
import type { AttachmentFile } from '@/shared/domain/records/files';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isHandedIn } from '@/shared/domain/visas/visaProgress';
import { unsentText } from '@/shared/domain/forms/saveRefusal';
import { holdEdition } from '@/shared/edition';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute, type RouteParameters } from '@/shared/routes';
import { LoadingOverlay } from '@/shared/ui/screen/AbsoluteLoading';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { EmptyScreen } from '@/shared/ui/lists/EmptyScreen';
import { ListState } from '@/shared/ui/lists/ListState';
import { STYLES } from '@/shared/ui/theme/styles';
import { useIsOffline } from '@/shared/ui/screen/useIsOffline';
import { useHookSnapshotCamArrivalMovement, useHookSnapshotVisaOnlineMovement } from '@/storage/sync/useSnapshotBackground';
import { declareWith } from '../declareWith';
import { onVisaCopy } from '../onVisaCard';
import { useVisa } from '../useVisa';
import { DetailEVisaInformationScreen } from './DetailEVisaInformationScreen';

/** The route "DETAIL_E_VISA_INFO": one traveller's visa application as the officers see it. */
export function DetailEVisaInformation() {
  const navigation = useNavigation<Navigation>();
  const { selectedEVisaKey, title, notice } = useRoute<RouteProp<RouteParameters, 'DETAIL_E_VISA_INFO'>>().params;
  // The edition mustn't change when the phone changes networks, since that would take the card with the code off the screen.
  useEffect(holdEdition, []);
  // Serves both subscriptions and the chat: onChat is passed on only if this account created the
  // application and it has been handed in.
  const account = useAuthStore(ownAccountOf);
  // Changes by the officers show at once, also in the declaration that belongs to the application.
  useHookSnapshotVisaOnlineMovement(account);
  useHookSnapshotCamArrivalMovement(account);
  // Has three states that mustn't be merged: a record shows the page, null says that there is no
  // such visa, and undefined means that the answer is still awaited.
  const data = useVisa(selectedEVisaKey);
  // Matters just while the record is undefined, where it tells a lack of connection from ordinary
  // loading. A record that is already there is shown offline too.
  const isOffline = useIsOffline();
  const { isSending, addDocuments } = useDocuments();

  return (
    <View style={STYLES.containerPrimary}>
      <ArrowBackHeader title={title || 'Orvanta'} goBack={navigation.goBack} />
      {data ? (
        <DetailEVisaInformationScreen
          data={data}
          notice={notice}
          onChat={
            isHandedIn(data) && data.created_by === account
              ? () => openRoute(navigation, 'MESSAGE', { selectedRoomKey: data.key, visa_detail: data })
              : undefined
          }
          onForm={(draft) => declareWith({ visaKey: data.key, selectedProfileKey: data.profile_key }, draft, navigation)}
          onApplyAgain={() => onVisaCopy(data, navigation)}
          onUploadFiles={() => addDocuments(data)}
        />
      ) : data === null ? (
        <EmptyScreen noBackground title={strings('VisaNotFound')} />
      ) : (
        <ListState state={isOffline ? 'offline' : 'loading'} />
      )}
      {isSending && <LoadingOverlay />}
    </View>
  );
}

/** Adds documents to an application that the officers are reviewing. Documents that were sent before stay. */
function useDocuments() {
  const attach = useAttach();
  const [isSending, setSending] = useState(false);

  // Takes the key as an argument, so the files go to the application for which the picker was
  // opened.
  async function send(key: string, files: readonly AttachmentFile[]) {
    setSending(true);
    // The overlay goes in finally, so it also disappears if the upload throws.
    const { isSaved, failed } = await uploadVisaDocumentFiles(key, files).finally(() => setSending(false));
    // Files that failed are named in the message. The plain message is for the other case, in
    // which no single file failed and yet nothing was saved.
    if (failed.length > 0) sayFailed(strings('failedToSave'), unsentText(failed));
    else if (!isSaved) sayFailed(strings('failedToSave'));
  }

  // The picker is told which documents are already attached and that the new ones are added to
  // them. Sending starts in its callback, once files have been chosen.
  const addDocuments = ({ key, refOtherDocumentsFiles }: VisaMovement) =>
    attach({ kind: 'documents', several: true, attached: refOtherDocumentsFiles, isAdding: true }, (files) => void send(key, files));
  return { isSending, addDocuments };
}
