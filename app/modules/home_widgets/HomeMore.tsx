import { View } from 'react-native';
import { useAuthStore } from '@/services/session/store';
import { AppFooter } from '@/shared/ui/screen/AppFooter';
import { CardCheckVisaType } from './CardCheckVisaType';
import { HotlineCardV3 } from './HotlineCardV3';
import { TicketCard } from './TicketCard';
import { VisaSection } from './VisaSection';

/** Further features of the app, for people who scroll down. The mainland edition has some of them in its menu. */
export function HomeMore() {
  const hasHotline = useAuthStore(({ config }) => !config?.disable_hotline);
  return (
    <>
      <VisaSection />
      <CardCheckVisaType />
      <TicketCard />
      {hasHotline && <HotlineCardV3 />}
      <HomeFooter />
    </>
  );
}

export function HomeFooter() {
  const config = useAuthStore((state) => state.config);
  return (
    <View style={{ marginTop: 32 }}>
      <AppFooter config={config} hide_logos={config?.hide_logos} />
    </View>
  );
}
