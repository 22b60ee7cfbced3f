import type { Device } from './types';

// Outside both stores: like a phone's own id, it outlives a sign-out.
const KEY = 'device.id';

function ownId() {
  const id = localStorage.getItem(KEY) ?? Math.random().toString(16).slice(2);
  localStorage.setItem(KEY, id);
  return id;
}

export const device: Device = { id: ownId(), name: 'Browser', systemVersion: 'web' };
