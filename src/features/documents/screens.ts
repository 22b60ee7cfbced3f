export { DocDetails } from './DocDetails';
export { SendOrApproval } from './forms/SendOrApproval';
export { DocUpload, DocUploadFile } from './forms/uploads';
export { DocRouteCreate } from './routing/DocRouteCreate';
export { DocRouteDetails } from './routing/DocRouteDetails';
