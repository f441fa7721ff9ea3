export { randomBytes } from './randomBytes.web';
