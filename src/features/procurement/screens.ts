// One line for each link of the chain.
export * from './requests/screens';
export * from './approvals/screens';
export * from './quotations/screens';
export * from './negotiation/screens';
export * from './bidding/screens';
export * from './statements/screens';
export * from './orders/screens';
export * from './deliveries/screens';
export * from './bills/screens';
export * from './receipts/screens';
export * from './itemSetup/screens';
