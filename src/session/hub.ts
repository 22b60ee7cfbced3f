import type { HubConnection } from '@microsoft/signalr';
import { hubURL } from '@/config';
import { clock } from '@/platform/clock';
import { socketsTakeHeaders } from '@/platform/requestHeaders';
import { rootStore } from '@/store/RootStore';

type Listener = {
  event: string;
  hear: (payload: unknown) => void;
  /** The line is back; whatever was sent while it was lost has been missed. */
  catchUp: () => void;
};

const listeners = new Set<Listener>();
let line: { hub?: HubConnection; close: () => void } | undefined;

/**
 * Listens on the one connection to the realtime hub, which is open while anybody listens. Signing
 * out closes every screen, and so the connection. Answers a function that stops listening.
 */
export function listenToHub(listener: Listener) {
  listeners.add(listener);
  line ??= openLine();
  line.hub?.on(listener.event, listener.hear);

  return () => {
    listeners.delete(listener);
    line?.hub?.off(listener.event, listener.hear);
    if (listeners.size > 0) return;
    line?.close();
    line = undefined;
  };
}

/**
 * Calls a method on a connection of its own, which ends with the answer: the listeners' line may
 * be in a long pause. `answer` is nothing after any failure, and once the call is called off.
 */
export function callHub(method: string, argument: object, isStillWanted = () => true) {
  let isOff = false;
  let hub: HubConnection | undefined;

  function callOff() {
    isOff = true;
    void hub?.stop();
  }

  async function call() {
    hub = await buildConnection();
    if (!isOff) await hub.start();
    return isOff || !isStillWanted() ? undefined : hub.invoke<unknown>(method, argument);
  }

  const answer = call().catch(() => undefined);
  return { answer: answer.finally(callOff), callOff };
}

/** Never gives up: a bus can be out of reach for an hour. */
const pauseAfter = (failures: number) => Math.min(1000 * 2 ** failures, 30_000);

const catchUp = () => listeners.forEach((listener) => listener.catchUp());

function openLine() {
  let isClosed = false;
  let callOff = () => {};
  const opened: NonNullable<typeof line> = {
    close() {
      isClosed = true;
      callOff();
      void opened.hub?.stop();
    },
  };

  // The client reconnects by itself only once it has been connected.
  async function start(failures: number) {
    try {
      const hub = opened.hub ?? (await buildConnection());
      if (isClosed) return;
      if (!opened.hub) listeners.forEach(({ event, hear }) => hub.on(event, hear));
      opened.hub = hub;
      await hub.start();
      if (failures > 0) catchUp();
    } catch {
      if (!isClosed) callOff = clock.later(pauseAfter(failures), () => void start(failures + 1));
    }
  }

  void start(0);
  return opened;
}

/**
 * Without a header for it, the client writes the token into the socket's address, which a browser
 * prints on its console whenever the socket fails. So a browser sends none; the sandbox asks for none.
 */
const hubToken = () => (socketsTakeHeaders && rootStore.user.token) || '';

async function buildConnection() {
  // Fetched now, to keep it out of the first load.
  const { HubConnectionBuilder, LogLevel } = await import('@microsoft/signalr');
  const hub = new HubConnectionBuilder()
    .withUrl(`${hubURL}/NotificationHub`, { accessTokenFactory: hubToken })
    .withAutomaticReconnect({
      nextRetryDelayInMilliseconds: ({ previousRetryCount }) => pauseAfter(previousRetryCount),
    })
    .configureLogging(LogLevel.None)
    .build();
  hub.onreconnected(catchUp);
  return hub;
}
