import { drawPng } from './png';

/** Lines of writing above a round stamp. */
export const drawPaper = () =>
  drawPng('#FBFAF5', [
    { colour: '#2F5FA8', x: 50, y: 14, width: 50, height: 5 },
    ...[30, 39, 48, 57].map((y) => ({ colour: '#98A2B3', x: 50, y, width: 76, height: 2 })),
    { colour: '#B5482F', x: 72, y: 79, width: 24 },
    { colour: '#FBFAF5', x: 72, y: 79, width: 19 },
  ]);
