// Reading passports and identity cards with the camera.
export { CameraMRZScreen } from './CameraMRZScreen';
