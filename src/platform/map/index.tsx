import { useEffect, useState, type ComponentType } from 'react';
import type { MapProps } from './types';

/** Fills its parent. The map's package is heavy, and is read only when the first one is shown. */
export function MapView(map: MapProps) {
  const [code, setCode] = useState<{ DrawnMap: ComponentType<MapProps> }>();
  useEffect(() => {
    // Where it does not arrive the place stays empty, and the next map asks for it again.
    import('./DrawnMap').then(setCode, () => {});
  }, []);
  return code ? <code.DrawnMap {...map} /> : null;
}
