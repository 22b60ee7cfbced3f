/*
 * Compares the exported list screens with the tables that lead to them, so that a screen without a
 * way in fails by name. The screens come from the modules' export names: those ending in MainIndex
 * or ApprovalMain count, those beginning with Hr do not. Each is then looked up by route in the
 * member menu, the applicants' menu or the pipelines.
 */
import { applicationMenu, applicationRouteByLabel } from '@/features/applications/public';
import * as applications from '@/features/applications/screens';
import { pipelines } from '@/features/approvals/public';
import * as approvals from '@/features/approvals/screens';
import { memberApplicationMenu } from '@/features/people/public';
import type { LabelTable } from '@/patterns/menu/menu';
import { applicationTileLook } from '@/ui/looks/tiles';

// A new kind has its three screens at once. What it lacks until somebody remembers is the way to them:
// the places are listed in docs/parts.md.
const listsOf = (screens: object) =>
  Object.keys(screens).filter((name) => /(?<!^Hr.*)(MainIndex|ApprovalMain)$/.test(name));

/**
 * Looks a table up backwards, from route to labels; entries without a `to` are passed over.
 */
const labelsTo = (route: string, table: LabelTable) =>
  Object.keys(table).filter((label) => table[label]?.to?.[0] === route);

const ofMembers = memberApplicationMenu.to({});

test.each(listsOf(applications))('%s can be opened for a member, by a tile of its own', (route) => {
  const [label = 'none'] = labelsTo(route, ofMembers);
  expect(applicationTileLook(label)).toHaveProperty('icon');
});

test.each(listsOf(applications))(
  '%s is on the menu of its applicants, or hidden there',
  (route) => {
    const [label = 'none'] = labelsTo(route, ofMembers);
    // `hide` is optional, and `=== true` makes a missing list count as not hidden.
    const isHidden = applicationMenu.hide?.includes(label) === true;
    // Exactly one of the two must hold: a label that is both hidden and on the menu fails, as does
    // one that is neither.
    expect(labelsTo(route, applicationRouteByLabel).length > 0).toBe(!isHidden);
  },
);

test.each(listsOf(approvals))('%s has its row among the pipelines', (route) => {
  // A second row for the same route fails just like a missing one.
  expect(pipelines.filter(({ to }) => to[0] === route)).toHaveLength(1);
});
