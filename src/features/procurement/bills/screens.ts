export { BillSubmitAdmin } from './submitting/BillSubmitAdmin';
export { BillSubmitCreate } from './submitting/BillSubmitCreate';
export { BillSubmitDetails } from './submitting/BillSubmitDetails';
export { BillSubmitMainIndex } from './submitting/BillSubmitMainIndex';
