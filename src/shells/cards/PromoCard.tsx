/*
 * Draws a card that invites the user to one feature, with a picture, a title, a text and a button
 * that opens a screen. `PromoCard` builds the texts once and places them in one of two layouts,
 * centred or sideways. `Picture` and `Way` receive the whole promo and pick what they need, so a
 * colour set there reaches the texts, the icon and the button alike.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageRequireSource } from 'react-native';
import { Panel } from '@/patterns/cards/Panel';
import { useOpen, type To } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS, SIZES } from '@/ui/theme';

export type Promo = {
  /**
   * Also read out with the button's words, see `Way`.
   */
  title: string;
  text?: string;
  button: string;
  /** The icon behind the button's words. */
  arrow?: string;
  opens: To;
  /**
   * Either an image with its size or the name of an icon; `Picture` tells them apart by the key
   * `icon`.
   */
  picture: { source: ImageRequireSource; width: number; height: number } | { icon: string };
  /** The card's own colour, under white texts. */
  colour?: string;
  /** Picture, texts and a button as wide as the card, one under the other. */
  centred?: boolean;
};

/** `beside` stands at the right of the button; a `centred` card has no room for it. */
type Props = Promo & { beside?: ReactNode };

/** An invitation to one feature. */
export function PromoCard({ beside, ...promo }: Props) {
  const { title, text, colour, centred } = promo;
  const txtAlign = centred ? 'center' : 'left';
  // Stays undefined without a colour, so that `??` below falls back to the dark title.
  const white = colour && COLORS.white;
  const texts = (
    <View style={styles.texts}>
      <CustomTextNew
        text={title}
        role="heading"
        txtColor={white ?? COLORS.textNewBold}
        txtSize={16}
        lineHight={24}
        txtWeight="600"
        txtAlign={txtAlign}
      />
      <CustomTextNew text={text} txtColor={white} subTxt lineHight={20} txtAlign={txtAlign} />
    </View>
  );

  return centred ? (
    <Panel style={styles.centred}>
      <Picture {...promo} />
      {texts}
      <Way {...promo} />
    </Panel>
  ) : (
    <Panel style={[styles.sideways, { backgroundColor: colour ?? COLORS.white }]}>
      <View style={styles.left}>
        {texts}
        <View style={styles.ways}>
          <Way {...promo} />
          {beside}
        </View>
      </View>
      <Picture {...promo} />
    </Panel>
  );
}

/**
 * An icon gets a round disc behind it, in a shade that suits a coloured or a white card. An image
 * is drawn bare.
 */
function Picture({ picture, colour }: Promo) {
  if ('icon' in picture) {
    return (
      <View style={[styles.disc, colour ? styles.discOnColour : styles.discOnWhite]}>
        <Icon name={picture.icon} size={40} color={colour ? COLORS.white : COLORS.primary} />
      </View>
    );
  }
  // What remains after `source` is the width and height, which serve directly as the style: an
  // image of 80 by 80 gets `{ width: 80, height: 80 }`.
  const { source, ...size } = picture;
  return <Image source={source} resizeMode="contain" aria-hidden style={size} />;
}

/**
 * Several cards can have a button with the same words, so its label adds the title. Both are
 * trimmed: ' Get Started ' and ' Culture ' are read as 'Get Started: Culture'.
 */
function Way({ title, button, arrow, opens, colour, centred }: Promo) {
  const open = useOpen();
  const tint = colour ? COLORS.white : COLORS.primary;
  return (
    <Box
      aria-label={`${button.trim()}: ${title.trim()}`}
      onPress={() => open(opens)}
      style={[styles.button, { borderColor: tint }, centred ? styles.wide : styles.half]}
    >
      <CustomTextNew text={button} txtColor={tint} txtWeight="600" />
      {arrow ? <Icon name={arrow} size={20} color={tint} /> : null}
    </Box>
  );
}

/**
 * In `half`, a `SIZES.width` of 400 asks for a button of 200. `maxWidth` and `flexShrink` let it
 * become narrower where the picture or `beside` takes room.
 */
const styles = StyleSheet.create({
  centred: { alignItems: 'center' },
  sideways: { flexDirection: 'row', alignItems: 'flex-end' },
  left: { flex: 1, gap: 10 },
  texts: { gap: 2 },
  disc: { padding: 16, borderRadius: 100 },
  discOnColour: { backgroundColor: 'rgba(255, 255, 255, 0.16)' },
  discOnWhite: { backgroundColor: COLORS.lightPrimary2 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 44,
    marginTop: 4,
    borderWidth: 1,
    borderRadius: 22,
  },
  wide: { alignSelf: 'stretch' },
  ways: { flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
  half: { flexShrink: 1, width: SIZES.width / 2, maxWidth: '100%' },
});
