import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colleagues } from '@/patterns/colleagues/Colleagues';
import { useHost } from '@/patterns/colleagues/host';
import { RecordList } from '@/patterns/lists/RecordList';
import { COLORS } from '@/ui/theme';

type ListProps<Row> = ComponentProps<typeof RecordList<Row>>;

type Props<Row> = ListProps<Row> &
  Pick<ComponentProps<typeof Colleagues>, 'afterMark' | 'stripEnd'> & {
    sharesCards?: boolean;
  };

const meetMe = { wait: 'unchanged', timeOf: 'screen' } as const;

/** The screen of every directory: colleagues with their actions, and no word about an empty list. */
export function ColleagueList<Row>({ afterMark, stripEnd, sharesCards, ...list }: Props<Row>) {
  const card = sharesCards ? { message: 'Virtual Card' } : undefined;
  return (
    <View style={styles.screen}>
      <Colleagues card={card} meetMe={meetMe} stripEnd={stripEnd} afterMark={afterMark}>
        <Rows {...list} />
      </Colleagues>
    </View>
  );
}

/** The switch board is waited for in the same way as the list. */
function Rows<Row>({ list, ...others }: ListProps<Row>) {
  const { awaitsLinks } = useHost();
  const busy = list.busy || awaitsLinks;
  return <RecordList look="lines" empty={{ from: 'never' }} list={{ ...list, busy }} {...others} />;
}

/** A row over its divider. */
export const Ruled = ({ children }: { children: ReactNode }) => (
  <View style={styles.ruled}>{children}</View>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  ruled: {
    marginHorizontal: 8,
    paddingVertical: 4,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.iconGrayBackground,
  },
});
