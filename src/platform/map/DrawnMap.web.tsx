/*
 * Draws the map with Leaflet, which keeps its own elements inside a single div that React leaves
 * alone. One effect opens the map as soon as that div has a size and removes it on unmount.
 * Storing the map in state then runs the second effect, which lays pins, circle and track over it
 * and replaces them whenever one of these props changes.
 */
import * as L from 'leaflet';
import { useEffect, useRef, useState } from 'react';
import { mapTilesURL } from '@/config';
import { element } from '../element.web';
import type { Point } from '../position/types';
import { TRACK, type MapProps, type Pin } from './types';

// The part of Leaflet's style sheet that is used. Imported, all of it would load with the first page.
const STYLE = `
.leaflet-container { overflow: hidden; touch-action: none; cursor: grab; outline-offset: -2px }
.leaflet-pane, .leaflet-pane > svg, .leaflet-layer, .leaflet-tile-container, .leaflet-tile,
.leaflet-marker-icon, .leaflet-tooltip { position: absolute; left: 0; top: 0; user-select: none }
.leaflet-tile { visibility: hidden; pointer-events: none }
.leaflet-tile-loaded { visibility: inherit }
.leaflet-zoom-animated { transform-origin: 0 0 }
.leaflet-tile-pane { z-index: 200 }
.leaflet-overlay-pane { z-index: 400; pointer-events: none }
.leaflet-marker-pane { z-index: 600 }
.leaflet-tooltip-pane { z-index: 650 }
.leaflet-tooltip { padding: 4px 8px; border-radius: 6px; background: #fff; white-space: nowrap;
  font: 13px system-ui, sans-serif; box-shadow: 0 1px 4px #0005 }`;

const PAINT = { red: '#EA4335', blue: '#2962FF' };
/**
 * Beyond this zoom no deeper tiles are asked for: at 21, those of 19 are enlarged.
 */
const DEEPEST_TILES = 19;

const placeOf = ({ latitude, longitude }: Point) => L.latLng(latitude, longitude);

function markerOf({ title, colour = 'red', ...point }: Pin) {
  // The anchor is the middle of the bottom edge, so the pin's tip marks the point.
  const icon = L.divIcon({
    className: '',
    iconSize: [26, 36],
    iconAnchor: [13, 36],
    html: `<svg role="img" aria-label="${colour} pin" width="26" height="36" viewBox="0 0 26 36">
      <path d="M13 1a12 12 0 0 0-12 12c0 9 12 22 12 22s12-13 12-22A12 12 0 0 0 13 1z"
        fill="${PAINT[colour]}" stroke="#fff" stroke-width="1.5"/>
      <circle cx="13" cy="13" r="4.5" fill="#fff"/></svg>`,
  });
  const marker = L.marker(placeOf(point), { icon, title, keyboard: false });
  // As an element: Leaflet takes a text for HTML.
  const words = element('span', {}, title ?? '');
  // The offset counts from the pin's tip: 40 pixels up clears its height of 36.
  return title ? marker.bindTooltip(words, { direction: 'top', offset: [0, -40] }) : marker;
}

function shapesOf({ pins, circle, track }: Pick<MapProps, 'pins' | 'circle' | 'track'>) {
  const shapes: L.Layer[] = pins.map(markerOf);
  if (circle) {
    const { centre, radius, outline: weight, colour: color, fill: fillColor } = circle;
    // Leaflet would otherwise thin the fill to a fifth; at 1, the colour's own transparency
    // decides.
    shapes.push(L.circle(placeOf(centre), { radius, weight, color, fillColor, fillOpacity: 1 }));
  }
  if (track) {
    // Strokes of 0.2 with Leaflet's round caps look like dots. The lengths in `dashes` are not
    // used here, only whether there are any.
    const dashArray = track.dashes && '0.2 6';
    const line = { color: TRACK.colour, weight: TRACK.width, dashArray };
    shapes.push(L.polyline(track.points.map(placeOf), line));
  }
  return L.layerGroup(shapes);
}

function openMap(place: HTMLElement, { region, maxZoom = DEEPEST_TILES }: MapProps) {
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
  const map = L.map(place, {
    maxZoom,
    zoomControl: false,
    attributionControl: false,
    // Its animations run on after the map is gone, and then throw.
    zoomAnimation: false,
    fadeAnimation: false,
  });
  L.tileLayer(mapTilesURL, { maxZoom, maxNativeZoom: DEEPEST_TILES }).addTo(map);
  // Half the span lies on each side: latitude 50 with a delta of 0.2 reaches from 49.9 to 50.1.
  return map.fitBounds([
    [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
    [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
  ]);
}

export function DrawnMap(props: MapProps) {
  const { pins, circle, track } = props;
  const place = useRef<HTMLDivElement>(null);
  // Kept from the first render, so that new props do not close the map and open it again.
  const [first] = useState(props);
  const [map, setMap] = useState<L.Map>();

  useEffect(() => {
    // The observer outlives the render that made it and would not see the new state, so this
    // variable tells it whether the map is open.
    let opened: L.Map | undefined;
    // Under a covered screen the place has no size, from which no first view can be worked out.
    const sizes = new ResizeObserver(([entry]) => {
      if (!place.current || entry?.contentRect.width === 0) return;
      if (opened) opened.invalidateSize();
      else setMap((opened = openMap(place.current, first)));
    });
    if (place.current) sizes.observe(place.current);
    return () => {
      // Disconnected first, so that no late change of size reaches a removed map.
      sizes.disconnect();
      opened?.remove();
    };
  }, [first]);

  useEffect(() => {
    // Until the map is open there is nothing to draw on. The group is rebuilt as a whole, so a
    // parent that passes a new array at each render has its shapes redrawn each time.
    const shapes = map && shapesOf({ pins, circle, track }).addTo(map);
    return () => void shapes?.remove();
  }, [map, pins, circle, track]);

  return (
    <>
      <style>{STYLE}</style>
      <div ref={place} style={{ position: 'absolute', inset: 0, zIndex: 0 }} />
    </>
  );
}
