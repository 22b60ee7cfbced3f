import { join } from '../core/operations';
import type { Server } from '../core/roots';
import { google } from './google';
import { signIn, tenantLookUp } from './signIn';
import type { Subject } from './subject';

/** Which server answers which subjects. A new subject is one more name here. */
export const servers: Record<Server, Subject> = {
  central: tenantLookUp,
  tenant: join(signIn),
  erp: {},
  crm: {},
  map: {},
  face: {},
  ocr: {},
  viewer: {},
  recruit: {},
  google,
  pages: {},
};
