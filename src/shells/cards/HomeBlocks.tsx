import { useState, type ComponentProps, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Page } from '@/patterns/Page';
import { useUser } from '@/session/useUser';
import type { UserInfo } from '@/store/models/user';
import { COLORS } from '@/ui/theme';
import { DashboardProvider } from './dashboard';
import { Pulled } from './pull';

/** A card, or a card with the users who see it. What it shows it loads itself, or is `fed`. */
export type Block = ComponentType | { Card: ComponentType; when: (user: UserInfo) => boolean };

export type FrameProps = ComponentProps<typeof Page>;

type Props = {
  /** The screen's `Page`, with its app bar. */
  Frame: ComponentType<FrameProps>;
  blocks: readonly Block[];
};

/** A landing screen: cards one under the other. No answer redraws more than those that show it. */
export function HomeBlocks({ Frame, blocks }: Props) {
  const user = useUser();
  return (
    <PulledPage Frame={Frame}>
      <View style={styles.band} />
      <DashboardProvider>
        <View style={styles.blocks}>
          {blocks.map((block, at) => {
            const { Card, when } = 'when' in block ? block : { Card: block, when: () => true };
            return when(user) && <Card key={at} />;
          })}
        </View>
      </DashboardProvider>
    </PulledPage>
  );
}

function PulledPage({ Frame, children }: Pick<Props, 'Frame'> & { children: ReactNode }) {
  const [refreshing, setRefresh] = useState(false);
  const [reloads] = useState(() => new Set<() => unknown>());
  return (
    <Frame
      style={styles.page}
      refreshing={refreshing}
      setRefresh={setRefresh}
      apiCall={() => reloads.forEach((reload) => reload())}
    >
      <Pulled value={reloads}>{children}</Pulled>
    </Frame>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.bar },
  // The app bar's green runs on behind the first card.
  band: {
    height: 64,
    marginBottom: -62,
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
    backgroundColor: COLORS.primary,
  },
  blocks: { gap: 12, paddingHorizontal: 12 },
});
