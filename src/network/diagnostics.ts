import { isRecord } from './answers';
import type { Call, WireRequest } from './buildRequest';
import type { Reading } from './readReply';

// The console gets outlines, never values. No list of secret fields could do: a one-time code comes
// as a plain `message`. A ciphertext stays out too, since every copy of the app holds its key.

export type Diagnostics = {
  /** Outlines the request on the console. */
  isConsoleParams?: boolean;
  /** Outlines the answer. */
  isConsole?: boolean;
  /** Tells how much ciphertext query and body travel as. */
  isEncrypted?: boolean;
};

export function reportRequest(call: Call, request: WireRequest) {
  const wanted = call.diagnostics;
  if (!wanted) return;
  const [place, query] = request.address.split('?');
  if (wanted.isConsoleParams) {
    const fields = { query: outlineOf(call.query), body: outlineOf(call.body) };
    write('api_params/payload ==>', { method: call.method, address: place, ...fields });
  }
  if (!wanted.isEncrypted || !request.isEnciphered) return;
  if (query) write('Encypted_Params for==>', { address: place, length: query.length });
  if (request.body)
    write('Encypted_Payload for==>', { address: place, length: request.body.length });
}

export function reportReading({ diagnostics }: Call, reading: Reading) {
  if (!diagnostics?.isConsole) return;
  const label = reading.is === 'success' ? 'api_response ==>' : 'error_response ==>';
  write(label, reading.is === 'nothing' ? reading.is : outlineOf(reading.body));
}

/** A fault in the app's own code. An error's message can quote a value, so only its name is told. */
export function reportFault(path: string, fault: unknown) {
  console.warn('A call broke off:', path.split('?')[0], fault instanceof Error ? fault.name : '');
}

const write = (label: string, facts: unknown) => console.log(label, JSON.stringify(facts, null, 2));

/** Field names and kinds of values; a list is shown by its first entry. */
function outlineOf(value: unknown): unknown {
  if (Array.isArray(value)) return value.slice(0, 1).map(outlineOf);
  if (!isRecord(value)) return value === null || value === undefined ? value : typeof value;
  return Object.fromEntries(Object.entries(value).map(([name, held]) => [name, outlineOf(held)]));
}
