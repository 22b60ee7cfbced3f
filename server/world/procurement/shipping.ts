/**
 * Holds the fixed choices of shipment mode and loading port; bids refer to a port by its id, and
 * its name is looked up here.
 */
export const SHIPMENT_MODES = [
  { id: 1, name: 'By Sea' },
  { id: 2, name: 'By Air' },
  { id: 3, name: 'By Road' },
];

/** Where a foreign supplier may load the goods. */
export const PORTS = [
  { id: 601, name: 'Singapore' },
  { id: 602, name: 'Port Klang' },
  { id: 603, name: 'Shanghai' },
  { id: 604, name: 'Salalah' },
  { id: 605, name: 'Jebel Ali' },
  { id: 606, name: 'Laem Chabang' },
  { id: 607, name: 'Syama Prasad Mookerjee Port, Kolkata (কলকাতা)' },
];
