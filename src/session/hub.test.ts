/*
 * Runs the shared listening line and the single calls against one fake connection, which the spied
 * `build` hands out, so no socket opens. The line is module state and outlasts a test: whoever
 * listens has to stop before the test ends, or the next one finds the line open.
 */
import { HubConnectionBuilder, type HubConnection } from '@microsoft/signalr';
import { callHub, listenToHub } from './hub';

const hub = {
  start: jest.fn(),
  stop: jest.fn(),
  on: jest.fn(),
  invoke: jest.fn(),
  off() {},
  onreconnected() {},
};
const build = jest.spyOn(HubConnectionBuilder.prototype, 'build');
const catchUp = jest.fn();

const listen = (event: string) => listenToHub({ event, hear() {}, catchUp });

beforeEach(() => {
  // The reset also wipes what `build` returns, so the fake has to be set again after it.
  jest.useFakeTimers().resetAllMocks();
  build.mockReturnValue(hub as unknown as HubConnection);
});

test('all listeners share one connection, which closes with the last', async () => {
  const stopFirst = listen('first');
  await jest.runAllTimersAsync();
  const stopSecond = listen('second');
  expect(hub.on.mock.calls.map(([event]) => event)).toEqual(['first', 'second']);
  expect(hub.start).toHaveBeenCalledTimes(1);

  stopFirst();
  expect(hub.stop).not.toHaveBeenCalled();
  stopSecond();
  expect(hub.stop).toHaveBeenCalledTimes(1);
});

test('a failed start is tried again, and what was missed is fetched', async () => {
  hub.start.mockRejectedValueOnce(new Error('No line'));
  const stop = listen('count');
  await jest.runAllTimersAsync();
  // The retry comes after 1000 * 2 ** 0 = 1000 ms, and catches up because one failure precedes it.
  expect([hub.start.mock.calls.length, catchUp.mock.calls.length]).toEqual([2, 1]);
  stop();
});

test('nothing goes on trying for a user who has left', async () => {
  hub.start.mockRejectedValue(new Error('No line'));
  const stop = listen('count');
  // Lets the first start fail and leaves its retry waiting. Running all timers would never end, as
  // every start fails.
  await jest.advanceTimersByTimeAsync(0);
  stop();
  expect(jest.getTimerCount()).toBe(0);
});

test('a call ends its connection, whether it is answered or fails', async () => {
  hub.invoke.mockResolvedValueOnce('Success').mockRejectedValueOnce(new Error('No such method'));
  const answers = [await callHub('Claim', {}).answer, await callHub('Claim', {}).answer];
  expect(answers).toEqual(['Success', undefined]);
  expect(hub.stop).toHaveBeenCalledTimes(2);
});

test('a call that is called off while it connects is never made', async () => {
  const call = callHub('Claim', {});
  // In time, since `callHub` builds the connection before it starts it.
  hub.start.mockImplementation(async () => call.callOff());
  await call.answer;
  expect(hub.invoke).not.toHaveBeenCalled();
});
