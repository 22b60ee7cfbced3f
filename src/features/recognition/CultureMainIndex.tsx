/*
 * Draws the culture landing page from two independent loads: the user's point summary, which feeds
 * the large figure, the badge and the expiry line, and the colleagues, whose photos fill the row
 * of faces. Neither load holds up the page, which is drawn at once and filled in as answers come.
 * The three rows and the button at the bottom lead on by handing a route to `open`.
 */
import type { ReactNode } from 'react';
import { ImageBackground, Image, StyleSheet, Text, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { useList, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { getContactLandingForMeeting } from '@/patterns/people/contacts';
import { useOpen, type To } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Faces } from '@/ui/Faces';
import { dateOr, plain } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { getPointSummary } from './operations';
import { PointBadge, Star } from './parts/PointBadge';
import { cardLook } from './purposes';
import type { CulturePointSummary } from './records';

export function CultureMainIndex() {
  const user = useUser();
  const open = useOpen();
  // Only the record is taken, so the page itself shows neither a loading state nor an error. Each
  // use of `summary` has to cope with it being undefined, as it is after a failed reload.
  const summary = useRecord<CulturePointSummary>(() => getPointSummary(user)).record;
  // `bad: 'keep'` holds on to the earlier colleagues when a reload fails, so the faces do not
  // vanish. The filter then takes out the user: with a user id of 1101, the ids 1102, 1101 and
  // 1103 leave 1102 and 1103. The comparison is strict, so both ids must be of the same type.
  const colleagues = useList(() => getContactLandingForMeeting(user, user.intBusinessUnitId, ''), {
    bad: 'keep',
  }).rows.filter((one) => one.EmployeeId !== user.intEmployeeId);

  return (
    <Page title="Culture" contentContainerStyle={styles.page}>
      <ImageBackground source={IMAGES.Card} style={styles.card} imageStyle={styles.whole}>
        <View style={styles.figure}>
          <View style={styles.line}>
            <Star size={30} />
            <Text style={styles.points}>{plain(summary?.totalRecognitionPoints)}</Text>
          </View>
          <CustomTextNew text="My recognition points" txtColor={COLORS.white} txtSize={15} />
        </View>
        <Image source={IMAGES.RewardImage} aria-hidden resizeMode="contain" style={styles.trophy} />
      </ImageBackground>

      <Way
        to={['PointSummary']}
        icon="redeem"
        tint={cardLook(6)}
        title="Sharable points"
        badge={<PointBadge points={summary?.totalAvailablePoints} />}
        line={expiryLine(summary)}
      />
      <Way
        to={['MyAcknowledgeIndex']}
        icon="emoji-events"
        tint={cardLook(3)}
        title="My Acknowledgement"
        line="Gratitude: Recognitions & Points"
      />
      <Way
        to={['PeerAppreciate']}
        icon="favorite"
        tint={cardLook(5)}
        title="Appreciation"
        line="Meaningful & measurable messages"
      />

      <View style={styles.invitation}>
        <View style={styles.faces}>
          <Faces photos={colleagues.map((one) => one.intProfilePicFileUrlId)} shown={6} size={52} />
        </View>
        <CustomTextNew text="Impactful Appreciate" role="heading" txtStyle={styles.heading} />
        <CustomTextNew
          text="Make a messages meaningful & measurable, recognition in fuels performance and provides valuable"
          subTxt
          txtAlign="center"
          lineHight={21}
        />
        <Box onPress={() => open(['CreateAppreciate', {}])} style={[styles.line, styles.send]}>
          <Star size={22} />
          <CustomTextNew text="Send a recognition" txtColor={COLORS.white} txtWeight="600" />
        </Box>
      </View>
    </Page>
  );
}

/**
 * Builds the line under "Sharable points": 2 days left and 30 June 2026 give "Expire in 2 days (
 * 30 Jun, 2026 )". Without a summary both parts are empty and so is the line, which keeps a bare
 * "Expire in" off the page.
 */
function expiryLine(summary: CulturePointSummary | undefined) {
  const [days, date] = [plain(summary?.expiryDaysLeft), dateOr(summary?.expiryDate)];
  return days || date ? `Expire in ${days} days ( ${date} )` : '';
}

/**
 * `tint` has two parts: `ground` fills the disc and `colour` draws the icon on it. `badge` sits
 * beside the title, `line` below it.
 */
type WayProps = {
  to: To;
  icon: string;
  tint: { colour: string; ground: string };
  title: string;
  badge?: ReactNode;
  line: string;
};

/**
 * One row of the page, pressable over its whole width. It gets `open` for itself, so a caller
 * gives only the route and no handler. The words take all the width left between disc and chevron,
 * which keeps the chevron at the right edge and lets long text wrap.
 */
function Way({ to, icon, tint, title, badge, line }: WayProps) {
  const open = useOpen();
  return (
    <Box onPress={() => open(to)} style={styles.way}>
      <View style={[styles.disc, { backgroundColor: tint.ground }]}>
        <Icon name={icon} color={tint.colour} />
      </View>
      <View style={styles.words}>
        <View style={styles.line}>
          <CustomTextNew text={title} txtColor={COLORS.textNewBold} txtSize={16} txtWeight="600" />
          {badge}
        </View>
        <CustomTextNew text={line} subTxt txtSize={13} lineHight={19} />
      </View>
      <Icon name="chevron-right" color={COLORS.graySubText} />
    </Box>
  );
}

/**
 * `line` is shared by the points figure, the title of each row and the send button, so a change to
 * it shows in all of them. The card needs `overflow: 'hidden'` for its picture to follow the
 * rounded corners. `way` has a minimum height, not a fixed one, so that a row can grow with
 * wrapped text. The radius of 100 is more than half the height of the disc and of the 48-high
 * button, which rounds their ends fully.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 140,
    marginBottom: 8,
    borderRadius: 16,
    overflow: 'hidden',
  },
  whole: { width: 'auto', height: 'auto' }, // on a phone, 100% would end at the card's padding
  figure: { gap: 2, paddingLeft: 24 },
  points: { color: COLORS.white, fontSize: 40, lineHeight: 52, fontWeight: '700' },
  trophy: { width: 104, height: 104, marginRight: 24 },
  way: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 72,
    borderBottomWidth: 1,
    borderColor: COLORS.newGray,
  },
  disc: { padding: 10, borderRadius: 100 },
  words: { flex: 1, gap: 2 },
  invitation: { alignItems: 'center', gap: 6, paddingTop: 28, paddingHorizontal: 12 },
  faces: { height: 60 },
  heading: { color: COLORS.textNewBold, fontSize: 20, lineHeight: 28, fontWeight: '700' },
  send: {
    height: 48,
    marginTop: 14,
    paddingHorizontal: 28,
    borderRadius: 100,
    backgroundColor: COLORS.primary,
  },
});
