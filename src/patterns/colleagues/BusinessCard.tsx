import { useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { QrCode } from '@/platform/qrCode';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS, SIZES } from '@/ui/theme';

type Printed = string | null | undefined;

/** The pictures are drawn to fill either: a wide face shows their middle. */
const SHAPES = { wide: { width: 332, height: 207 }, upright: { width: 300, height: 400 } };

export type CardShape = keyof typeof SHAPES;

export type CardFacts = {
  name: string;
  designation: Printed;
  phone: Printed;
  mail: Printed;
  /** Without it the card has no QR code. */
  link: string | undefined;
  shape?: CardShape;
};

type Props = CardFacts & {
  /** Gets the view to capture, once the pictures of both faces are there. */
  onDrawn: (view: View | null) => void;
  onError: () => void;
};

const FACES = ['visitingCardFront', 'visitingCardBack'] as const;

/** In a wide window the code would cover the name. */
const QR_SIDE = Math.min(SIZES.width / 6.3, 66);

/** More letters than these take two small lines. */
const FITS_A_LINE = 26;

/** Both faces of a business card. It stands out of view, and is there only to be captured. */
export function BusinessCard(props: Props) {
  const { name, designation, phone, mail, link, shape = 'wide', onDrawn, onError } = props;
  const view = useRef<View>(null);
  const loaded = useRef(new Set<string>());

  const picture = (face: (typeof FACES)[number]) => (
    <Image
      source={IMAGES[face]}
      resizeMode="cover"
      fadeDuration={0} // or Android's capture would catch it fading in
      onLoad={() => {
        if (loaded.current.add(face).size < FACES.length) return;
        requestAnimationFrame(() => onDrawn(view.current));
      }}
      onError={onError}
      style={SHAPES[shape]}
    />
  );

  return (
    <View aria-hidden style={styles.away}>
      <View ref={view} collapsable={false} style={styles.frame}>
        <View>
          {picture('visitingCardFront')}
          <View style={styles.code}>{link ? <QrCode text={link} size={QR_SIDE} /> : null}</View>
          <View style={styles.texts}>
            <CustomTextNew
              text={name}
              txtStyle={[styles.name, name.length > FITS_A_LINE && styles.longName]}
            />
            <View style={styles.designation}>
              <CustomTextNew
                text={designation}
                numberOfLines={1}
                subTxt
                txtSize={11.3}
                txtWeight="500"
                lineHight={20}
              />
            </View>
            <Line icon="call" text={phone} size={11.3} />
            <Line icon="mail" text={mail} size={11} />
          </View>
        </View>
        {picture('visitingCardBack')}
      </View>
    </View>
  );
}

function Line({ icon, text, size }: { icon: string; text: Printed; size: number }) {
  return (
    <View style={styles.line}>
      <Icon name={icon} size={15} color="#00008B" style={styles.icon} />
      <CustomTextNew text={text} numberOfLines={1} txtStyle={[styles.small, { fontSize: size }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  away: { position: 'absolute', top: 0, left: -10000 },
  frame: {
    width: Math.max(SIZES.width, 352),
    alignItems: 'center',
    gap: 20,
    paddingVertical: 10,
    backgroundColor: COLORS.white,
  },
  code: { position: 'absolute', top: 40, right: 60 },
  texts: { position: 'absolute', left: 40, right: 40, bottom: 20 },
  name: { color: COLORS.black, fontSize: 14, lineHeight: 20, fontWeight: '600' },
  longName: { maxWidth: 160, fontSize: 10, lineHeight: 13 },
  designation: { height: 25 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5, height: 17 },
  // The browser's capture measures without the icon font, and would centre the glyph wrongly.
  icon: { textAlign: 'left' },
  small: { flex: 1, color: COLORS.black, fontWeight: '500' },
});
