export { SupplierItemSetupCreateEdit } from './SupplierItemSetupCreateEdit';
export { SupplierItemSetupMainIndex } from './SupplierItemSetupMainIndex';
