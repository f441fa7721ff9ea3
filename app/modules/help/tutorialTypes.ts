/** The kinds of documents in the help centre. */
export const TUTORIAL_TYPE = {
  FAQS: {
    key: 1,
    name: 'សំណួរ-ចម្លើយ',
    name_en: 'Frequently Asked Questions',
    background: 'linear-gradient(130deg, hsl(145deg 70% 50%) 30%, hsl(0deg 0% 100%))',
  },
  DOCUMENTS: { key: 2, name: 'ឯកសារជំនួយ', name_en: 'Document', background: 'linear-gradient(130deg, hsl(206deg 96% 90%) 30%, hsl(0deg 0% 100%))' },
  VIDEOS: { key: 3, name: 'វីដេអូ', name_en: 'Video', background: 'linear-gradient(130deg, hsl(27deg 95% 90%) 30%, hsl(0deg 0% 100%))' },
} as const;
