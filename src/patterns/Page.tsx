import { useRef, type ComponentProps, type ReactNode } from 'react';
import type { FieldValues, UseFormReturn } from 'react-hook-form';
import type { ScrollView } from 'react-native';
import { ContainerNew } from '@/ui/ContainerNew';
import { CustomHeader } from '@/ui/CustomHeader';
import { FormBody } from '@/ui/fields/Spot';
import { holdsMuch } from './leaving/gathered';
import { useAsksToLeave } from './leaving/useAsksToLeave';
import { useGoBack, useOpen } from './screens';

export type Bar = Omit<ComponentProps<typeof CustomHeader>, 'title'>;

type Frame = Omit<ComponentProps<typeof ContainerNew>, 'header'>;

export type PageProps = Pick<Frame, 'isHeld' | 'cover' | 'footer'> & {
  title?: string;
  /** Further buttons of the app bar. */
  bar?: Bar;
  /**
   * The button at the bar's left: back by default. `modules` returns to the client edition's tabs,
   * and `none` leaves it to `bar`.
   */
  leaves?: 'back' | 'cross' | 'modules' | 'none';
  /** Runs when that button closes the screen, and not on the system's back. */
  onLeave?: () => void;
  /** Stands in place of the app bar; `false` for none. */
  header?: ReactNode;
  /** Stays right under the app bar, however far the page is scrolled: a `LoadingContainer`. */
  pinned?: ReactNode;
};

type Props<Values extends FieldValues> = PageProps &
  Frame & {
    /**
     * For a form of more than a screenful: the field in hand stays above the keyboard, the first that is
     * missing comes into view, and the user is asked before several filled ones are lost.
     */
    form?: UseFormReturn<Values>;
  };

/** The frame and app bar that nearly every screen has. It can be pulled only with an `apiCall`. */
export function Page<Values extends FieldValues>({ form, children, ...props }: Props<Values>) {
  const { title, bar, leaves = 'back', onLeave, header, pinned, ...frame } = props;
  const close = useGoBack(onLeave);
  const open = useOpen();
  useAsksToLeave(() => form !== undefined && holdsMuch(form));
  const scroller = useRef<ScrollView>(null);
  const way = {
    back: { onBackPress: close },
    cross: { onLeftCrossPress: close },
    modules: { coreModulesIcon: true, coreModulesIconPress: () => open(['KyvBottomTab']) },
    none: {},
  };
  return (
    <ContainerNew
      isRefresh={Boolean(frame.apiCall)}
      header={
        header === false ? (
          pinned
        ) : (
          <>
            {header ?? <CustomHeader title={title} {...way[leaves]} {...bar} />}
            {pinned}
          </>
        )
      }
      scroller={scroller}
      isKeyboardAware={form !== undefined}
      {...frame}
    >
      {form ? (
        <FormBody form={form} scroller={scroller}>
          {children}
        </FormBody>
      ) : (
        children
      )}
    </ContainerNew>
  );
}
