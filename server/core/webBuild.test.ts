/*
 * Starts a sandbox on a throwaway web build and asks it over HTTP for paths inside and outside the
 * build folder. The key file lies beside that folder, so a path that climbs one level out would
 * find real text to return.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import http from 'node:http';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { text } from 'node:stream/consumers';
import { startSandbox, type Sandbox } from '../sandbox';

const place = mkdtempSync(path.join(tmpdir(), 'web-build-'));
const build = path.join(place, 'dist');
mkdirSync(build);
writeFileSync(path.join(build, 'index.html'), 'the app');
writeFileSync(path.join(build, 'app.js'), 'its code');
writeFileSync(path.join(place, 'key.txt'), 'a secret');
let sandbox: Sandbox;
beforeAll(async () => void (sandbox = await startSandbox({ webBuild: build })));
afterAll(() => {
  sandbox.stop();
  rmSync(place, { recursive: true });
});

/** As it stands: `fetch` would tidy the path first. */
const ask = (port: string, address: string) =>
  new Promise<string>((answer, fail) =>
    http.get({ port, path: address }, (reply) => void text(reply).then(answer)).on('error', fail),
  );

test('the web build serves its own files, and nothing outside its folder', async () => {
  const { port } = new URL(sandbox.url);
  // Three ways to climb out: bare dots, slashes hidden as "%2f", and a whole URL in place of a
  // path.
  const outside = ['/../key.txt', '/x/..%2f..%2fkey.txt', 'http://x/../../../key.txt'];
  const answers = await Promise.all(
    ['/app.js', '/orders/7', ...outside].map((address) => ask(port, address)),
  );
  // "/orders/7" names no file in the build and gets index.html, while the three outside paths get
  // an empty body.
  expect(answers).toEqual(['its code', 'the app', '', '', '']);
});
