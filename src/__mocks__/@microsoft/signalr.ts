// The real client cannot connect from Jest's React Native surroundings, and would try for ever.
// This one connects at once and hears nothing; journeys meet the real hub.
export const LogLevel = {};

export class HubConnectionBuilder {
  withUrl = () => this;
  withAutomaticReconnect = () => this;
  configureLogging = () => this;

  build() {
    return { async start() {}, async stop() {}, on() {}, off() {}, onreconnected() {} };
  }
}
