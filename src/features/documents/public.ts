export { DocManagementIndex } from './DocManagementIndex';
