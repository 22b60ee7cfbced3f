/*
 * Joins the meal card with a code scanner that belongs to the page. `WithMealCounter` holds the
 * counter and shares it by context: the card's button toggles it, and the page takes the scanner
 * from `useMealScanner`. Both must stand inside that wrapper to work on the same counter.
 */
import { createContext, use, type ReactNode } from 'react';
import { useMealCounter, type MealCounter } from '@/features/meals/public';
import { isOfHeadUnit } from '@/session/refresh';
import { useUser } from '@/session/useUser';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import { PromoCard } from './PromoCard';
import { mealPromo } from './promos';

/**
 * Undefined outside the wrapper: `useMealScanner` then gives false and the scan button has no
 * action.
 */
const Counter = createContext<MealCounter | undefined>(undefined);

/** Around a landing screen whose meal card also scans: the scanner takes the whole page's place. */
export function WithMealCounter({ children }: { children: ReactNode }) {
  const counter = useMealCounter();
  return (
    <Counter value={counter}>
      {children}
      {counter.dialog}
    </Counter>
  );
}

/** For that page's `cover`. */
export const useMealScanner = () => use(Counter)?.scanner ?? false;

/**
 * Users of the head unit get the card without the scan button.
 */
export function MealCardWithScan() {
  const user = useUser();
  const counter = use(Counter);
  return (
    <PromoCard
      {...mealPromo}
      beside={
        !isOfHeadUnit(user) && (
          <IconButton
            name="qrcode-scan"
            label="Scan QR code"
            color={COLORS.primary}
            onPress={counter?.toggle}
          />
        )
      }
    />
  );
}
