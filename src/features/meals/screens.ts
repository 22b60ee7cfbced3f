export { CafeteriaManageIndex } from './CafeteriaManageIndex';
