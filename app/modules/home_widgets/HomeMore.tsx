import { useAuthStore } from '@/services/session/store';
import { useEdition } from '@/shared/edition';
import { AppFooter } from '@/shared/ui/AppFooter';
import { View } from 'react-native';
import { CardCheckVisaType } from './CardCheckVisaType';
import { HotlineCardV3 } from './HotlineCardV3';
import { TicketCard } from './TicketCard';
import { VisaSection } from './VisaSection';

/** What else the application does, for whoever looks further down. The mainland edition has some of it in its menu. */
export function HomeMore() {
  const isGlobal = useEdition() === 'global';
  const config = useAuthStore((state) => state.config);
  return (
    <>
      {(isGlobal || !config?.disable_visa_online) && <VisaSection />}
      {isGlobal && (
        <>
          <CardCheckVisaType />
          <TicketCard />
          {!config?.disable_hotline && <HotlineCardV3 />}
          <View style={{ marginTop: 32 }}>
            <AppFooter config={config} hide_logos={config?.hide_logos} />
          </View>
        </>
      )}
    </>
  );
}
