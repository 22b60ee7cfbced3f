import type { ServerResponse } from 'node:http';

type Message = Record<string, string>;

/** The push service. A phone is a push token; in the browser it listens on an event stream. */
export function createPhones() {
  const lines = new Map<ServerResponse, string>();
  let sent: { token: string; message: Message; isDelivered: boolean }[] = [];

  // As the real service does, it keeps a message until the phone is on again.
  function deliver() {
    for (const one of sent.filter(({ isDelivered }) => !isDelivered)) {
      for (const [line, token] of lines) {
        if (token !== one.token) continue;
        line.write(`data: ${JSON.stringify(one.message)}\n\n`);
        one.isDelivered = true;
      }
    }
  }

  return {
    listen(token: string, line: ServerResponse) {
      line.writeHead(200, { 'Content-Type': 'text/event-stream' }).flushHeaders();
      lines.set(line, token);
      line.on('close', () => lines.delete(line));
      deliver();
    },
    push: (token: string, message: Message) => {
      sent.push({ token, message, isDelivered: false });
      deliver();
    },
    isListening: (token: string) => [...lines.values()].includes(token),
    messagesOf: (token: string) =>
      sent.filter((one) => one.token === token).map(({ message }) => message),
    forget: () => void (sent = []),
  };
}

export type Phones = ReturnType<typeof createPhones>;
