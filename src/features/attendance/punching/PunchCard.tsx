/*
 * Draws one row of the punch list as a card: the live photo where the row has one, then the
 * direction, the time and the place. `PunchTime`, `PlaceText` and `VisitedCompany` supply the
 * parts below the direction. The card keeps no state and depends on its props alone.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { storedFile } from '@/patterns/files/uploadFile';
import { Card } from '@/ui/Card';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import type { RemoteAttendancePunchListRow } from './operations';
import { PlaceText, PunchTime, VisitedCompany } from './PunchParts';

/**
 * Without `isVisit` the card shows the address of the punch; with it, the company visited and its
 * location.
 */
type Props = { punch: RemoteAttendancePunchListRow; isVisit?: boolean };

/** One punch of the day. The screen is drawn anew at every reading; its cards are not. */
export const PunchCard = memo(function PunchCard({ punch, isVisit }: Props) {
  // The comparison is exact: the row says "Check in" with a small i, unlike the button's "Check
  // In". A missing or different word gets yellow.
  const colour = punch.CheckInOut === 'Check in' ? COLORS.primary : COLORS.yellow;
  return (
    <Card style={styles.card}>
      {storedFile(punch.intRealTimeImage) && (
        <CustomImageNew
          imageId={punch.intRealTimeImage}
          label="Live photo"
          imgStyle={styles.photo}
        />
      )}
      <Lines style={styles.texts}>
        <View style={styles.head}>
          <View style={styles.way}>
            <Icon name="place" size={20} color={colour} />
            <CustomTextNew text={orText(punch.CheckInOut)} txtStyle={styles.word} />
          </View>
          <PunchTime punch={punch} />
        </View>
        <View style={styles.place}>
          {isVisit ? <VisitedCompany punch={punch} /> : <PlaceText text={punch.strAddress} />}
        </View>
      </Lines>
    </Card>
  );
});

/**
 * `flex: 1` gives the texts the width left beside the photo, or the whole card when there is none.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, marginHorizontal: 16, padding: 12 },
  photo: { width: 100, height: 100, borderRadius: 8, backgroundColor: COLORS.newGray },
  texts: { flex: 1 },
  head: { gap: 2, paddingBottom: 8 },
  way: { flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: -3 },
  word: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
  place: { paddingTop: 8 },
});
