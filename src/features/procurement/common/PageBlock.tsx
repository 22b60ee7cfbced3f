import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Band } from '@/ui/Band';

/** A block of a document's page, set off from the one before. */
export const PageBlock = ({ children }: { children: ReactNode }) => (
  <>
    <Band />
    <View style={styles.block}>{children}</View>
  </>
);

const styles = StyleSheet.create({ block: { gap: 8, padding: 16 } });
