/*
 * Shows the chosen peers as up to three chips, and the full list in a dialog behind a further
 * chip. The list belongs to the caller: a removal goes out through `onRemove`, and the shorter
 * `peers` comes back as a prop. Only whether the dialog is open is kept here. Chips and dialog
 * share one wrapped remove function, so both behave alike.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Person } from '@/patterns/people/chosen';
import { BlockHead } from '@/ui/blocks';
import { Box } from '@/ui/Box';
import { ButtonBar } from '@/ui/ButtonBar';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText, plain } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { dialogLook } from '@/ui/layers/Dialog';
import { Layer } from '@/ui/layers/Layer';
import { raiseShields } from '@/ui/layers/PressShield';
import { IdMark, PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';

/**
 * With 5 peers there are three chips and "2 more peers"; with exactly 3 the further chip is
 * missing.
 */
const SHOWN = 3;

type Props = {
  /**
   * Drawn in the order given. `EmployeeId` serves as the React key, so no peer may stand in it
   * twice.
   */
  peers: readonly Person[];
  /** Without it nobody can be taken out. */
  onRemove?: (peer: Person) => void;
  /** Of the chips; the dialog shows silhouettes always. */
  hasPhotos?: boolean;
  /** The dialog slides in over the bare screen, in place of fading in over a dimmed one. */
  slides?: boolean;
};

/**
 * The name tells apart buttons that otherwise look the same to a screen reader, and the tests find
 * them by it.
 */
const removing = (peer: Person) => `Remove ${orText(peer.EmployeeName)}`;

/** The first few peers, and a chip that opens the list of all. */
export function PeerChips({ peers, onRemove, hasPhotos, slides }: Props) {
  // Removing peers does not touch it: the dialog is rendered whatever the count, so it stays open
  // when the list shrinks to three or fewer and the chip that opened it is gone.
  const [isOpen, setOpen] = useState(false);
  // Stays undefined without `onRemove`, and that is what hides the buttons in chips and dialog
  // alike. The shield has to go up before the list changes, or a quick second tap could take out a
  // peer nobody meant.
  const remove =
    onRemove &&
    ((peer: Person) => {
      raiseShields(); // the next peer's button moves under the finger
      onRemove(peer);
    });

  // From three peers on a chip is held to 48.5% of the width, so two fit on a line: together they
  // take 97%, and the rest is for the gap of 8. One or two peers may use the full width. The top
  // padding goes with the last peer, so an empty list takes no room.
  return (
    <>
      <View style={[styles.chips, peers.length > 0 && styles.apart]}>
        {peers.slice(0, SHOWN).map((peer) => (
          <View key={peer.EmployeeId} style={[styles.chip, peers.length >= SHOWN && styles.half]}>
            <CustomImageNew
              imageId={hasPhotos ? peer.intProfilePicFileUrlId : undefined}
              imgStyle={styles.photo}
            />
            <View style={styles.words}>
              <CustomTextNew text={peer.EmployeeName} numberOfLines={1} txtStyle={styles.name} />
              <IdMark id={peer.EmployeeId} style={styles.id} />
            </View>
            {remove && (
              <Box aria-label={removing(peer)} hitSlop={10} onPress={() => remove(peer)}>
                <Icon name="close" size={18} color={COLORS.graySubText} />
              </Box>
            )}
          </View>
        ))}
        {peers.length > SHOWN && (
          <Box onPress={() => setOpen(true)} style={[styles.chip, styles.more]}>
            <CustomTextNew text={`${peers.length - SHOWN} more peers`} txtStyle={styles.moreText} />
          </Box>
        )}
      </View>
      <SelectedPeers
        peers={peers}
        onRemove={remove}
        slides={slides}
        open={isOpen}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

type DialogProps = Omit<Props, 'hasPhotos'> & { open: boolean; onClose: () => void };

/**
 * Lists all the peers, those on the chips included. The cross, the button at the bottom and the
 * layer itself close it through the same `onClose`. Removals take effect at once, so closing
 * neither confirms nor undoes them.
 */
function SelectedPeers({ peers, onRemove, slides, open, onClose }: DialogProps) {
  // `bare` has to follow `dialogLook.backdrop`, as the later style wins: it takes away the dimming
  // when the dialog slides.
  return (
    <Layer
      open={open}
      onClose={onClose}
      label="Selected Peers"
      slides={slides}
      style={[dialogLook.backdrop, slides && styles.bare]}
    >
      <View style={[dialogLook.box, styles.box]}>
        <View style={styles.head}>
          <BlockHead title="Selected Peers" hint="Remove peers by swiping or clicking Remove" />
          <IconButton name="close" label="Close" onPress={onClose} style={styles.cross} />
        </View>
        <ScrollView style={dialogLook.list}>
          {peers.map((peer) => (
            <PersonRow
              key={peer.EmployeeId}
              name={peer.EmployeeName}
              lines={[`${plain(peer.EmployeeId)} ${orText(peer.DesignationName)}`]}
              style={styles.peer}
              right={
                onRemove && (
                  <Box
                    aria-label={removing(peer)}
                    onPress={() => onRemove(peer)}
                    style={styles.remove}
                  >
                    <Icon name="delete-outline" size={18} color={COLORS.red} />
                    <CustomTextNew text="Remove" txtColor={COLORS.red} txtSize={13} />
                  </Box>
                )
              }
            />
          ))}
        </ScrollView>
        <ButtonBar of={[{ text: 'Back to recognition', onPress: onClose }]} />
      </View>
    </Layer>
  );
}

/**
 * `words` may shrink, so a long name is cut to its one line before it can push the remove button
 * out of the chip. The cross is placed absolutely and takes no room from the heading.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16 },
  apart: { paddingTop: 14 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    height: 36,
    paddingLeft: 4,
    paddingRight: 10,
    borderRadius: 100,
    backgroundColor: COLORS.newGray,
  },
  half: { maxWidth: '48.5%' },
  photo: { width: 28, height: 28, borderRadius: 14 },
  words: { flexShrink: 1 },
  name: { fontSize: 13, lineHeight: 17, fontWeight: '500' },
  id: { fontSize: 10, lineHeight: 12 },
  more: { paddingLeft: 14, paddingRight: 14, backgroundColor: COLORS.lightPrimary2 },
  moreText: { color: COLORS.statusBar, fontSize: 13, fontWeight: '600' },
  bare: { backgroundColor: COLORS.transparent },
  box: { maxHeight: '80%' },
  head: { padding: 16, paddingBottom: 8 },
  cross: { position: 'absolute', top: 4, right: 4 },
  peer: { paddingHorizontal: 16, paddingVertical: 8 },
  remove: { flexDirection: 'row', alignItems: 'center', gap: 2, height: 44 },
});
