const BITS_PER_SECOND = 720_000;

/** Makes a smaller copy of the film and gives the copy's address. */
export async function compressVideo(address: string): Promise<string> {
  const { Video } = await import('react-native-compressor');
  return Video.compress(address, { compressionMethod: 'manual', bitrate: BITS_PER_SECOND });
}

export async function compressAudio(address: string): Promise<string> {
  const { Audio } = await import('react-native-compressor');
  return Audio.compress(address, { quality: 'medium' });
}
