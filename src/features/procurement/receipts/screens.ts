export * from './making/screens';
export * from './reading/screens';
