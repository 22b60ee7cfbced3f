import { links, setMark } from '../colleagues';
import { person } from '../people';
import type { World } from '../world';

// staff3 has a Bengali name, staff5 no phone, staff6 a very long name.
const FAVOURITES = {
  rahim: ['nadia', 'imran', 'staff3', 'staff5'],
  nadia: ['rahim', 'shirin', 'staff6'],
  imran: ['rahim'],
  salma: ['omar', 'zahid'],
  omar: ['salma'],
};

const INTRANET = 'https://intranet.dreswick.example';

/** Who keeps whom at hand, and the links that some have put on their switch-board. */
export function formCircles(world: World) {
  const id = (login: string) => person(world, login).id;
  for (const [login, favourites] of Object.entries(FAVOURITES))
    for (const other of favourites)
      setMark(world, { kind: 'bookmark', by: id(login), on: id(other) });

  links(world).push(
    { employee: id('nadia'), name: 'Month-end checklist', address: `${INTRANET}/month-end` },
    { employee: id('nadia'), name: 'Budget & forecast', address: `${INTRANET}/budget?view=all` },
    { employee: id('nadia'), name: 'Audit folder (still to be linked)' },
    { employee: id('imran'), name: 'Approved suppliers', address: `${INTRANET}/suppliers` },
    { employee: id('omar'), name: 'HR help desk', address: `${INTRANET}/hr` },
  );
}
