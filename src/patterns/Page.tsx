import type { ComponentProps, ReactNode } from 'react';
import { ContainerNew } from '@/ui/ContainerNew';
import { CustomHeader } from '@/ui/CustomHeader';
import { useRootNavigation } from './screens';

export type Bar = Omit<ComponentProps<typeof CustomHeader>, 'title'>;

export type PageProps = {
  title?: string;
  /** Further buttons of the app bar. */
  bar?: Bar;
  /** The button at the bar's left: back by default. `none` leaves it to `bar`. */
  leaves?: 'back' | 'cross' | 'none';
  /** Stands in place of the app bar. */
  header?: ReactNode;
};

type Frame = Omit<ComponentProps<typeof ContainerNew>, 'header'>;

/** The frame and app bar that nearly every screen has. It can be pulled only with an `apiCall`. */
export function Page({ title, bar, leaves = 'back', header, ...frame }: PageProps & Frame) {
  const navigation = useRootNavigation();
  // A second press finds the screen on its way out, and must not close the one below as well.
  function close() {
    if (navigation.isFocused()) navigation.goBack();
  }
  const way = { back: { onBackPress: close }, cross: { onLeftCrossPress: close }, none: {} };
  return (
    <ContainerNew
      isRefresh={Boolean(frame.apiCall)}
      header={header ?? <CustomHeader title={title} {...way[leaves]} {...bar} />}
      {...frame}
    />
  );
}
