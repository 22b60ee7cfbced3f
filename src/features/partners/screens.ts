export { CustomerRegForm } from './company/CustomerRegForm';
export { CustomerRegLogin } from './CustomerRegLogin';
export { CustomerRegProfile } from './CustomerRegProfile';
export { CustomerRegNID } from './nationalId/CustomerRegNID';
export { CustomerRegDirection } from './signUp/CustomerRegDirection';
export { CustomerRegSignUp } from './signUp/CustomerRegSignUp';
export { WebviewForEmpReg } from './WebviewForEmpReg';
