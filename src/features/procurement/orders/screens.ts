export * from './reading/screens';
