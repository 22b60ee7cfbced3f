// The real client cannot connect from Jest's React Native surroundings, and would try for ever.
// This one connects at once, to the hub of `testing/hub.ts`; journeys meet the real one.
import { hub, type Hearer } from '@testing/hub';

export const LogLevel = {};

export class HubConnectionBuilder {
  withUrl = () => this;
  withAutomaticReconnect = () => this;
  configureLogging = () => this;

  build() {
    const line = new Map<string, Hearer>();
    return {
      start: async () => void hub.lines.add(line),
      stop: async () => void hub.lines.delete(line),
      on: (event: string, hear: Hearer) => line.set(event, hear),
      off: (event: string) => line.delete(event),
      invoke: (method: string, argument: unknown) => hub.invoked(method, argument),
      onreconnected() {},
    };
  }
}
