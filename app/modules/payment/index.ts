// Paying for a visa: the checkout with its watch of the bill, the receipt, and the check of a payment that is late.
export { CheckPaymentContainer } from './CheckPaymentContainer';
export { checkPayment } from './checkPayment';
export { openCheckout } from './openCheckout';
export { TransactionContainer } from './TransactionContainer';
export { WebViewContainer } from './WebViewContainer';
