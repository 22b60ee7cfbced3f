export * from './making/screens';
