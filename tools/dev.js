// The sandbox and the bundler side by side; one address, and the page reloads while you edit.
const { spawn } = require('node:child_process');

const METRO_PORT = process.env.METRO_PORT ?? '8081';
const env = { ...process.env, METRO_PORT };
const node = (args, stdin) =>
  spawn(process.execPath, args, { env, stdio: [stdin, 'inherit', 'inherit'] });

const running = [
  node([require.resolve('tsx/cli'), 'watch', '--clear-screen=false', 'server/main.ts'], 'ignore'),
  node(['tools/expo.js', 'start', '--localhost', '--port', METRO_PORT], 'inherit'), // the keys are Expo's
];

const stop = () => running.forEach((one) => one.kill());
process.on('SIGTERM', stop);
for (const one of running) {
  one.on('exit', (code) => {
    process.exitCode ||= code ?? 0;
    stop();
  });
}
