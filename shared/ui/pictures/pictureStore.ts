type FindAddress = (path: string) => Promise<string>;

let findAddress: FindAddress = async () => {
  throw new Error('There is no store of pictures');
};

/** Says how a picture is found by its path in the file store: these components stand below the services. */
export function findPicturesWith(find: FindAddress) {
  findAddress = find;
}

export const pictureAddress: FindAddress = (path) => findAddress(path);
