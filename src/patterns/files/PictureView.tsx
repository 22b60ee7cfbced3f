/*
 * Shows one picture in a dialog, in two ways that share `FetchedPicture` for the loading, the
 * picture and the failure. `PictureView` is opened and closed by its caller and finds the address
 * from a file id; `usePictureOverlay` keeps the address and the open state itself and hands out
 * `show` with the element to draw. Both key the picture by its address, so another address starts
 * afresh.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { getImageURL } from '@/network/fileAddresses';
import { Picture } from '@/platform/picture';
import { IconButton } from '@/ui/IconButton';
import { Layer } from '@/ui/layers/Layer';
import { NoData } from '@/ui/NoData';
import { COLORS, SHADOWS } from '@/ui/theme';

/**
 * The caller owns `open`: `onClose` only asks, and the dialog stays until `open` turns false.
 */
type Props = { fileId: Id; open: boolean; onClose: () => void };

/** A picture of the tenant's store, whole, in a dialog. */
export function PictureView({ fileId, open, onClose }: Props) {
  const address = getImageURL(fileId);
  return (
    <Layer open={open} onClose={onClose} closesOutside label="Picture" style={styles.backdrop}>
      <View style={styles.box}>
        <IconButton name="close" label="Close" onPress={onClose} style={styles.cross} />
        <FetchedPicture key={address} address={address} />
      </View>
    </Layer>
  );
}

/** Shows a picture at any address over the whole screen, which has to draw `overlay`. A tap closes it. */
export function usePictureOverlay() {
  // The address outlives `open`, so that the picture stays while it fades.
  const [{ address, open }, setShown] = useState({ address: '', open: false });
  // The setter replaces the whole object, so the address is written again. Without it the `key`
  // would change and a new load would start during the fade.
  const onClose = () => setShown({ address, open: false });
  const overlay = (
    <Layer open={open} onClose={onClose} label="Picture">
      <Pressable role="button" aria-label="Close" onPress={onClose} style={styles.dimmed}>
        <View style={styles.frame}>
          <FetchedPicture key={address} address={address} />
        </View>
      </Pressable>
    </Layer>
  );
  return { show: (at: string) => setShown({ address: at, open: true }), overlay };
}

/** Lives only while the dialog is open, so that opening it again is a new try. */
export function FetchedPicture({ address }: { address: string }) {
  // `Picture` is mounted from the start, under the spinner, because its own events move this state
  // on. A failure unmounts it, so only a new mount tries again.
  const [state, setState] = useState<'on its way' | 'there' | 'failed'>('on its way');
  return (
    <View style={styles.stage}>
      {state === 'on its way' && (
        <ActivityIndicator aria-label="Loading" size="large" color={COLORS.primary} />
      )}
      {state === 'failed' ? (
        <NoData text="The picture could not be loaded." />
      ) : (
        <Picture
          source={{ uri: address }}
          fit="contain"
          label="Attached picture"
          onLoad={() => setState('there')}
          onError={() => setState('failed')}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

/**
 * `box` needs a height of its own: `stage` merely fills what it is given, and the picture lies
 * absolutely in it and adds none.
 */
const styles = StyleSheet.create({
  backdrop: { paddingHorizontal: 16, backgroundColor: COLORS.modalUnderBgColor },
  box: {
    width: '100%',
    maxWidth: 640,
    height: '72%',
    borderRadius: 10,
    backgroundColor: COLORS.white,
    ...SHADOWS.floating,
  },
  dimmed: {
    ...StyleSheet.absoluteFill,
    paddingHorizontal: 16,
    paddingVertical: 80,
    backgroundColor: COLORS.transparentDark,
  },
  frame: { flex: 1, paddingTop: 12, borderRadius: 8, backgroundColor: COLORS.white },
  cross: { alignSelf: 'flex-end', margin: 4 },
  stage: { flex: 1, justifyContent: 'center', marginHorizontal: 12, marginBottom: 12 },
});
