import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { Rule } from '@/ui/Lines';
import type { AssignableLocationRow } from './operations';

type Props = {
  offices: AssignableLocationRow[];
  line: (office: AssignableLocationRow) => ReactElement;
};

/** Every office of the account, which can be hundreds. It scrolls by itself, inside its box. */
export const OfficeList = ({ offices, line }: Props) => (
  <CustomFlatList
    data={offices}
    isShort
    RenderItems={({ item, index }) => (
      <View>
        {index > 0 && <Rule />}
        {line(item)}
      </View>
    )}
    contentContainerStyle={styles.lines}
  />
);

const styles = StyleSheet.create({ lines: { paddingHorizontal: 16, paddingVertical: 2 } });
