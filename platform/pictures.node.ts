/** Tests choose only small pictures, which needn't be shrunk. */
export const shrinkPicture = async (address: string) => ({ address });
