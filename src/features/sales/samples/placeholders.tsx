/*
 * Turns a title and a text into a screen with that single text on it, once per screen when the
 * module loads, so a screen's component stays the same from render to render.
 */
import type { ComponentProps } from 'react';
import { Page } from '@/patterns/Page';
import { CustomTextNew } from '@/ui/CustomTextNew';

/** A screen that has a place and a name, and nothing to show yet. */
const placeholder = (title: string, text: string, frame?: ComponentProps<typeof Page>) =>
  function Placeholder() {
    // `frame` is spread last, so it wins over the padding.
    return (
      <Page title={title} contentContainerStyle={{ padding: 16 }} {...frame}>
        <CustomTextNew text={text} />
      </Page>
    );
  };

export const LeadGenarationMainIndex = placeholder('Lead Stage', 'Hello Component', {
  isFloatBottomButton: true,
});
export const SalesComplainCreateEdit = placeholder('New Complain', 'Hello Component', {
  isBottomDoubleButton: true,
});
export const SalesDetails = placeholder('Complain Details', 'Hello component');
