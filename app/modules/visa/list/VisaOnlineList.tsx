import { useNavigation } from '@react-navigation/native';
import { InvoiceCard, RecordList } from '@/app/modules/record_cards';
import type { VisaMovement } from '@/shared/domain/records/visa';
import type { VisaListing } from '@/shared/routeParameters/visas';
import type { Navigation } from '@/shared/routes';
import type { SearchResultProps } from '@/shared/ui/headers/ListingHeader';
import { useFetchListVisaOnline } from '../localRecords';
import { onVisaCard } from '../onVisaCard';
import type { VisaListFilter } from '../visaQuery';
import { ListVisaOnlineCard } from './ListVisaOnlineCard';
import { NoVisas } from './NoVisas';

interface VisaOnlineListProps {
  listing_type?: VisaListing;
  filterOption?: Omit<VisaListFilter, 'listing_type'>;
}

/** The account's visa applications that match, with the last changed first. The tab "PAYMENT" shows what was paid for them. */
export function VisaOnlineList({ listing_type, filterOption }: VisaOnlineListProps) {
  const Card = listing_type === 'PAYMENT' ? ListVisaInvoiceCard : ListVisaOnlineCard;
  return (
    <RecordList
      {...useFetchListVisaOnline({ ...filterOption, listing_type })}
      renderItem={(row) => <Card item={row} />}
      // When a search finds nothing, the list doesn't offer to begin an application.
      Empty={filterOption?.search_text ? undefined : NoVisas}
    />
  );
}

export const VisaSearchResult = ({ searchText }: SearchResultProps) => (searchText ? <VisaOnlineList filterOption={{ search_text: searchText }} /> : null);

/** The payment for an application. A touch opens the application. */
function ListVisaInvoiceCard({ item }: { item: VisaMovement }) {
  const navigation = useNavigation<Navigation>();
  return <InvoiceCard item={item} onPress={() => onVisaCard(item, navigation)} />;
}
