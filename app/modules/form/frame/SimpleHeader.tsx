import { ArrowBackHeaderCalender } from './ArrowBackHeaderCalender';

interface SimpleHeaderProps {
  title?: string;
  sub_title?: string;
  /** False sets the title beside the way back. */
  is_center_title?: boolean;
  goBack?: () => void;
  onLanguage?: () => void;
  /** The action at the right. */
  onRight?: () => void;
  right_text?: string;
  /** The action is under way. */
  processing?: boolean;
}

/** The header of pages that show or look for one thing. */
export const SimpleHeader = ({ sub_title, is_center_title = true, goBack, right_text, processing, ...header }: SimpleHeaderProps) => (
  <ArrowBackHeaderCalender {...header} subTitle={sub_title} isCentred={is_center_title} onGoBack={goBack} rightText={right_text} process={processing} />
);
