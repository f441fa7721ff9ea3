export { Picture as CopiedPicture } from './Picture';
