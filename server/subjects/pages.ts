/*
 * Serves the web pages that open in a browser: a simple page for each entry of TITLES, and the
 * business card of an employee. The simple pages are turned into routes when the table is built,
 * while the card looks its person up on each request.
 */
import { html, webPage } from '../core/html';
import { UNITS, nameIn } from '../world/organisation';
import { findPerson } from '../world/people';
import { open, type Subject } from './subject';

/**
 * Each key becomes a path, so support is served at GET /support, and a new entry here is enough to
 * add a page.
 */
const TITLES = {
  support: 'Support',
  expenses: 'How to claim expenses',
  products: 'Our products',
  company: 'Company profile',
  contact: 'Contact us',
  about: 'About Quillmoran',
  facebook: 'Quillmoran on Facebook',
  linkedin: 'Quillmoran on LinkedIn',
  youtube: 'Quillmoran on YouTube',
  store: 'Quillmoran in the store',
};

export const standIn = (title: string, purpose?: string) =>
  open(() =>
    webPage(title, [
      html`<h1>${title}</h1>`,
      ...(purpose ? [html`<p>${purpose}</p>`] : []),
      html`<p>This page stands in for the real one, whose address is a setting of the build.</p>`,
    ]),
  );

/** What the app opens in the phone's browser. */
export const pages: Subject = {
  ...Object.fromEntries(
    Object.entries(TITLES).map(([name, title]) => [`GET /${name}`, standIn(title)]),
  ),

  // Where the QR code of a business card leads.
  'GET /card': open(({ world, query }) => {
    const one = findPerson(world, query.int('employee'));
    // An unknown employee gets a readable page too, and the lines below can rely on a person.
    if (!one) return webPage('No card', html`<p>Nobody has this card.</p>`);
    return webPage(one.name, [
      html`<h1>${one.name}</h1>`,
      html`<p>${one.designation}, ${nameIn(UNITS, one.unit)}</p>`,
      html`<p><a href="tel:${one.phone}">${one.phone}</a></p>`,
      html`<p><a href="mailto:${one.mail}">${one.mail}</a></p>`,
    ]);
  }),
};
