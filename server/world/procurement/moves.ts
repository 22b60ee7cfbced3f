import { person } from '../people';
import { addDays, today } from '../time';
import { listed, type Id, type World } from '../world';
import { approvalOf, approve, turnOf } from './approvals';
import { classOf, item } from './items';
import { changeRequest, raiseRequest, requests } from './requests';
import { USUAL_SITE, type Site } from './sites';

/** What matters to a test or a story. The request's type follows from its first item. */
export type RequestSketch = {
  site?: Partial<Site>;
  purpose?: string;
  lines?: [item: Id, quantity: number, purpose?: string][];
};

const USUAL_LINES: NonNullable<RequestSketch['lines']> = [
  [5001, 40, 'For the packing line'],
  [5002, 12, 'For the conveyor drums'],
  [5003, 25, 'Spares for the fans'],
];

/** Each throws the rules' refusal. */
export const procurementMoves = {
  /** Answers the request's id. */
  'raise request'(world: World, login: string, sketch: RequestSketch = {}) {
    const { site, purpose = 'Yearly overhaul', lines = USUAL_LINES } = sketch;
    return raiseRequest(world, person(world, login), {
      site: { ...USUAL_SITE, ...site },
      type: classOf(item(lines[0]?.[0] ?? 0)).type.requestType,
      required: addDays(today(world), 14),
      purpose,
      lines: lines.map(([id, quantity, use = purpose]) => ({ item: id, quantity, purpose: use })),
    }).id;
  },

  /** Asks for other quantities, line by line. */
  'correct request'(world: World, login: string, id: Id, quantities: number[]) {
    const request = listed(requests(world), id, 'request');
    const lines = request.lines.map((line, at) => ({
      ...line,
      quantity: quantities[at] ?? line.quantity,
    }));
    changeRequest(world, person(world, login), id, { ...request, lines });
  },

  /** The step of this approver; without one, every step that is left. */
  'approve document'(world: World, document: Id, login?: string) {
    const turn = () => turnOf(approvalOf(world, document));
    if (!turn()) throw new Error(`Document ${document} waits for nobody`);
    if (login) return approve(world, person(world, login), document, turn()?.id);
    for (let step = turn(); step; step = turn())
      approve(world, person(world, step.approver), document, step.id);
  },
};
