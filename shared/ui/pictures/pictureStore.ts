type FindAddress = (path: string) => Promise<string>;

let findAddress: FindAddress = async () => {
  throw new Error('There is no store of pictures');
};

/** Sets the function that finds a picture by its path in the file store. The services set it, because these components may not import them. */
export function findPicturesWith(find: FindAddress) {
  findAddress = find;
}

export const pictureAddress: FindAddress = (path) => findAddress(path);
