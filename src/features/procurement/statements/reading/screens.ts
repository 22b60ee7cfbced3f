export { ComparativeStatementIndex } from './ComparativeStatementIndex';
