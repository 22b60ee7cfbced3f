/*
 * Lets a user switch between the views of a dashboard. The choice lives in `Dashboard`, which
 * shares its state through `ChosenRole`; the menu here reads it and sets it, and `Dashboard` then
 * draws the matching view.
 */
import { createContext, use, useState } from 'react';
import { viewOf } from '@/features/dashboards/public';
import { asList } from '@/network/answers';
import { BarButton } from '@/ui/appBar/BarButton';
import { BarMenu } from '@/ui/appBar/BarMenu';
import { orText } from '@/ui/format/fallbacks';
import { useDashboard } from '../cards/dashboard';
import { NotificationCounter } from '../notifications/NotificationCounter';

/**
 * Without a provider above, role 0 is chosen and choosing does nothing.
 */
export const ChosenRole = createContext<readonly [number, (role: number) => void]>([0, () => {}]);

/** The right end of a dashboard's app bar. */
export const DashboardButtons = () => (
  <>
    <NotificationCounter />
    <RoleMenu />
  </>
);

/** There only for somebody with more than one role. */
function RoleMenu() {
  const roles = asList<{ label?: unknown }>(viewOf(useDashboard().record).dashboardRoles);
  const [chosen, choose] = use(ChosenRole);
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);

  function menuPress(role: number) {
    close();
    choose(role);
  }

  if (roles.length <= 1) return null;
  return (
    <>
      <BarButton name="more-vert" label="Switch role" onPress={() => setOpen(true)} />
      <BarMenu
        open={open}
        onClose={close}
        label="Roles"
        entries={roles.map(({ label }, role) => ({
          text: orText(label),
          isChosen: role === chosen,
          // `role` is the index in `roles`, so the second entry chooses 1, the supervisor's view.
          // Sorting or filtering the list here would open the wrong views.
          onPress: () => menuPress(role),
        }))}
      />
    </>
  );
}
