/*
 * Offers the tutorial types and the kinds of help content, both by name and as lists. The content
 * kinds carry numeric keys and texts in Khmer and English.
 */
import { TUTORIAL_TYPE } from '@/app/modules/help/tutorialTypes';

export const TUTORIAL_TYPE_ARRAY = Object.values(TUTORIAL_TYPE);

/**
 * Without placeholders of its own, an entry repeats its names: `HEADER` has 'Header' as
 * `placeholder_en`.
 */
const entry = (key: number, name: string, name_en: string, placeholder = name, placeholder_en = name_en) => ({
  key,
  name,
  name_en,
  placeholder,
  placeholder_en,
});

/** The kinds of parts from which a help document is made. */
export const CONTENT_TYPE = {
  HEADER: entry(1, 'ចំណងជើងជំហាន', 'Header'),
  TEXT: entry(2, 'អត្ថបទ', 'Text', 'សូមបញ្ចូលអត្ថបទនៅទីនេះ', 'Please enter text here'),
  IMAGE: entry(3, 'រូបភាព', 'Image', 'ជ្រើសរើសរូបភាព', 'Select image'),
  VIDEO: entry(4, 'វីដេអូ', 'Video', 'សូមបញ្ចូលតំណរបស់វីដេអូនៅទីនេះ(Youtube video URL)', 'Please enter the URL of the video here (Youtube video URL)'),
};

export const CONTENT_TYPE_ARRAY = Object.values(CONTENT_TYPE);
