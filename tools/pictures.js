// `npm run pictures`: exports every SVG of the app as the PNG beside it, at the width and height
// that the SVG names. `npm run pictures -- gauge` exports only the paths that contain that word.
const { readdirSync, readFileSync, statSync } = require('node:fs');
const path = require('node:path');
const { chromium } = require('@playwright/test');
const { launchOptions } = require('./browser');

// The pictures of the Services tab are shown as vectors, and need no PNG.
const VECTORS = path.join('src', 'assets', 'services');

const sources = ['assets', 'src/assets']
  .flatMap((folder) => readdirSync(folder, { recursive: true }).map((f) => path.join(folder, f)))
  .filter((file) => file.endsWith('.svg') && !file.startsWith(VECTORS))
  .filter((file) => file.includes(process.argv[2] ?? ''));

async function exportPictures() {
  const browser = await chromium.launch(launchOptions());
  const page = await browser.newPage({ viewport: { width: 1200, height: 1200 } });
  for (const source of sources) {
    const png = source.replace(/svg$/, 'png');
    await page.setContent(`<body style="margin: 0">${readFileSync(source, 'utf8')}</body>`);
    await page.locator('svg').screenshot({ path: png, omitBackground: true });
    console.log(`${(statSync(png).size / 1000).toFixed(1).padStart(6)} KB  ${png}`);
  }
  await browser.close();
}

exportPictures().catch((error) => {
  console.error(error.message);
  process.exit(1);
});
