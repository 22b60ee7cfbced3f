import type { ReactNode } from 'react';

// A test finds them with `screen.UNSAFE_getAllByType(Marker)`, and reads their properties.
export default function MapView({ children }: { children: ReactNode }) {
  return children;
}
export const Marker = () => null;
export const Circle = () => null;
export const Polyline = () => null;
export const PROVIDER_GOOGLE = 'google';
