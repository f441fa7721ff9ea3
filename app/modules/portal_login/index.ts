// Signing the web portal in with the phone.
export { ScanQr } from './ScanQr';
