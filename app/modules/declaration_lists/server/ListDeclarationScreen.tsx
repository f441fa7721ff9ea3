import { View } from 'react-native';
import { useValidFrom } from '@/services/records/validity';
import { E_FORM_TYPE } from '@/shared/domain/forms/formChoices';
import { isOneOf } from '@/shared/domain/statuses/statuses';
import { strings } from '@/shared/i18n/catalogue';
import type { DeclarationListParams } from '@/shared/routeParameters/declarations';
import { ArrowBackHeader } from '@/shared/ui/headers/ArrowBackHeader';
import { ListLoadingFooter } from '@/shared/ui/lists/ListLoadingFooter';
import { MyFlashList } from '@/shared/ui/lists/MyFlashList';
import { STYLES } from '@/shared/ui/theme/styles';
import { ArrivalCard } from '../cards/ArrivalCard';
import { NoArrivals } from '../NoArrivals';
import { useDeclarations } from './useDeclarations';

interface ListDeclarationScreenProps extends DeclarationListParams {
  /** The title of the list, used when the kind of declarations gives none. */
  title?: string;
  /** Whether the list is a screen of its own, with a header, and not a tab. */
  isNotTopTab?: boolean;
  goBack?: () => void;
}

/** The account's declarations on the server, whichever device they were made on. */
export function ListDeclarationScreen({ title, isNotTopTab, goBack, type, dateExpiredKey, cardType, isSubmitted, isDraft }: ListDeclarationScreenProps) {
  const firstDay = useValidFrom();
  const { list, isLoadingMore } = useDeclarations({ type_key: type?.key, expiryKey: dateExpiredKey, cardType, isSubmitted, isDraft });
  const kind = isOneOf(type, E_FORM_TYPE.GROUP) ? strings('GroupSub') : isOneOf(type, E_FORM_TYPE.INDIVIDUAL) ? strings('IndividualSub') : title;
  return (
    <View style={STYLES.containerPrimary}>
      {isNotTopTab && <ArrowBackHeader title={kind} goBack={goBack} />}
      <MyFlashList
        {...list}
        renderItem={({ item }) => <ArrivalCard item={item} expire_date_key={firstDay} />}
        ListEmptyComponent={<NoArrivals isGroup={isOneOf(type, E_FORM_TYPE.GROUP)} cardType={cardType} />}
        ListFooterComponent={<ListLoadingFooter loadingMore={isLoadingMore} />}
      />
    </View>
  );
}
