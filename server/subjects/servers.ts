import { join } from '../core/operations';
import type { Server } from '../core/roots';
import { access } from './access';
import { board } from './board';
import { colleagues } from './colleagues';
import { erpFiles, files } from './files';
import { google } from './google';
import { hr } from './hr/hr';
import { notifications, pushRegistrations } from './notifications';
import { pages } from './pages';
import { profile } from './profile';
import { signIn, tenantLookUp } from './signIn';
import type { Subject } from './subject';
import { viewer } from './viewer';

/** Which server answers which subjects. A new subject is one more name here. */
export const servers: Record<Server, Subject> = {
  central: tenantLookUp,
  tenant: join(
    signIn,
    access,
    notifications,
    pushRegistrations,
    files,
    colleagues,
    profile,
    board,
    hr,
  ),
  erp: erpFiles,
  crm: {},
  map: {},
  face: {},
  ocr: {},
  viewer,
  recruit: {},
  google,
  pages,
};
