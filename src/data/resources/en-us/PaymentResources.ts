export const PaymentResources = {};
