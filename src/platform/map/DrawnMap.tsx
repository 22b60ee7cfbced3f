/*
 * Draws the map with Google's native view, with an optional circle and track and one marker for
 * each pin. The region serves only as the initial one, so a later change of it does not move the
 * map, while pins, circle and track follow their props.
 */
import { StyleSheet } from 'react-native';
import MapView, { Circle, Marker, Polyline, PROVIDER_GOOGLE } from 'react-native-maps';
import { TRACK, type MapProps } from './types';

export function DrawnMap({ region, pins, circle, track, maxZoom, ...shows }: MapProps) {
  // A pin's key joins its place in the list and its colour: "0 red" turning "0 blue" makes React
  // mount a new marker.
  return (
    <MapView
      provider={PROVIDER_GOOGLE}
      initialRegion={region}
      maxZoomLevel={maxZoom}
      showsUserLocation={shows.showsUser}
      showsTraffic={shows.showsTraffic}
      showsCompass
      showsBuildings
      loadingEnabled
      style={StyleSheet.absoluteFill}
    >
      {circle && (
        <Circle
          center={circle.centre}
          radius={circle.radius}
          strokeWidth={circle.outline}
          strokeColor={circle.colour}
          fillColor={circle.fill}
        />
      )}
      {track && (
        <Polyline
          coordinates={[...track.points]}
          strokeColor={TRACK.colour}
          strokeWidth={TRACK.width}
          lineDashPattern={track.dashes}
          lineCap="round"
          lineJoin="round"
          geodesic
        />
      )}
      {pins.map(({ title, colour = 'red', latitude, longitude }, at) => (
        // Android does not repaint a pin whose colour changes.
        <Marker
          key={`${at} ${colour}`}
          coordinate={{ latitude, longitude }}
          title={title}
          pinColor={colour}
        />
      ))}
    </MapView>
  );
}
