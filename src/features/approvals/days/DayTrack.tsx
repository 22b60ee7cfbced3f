/*
 * Shows one day as a folding card: a head with date and status, then the map, the punches and the
 * buttons handed in. The punches are loaded here through rules.punchesOn, turned into pins for
 * DayMap and listed one by one with PunchHead, PunchTime and the kind's own Place. Tapping a photo
 * button puts its file id into state, from which the single PhotoViewer at the end is driven.
 */
import { useMemo, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { PunchTime, type RemoteAttendancePunchListRow } from '@/features/attendance/public';
import type { Answer, Id } from '@/network/answers';
import type { BelowProps } from '@/patterns/approvals/kind';
import { storedFile } from '@/patterns/files/uploadFile';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useList } from '@/patterns/loading/useLoad';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { pointOf } from '@/ui/places/points';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { pinsOf, type PunchedDayRow } from './day';
import { StageLine } from './dayCard';
import { DayMap } from './DayMap';
import { PhotoViewer } from './PhotoViewer';

type Punch = RemoteAttendancePunchListRow;

/** What the two kinds of day show differently. */
export type TrackRules = {
  /**
   * Called with the employee and date of the application; both are undefined when the row has no
   * application.
   */
  punchesOn: (employeeId: Id, day?: string) => Promise<Answer<Punch[]>>;
  /**
   * Rendered as a component, so it must stay the same function from one render to the next. A new
   * function each time would make React unmount and rebuild the place under each punch.
   */
  Place: ComponentType<{ punch: Punch }>;
  /**
   * Takes the row and not the punch, so all punches of a day show the same stage.
   */
  stageOf: (row: PunchedDayRow) => string | undefined;
  /**
   * Handed on through DayMap to the track as it is; undefined when the kind gives none.
   */
  dashes?: number[];
};

/** The day's card: its punches on a map and one by one, over the two buttons. It folds up. */
export function DayTrack({ row, buttons, ...rules }: BelowProps<PunchedDayRow> & TrackRules) {
  const { application: day } = row;
  const punches = useList(() => rules.punchesOn(day?.intEmployeeId, day?.dteAttendanceDate));
  // Kept between renders, so that folding the card or opening a photo does not build a new array
  // of pins for the map.
  const pins = useMemo(() => pinsOf(punches.rows, day), [punches.rows, day]);
  // Folding unmounts the map and the list, but the loaded punches are held by this component and
  // are still there when the card unfolds.
  const [isOpen, setOpen] = useState(true);
  // The file id and the open flag are separate so that closing changes the flag alone: the viewer
  // keeps its picture while it goes away. The 0 stands there until a photo is first tapped.
  const [photo, setPhoto] = useState<{ fileId: Id; open: boolean }>({ fileId: 0, open: false });

  return (
    <Card style={styles.card}>
      <Box aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.head}>
        <CustomTextNew text={dateOr(day?.dteAttendanceDate)} txtStyle={styles.title} />
        <StatusChip text={orText(row.status)} />
        <Icon name={isOpen ? 'expand-more' : 'expand-less'} style={styles.atRight} />
      </Box>
      {isOpen && (
        <>
          <DayMap
            pins={punches.answered ? pins : undefined}
            fallback={pointOf(day)}
            dashes={rules.dashes}
          />
          <LoadFailed of={punches} />
          {punches.rows.map((punch, at) => (
            <View key={at} style={styles.punch}>
              <PunchHead
                punch={punch}
                name={row.employeeName}
                onPhoto={() => setPhoto({ fileId: punch.intRealTimeImage, open: true })}
              />
              <PunchTime punch={punch} />
              <View style={styles.place}>
                <rules.Place punch={punch} />
              </View>
              <StageLine stage={rules.stageOf(row)} />
            </View>
          ))}
          {buttons}
        </>
      )}
      <PhotoViewer {...photo} onClose={() => setPhoto({ ...photo, open: false })} />
    </Card>
  );
}

const CHECK_IN = { word: 'Check in', colour: COLORS.primary, ground: '#E6F9E9' };
/**
 * The word is more than a label: PunchHead compares it with the punch's CheckInOut, so rewording
 * it would turn check-outs into check-ins.
 */
const CHECK_OUT = { word: 'Check out', colour: COLORS.yellow, ground: '#FFFAEB' };

function PunchHead({ punch, name, onPhoto }: { punch: Punch; name?: string; onPhoto: () => void }) {
  // Only an exact "Check out" counts as one; a missing or different value is shown as a check-in.
  const way = punch.CheckInOut === CHECK_OUT.word ? CHECK_OUT : CHECK_IN;
  return (
    <View style={styles.line}>
      <View
        accessible
        role="img"
        aria-label={way.word}
        style={[styles.badge, { backgroundColor: way.ground }]}
      >
        <Icon name="place" size={18} color={way.colour} />
      </View>
      <CustomTextNew text={name} txtStyle={[styles.title, styles.name]} />
      {storedFile(punch.intRealTimeImage) && (
        <Box onPress={onPhoto} hitSlop={8} style={[styles.photo, styles.atRight]}>
          <Icon name="image-outline" size={16} color={COLORS.primary} />
          <CustomTextNew text="Photo" txtColor={COLORS.primary} txtSize={13} txtWeight="600" />
        </Box>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 14 },
  title: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
  atRight: { marginLeft: 'auto' },
  punch: {
    gap: 4,
    margin: 12,
    marginVertical: 6,
    paddingHorizontal: 12,
    paddingTop: 12,
    paddingBottom: 6,
    borderWidth: 1,
    borderColor: COLORS.iconGrayBackground,
    borderRadius: 8,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: { padding: 6, borderRadius: 15 },
  name: { flexShrink: 1, fontSize: 14, lineHeight: 20 },
  photo: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 30,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLORS.primary,
    borderRadius: 15,
  },
  place: {
    marginTop: 4,
    paddingTop: 8,
    borderTopWidth: 1,
    borderTopColor: COLORS.iconGrayBackground,
  },
});
