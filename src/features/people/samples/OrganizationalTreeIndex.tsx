/*
 * Draws a fixed organization chart under two tabs. The only state is the chosen tab: 'MY TEAM'
 * shows one line of text, and any other value shows the chart. The chart repeats the same `Entry`
 * for the manager, for the indented rows and for the row below them.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Page } from '@/patterns/Page';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { PersonRow } from '@/ui/PersonRow';
import { Tabs } from '@/ui/Tabs';
import { COLORS } from '@/ui/theme';

const TABS = ['ORGANOGRAM', 'MY TEAM'];

/**
 * Gives seven rows with the keys 0 to 6. The index will do as a key because the rows are neither
 * reordered nor removed.
 */
const CHILDREN = 7;

/** A layout with sample content. Nothing opens it. */
export function OrganizationalTreeIndex() {
  // Has to equal an entry of TABS letter for letter, as the tab strip and the test for 'MY TEAM'
  // work on the label itself.
  const [tab, setTab] = useState('ORGANOGRAM');
  return (
    <Page title="Organizational Tree" isScrollView={false}>
      <Tabs look="line" of={TABS} value={tab} onChange={setTab} isEven />
      <ScrollView contentContainerStyle={styles.page}>
        {tab === 'MY TEAM' ? (
          <CustomTextNew text="My team design here " />
        ) : (
          <>
            <CustomTextNew
              text="Managers"
              role="heading"
              txtSize={16}
              txtWeight="600"
              padBottom={8}
            />
            <Entry />
            <View style={styles.children}>
              <View style={styles.dashes} />
              {Array.from({ length: CHILDREN }, (_, at) => (
                <View key={at} style={styles.child}>
                  <View style={styles.dot} />
                  <Icon name="arrow-right" color={COLORS.primary} />
                  <Entry />
                </View>
              ))}
            </View>
            <Entry />
          </>
        )}
      </ScrollView>
    </Page>
  );
}

const Entry = () => (
  <PersonRow
    name="Anika Rahman"
    lines={['Senior Executive']}
    photoStyle={styles.photo}
    style={styles.entry}
  />
);

/**
 * The dashed box has no width of its own, so its two 1-wide borders cover 3 to 5, and its middle,
 * 4, is the middle of the 8-wide dot. With the margin of 19 that makes 23, half of the 46-wide
 * photo.
 */
const styles = StyleSheet.create({
  page: { padding: 16 },
  entry: { flexGrow: 1, flexShrink: 1, paddingVertical: 8 },
  photo: { width: 46, height: 46, borderWidth: 2, borderColor: COLORS.primary, borderRadius: 23 },
  children: { marginLeft: 19 },
  // Android dashes only a border that goes all the way round.
  dashes: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 3,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: COLORS.lightGray,
  },
  child: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: COLORS.primary },
});
