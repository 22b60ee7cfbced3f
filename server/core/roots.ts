/** Each server is the first step of the address. Roots of one server share its operations. */
export const SERVER_OF = {
  central: 'central',
  client: 'tenant',
  shared: 'tenant',
  zub: 'tenant',
  other: 'tenant',
  erp: 'erp',
  erp2: 'erp',
  crm: 'crm',
  map: 'map',
  face: 'face',
  ocr: 'ocr',
  viewer: 'viewer',
  recruit: 'recruit',
  google: 'google',
  pages: 'pages',
} as const;

export type Root = keyof typeof SERVER_OF;
export type Server = (typeof SERVER_OF)[Root];

// The servers' own list, kept apart from the app's: a call wrongly sent plain has to fail here too.
const PLAIN_ON_TENANTS = [
  '/AuthApps/Login',
  '/AuthApps/GetUrlByUser',
  '/AuthApps/SupplierPasswordReset',
  '/AuthApps/SendOtpToRecoverPassword',
  '/AuthApps/VerifyOtpToRecoverPassword',
  '/AuthApps/RecoverPassword',
  '/Document/UploadFile',
  '/Document/UploadProfilePicture',
  '/Document/DownloadFile',
  '/EProcurement/UploadFile',
  '/EProcurement/DownlloadFile',
  '/PdfAndExcelReport/',
  '/EmployeeDocument/CreateEmployeeVisitingCardData',
  '/procurement/',
];

export type Place = { root: Root; path: string; isPlain: boolean };

/** Whose address this is, and the operation's path without root and "/api"; nothing for the app's. */
export function placeOf(address: string): Place | undefined {
  const [first = '', ...steps] = address.split('/').filter(Boolean);
  if (!Object.hasOwn(SERVER_OF, first)) return undefined;
  const root = first as Root;
  const server = SERVER_OF[root];
  const isBehindApi = server === 'tenant' || server === 'central';
  // A tenant called without "/api" keeps its root in the path, where it finds no operation.
  const rest = !isBehindApi ? steps : steps[0] === 'api' ? steps.slice(1) : [root, ...steps];
  const path = `/${rest.join('/')}`;
  const isPlain = server !== 'tenant' || PLAIN_ON_TENANTS.some((one) => path.includes(one));
  return { root, path, isPlain };
}
