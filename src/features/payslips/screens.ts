export { PayslipDetails } from './PayslipDetails';
export { PaySlipDetailsKyv as PayslipDetailsKyv } from './PaySlipDetailsKyv';
