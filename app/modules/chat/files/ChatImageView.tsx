import type { StyleProp, ViewStyle } from 'react-native';
import type { AttachmentFile } from '@/shared/domain/records/files';
import { TransformImageView } from '@/shared/ui/pictures/TransformImageView';
import { checkUrl } from '@/shared/utilities/fileNames';
import { useCachedFile } from './useCachedFile';

interface ChatImageViewProps {
  messageKey: string;
  file: AttachmentFile;
  style?: StyleProp<ViewStyle>;
}

/** A picture of a message: from the device where the device has it, else the thumbnail on the server. */
export function ChatImageView({ messageKey, file, style }: ChatImageViewProps) {
  const local = useCachedFile(messageKey, file);
  const { downloadUrl } = file.cover ?? file;
  const stored = local === null && (checkUrl(downloadUrl) || downloadUrl?.startsWith('/')) ? downloadUrl : undefined;
  return <TransformImageView source={{ uri: local ?? stored }} size="400" contentFit="cover" blurHash={file.blurHash} style={style} />;
}
