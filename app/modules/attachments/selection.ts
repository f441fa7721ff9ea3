import { create } from 'zustand';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { mergeArrays } from '@/shared/utilities/lists';

interface Selection {
  /** What was tapped last: it says who gets the selection. */
  type: '' | 'image' | 'file';
  selectedImages: readonly AttachmentFile[];
  clear: () => void;
  onType: (type: Selection['type']) => void;
  /** Adds a file, or takes it away when it is selected. */
  onSelectedImage: (file: AttachmentFile) => void;
  /** Selects files besides those that are selected. */
  onSelectedFiles: (files: readonly AttachmentFile[]) => void;
}

/** What is selected in the attachment picker, in the order of the taps. Who opens the picker may select files before. */
export const useSelectedImages = create<Selection>((set) => ({
  type: '',
  selectedImages: [],
  clear: () => set({ selectedImages: [] }),
  onType: (type) => set({ type }),
  onSelectedImage: (file) =>
    set(({ selectedImages }) => {
      const others = selectedImages.filter(({ key }) => key !== file.key);
      return { selectedImages: others.length < selectedImages.length ? others : [...selectedImages, file] };
    }),
  onSelectedFiles: (files) => set(({ selectedImages }) => ({ selectedImages: mergeArrays([files, selectedImages]) })),
}));
