import { sandboxOrigin } from './sandboxOrigin';

// Every setting comes from the build's environment, and falls back to the sandbox's value.
// Expo writes the values into the bundle, so each variable has to be spelt out in full.

export const sandboxURL = process.env.EXPO_PUBLIC_SANDBOX_URL || sandboxOrigin;

/** The central sign-in server: the only root that ends in "/api" by itself. */
export const MainURL = process.env.EXPO_PUBLIC_MAIN_URL || `${sandboxURL}/central/api`;

// The three tenants with rules of their own. A user's `strUrl` is compared with them as text.
export const kyvURL = process.env.EXPO_PUBLIC_KYV_URL || `${sandboxURL}/client`;
export const commonURL = process.env.EXPO_PUBLIC_COMMON_URL || `${sandboxURL}/shared`;
export const zubURL = process.env.EXPO_PUBLIC_ZUB_URL || `${sandboxURL}/zub`;

// The organisation's other servers.
export const erpQuillmoranURL = process.env.EXPO_PUBLIC_ERP_QUILLMORAN_URL || `${sandboxURL}/erp`;
export const erpUlvoURL = process.env.EXPO_PUBLIC_ERP_ULVO_URL || `${sandboxURL}/erp2`;
export const crmURL = process.env.EXPO_PUBLIC_CRM_URL || `${sandboxURL}/crm`;
export const hubURL = process.env.EXPO_PUBLIC_HUB_URL || sandboxURL;

// Outside services: they never see a token.
export const openMap = process.env.EXPO_PUBLIC_OPEN_MAP_URL || `${sandboxURL}/map`;
/** The browser's map puts a tile's numbers in; the phone's map is Google's. */
export const mapTilesURL =
  process.env.EXPO_PUBLIC_MAP_TILES_URL || `${sandboxURL}/map/tile?z={z}&x={x}&y={y}`;
export const faceServiceURL = process.env.EXPO_PUBLIC_FACE_URL || `${sandboxURL}/face`;
export const ocrURL = process.env.EXPO_PUBLIC_OCR_URL || `${sandboxURL}/ocr`;
export const recruitURL = process.env.EXPO_PUBLIC_RECRUIT_URL || `${sandboxURL}/recruit`;
export const viewerURL = process.env.EXPO_PUBLIC_VIEWER_URL || `${sandboxURL}/viewer`;

/** The charting library's script, in the one version whose hash the chart pages hold. */
export const chartScriptURL =
  process.env.EXPO_PUBLIC_CHART_SCRIPT_URL || `${sandboxURL}/pages/chart.js`;

/** The client edition's web origin: links to it open the app. */
export const webOrigin = process.env.EXPO_PUBLIC_WEB_ORIGIN || 'https://www.client.example';

/** Pages that the app opens in the phone's browser. */
export const pages = {
  support: process.env.EXPO_PUBLIC_SUPPORT_PAGE || `${sandboxURL}/pages/support`,
  expenseHelp: process.env.EXPO_PUBLIC_EXPENSE_HELP_PAGE || `${sandboxURL}/pages/expenses`,
  products: process.env.EXPO_PUBLIC_PRODUCTS_PAGE || `${sandboxURL}/pages/products`,
  company: process.env.EXPO_PUBLIC_COMPANY_PAGE || `${sandboxURL}/pages/company`,
  contact: process.env.EXPO_PUBLIC_CONTACT_PAGE || `${sandboxURL}/pages/contact`,
  about: process.env.EXPO_PUBLIC_ABOUT_PAGE || `${sandboxURL}/pages/about`,
  facebook: process.env.EXPO_PUBLIC_FACEBOOK_PAGE || `${sandboxURL}/pages/facebook`,
  linkedin: process.env.EXPO_PUBLIC_LINKEDIN_PAGE || `${sandboxURL}/pages/linkedin`,
  youtube: process.env.EXPO_PUBLIC_YOUTUBE_PAGE || `${sandboxURL}/pages/youtube`,
  store: process.env.EXPO_PUBLIC_STORE_PAGE || `${sandboxURL}/pages/store`,
};

export const googleWebClientId = process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID || 'sandbox';

/** The organisation's name in the ERP's books, which goods receipts are entered with. */
export const accountName = process.env.EXPO_PUBLIC_ACCOUNT_NAME || 'Quillmoran Group';

/** 16 characters, shared with the servers: the key of the payload cipher. */
export const secretKey = process.env.EXPO_PUBLIC_SECRET_KEY || 'sandbox-cipher-k';

/** 31 characters: the key of the encrypted device store. */
export const secureStorageKey =
  process.env.EXPO_PUBLIC_STORAGE_KEY || 'sandbox-storage-key-31-letters.';
