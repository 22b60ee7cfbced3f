export { ItemWiseCSCreate, ItemWiseCSCreateForeign } from './byItem/itemLists';
export { SingleItemWiseCSCreate } from './byItem/SingleItemWiseCSCreate';
export { SingleItemWiseCSCreateForeign } from './byItem/SingleItemWiseCSCreateForeign';
export {
  FirstAndSecondPlaceSupplier,
  FirstAndSecondPlaceSupplierForeign,
} from './bySupplier/pickers';
export { SupplierWiseCSCreate } from './bySupplier/SupplierWiseCSCreate';
export { SupplierWiseCSCreateForeign } from './bySupplier/SupplierWiseCSCreateForeign';
