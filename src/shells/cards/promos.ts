/*
 * Holds the words, pictures and target screens of the invitations on the landing screens. `card`
 * binds such a record to `PromoCard`, which gives a block that needs no further props. Two entries
 * differ: the meal's record is exported as well, for the card with the scanner, and the pay slip's
 * card is made for a given route.
 */
import { IMAGES, pellowinLogo } from '@/assets/images';
import { isClient } from '@/session/edition';
import { given, type Block } from './Landing';
import { PromoCard, type Promo } from './PromoCard';

/**
 * Runs while the module loads, so these records are fixed and cannot depend on the user. A choice
 * by user belongs in a block's `when`.
 */
const card = (promo: Promo) => given(PromoCard, promo);

/**
 * Without `arrow` the button has its words alone, and `centred` makes it as wide as the card.
 */
export const OpenDeskCard = card({
  title: 'Pellowin',
  text: 'Take a seat for today doing your office work',
  button: 'Take a Seat',
  opens: ['OpenDeskIndex'],
  picture: { source: pellowinLogo, width: 50, height: 50 },
  centred: true,
});

export const InternalReferenceCard = card({
  title: 'Internal Reference and Reward',
  text: 'Make a customer for your company and earn a 5% reward from the agreement.',
  button: 'Make a Reference',
  opens: ['InternalReferenceLanding'],
  picture: { source: IMAGES.GiftBox, width: 80, height: 80 },
  centred: true,
});

/**
 * `colour` fills the card and turns the title, text, button and its border white.
 */
export const PerformanceMainIndex = card({
  title: 'Performance Management',
  text: 'Continuous improvement is the key to achieving excellence in performance.',
  button: 'View Details',
  arrow: 'arrow-right-alt',
  opens: ['PerformanceManagementIndexNew'],
  picture: { source: IMAGES.GaugeImage, width: 100, height: 60 },
  colour: '#0086c9',
});

export const EsgManagementMainIndex = card({
  title: 'ESG Score',
  text: 'Unlocking continuous performance excellence',
  button: 'View Details',
  arrow: 'arrow-right-alt',
  opens: ['EsgManagement'],
  picture: { source: IMAGES.performance, width: 100, height: 60 },
  colour: '#4E5BA6',
});

/**
 * With no `colour` the card is white, and the icon stands in the primary colour on a pale disc.
 */
export const ManagementInvitation = card({
  title: 'Employee Management',
  text: 'Happy employees, thriving company: Mastering employee management.',
  button: ' Get Started ',
  arrow: 'arrow-right-alt',
  opens: ['EmpMangement'], // "EmpManagement" is another screen
  picture: { icon: 'groups' },
});

export const CultureCard = card({
  title: ' Culture ',
  text: 'Make a messages meaningful & measurable, recognition in fuels performance and provides valuable.',
  button: ' Get Started ',
  arrow: 'arrow-right-alt',
  opens: ['CultureMainIndex'],
  picture: { source: IMAGES.RewardImage, width: 80, height: 80 },
  colour: '#12B76A',
});

/**
 * An icon on a coloured card is white, on a translucent disc.
 */
export const ShareExchangeCard = card({
  title: ' Private Share Exchange ',
  text: 'Investing in Company share, grow with your company.',
  button: 'Buy/Sell Share',
  arrow: 'arrow-right-alt',
  opens: ['ShareExchangeMainIndex'],
  picture: { icon: 'currency-exchange' },
  colour: '#0e7490',
});

/**
 * Kept as a plain record because `MealCardWithScan` spreads it and adds its own `beside`.
 */
export const mealPromo: Promo = {
  title: 'My Food Record',
  text: 'Food is our common ground, a universal experience.',
  button: 'Meal entry',
  arrow: 'arrow-right-alt',
  opens: ['CafeteriaManageIndex'],
  picture: { source: IMAGES.FoodImage, width: 80, height: 80 },
};

/** Without the scan of the counter's code, which the drawer's dashboard does not offer. */
export const CafeteriaIndex = card(mealPromo);

/**
 * The two routes share one look, so a change here shows on both cards.
 */
export const payslipCard = (route: 'PayslipDetails' | 'PayslipDetailsKyv') =>
  card({
    title: ' My Payslip ',
    button: ' View Payslip ',
    arrow: 'arrow-forward',
    opens: [route],
    picture: { source: IMAGES.PayslipImage, width: 80, height: 80 },
  });

/** The client edition has a pay slip of its own. */
export const payslipOfEdition: Block[] = [
  { Card: payslipCard('PayslipDetailsKyv'), when: isClient },
  { Card: payslipCard('PayslipDetails'), when: (user) => !isClient(user) },
];
