// One line for each thing that is done with a statement.
export * from './reading/screens';
export * from './comparing/screens';
export * from './making/screens';
export * from './approving/screens';
