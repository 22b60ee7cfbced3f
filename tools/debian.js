// Debian's packages without installing them: each, with whatever it needs and the machine lacks, is
// unpacked into a folder of the user's cache. That takes no root and leaves the system as it is.
const { execFileSync } = require('node:child_process');
const fs = require('node:fs');
const os = require('node:os');
const path = require('node:path');

const cache = path.join(
  process.env.XDG_CACHE_HOME || path.join(os.homedir(), '.cache'),
  'quillmoran',
);
const browser = path.join(cache, 'browser');
const fonts = path.join(cache, 'fonts');

const unpackedBrowser = path.join(browser, 'usr/lib/chromium/chromium-headless-shell');
const fontSettings = path.join(fonts, 'fonts.conf');

const isDebian = () => fs.existsSync('/etc/debian_version');

const hasBengaliFonts = () =>
  ['/', fonts].some((root) =>
    fs.existsSync(path.join(root, 'usr/share/fonts/truetype/noto/NotoSansBengali-Regular.ttf')),
  );

const run = (command, ...args) =>
  execFileSync(command, args, { stdio: ['ignore', 'ignore', 'inherit'] });

/** The folder appears whole or not at all, also when two checkouts ask for it at once. */
function unpack(folder, packages, files = {}) {
  fs.mkdirSync(cache, { recursive: true });
  const work = fs.mkdtempSync(path.join(cache, 'fetching-'));
  const [lists, archives, root] = ['lists', 'archives', 'root'].map((one) => path.join(work, one));
  const options = [
    `Dir::Cache=${work}`,
    `Dir::Cache::Archives=${archives}`,
    `Dir::State::Lists=${lists}`,
    `APT::Sandbox::User=${os.userInfo().username}`, // apt's own user may not enter a home folder
    'Debug::NoLocking=1',
    'Acquire::Retries=3',
  ];
  const apt = (...args) => run('apt-get', '-qq', ...options.flatMap((one) => ['-o', one]), ...args);

  try {
    for (const one of [lists, archives]) fs.mkdirSync(`${one}/partial`, { recursive: true });
    try {
      apt('update');
    } catch {
      // The source that failed may be somebody else's. If it was Debian's, the next step fails too.
    }
    apt('install', '--download-only', '--reinstall', '--no-install-recommends', ...packages);
    for (const file of fs.readdirSync(archives).filter((name) => name.endsWith('.deb'))) {
      run('dpkg-deb', '--extract', path.join(archives, file), root);
    }
    for (const [name, text] of Object.entries(files)) fs.writeFileSync(path.join(root, name), text);
    if (!fs.existsSync(folder)) fs.renameSync(root, folder);
  } finally {
    fs.rmSync(work, { recursive: true, force: true });
  }
}

const unpackBrowser = () => unpack(browser, ['chromium-headless-shell', 'chromium-common']);

// The three rules say which font "sans-serif" is, on a machine that has no settings of its own.
const FONT_SETTINGS = `<fontconfig>
  <include ignore_missing="yes">/etc/fonts/fonts.conf</include>
  <include>${fonts}/usr/share/fontconfig/conf.avail/45-latin.conf</include>
  <include>${fonts}/usr/share/fontconfig/conf.avail/49-sansserif.conf</include>
  <include>${fonts}/usr/share/fontconfig/conf.avail/60-latin.conf</include>
  <dir>${fonts}/usr/share/fonts</dir>
  <cachedir>${fonts}/cache</cachedir>
</fontconfig>
`;

const unpackFonts = () =>
  unpack(fonts, ['fonts-noto-core', 'fontconfig-config'], { 'fonts.conf': FONT_SETTINGS });

function libraryFolders() {
  const libraries = fs
    .readdirSync(browser, { recursive: true })
    .filter((file) => /^(usr\/)?lib\/.*\.so(\.|$)/.test(file));
  return [...new Set(libraries.map((file) => path.join(browser, path.dirname(file))))];
}

/** The variables by which this browser finds what was unpacked. */
const unpackedEnv = (executable) => ({
  ...(executable === unpackedBrowser && { LD_LIBRARY_PATH: libraryFolders().join(':') }),
  ...(fs.existsSync(fontSettings) && { FONTCONFIG_FILE: fontSettings }),
});

module.exports = {
  cache,
  isDebian,
  hasBengaliFonts,
  unpackBrowser,
  unpackFonts,
  unpackedBrowser,
  unpackedEnv,
};
