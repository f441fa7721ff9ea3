import { loadAsync } from 'expo-font';
import type { LanguageCode } from '@/shared/i18n/catalogue';
import type { FontFace } from './fonts';

// Each file is imported by its path, because the root of a package would add all weights to
// the app. Inter replaces SF Pro, whose licence doesn't allow it here.
const FILES: Record<FontFace, number> = {
  'OpenSans-Light': require('@expo-google-fonts/open-sans/300Light/OpenSans_300Light.ttf'),
  'OpenSans-Normal': require('@expo-google-fonts/open-sans/400Regular/OpenSans_400Regular.ttf'),
  'OpenSans-SemiBold': require('@expo-google-fonts/open-sans/600SemiBold/OpenSans_600SemiBold.ttf'),
  'OpenSans-Bold': require('@expo-google-fonts/open-sans/700Bold/OpenSans_700Bold.ttf'),
  'OpenSans-ExtraBold': require('@expo-google-fonts/open-sans/800ExtraBold/OpenSans_800ExtraBold.ttf'),
  'GoogleSans-Normal': require('@expo-google-fonts/google-sans/400Regular/GoogleSans_400Regular.ttf'),
  'GoogleSans-SemiBold': require('@expo-google-fonts/google-sans/600SemiBold/GoogleSans_600SemiBold.ttf'),
  'GoogleSans-Bold': require('@expo-google-fonts/google-sans/700Bold/GoogleSans_700Bold.ttf'),
  'SFProText-Light': require('@expo-google-fonts/inter/300Light/Inter_300Light.ttf'),
  'SFProText-Regular': require('@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'),
  'SFProText-Medium': require('@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf'),
  'SFProText-Semibold': require('@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf'),
  'SFProText-Bold': require('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'),
  'SFProText-Heavy': require('@expo-google-fonts/inter/800ExtraBold/Inter_800ExtraBold.ttf'),
  'Battambang-Regular': require('@expo-google-fonts/battambang/400Regular/Battambang_400Regular.ttf'),
  'Battambang-Bold': require('@expo-google-fonts/battambang/700Bold/Battambang_700Bold.ttf'),
  'Nokora-Regular': require('@expo-google-fonts/nokora/Nokora_400Regular.ttf'),
  'Nokora-Bold': require('@expo-google-fonts/nokora/Nokora_700Bold.ttf'),
  'KohSantepheap-Regular': require('@expo-google-fonts/koh-santepheap/400Regular/KohSantepheap_400Regular.ttf'),
  'KohSantepheap-Bold': require('@expo-google-fonts/koh-santepheap/700Bold/KohSantepheap_700Bold.ttf'),
  'Moul-Regular': require('@expo-google-fonts/moul/400Regular/Moul_400Regular.ttf'),
  'RobotoMono-Regular': require('@expo-google-fonts/roboto-mono/400Regular/RobotoMono_400Regular.ttf'),
  'RobotoMono-Bold': require('@expo-google-fonts/roboto-mono/700Bold/RobotoMono_700Bold.ttf'),
};

/** The fonts for names of accounts, letters of avatars and passport numbers, which are the same in every language. */
const OF_ALL_LANGUAGES: readonly FontFace[] = ['GoogleSans-SemiBold', 'Nokora-Bold', 'RobotoMono-Bold'];

/** Loads fonts; rejects when one can't be loaded. */
export function loadFaces(faces: readonly FontFace[], _language: LanguageCode): Promise<void> {
  return loadAsync(Object.fromEntries([...faces, ...OF_ALL_LANGUAGES].map((face) => [face, FILES[face]])));
}
