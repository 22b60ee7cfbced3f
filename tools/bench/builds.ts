import { node } from './node';

const built = new Map<string, Promise<string>>();

/** Builds once for the whole bench, into a folder that neither `npm start` nor the tests use. */
function build(name: string, ...options: string[]) {
  const folder = `dist-bench/${name}`;
  const command = ['tools/expo.js', 'export', '--output-dir', folder, ...options];
  const building = built.get(name) ?? node(...command).then(() => folder);
  built.set(name, building);
  return building;
}

export const webBuild = () => build('web', '--platform', 'web');
export const androidBytecode = () => build('android', '--platform', 'android');
export const androidScript = () => build('android-js', '--platform', 'android', '--no-bytecode');
