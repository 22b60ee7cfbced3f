import { useFocusEffect } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { pages } from '@/config';
import { Page, type Bar } from '@/patterns/Page';
import { useOpen, type To } from '@/patterns/screens';
import { openAddress } from '@/platform/openAddress';
import { unread } from '@/session/unread';
import { tabPage } from '../ModuleTabs';
import { NotificationCounter } from '../notifications/NotificationCounter';

type Props = ComponentProps<typeof Page> & {
  /** What the contacts button opens. */
  contacts?: To;
};

const countUnread = () => void unread.load();

/** The page of each of the client edition's tabs, with support, bell and contacts in its app bar. */
export function ClientPage({ contacts = ['EmployeeDirectory'], bar, ...page }: Props) {
  const open = useOpen();
  useFocusEffect(countUnread);
  const buttons: Bar = {
    isSupport: true,
    supportIconPress: () => void openAddress(pages.support),
    components: <NotificationCounter />,
    alterIcon: 'contacts-outline',
    alterIconPress: () => open(contacts),
  };
  return <Page title="Quillmoran" {...tabPage} bar={{ ...buttons, ...bar }} {...page} />;
}
