/*
 * Shows an ID card in a layer: a background picture, the photo, and a foot with the name and lines
 * over a blue fade. The share button hands the mounted card view to `shareView` and is disabled
 * while that runs. The ref marks what is captured, so the white panel around the card and the
 * button on top stay out of the picture.
 */
import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { Gradient } from '@/platform/gradient';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { IconButton } from '@/ui/IconButton';
import { Layer } from '@/ui/layers/Layer';
import { COLORS, SIZES } from '@/ui/theme';
import { useOneAtATime } from '../acting/useOneAtATime';
import { shareView } from './shareView';

type Props = {
  open: boolean;
  onClose: () => void;
  photo: number | null;
  name: string | null;
  /** Under the name. */
  lines: readonly (string | null | undefined)[];
};

/**
 * One hue at different strengths, for the fade behind the texts. In a foot 110 high they start at
 * 44 or lower, 40% down, where the opacity has reached about 0.68; from three quarters down the
 * blue is solid.
 */
const blue = (opacity: number) => `rgba(46, 49, 146, ${opacity})`;

/** An employee's ID card over the screen, with the button that shares a picture of it. */
export function IdCard({ open, onClose, photo, name, lines }: Props) {
  // Sits on a view with `collapsable={false}`, as Android could otherwise flatten it away and
  // leave nothing to capture.
  const card = useRef<View>(null);
  const oneAtATime = useOneAtATime();
  // Reaches the button only with the next render; `oneAtATime` stands around the work for a press
  // that comes sooner.
  const [busy, setBusy] = useState(false);

  const share = () =>
    oneAtATime(async () => {
      setBusy(true);
      // The ref is read at the press, when the card is mounted; during the first render it is
      // still null.
      await shareView(card.current, 'Official ID Card', onClose);
      setBusy(false);
    });

  // The button is a sibling of the panel, not its child: the panel takes no presses, nor does
  // anything inside it.
  return (
    <Layer open={open} onClose={onClose} closesOutside label="ID card" style={styles.backdrop}>
      <View style={styles.place}>
        <View style={styles.panel}>
          <View ref={card} collapsable={false} style={styles.card}>
            <Image source={IMAGES.idCardBackground} aria-hidden style={styles.background} />
            <CustomImageNew imageId={photo} resizeMode="contain" imgStyle={styles.photo} />
            <Gradient
              colors={[blue(0), blue(0.5), blue(0.8), blue(1), blue(1)]}
              locations={[0, 0.25, 0.5, 0.75, 1]}
              style={styles.foot}
            >
              <CustomTextNew text={name} txtStyle={[styles.line, styles.name]} />
              {lines.map((line, at) => (
                <CustomTextNew key={at} text={line} txtStyle={styles.line} />
              ))}
            </Gradient>
          </View>
        </View>
        <IconButton
          name="share"
          label="Share ID card"
          size={22}
          color={COLORS.white}
          disabled={busy}
          onPress={() => void share()}
          style={styles.share}
        />
      </View>
    </Layer>
  );
}

/**
 * With `SIZES` of 400 by 800 the card is about 286 by 364, and the photo, 160 across, ends near
 * 218. The foot stands at the bottom and starts at 254 when 110 high; more or longer lines make it
 * grow upwards, towards the photo.
 */
const styles = StyleSheet.create({
  backdrop: { backgroundColor: COLORS.transparentDark },
  // Presses fall through to the backdrop, which closes the card.
  place: { pointerEvents: 'box-none' },
  panel: {
    width: SIZES.width / 1.1,
    height: SIZES.height / 1.8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: COLORS.white,
    pointerEvents: 'none',
  },
  card: {
    width: SIZES.width / 1.4,
    height: SIZES.height / 2.2,
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: COLORS.white,
  },
  background: { position: 'absolute', width: '100%', height: '100%' },
  photo: {
    position: 'absolute',
    top: '16%',
    width: SIZES.height / 5,
    height: SIZES.height / 5,
    borderRadius: 1000,
    backgroundColor: COLORS.newGray,
  },
  foot: {
    alignSelf: 'stretch',
    justifyContent: 'flex-end',
    minHeight: 110,
    padding: 10,
    paddingTop: 44,
  },
  line: {
    color: COLORS.white,
    fontSize: 12,
    lineHeight: 17,
    fontWeight: '500',
    textAlign: 'center',
  },
  name: { fontSize: 17, lineHeight: 24, fontWeight: '700' },
  share: { position: 'absolute', top: 8, right: 8, backgroundColor: '#00008B' },
});
