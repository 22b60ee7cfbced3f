import { StyleSheet, View } from 'react-native';
import { COLORS } from './theme';

/** The grey strip between two blocks of a page. */
export const Band = () => <View style={styles.band} />;

const styles = StyleSheet.create({ band: { height: 8, backgroundColor: COLORS.bar } });
