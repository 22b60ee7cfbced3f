import {
  memo,
  use,
  useState,
  type ComponentProps,
  type ComponentType,
  type ReactNode,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { Pulled } from '@/patterns/cards/pull';
import type { Page } from '@/patterns/Page';
import { useUser } from '@/session/useUser';
import type { UserInfo } from '@/store/models/user';
import { COLORS } from '@/ui/theme';
import { DashboardProvider, type AskDashboard } from './dashboard';

/** A card, or a card with the users who see it. What it shows it loads itself, or is `fed`. */
export type Block = ComponentType | { Card: ComponentType; when: (user: UserInfo) => boolean };

/** Makes a block of a card that takes settings. */
export const given =
  <Settings extends object>(Card: ComponentType<Settings>, settings: Settings) =>
  () => <Card {...settings} />;

/** `apiCall` has every card ask again. */
export type FrameProps = ComponentProps<typeof Page>;

type Props = {
  /** The screen's `Page`, with its app bar. */
  Frame: ComponentType<FrameProps>;
  ask?: AskDashboard;
  /** Which cards it shows, where it has several sets: each is shown from its top. */
  view?: number;
  children: ReactNode;
};

/** A landing screen: cards one under the other. No answer redraws more than those that show it. */
export function Landing({ Frame, ask, view, children }: Props) {
  const [reloads] = useState(() => new Set<() => unknown>());
  return (
    <Pulled value={reloads}>
      <DashboardProvider ask={ask}>
        <PulledPage Frame={Frame} view={view}>
          <View style={styles.band} />
          <View style={styles.cards}>{children}</View>
        </PulledPage>
      </DashboardProvider>
    </Pulled>
  );
}

export const Blocks = memo(function Blocks({ blocks }: { blocks: readonly Block[] }) {
  const user = useUser();
  return blocks.map((block, at) => {
    const { Card, when } = 'when' in block ? block : { Card: block, when: () => true };
    return when(user) && <Card key={at} />;
  });
});

function PulledPage({ Frame, view, children }: Omit<Props, 'ask'>) {
  const [refreshing, setRefresh] = useState(false);
  const reloads = use(Pulled);
  return (
    <Frame
      bodyKey={view}
      style={styles.page}
      refreshing={refreshing}
      setRefresh={setRefresh}
      apiCall={() => reloads?.forEach((reload) => reload())}
    >
      {children}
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
  cards: { gap: 12, paddingHorizontal: 12 },
});
