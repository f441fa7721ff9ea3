import { ArrowBackHeaderCalender } from './ArrowBackHeaderCalender';

interface SimpleHeaderProps {
  title?: string;
  sub_title?: string;
  /** False puts the title beside the back button. */
  is_center_title?: boolean;
  goBack?: () => void;
  onLanguage?: () => void;
  /** The action of the button on the right. */
  onRight?: () => void;
  right_text?: string;
  /** Whether the action is running. */
  processing?: boolean;
}

/** The header of pages that show or search for a single thing. */
export const SimpleHeader = ({ sub_title, is_center_title = true, goBack, right_text, processing, ...header }: SimpleHeaderProps) => (
  <ArrowBackHeaderCalender {...header} subTitle={sub_title} isCentred={is_center_title} onGoBack={goBack} rightText={right_text} process={processing} />
);
