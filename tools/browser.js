// The one place that finds a Chromium, for the journeys, the bench and the pictures.
const { existsSync } = require('node:fs');
const path = require('node:path');
const { unpackedBrowser, unpackedEnv } = require('./debian');

// The headless shell comes first: it runs the journeys in little more than half the time.
const commands = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];
const onMac = [
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
];

/** Answers nothing on a machine without one. */
function lookForBrowser() {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const onPath = (command) => folders.map((folder) => path.join(folder, command));

  const chosen = process.env.CHROMIUM;
  if (chosen) {
    const found = [chosen, ...onPath(chosen)].find((file) => existsSync(file));
    if (found) return found;
    throw new Error(`CHROMIUM names "${chosen}", which does not exist.`);
  }

  const installed = [...commands.flatMap(onPath), ...onMac];
  const ofPlaywright = require('@playwright/test').chromium.executablePath();
  return [...installed, unpackedBrowser, ofPlaywright].find((file) => existsSync(file));
}

function findBrowser() {
  const found = lookForBrowser();
  if (found) return found;
  throw new Error(
    'No Chromium was found: `node tools/setupBrowser.js` fetches one, or CHROMIUM names yours.',
  );
}

function launchOptions() {
  const executablePath = findBrowser();
  return {
    executablePath,
    env: { ...process.env, ...unpackedEnv(executablePath) },
    args: ['--disable-gpu', '--disable-background-networking', '--disable-component-update'],
  };
}

module.exports = { lookForBrowser, findBrowser, launchOptions };
