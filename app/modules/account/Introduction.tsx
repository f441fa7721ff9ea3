/*
 * Shows a fixed welcome page in English with a list of points and one button that leads on to the
 * tabs. The route component takes care of navigation and hands the drawing component a plain
 * callback.
 */
import { useNavigation } from '@react-navigation/native';
import { openTabs } from '@/app/modules/start';
import type { Navigation } from '@/shared/routes';
import { ActivityButton } from '@/shared/ui/buttons/ActivityButton';
import { WelcomePage } from './WelcomePage';

/** These texts are the same in every language. */
const POINTS = [
  {
    title: 'Immigration Card',
    description: 'Fill in the immigration card information form online beforehand to avoid the hassle of completing a physical form at the airport.',
  },
  { title: 'Electronic Visa on Arrival', description: 'Apply for your eVOA online and enjoy a seamless arrival experience.' },
  { title: 'Health Information', description: 'Submit your health information through our secure online form for a smooth travel experience.' },
  { title: 'Custom Information', description: 'Provide your customs information online to expedite the customs process upon arrival.' },
];

/** The route "INTRODUCTION". */
export function Introduction() {
  // Passed to `openTabs` at the press, so nothing is opened while the page is being drawn.
  const navigation = useNavigation<Navigation>();
  return <IntroductionScreen onContinue={() => openTabs(navigation)} />;
}

/**
 * Uses no navigation hook, so it can be drawn outside a navigator.
 */
const IntroductionScreen = ({ onContinue }: { onContinue: () => void }) => (
  <WelcomePage welcome="Welcome to" name="Senmora" points={POINTS} foot={<ActivityButton mainButtonLabel="Continue" onSave={onContinue} />} />
);
