import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import type { Answer } from '@/network/answers';
import { LoadedList } from '@/patterns/lists/LoadedList';
import { Reachable } from '@/patterns/loading/outOfReach';
import { useList } from '@/patterns/loading/useLoad';
import { ROOM_FOR_BUTTON } from '../CornerButton';
import type { DocumentInboxRow } from '../records';
import type { Role } from '../useDocumentActions';
import { DocumentRow } from './DocumentRow';

/** One document may stand in the inbox several times. */
const keyOf = (row: DocumentInboxRow, at: number) =>
  `${row.intDocumentId ?? `row ${at}`} ${row.intAutoId}`;

/** The rows of a list, and which of them has its menu open. Every load closes it. */
export function useDocuments(role: Role, ask: () => Promise<Answer<DocumentInboxRow[]>>) {
  const [menuOf, activeDeactiveHandler] = useState<string>();
  const list = useList(
    () => {
      activeDeactiveHandler(undefined);
      return ask();
    },
    { again: [role] },
  );
  const { rows, reload } = list;
  // The row may have gone with an answer that was on its way as the menu opened.
  const menuAt = rows.findIndex((row, at) => keyOf(row, at) === menuOf);
  return {
    role,
    list,
    reload,
    menuAt,
    hasOpenMenu: menuAt >= 0,
    activeDeactiveHandler,
  };
}

type Props = ReturnType<typeof useDocuments> & {
  /** A tap that no row's control takes. */
  onTapBeside: (() => void) | undefined;
};

export function DocumentList(props: Props) {
  const { role, list, reload, menuAt, activeDeactiveHandler, onTapBeside } = props;
  // Inside the list, not around it: there it would keep Android from scrolling.
  const beside = { accessible: false, tabIndex: -1, onPress: onTapBeside } as const;
  return (
    <LoadedList
      list={list}
      keyOf={keyOf}
      question={role}
      grownRow={menuAt}
      RenderItems={({ item, index }) => (
        <Pressable {...beside} style={styles.around}>
          <Reachable row={item}>
            <DocumentRow
              item={item}
              role={role}
              isShow={index === menuAt}
              openMenu={() => activeDeactiveHandler(keyOf(item, index))}
              reload={reload}
            />
          </Reachable>
        </Pressable>
      )}
      footerFills
      footerComponent={<Pressable {...beside} testID="below-the-rows" style={styles.below} />}
    />
  );
}

const styles = StyleSheet.create({
  around: { paddingHorizontal: 16, cursor: 'auto' },
  below: { flexGrow: 1, minHeight: ROOM_FOR_BUTTON, cursor: 'auto' },
});
