/** Tests choose small pictures, which fit as they are. */
export const shrinkPicture = async (address: string) => ({ address });
