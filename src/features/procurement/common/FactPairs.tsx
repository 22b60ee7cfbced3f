import { StyleSheet, View } from 'react-native';
import { Facts, type Fact } from '@/ui/Facts';

/** Short facts, two on a line, or one that takes the whole of it. */
export const FactPairs = ({ of }: { of: readonly (readonly Fact[])[] }) => (
  <View>
    {of.map((pair, at) => (
      <View key={at} style={styles.pair}>
        {pair.map((fact) => (
          <View key={fact.label} style={[styles.half, fact.icon !== undefined && styles.withIcon]}>
            <Facts facts={[fact]} />
          </View>
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 12 },
  half: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  withIcon: { flexBasis: 54 }, // so that the texts of both get the same room
});
