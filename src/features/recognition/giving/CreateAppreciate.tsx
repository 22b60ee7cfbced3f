/*
 * Shows the scrolling gift form over a floating Preview button. `useGiftForm` holds the state, and
 * the blocks read and change it through the one `form` object. Preview hands over to
 * `form.preview`, which leads on to the preview screen.
 */
import { StyleSheet, View } from 'react-native';
import { Page } from '@/patterns/Page';
import { hasId, type Person } from '@/patterns/people/chosen';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import type { ScreenProps } from '@/patterns/screens';
import { purposeLook } from '../purposes';
import { MessageBlock, PointsBlock, SelectPeersRow, TITLE } from './blocks';
import { PeerChips } from './PeerChips';
import { PurposeGrid } from './PurposeGrid';
import { useGiftForm } from './useGiftForm';

/** With `empDetails` it is for that colleague alone; else the peers are chosen on the picker. */
export function CreateAppreciate({ route }: ScreenProps<{ empDetails?: EmployeeContactRow }>) {
  const { empDetails } = route.params;
  // A row that `hasId` turns down counts as none: the form then offers the picker row and chips
  // that can be removed.
  const only = empDetails && hasId(empDetails) ? asPeer(empDetails) : undefined;
  const form = useGiftForm(only);
  const { peers } = form;

  return (
    <Page
      title={TITLE}
      isKeyboardAware
      isFloatBottomButton
      btnText="Preview"
      singleFloatBtmBtnPress={form.preview}
    >
      <PeerChips peers={peers.lines} onRemove={only ? undefined : peers.remove} hasPhotos />
      {!only && <SelectPeersRow onPress={peers.open} />}
      <PurposeGrid form={form} look={purposeLook} perLine={8} scrolls="sideways" />
      <PointsBlock form={form} />
      <MessageBlock form={form} />
      <View style={styles.clearOfButton} />
    </Page>
  );
}

/**
 * Fills up a whole Person, since the form takes no less. The dialog that reads `DesignationName`
 * opens only beyond three peers, so the blank is not seen here.
 */
const asPeer = (row: EmployeeContactRow): Person => ({
  EmployeeId: row.EmployeeId,
  EmployeeName: row.EmployeeName,
  Phone: row.Phone,
  Email: row.Email,
  intProfilePicFileUrlId: row.intProfilePicFileUrlId,
  EmployeeCode: '',
  DepartmentName: '',
  DesignationName: '',
  strBusinessUnit: '',
  presentAddress: '',
  strReferenceId: '',
  intBusinessUnitId: 0,
  isClicked: false,
  isBookmarked: false,
});

/**
 * Lets the message scroll clear of the floating button.
 */
const styles = StyleSheet.create({ clearOfButton: { height: 40 } });
