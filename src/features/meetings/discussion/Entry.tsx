/*
 * Draws one row of the discussion according to its type and its file. The player is shared by all
 * rows and knows the one document that is playing, so starting a recording in one row turns the
 * button of another back to Play.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { storedFile } from '@/patterns/files/uploadFile';
import { Reachable } from '@/patterns/loading/outOfReach';
import { Card } from '@/ui/Card';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import { Wave } from '../recording/Wave';
import type { MeetingDiscussionRecord } from '../records';
import { RequestCard, type Decide } from './RequestCard';
import type { Player } from './usePlayer';

/**
 * decide is undefined for users who may not answer requests.
 */
type Props = { row: MeetingDiscussionRecord; player: Player; decide: Decide | undefined };

/**
 * The types drawn by their own look; 1 is also what Discussion sends for a text. A row of another
 * type shows only its file, if it has one.
 */
const TEXT = 1;
const REQUEST = 3;

/** A text, a raised hand or a recording. Any entry that names a file can be played. */
export function Entry({ row, player, decide }: Props) {
  // Judged apart from the type, so a text that names a file gets two cards, one for the words and
  // one for the sound.
  const documentId = storedFile(row.discussionDocumentId)?.globalFileUrlId;
  return (
    <View testID="entry">
      {row.discussionTypeId === TEXT && (
        <Said by={row}>
          <CustomTextNew text={row.discussionText} txtStyle={styles.text} />
        </Said>
      )}
      {row.discussionTypeId === REQUEST && (
        <Reachable row={row}>
          <RequestCard row={row} decide={decide} />
        </Reachable>
      )}
      {documentId !== undefined && (
        <Said by={row}>
          <Sound documentId={documentId} player={player} />
        </Said>
      )}
    </View>
  );
}

const Said = ({ by, children }: { by: MeetingDiscussionRecord; children: ReactNode }) => (
  <Card style={styles.card}>
    <CustomImageNew imageId={by.attendeeImageId} label={by.attendeeName} imgStyle={styles.face} />
    {children}
  </Card>
);

/**
 * Keeps no state of its own: the button and the wave follow from comparing this document's id with
 * the one playing. Two rows naming the same document would therefore both show Stop.
 */
function Sound({ documentId, player }: { documentId: number; player: Player }) {
  const isPlaying = player.playing === documentId;
  return (
    <View style={styles.sound}>
      <IconButton
        name={isPlaying ? 'stop-circle' : 'play-circle'}
        label={isPlaying ? 'Stop' : 'Play'}
        size={36}
        color={isPlaying ? COLORS.red : COLORS.primary}
        onPress={isPlaying ? player.onStopPlay : () => player.onStartPlay(documentId)}
      />
      <Wave isMoving={isPlaying} still={IMAGES.MusicWave} width={160} />
    </View>
  );
}

/**
 * A card is as wide as its content but no wider than the list, and a text shrinks and wraps within
 * it.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignSelf: 'flex-start', gap: 10, maxWidth: '100%', padding: 10 },
  face: { width: 36, height: 36, borderRadius: 18, backgroundColor: COLORS.newGray },
  text: {
    flexShrink: 1,
    minWidth: 0, // or, in a browser, a long link runs out of the card
    alignSelf: 'center',
    paddingRight: 4,
    color: COLORS.textNewBold,
    fontSize: 15,
    lineHeight: 22,
  },
  sound: { flexDirection: 'row', alignItems: 'center', gap: 4, margin: -4, marginRight: 4 },
});
