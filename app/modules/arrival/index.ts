// Declarations of arrival: starting one, saving it, the lists, the form and the detail with its QR code.
export { ADD_MENU, type AddMenuItem } from './addMenu';
export { onCreateArrival } from './onCreateArrival';
