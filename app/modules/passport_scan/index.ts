// Reading passports and identity cards with the camera.
export { CameraMRZScreen } from './CameraMRZScreen';
export { NoCamera } from './NoCamera';
export { useActiveCamera, useCamera } from './useCamera';
