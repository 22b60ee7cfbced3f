import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { OwnPage } from '@/platform/ownPage';
import { amountOf, plain } from '@/ui/format/fallbacks';

/** A slice of a donut or a point of a line, as the server sent it. */
export type Point = { label: unknown; value: unknown };

type ChartPageMessage = { graphValue: number[]; graphText: string[] };

type Props = { page: string; title: string; points: Point[]; style: StyleProp<ViewStyle> };

/** One of the chart pages. While there are no points it keeps what it drew last. */
export function Chart({ page, title, points, style }: Props) {
  const message: ChartPageMessage = {
    graphValue: points.map(({ value }) => amountOf(value)),
    graphText: points.map(({ label }) => plain(label)),
  };
  const text = points.length > 0 ? JSON.stringify(message) : undefined;
  const [posted, post] = useState(text);
  if (text !== undefined && text !== posted) post(text);
  return <OwnPage html={page} message={posted} title={title} style={style} />;
}
