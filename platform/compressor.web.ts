/** Browsers have no compressor for films and sound: both are sent as they are. */
export const compressVideo = async (address: string): Promise<string> => address;
export const compressAudio = async (address: string): Promise<string> => address;
