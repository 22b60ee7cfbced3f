import { View } from 'react-native';

/** A legend's spot of colour. Without a colour it only keeps its room. */
export const Dot = ({ colour, size = 10 }: { colour: string | undefined; size?: number }) => (
  <View style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: colour }} />
);
