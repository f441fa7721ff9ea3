// Signing in to the web portal with the phone.
export { ScanQr } from './ScanQr';
