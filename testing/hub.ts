import { act } from '@testing-library/react-native';

export type Hearer = (payload: unknown) => void;

const fresh = () => ({
  /** The open connections, each with the events that it listens for. */
  lines: new Set<Map<string, Hearer>>(),
  /** Answers every method. */
  invoked: jest.fn<Promise<unknown>, [method: string, argument: unknown]>(),
});

/** The realtime hub under Jest; as new for each test. */
export const hub = fresh();

export const resetHub = () => void Object.assign(hub, fresh());

export const hubSends = (event: string, payload: unknown) =>
  act(async () => hub.lines.forEach((line) => line.get(event)?.(payload)));
