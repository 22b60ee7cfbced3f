/*
 * Takes a partner from a photo of the national ID card to a confirmed number, name and birth date.
 * The card reader's answer fills the form, and a reading with a number swaps the capture page for
 * the form page. Confirming writes the identity into the draft, opens the company form and then
 * updates the server, whose record replaces the draft once it is read back. Skipping opens the
 * company form and saves nothing.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { asRecord } from '@/network/answers';
import { judge } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { useOneAtATime } from '@/patterns/acting/useOneAtATime';
import { NOT_UPLOADED } from '@/patterns/files/uploadFile';
import { Fields } from '@/patterns/forms/Fields';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { hasCameraPermission } from '@/platform/cameraPermission';
import { CAMERA_RATIONALE } from '@/platform/cameraPermission/types';
import { pickPicture } from '@/platform/pickPicture';
import { buttonPair } from '@/ui/blocks';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { showToast } from '@/ui/toast';
import { calendarDay, wireDay } from '../days';
import { readDraft, saveDraft, STAGE, type Header } from '../draft';
import { readNid, updateRegistration, type NidOcrResult } from '../operations';
import { readBack } from '../signInPartner';

type Values = { nidno: string; fullName: string; birthDate: Date | null };

/**
 * Both the state before a photo and what the form returns to after a successful update. A null
 * date means that none was read or picked.
 */
const EMPTY: Values = { nidno: '', fullName: '', birthDate: null };

function requestCameraPermission() {
  const message = 'App needs access to your camera.';
  // The promise is not returned, because useFocusEffect would take a returned value for its
  // clean-up function. A failed request is ignored here; taking the photo passes a rationale of
  // its own.
  hasCameraPermission({ title: 'Camera Permission', message }).catch(() => {});
}

/**
 * Shared by the draft and the update, so both hold the same three fields. The birth date goes out
 * as midnight UTC of its calendar day: 15 January 2000 becomes 2000-01-15T00:00:00.000Z, and no
 * date stays null.
 */
const identityOf = ({ nidno, fullName, birthDate }: Values) => ({
  strNidNumber: nidno,
  strPartnerName: fullName,
  dteDateOfBirth: wireDay(birthDate),
});

/**
 * The stage set here goes to the server; the draft gets it from the read-back. `readBack` also
 * compares this header with the draft: as stage 2 was sent, a draft that has reached stage 3
 * meanwhile is not overwritten.
 */
const updateOf = (header: Header, values: Values) => ({
  header: {
    intRegistrationId: header.intRegistrationId,
    intPartnerTypeId: header.intPartnerTypeId,
    strPartnerTypeName: header.strPartnerTypeName,
    strMobileNumber: header.strMobileNumber,
    strPassword: header.strPassword,
    ...identityOf(values),
    intCurrentStageId: STAGE.identified,
    isActive: true,
  },
  annualTurnOver: [],
  majorCustomer: [],
  mainBusinessArea: [],
  ownership: [],
});

/** The national ID is photographed and read; the partner confirms the reading, or skips the step. */
export function CustomerRegNID({ navigation }: ScreenProps) {
  const form = useForm({ defaultValues: EMPTY });
  // What the reader made of a date that is none. It is shown, and one has to be picked.
  const [garbled, setGarbled] = useState<string>();
  const [isReading, setIsReading] = useState(false);
  const [isRead, setIsRead] = useState(false);
  const picking = useOneAtATime();
  // The callback is declared outside the component and so keeps its identity. An inline one would
  // be new on each render and ask again each time.
  useFocusEffect(requestCameraPermission);

  const openCompanyForm = () => navigation.navigate('CustomerRegForm');

  async function handleImage() {
    const photo = await picking(() => pickPicture('camera', { rationale: CAMERA_RATIONALE }));
    if (!photo) return;
    setIsReading(true);
    const card = asRecord<NidOcrResult>(await readNid(photo));
    setIsReading(false);
    if (!card) return showToast(NOT_UPLOADED, 'error');
    const [nidno, born] = [orText(card.ID), orText(card.DateOfBirth)];
    // '15 Jan 2000' gives a date and clears `garbled`. '30 Feb 2000' gives null, so that text
    // becomes the placeholder of an empty, required field.
    const birthDate = calendarDay(born);
    form.reset({ nidno, fullName: orText(card.Name), birthDate });
    setGarbled(birthDate ? undefined : born);
    // Without a number the capture page stays, even if a name or date was read; the next answer
    // replaces all three values.
    setIsRead(nidno !== '');
    if (!nidno) showToast('The card could not be read. Take another photo.', 'warning');
  }

  // The partner does not wait for this: it runs, and speaks, behind the company form.
  const submit = useAction({
    async call(values: Values) {
      const draft = readDraft();
      // Should a step below fail, the company form still sends these, and no blanks over them.
      saveDraft({ ...draft, header: { ...draft.header, ...identityOf(values) } });
      openCompanyForm();
      const update = updateOf(draft.header, values);
      const reply = await updateRegistration(update);
      // `hasToken` is false also when the read-back was dropped, say after a sign-out. The form is
      // then kept, without the success message.
      if (judge(reply).is === 'done' && (await readBack(update.header)).hasToken) {
        form.reset(EMPTY);
        setGarbled(undefined);
        // The partner may have come back here while the update ran. If another screen is in front,
        // it is left alone.
        if (navigation.isFocused()) openCompanyForm();
        showToast('Updated successfully!', 'success');
      }
      return reply;
    },
    isRepeatable: true,
    says: { otherwise: 'Something Went Wrong!', tone: 'warning' },
  });
  const next = () => void form.handleSubmit((values) => submit.run(values))();

  if (!isRead) {
    return (
      <Page title="Customer NID">
        <View style={styles.capture}>
          <CustomTextNew text="National ID" role="heading" txtSize={26} txtWeight="600" />
          <CustomTextNew
            text="Scan the font side of the NID card with camera"
            txtSize={16}
            txtAlign="center"
            subTxt
          />
          <View style={styles.buttons}>
            <CustomButtonNew
              btnText="Take NID Photo"
              isLoading={isReading}
              disabled={isReading}
              onBtnPress={() => void handleImage()}
              btnstyle={styles.button}
            />
            <CustomButtonNew
              btnText="Skip"
              disabled={isReading}
              onBtnPress={openCompanyForm}
              btnstyle={styles.button}
            />
          </View>
        </View>
      </Page>
    );
  }

  return (
    <Page
      title="Customer NID"
      isHeld={submit.busy}
      {...buttonPair(['Skip', openCompanyForm], ['Next', next])}
    >
      <View style={styles.reading}>
        <Fields
          form={form}
          fields={[
            { name: 'nidno', as: 'text', label: 'NID No.', required: true },
            { name: 'fullName', as: 'text', label: 'Full Name', required: true },
            {
              name: 'birthDate',
              as: 'date',
              label: 'Birth Date',
              required: true,
              placeholder: garbled,
            },
          ]}
        />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  capture: { alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingTop: 56 },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: 12, marginTop: 28 },
  button: { flex: 1, minHeight: 48 },
  reading: { padding: 16, paddingTop: 24 },
});
