export { ComplainCreate } from './complaints/ComplainCreate';
export { ComplainMainIndex } from './complaints/ComplainMainIndex';
export { CustomerCreditLimit } from './customers/CustomerCreditLimit';
export { CustomerCreditLimitDetails } from './customers/CustomerCreditLimitDetails';
export { CustomerReportDetials } from './customers/CustomerReportDetials';
export { CustomerReportMainIndex } from './customers/CustomerReportMainIndex';
export { InternalReferenceLanding } from './leads/InternalReferenceLanding';
export { MakeCustomerIR } from './leads/MakeCustomerIR';
export { MarketShareEntryCreateEdit } from './marketShare/MarketShareEntryCreateEdit';
export { MarketShareEntryDetails } from './marketShare/MarketShareEntryDetails';
export { MarketShareEntryMainIndex } from './marketShare/MarketShareEntryMainIndex';
export { CRMMainIndex, SalesMainIndex } from './menus';
export { IhApprovalLanding } from './newUsers/IhApprovalLanding';
export { IhbApprovalDetails } from './newUsers/IhbApprovalDetails';
export { MasonProgramCreate } from './programmes/MasonProgramCreate';
export { MasonProgramDetails } from './programmes/MasonProgramDetails';
export { MasonProgramIndex } from './programmes/MasonProgramIndex';
export { CRMMeetingMainIndex } from './samples/CRMMeetingMainIndex';
export {
  LeadGenarationMainIndex,
  SalesComplainCreateEdit,
  SalesDetails,
} from './samples/placeholders';
export { SalesComplain } from './samples/SalesComplain';
