// The one place that finds a Chromium, for the journeys, the bench and the pictures.
const { existsSync } = require('node:fs');
const path = require('node:path');

// The headless shell comes first: it runs the journeys in little more than half the time.
const commands = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];
const onMac = [
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
];

function findBrowser() {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const onPath = (command) => folders.map((folder) => path.join(folder, command));

  const chosen = process.env.CHROMIUM;
  if (chosen) {
    const found = [chosen, ...onPath(chosen)].find((file) => existsSync(file));
    if (found) return found;
    throw new Error(`CHROMIUM names "${chosen}", which does not exist.`);
  }

  const installed = [...commands.flatMap(onPath), ...onMac].find((file) => existsSync(file));
  if (installed) return installed;
  const ofPlaywright = require('@playwright/test').chromium.executablePath();
  if (existsSync(ofPlaywright)) return ofPlaywright;
  throw new Error(
    'No Chromium was found: install one with `npx playwright install chromium` ' +
      '(on Debian: `sudo apt-get install chromium-headless-shell`).',
  );
}

const launchOptions = () => ({
  executablePath: findBrowser(),
  args: ['--disable-gpu', '--disable-background-networking', '--disable-component-update'],
});

module.exports = { findBrowser, launchOptions };
