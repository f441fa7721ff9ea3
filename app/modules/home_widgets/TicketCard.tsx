import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet } from 'react-native';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openRoute } from '@/shared/routes';
import { PictureCard } from './PictureCard';

/** Sells tickets for the temples, on the seller's own page. */
export function TicketCard() {
  const navigation = useNavigation<Navigation>();
  const link = useAuthStore(({ config }) => config?.eVisaZezodeLink);
  // Without an address there is nothing to buy.
  if (!link) return null;
  const title = strings('BuyZezodeTicket');
  return (
    <PictureCard image="ZEZODEISM" title={title} description={strings('BuyZezodeTicketDes')}>
      <Pressable
        accessibilityRole="link"
        accessibilityLabel={title}
        onPress={() => openRoute(navigation, 'WEB_VIEW', { link, name: strings('zezodeTicket') })}
        style={StyleSheet.absoluteFill}
      />
    </PictureCard>
  );
}
