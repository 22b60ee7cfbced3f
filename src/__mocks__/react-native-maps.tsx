import type { ReactNode } from 'react';

// A test reads what is drawn with `mapOnView` of `testing/phone.ts`.
export default function MapView({ children }: { children: ReactNode }) {
  return children;
}
export const Marker = () => null;
export const Circle = () => null;
export const Polyline = () => null;
export const PROVIDER_GOOGLE = 'google';
