// Runs before each command that needs a browser: fetches a Chromium when the machine has none, and
// on Debian the fonts for Bengali names, which a Mac has by itself.
const { execFileSync } = require('node:child_process');
const { chromium } = require('@playwright/test');
const { launchOptions, lookForBrowser } = require('./browser');
const debian = require('./debian');

function fetchBrowser() {
  console.log('Fetching Chromium; this takes about a minute.');
  if (debian.isDebian()) {
    try {
      return debian.unpackBrowser();
    } catch {
      // Ubuntu passes for Debian, but has no such package.
      console.log("The system's packages gave none; asking Playwright.");
    }
  }
  execFileSync('npx', ['playwright', 'install', '--no-shell', 'chromium'], { stdio: 'inherit' });
}

async function setUp() {
  if (debian.isDebian() && !debian.hasBengaliFonts()) {
    console.log('Fetching fonts for Bengali names.');
    debian.unpackFonts();
  }
  if (!lookForBrowser()) fetchBrowser();

  // One that cannot start says so once, here, instead of in every journey.
  const options = launchOptions();
  try {
    await (await chromium.launch(options)).close();
  } catch (error) {
    const isOurs = options.executablePath === debian.unpackedBrowser;
    const advice = isOurs
      ? `\nIf the system has changed, remove ${debian.cache} and try again.`
      : '';
    throw new Error(`${options.executablePath} does not start: ${error.message}${advice}`);
  }
}

setUp().catch((error) => {
  console.error(error.message);
  process.exitCode = 1;
});
