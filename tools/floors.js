// The lint rule `house/floors`: who may import whom inside src.
const path = require('node:path');

// Imports only go down this list.
const floors = [
  'app',
  'shells',
  'features',
  'patterns',
  'ui',
  'session',
  'network',
  'store',
  'platform',
  'config',
  'assets',
];

// Packages with native code behind them that draw or move things, and are the same in the browser.
const everywhere =
  /^react-native$|^react-native-(svg|gesture-handler|reanimated|safe-area-context)$|^@react-navigation\//;
const native = /^(expo|react-native|@expo|@react-native)/;

const src = path.join(__dirname, '..', 'src');

/**
 * Answers the message for a forbidden import, or undefined when it may stand.
 */
function complaint(file, target) {
  const [floor, feature] = path.relative(src, file).split(path.sep);
  // A file outside src yields '..' here, which is no floor, so the rule leaves it alone.
  if (!floors.includes(floor)) return;
  const outside = /\.test\.tsx?$/.test(file) ? undefined : 'Only tests reach outside src.';
  if (target.startsWith('@testing/')) return outside;
  if (!/^(\.|@\/)/.test(target)) {
    if (floor === 'platform' || everywhere.test(target) || !native.test(target)) return;
    return `Only src/platform imports native packages: give '${target}' a door there.`;
  }
  const resolved = target.startsWith('@/')
    ? path.join(src, target.slice(2))
    : path.resolve(path.dirname(file), target);
  // '@/features/people/Picker' splits into 'features', 'people' and ['Picker'].
  const [toFloor, toFeature, ...inside] = path.relative(src, resolved).split(path.sep);
  if (toFloor === '..') return outside;
  // A folder missing from the list has index -1, below every floor, so '@/utils/misc' is refused
  // from anywhere. Equal indexes pass: a floor may import itself.
  if (floors.indexOf(toFloor) < floors.indexOf(floor)) {
    return `Imports only go down: src/${floor} knows nothing of '${toFloor}'.`;
  }
  const foreign = toFloor === 'features' && !(floor === 'features' && feature === toFeature);
  if (foreign && floor !== 'app' && inside.join('/') !== 'public') {
    return `Import another feature by its public file: '@/features/${toFeature}/public'.`;
  }
}

const floorsRule = {
  create(context) {
    // `export const a = 1` has a null source and `import(name)` no string value; both are passed
    // over.
    const check = ({ source }) => {
      if (typeof source?.value !== 'string') return;
      const message = complaint(context.filename, source.value);
      if (message) context.report({ node: source, message });
    };
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      CallExpression: ({ callee, arguments: [source] }) =>
        callee.name === 'require' && check({ source }),
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
    };
  },
};

module.exports = { meta: { name: 'house' }, rules: { floors: floorsRule } };
