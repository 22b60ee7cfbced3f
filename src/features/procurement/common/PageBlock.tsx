import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Band } from '@/ui/Band';

type Props = {
  /** Between what stands in it. */
  gap?: number;
  children: ReactNode;
};

/** A block of a document's page, set off from the one before. */
export const PageBlock = ({ gap = 8, children }: Props) => (
  <>
    <Band />
    <View style={[styles.block, { gap }]}>{children}</View>
  </>
);

const styles = StyleSheet.create({ block: { padding: 16 } });
