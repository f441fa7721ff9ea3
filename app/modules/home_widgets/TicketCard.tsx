import { useNavigation } from '@react-navigation/native';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { PictureCard } from '@/shared/ui/pictures/PictureCard';

/** Opens the web page that sells tickets for the temples. */
export function TicketCard() {
  const navigation = useNavigation<Navigation>();
  const link = useAuthStore(({ config }) => config?.eVisaZezodeLink);
  // Without an address there is no page to open.
  if (!link) return null;
  return (
    <PictureCard
      image="ZEZODEISM"
      title={strings('BuyZezodeTicket')}
      description={strings('BuyZezodeTicketDes')}
      role="link"
      onPress={() => openRoute(navigation, 'WEB_VIEW', { link, name: strings('zezodeTicket') })}
    />
  );
}
