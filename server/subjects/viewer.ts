import { html, webPage } from '../core/html';
import { placeOf } from '../core/roots';
import { readPdf, type Paragraph } from '../world/drawing/pdf';
import { findFile, type StoredFile } from '../world/files';
import type { World } from '../world/world';
import { open, type Subject } from './subject';

const DRAWN: Record<Paragraph['style'], (text: string) => ReturnType<typeof html>> = {
  title: (text) => html`<h1>${text}</h1>`,
  heading: (text) => html`<h2>${text}</h2>`,
  text: (text) => html`<p>${text}</p>`,
};

/** The viewer fetches nothing: it knows the download doors, and looks into the store itself. */
function fileAt(world: World, address: string) {
  if (!URL.canParse(address)) return undefined;
  const { pathname, searchParams } = new URL(address);
  const isDoor = /\/Downll?oadFile$/.test(placeOf(pathname)?.path ?? '');
  return isDoor ? findFile(world, searchParams.get('id') ?? '') : undefined;
}

// A browser without a screen shows no PDF files, so the page draws what is in them.
function preview({ id, name, type, bytes }: StoredFile) {
  const address = `/client/api/Document/DownloadFile?id=${id}`;
  if (type.startsWith('image/')) return html`<img src="${address}" alt="${name}" />`;
  const paragraphs = readPdf(bytes());
  if (paragraphs.length > 0) return paragraphs.map(({ style, text }) => DRAWN[style](text));
  return html`<h1>${name}</h1>
    <p>The sandbox has no preview of this file. <a href="${address}">Open it</a></p>`;
}

export const viewer: Subject = {
  'GET /viewerng/viewer': open(({ world, query }) => {
    const file = fileAt(world, query.text('url'));
    if (file) return webPage(file.name, preview(file));
    return webPage('No preview', html`<p>No preview available: the file was not found.</p>`);
  }),
};
