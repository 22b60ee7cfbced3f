/*
 * Draws a heading, a slogan and a row that pairs colleagues' profile pictures with a button to the
 * EmpManagement screen. The people come from one list, loaded for the signed-in user's own
 * business unit, and of each person only the picture id is used. Nothing here asks whether the
 * user is a manager: the page that renders the section decides that.
 */
import { StyleSheet, View } from 'react-native';
import { getContactLanding } from '@/patterns/colleagues/operations';
import { useList } from '@/patterns/loading/useLoad';
import { MenuHeading } from '@/patterns/menu/MenuHeading';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Faces } from '@/ui/Faces';
import { COLORS } from '@/ui/theme';

/** A manager's way to the people of their business unit. */
export function EmployeeManagement() {
  const open = useOpen();
  const user = useUser();
  // The unit is read from the user's record, not from a unit picked on screen. The button below
  // does not depend on this list, so the screen behind it can be opened before any face has come.
  const employees = useList(() => getContactLanding(user, user.intBusinessUnitId));
  return (
    <>
      <MenuHeading text="Employee Management" />
      <View style={styles.body}>
        <CustomTextNew
          text="Happy employees, thriving company: Mastering employee management."
          subTxt
          lineHight={20}
        />
        <View style={styles.row}>
          <Faces photos={employees.rows.map((one) => one.intProfilePicFileUrlId)} />
          <CustomButtonNew
            btnText="Explore More"
            onBtnPress={() => open(['EmpManagement'])}
            bgColor={COLORS.white}
            btnstyle={styles.button}
            btnTextStyle={styles.buttonText}
          />
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  body: { gap: 14, paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  button: { minWidth: '35%', borderWidth: 1, borderColor: COLORS.primary },
  buttonText: { color: COLORS.primary },
});
