import { create } from 'zustand';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { mergeArrays } from '@/shared/utilities/lists';

interface Selection {
  /** The kind of file that was tapped last. It decides which callback gets the selection. */
  type: '' | 'image' | 'file';
  selectedImages: readonly AttachmentFile[];
  clear: () => void;
  onType: (type: Selection['type']) => void;
  /** Selects a file, or removes it from the selection. */
  onSelectedImage: (file: AttachmentFile) => void;
  /** Adds files to the selection. */
  onSelectedFiles: (files: readonly AttachmentFile[]) => void;
}

/** The files that are selected in the attachment picker, in the order of the taps. The screen that opens the picker may select some files first. */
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
