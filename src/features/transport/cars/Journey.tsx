/*
 * Draws the shared parts of a requisition's details: the status of the trip, the supervisor's
 * answer, and the journey with its passengers. Nothing here loads or keeps state; it all follows
 * from the requisition passed in. That may be undefined while the record is still on its way, so
 * each field is read with optional chaining and goes through a fallback. Both ends of the journey
 * are drawn by Point, which adds a day and a time to the plain Labelled block that the purpose
 * uses directly.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Band } from '@/ui/Band';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { dateFormater } from '@/ui/format/dates';
import { figureIn, nameAndId, orNA, orText, UNKNOWN } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Lines } from '@/ui/Lines';
import { PersonRow } from '@/ui/PersonRow';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { passengersIn } from '../passengers';
import { getTripStatus, type CarRequisition } from './records';

// What the requester's and the approver's details have in common.

type Props = { requisition: CarRequisition | undefined };

/**
 * The status function returns the chip's props as a whole, so wording and colours are decided
 * there and agree with the cards in the lists.
 */
export const StateBadge = ({ requisition }: Props) => (
  <StatusChip {...getTripStatus(requisition?.isTripCreated)} />
);

/** When it was asked for, and whether the supervisor has agreed. */
export function Progress({ requisition, badge }: Props & { badge?: ReactNode }) {
  // Only a real true counts as approved; null, undefined and false all read as pending.
  const isApproved = requisition?.isSuppervisorApprved === true;
  // This is also worked out without a requisition, but not shown then: undefined gives 'Pending'
  // here, while the text below falls back to UNKNOWN, so that a record still loading is not
  // reported as waiting for the supervisor.
  const state = isApproved ? 'Approved' : 'Pending';
  return (
    <View style={styles.line}>
      <View style={styles.grow}>
        <View style={styles.line}>
          <Icon name="calendar-outline" size={20} color={COLORS.graySubText} />
          <CustomTextNew
            text={`Requisition Create ${dateFormater(requisition?.dteserverdatetime)}`}
          />
        </View>
        <View style={styles.line}>
          <Icon name={isApproved ? 'check-circle' : 'close'} size={20} color={COLORS.primary} />
          <CustomTextNew text={`Supervisor ${requisition ? state : UNKNOWN}`} />
        </View>
      </View>
      {badge}
    </View>
  );
}

/** Where the car goes and when, what for, and who travels. */
export function Journey({ requisition }: Props) {
  // The passengers come out of a single field of the record. Their number goes through figureIn
  // together with the requisition, because a length of 0 alone cannot tell a missing record from a
  // journey without passengers.
  const passengers = passengersIn(requisition?.strPersonName);
  // The booking date and time belong to the start point, the tour date and time to the
  // destination. Passengers are keyed by position, so the same employee listed twice does not
  // clash. The requester's chip needs intEmployeeId and intBookingBy to be strictly equal, in type
  // as well as in value.
  return (
    <>
      <View style={styles.block}>
        <BlockHead title="Journey Start/End Info" />
        <Point
          icon="place"
          label="Start Point"
          text={orNA(requisition?.strTripFromAddress)}
          day={requisition?.dteBookingDate}
          time={requisition?.strBookingTime}
        />
        <Point
          icon="place"
          label="Destination"
          text={orText(requisition?.strTripToAddress)}
          day={requisition?.dteTourDate}
          time={requisition?.strTourTime}
        />
        <Labelled icon="menu" label="Purpose" text={orNA(requisition?.strPurpose)} />
      </View>
      <Band />
      <View style={styles.block}>
        <Text role="heading" style={styles.pool}>
          <Text style={styles.bold}>Carpooling</Text>,{' '}
          <Text style={styles.grey}>Total {figureIn(requisition)(passengers.length)} people</Text>
        </Text>
        <Lines>
          {passengers.map((passenger, at) => (
            <PersonRow
              key={at}
              photo={passenger.intEmployeeImageId}
              name={nameAndId(passenger.strEmployeeName, passenger.intEmployeeId)}
              lines={[
                orNA(passenger.strEmployeeDesignation),
                <View key="pickup" style={styles.pickup}>
                  <Icon name="place" size={16} color={COLORS.graySubText} />
                  <View style={styles.grow}>
                    <CardLine as="small" text={`Pickup- ${orText(passenger.strEmpPickupPoint)}`} />
                  </View>
                </View>,
              ]}
              right={
                passenger.intEmployeeId === requisition?.intBookingBy && (
                  <StatusChip text="Request Creater" colours={{}} />
                )
              }
              style={styles.passenger}
            />
          ))}
        </Lines>
      </View>
    </>
  );
}

/**
 * The children go below the text. The purpose has none, and Point passes its day and time there.
 */
type LabelledProps = { icon: string; label: string; text: string; children?: ReactNode };

/**
 * The order of the two styles counts: grow brings a gap of 2 and texts, coming later, sets it back
 * to 0.
 */
const Labelled = ({ icon, label, text, children }: LabelledProps) => (
  <View style={styles.point}>
    <Icon name={icon} size={22} color={COLORS.primary} />
    <View style={[styles.grow, styles.texts]}>
      <CustomTextNew text={label} subTxt txtSize={13} lineHight={19} />
      <CardLine as="title" text={text} />
      {children}
    </View>
  </View>
);

/**
 * Day and time may be null or undefined but must be passed, so a caller cannot forget one
 * unnoticed. Point takes these two out and hands the rest on to Labelled.
 */
type PointProps = LabelledProps & Record<'day' | 'time', string | null | undefined>;

/** Both ends of the journey name their day and time alike. */
const Point = ({ day, time, ...point }: PointProps) => (
  <Labelled {...point}>
    <View style={styles.when}>
      {[
        ['Start Date', dateFormater(day)],
        ['Start Time', orNA(time)],
      ].map(([label, text]) => (
        <View key={label} style={styles.grow}>
          <CustomTextNew text={label} subTxt txtSize={13} lineHight={19} />
          <CardLine text={text} />
        </View>
      ))}
    </View>
  </Labelled>
);

/**
 * The style grow is used for columns that share a row: the two halves of the day and time get
 * equal widths, and a pickup text takes what its icon leaves.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1, gap: 2 },
  block: { gap: 14, paddingHorizontal: 16, paddingVertical: 16 },
  point: { flexDirection: 'row', gap: 12 },
  texts: { gap: 0 },
  when: { flexDirection: 'row', gap: 12, marginTop: 8 },
  pool: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 24 },
  bold: { fontWeight: '600' },
  grey: { color: COLORS.graySubText },
  pickup: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  passenger: { paddingVertical: 10 },
});
