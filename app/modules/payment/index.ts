// Paying for a visa: the checkout, which follows the bill on the server, the receipt, and the check of a late payment.
export { CheckPaymentContainer } from './CheckPaymentContainer';
export { checkPayment } from './checkPayment';
export { openCheckout } from './openCheckout';
export { TransactionContainer } from './TransactionContainer';
export { WebViewContainer } from './WebViewContainer';
