/*
 * Describes two kinds of approval that share their way of drawing a place: address and coordinates
 * on the card, and a map under the details. Both pass `PointOnMap` as `Below`, which receives the
 * row and the buttons and draws them together. The second kind also covers phones, so
 * `isLocationRegister` decides which tab, card lines and fact a row gets. The styles at the end
 * are read when something is drawn, by which time they exist.
 */
import { StyleSheet, View } from 'react-native';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { ApprovalKind, BelowProps } from '@/patterns/approvals/kind';
import { BarredLine } from '@/ui/BarredLine';
import { orText } from '@/ui/format/fallbacks';
import { PlaceOnMap, SPANS } from '@/ui/places/PlaceOnMap';
import { coordinatesOf, pointOf, type StoredPoint } from '@/ui/places/points';
import { StatusChip } from '@/ui/StatusChip';
import { SIZES } from '@/ui/theme';
import { applicationDate, stageOf, status, waitingStage, type Stages } from '../facts';
import { APPROVER_FIELDS, approverAsId, landingFilter, PRESENCE_FIELDS } from '../filter';

// The two kinds that are a point on the map: an office location, and an employee's place or phone.

type Place = StoredPoint & { strAddress?: string };

/**
 * The place name occurs twice: the card shows the row's own, the details show the one in
 * `application`. The status exists on the row alone.
 */
type AssignedLocationApprovalRow = {
  intMasterLocationId?: number;
  strPlaceName?: string;
  strStatus?: string;
  application?: Place & { strPlaceName?: string; dteCreatedAt?: string };
};

/**
 * Two statuses live side by side. `application.strStatus` feeds the chip and the pending check,
 * while the row's `status` is what the details print.
 */
type LocationAndDeviceApprovalRow = Stages & {
  employeeName?: string;
  imageURL?: number | string;
  employmentType?: string;
  designation?: string;
  department?: string;
  status?: string;
  application?: Place & {
    intAttendanceRegId?: number;
    intEmployeeId?: number;
    /** False for a phone. */
    isLocationRegister?: boolean;
    strDeviceName?: string;
    strDeviceId?: string;
    strStatus?: string;
    dteInsertDate?: string;
  };
};

/**
 * Gives the address as text and the coordinates as an element, so the result mixes both and is
 * spread into a card's `lines`. A missing place is passed on as undefined to the helpers.
 */
const placeLines = (place: Place | undefined) => [
  orText(place?.strAddress),
  <BarredLine key="point" parts={coordinatesOf(place, true)} />,
];

const chip = (word: string | undefined) => <StatusChip text={orText(word)} style={styles.chip} />;

/**
 * Asks for nothing but an optional `application` with a place in it, which is why rows of both
 * kinds fit.
 */
function PointOnMap({ row, buttons }: BelowProps<{ application?: Place }>) {
  // When no point can be made from the row, the map is left out and the buttons stand alone.
  const point = pointOf(row.application);
  return (
    <View style={styles.wide}>
      {buttons}
      {point && <PlaceOnMap point={point} span={SPANS.proposal} style={styles.map} />}
    </View>
  );
}

export const masterLocation: ApprovalKind<AssignedLocationApprovalRow> = {
  paths: {
    list: '/ApprovalPipeline/MasterLocationAssaignLandingEngine',
    decision: '/ApprovalPipeline/MasterLocationAssaignApprovalEngine',
  },
  filter: landingFilter({
    // oxfmt-ignore
    fields: [
      ...APPROVER_FIELDS, 'applicantId', 'accountId', 'intId', 'busineessUnit', 'workplaceGroupId',
      'workplaceId', 'businessUnitId',
    ],
    // The status comes after the spread, so it holds even if `approverAsId` brings one of its own.
    // It is in lower case here.
    own: (user) => ({ ...approverAsId(user), applicationStatus: 'pending' }),
  }),
  idOf: (row) => row.intMasterLocationId,
  idField: 'locationId',

  list: {
    title: 'Master Location Approval',
    // The chip goes last, below the address and coordinates, and shows the row's own status.
    card: (row) => ({
      name: row.strPlaceName,
      lines: [...placeLines(row.application), chip(row.strStatus)],
    }),
    wait: 'over',
  },

  details: {
    route: 'AssignedLocationApprovalDetails',
    title: 'Master Location Details',
    // Ignores case, so "Pending" and "PENDING" both count. `orText` comes first because a missing
    // status has no `toLowerCase` to call.
    saysPending: (row) => orText(row.strStatus).toLowerCase() === 'pending',
    facts: ({ application, strStatus }) => [
      applicationDate(application?.dteCreatedAt),
      { icon: 'map', label: 'Location Name', value: application?.strPlaceName },
      { icon: 'map', label: 'Location Log', value: application?.strAddress },
      status(strStatus),
    ],
    Below: PointOnMap,
    buttons: 'below',
  },
};

/**
 * Returns two texts, the device's name and then its id, even when `application` is missing. The
 * card spreads them as lines and the details join them with a line break.
 */
const phoneLines = ({ application }: LocationAndDeviceApprovalRow) =>
  [application?.strDeviceName, application?.strDeviceId].map((line) => orText(line));

/**
 * Strictly true is required. A row whose flag is missing therefore falls under neither tab, as the
 * DEVICE tab asks for strictly false, and the card and the details treat it as a phone.
 */
const isPlace = (row: LocationAndDeviceApprovalRow) => row.application?.isLocationRegister === true;

export const locationAndDevice: ApprovalKind<LocationAndDeviceApprovalRow> = {
  paths: {
    list: apiEndpoints.RemoteAttendanceLocationNDeviceLanding,
    decision: '/ApprovalPipeline/RemoteAttendanceLocationNDeviceApproval',
  },
  filter: landingFilter({ fields: PRESENCE_FIELDS, own: approverAsId, shared: ['BusinessUnitId'] }),
  // The id is nested here, so a row without `application` has none.
  idOf: (row) => row.application?.intAttendanceRegId,

  list: {
    title: 'Location & Device Approval',
    tabs: [
      { label: 'LOCATION', holds: isPlace },
      { label: 'DEVICE', holds: (row) => row.application?.isLocationRegister === false },
    ],
    // The lines depend on the sort of row: address and coordinates for a place, name and id for a
    // phone. The status chip follows in both cases.
    card: (row) => ({
      name: row.employeeName,
      employeeId: row.application?.intEmployeeId,
      lines: [
        ...(isPlace(row) ? placeLines(row.application) : phoneLines(row)),
        chip(row.application?.strStatus),
      ],
    }),
    wait: 'over',
  },

  details: {
    route: 'LocationAndDeviceApprovalDetails',
    title: 'Location / Device Details',
    applicant: (row) => ({
      photo: row.imageURL,
      name: row.employeeName,
      employeeId: row.application?.intEmployeeId,
      lines: [row.employmentType, row.designation, row.department],
    }),
    profileOf: (row) => ({ EmployeeId: row.application?.intEmployeeId }),
    // Case matters here, unlike in the office kind above: "pending" gives false.
    saysPending: (row) => row.application?.strStatus === 'Pending',
    // One fact stands for either sort. A phone named "A" with the id "B" is shown under Device as
    // two lines, "A" over "B".
    facts: (row) => [
      applicationDate(row.application?.dteInsertDate),
      isPlace(row)
        ? { icon: 'map', label: 'Location', value: row.application?.strAddress }
        : { icon: 'ad-units', label: 'Device', value: phoneLines(row).join('\n') },
      waitingStage(stageOf(row)),
      status(row.status),
    ],
    Below: PointOnMap,
    buttons: 'below',
  },
};

/**
 * The negative side margins let the block with the map reach 16 beyond its container on both
 * sides. The map takes two thirds of `SIZES.height`, so 600 of 900.
 */
const styles = StyleSheet.create({
  chip: { alignSelf: 'flex-start', marginTop: 4 },
  wide: { marginTop: 8, marginHorizontal: -16 },
  map: { height: SIZES.height / 1.5 },
});
