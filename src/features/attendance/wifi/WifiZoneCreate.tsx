/*
 * Collects samples of the wifi signal and sends them to the server as one zone, under a floor and
 * a name. The stage kept by `useSurvey` drives the screen: the buttons read Start and End until
 * the survey is stopped, then Reset and Submit, and only then do the fields and the samples
 * appear. Submitting first passes the form's required fields, then `refuse`, and then `call`
 * builds the records.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { useAsksToLeave } from '@/patterns/leaving/useAsksToLeave';
import { Page } from '@/patterns/Page';
import { asTexts } from '@/patterns/position/position';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import type { DropDownOption } from '@/ui/fields/options';
import { raiseShields } from '@/ui/layers/PressShield';
import { COLORS } from '@/ui/theme';
import { createWifiZones } from './operations';
import { useSurvey, type WifiSample } from './useSurvey';

/**
 * Values run from 0 to 12 and labels from 1: 0 gives "1st Floor", 2 "3rd Floor", 3 and above "th",
 * which also suits 11 to 13. A list that reached 21 would need another rule for the ending. Only
 * the label is sent.
 */
const FLOORS: DropDownOption[] = Array.from({ length: 13 }, (_, value) => ({
  value,
  label: `${value + 1}${['st', 'nd', 'rd'][value] ?? 'th'} Floor`,
}));

type Values = { floorName: DropDownOption | null; zoneName: string };

export function WifiZoneCreate() {
  const { stage, enter, samples, heard } = useSurvey();
  const form = useForm<Values>({ defaultValues: { floorName: null, zoneName: '' } });
  useAsksToLeave(() => samples.length > 0);

  const submitting = useAction<[Values]>({
    refuse() {
      if (samples.length === 0) return 'At first Create Wifi Zone ';
      // Asked at the moment of submitting, because `call` uses the present `bssid` for each sample
      // that was taken without one.
      return heard().bssid ? undefined : 'Not connected to WiFi';
    },
    call({ floorName, zoneName }) {
      // One record for each sample, all with the same floor and zone name. A sample without a
      // position simply lacks those keys, as spreading undefined adds nothing.
      return createWifiZones(
        samples.map(({ wifiName, strenth, reading: { bssid, position } }) => ({
          macaddress: bssid ?? heard().bssid,
          floorName: floorName?.label,
          zoneName,
          wifiName,
          rssi: strenth,
          ...(position && asTexts(position)),
        })),
      );
    },
    says: {
      done: serverTextOr('Created successfully!'),
      otherwise: serverTextOr('Something Went Wrong!'),
      tone: 'warning',
    },
    after() {
      // The form belongs to the screen and not to the stage, so `enter` alone would leave the old
      // floor and name in it.
      form.reset();
      enter('ready');
    },
    back: 1,
  });

  function turnTo(next: typeof stage) {
    if (submitting.busy) return; // a failure has to find the samples still there
    raiseShields(); // "End" turns into "Submit"
    enter(next);
  }

  const isStopped = stage === 'stopped';
  // `handleSubmit` calls back only when both required fields are filled in, so `run` never gets a
  // null floor.
  const submit = () => void form.handleSubmit((values) => submitting.run(values))();
  const needed = { control: form.control, rules: { required: true }, isImportant: true };

  return (
    <Page
      title="Wifi Zone Create"
      isHeld={submitting.busy}
      isBottomDoubleButton
      firstBtnTxt={isStopped ? 'Reset' : 'Start'}
      firstBtmBtnPress={() => turnTo(isStopped ? 'ready' : 'sampling')}
      firstBtnStyle={styles.outlined}
      firstBtnTxtStyle={styles.green}
      secondBtnTxt={isStopped ? 'Submit' : 'End'}
      secondBtmBtnPress={isStopped ? submit : () => turnTo('stopped')}
      contentContainerStyle={styles.page}
    >
      {stage === 'sampling' && (
        <CustomTextNew text="Wifi Zone Creating...." txtStyle={styles.creating} />
      )}
      {isStopped && (
        <>
          <Card style={styles.zone}>
            <CustomDropDownNew {...needed} name="floorName" label="Floor Name" data={FLOORS} />
            <CustomInputNew {...needed} name="zoneName" label="Zone Name" />
          </Card>
          {samples.map((sample) => (
            <SampleCard key={sample.strenth} sample={sample} />
          ))}
        </>
      )}
    </Page>
  );
}

/**
 * The list takes `strenth` as the key, which relies on no two samples sharing a strength.
 */
function SampleCard({ sample }: { sample: WifiSample }) {
  // A small form of its own, since the input wants a `control`. Passing `values` rather than
  // `defaultValues` makes the fields follow the sample when it changes; being disabled, they send
  // nothing back.
  const { control } = useForm({ values: sample });
  return (
    <Card style={styles.sample}>
      <View style={styles.name}>
        <CustomInputNew control={control} name="wifiName" label="Wifi Name" disabled />
      </View>
      <View style={styles.strength}>
        <CustomInputNew control={control} name="strenth" label="RSSI" disabled />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 6, paddingBottom: 30 },
  outlined: { borderWidth: 1, borderColor: COLORS.primary, backgroundColor: COLORS.white },
  green: { color: COLORS.primary },
  creating: {
    paddingTop: 120,
    color: COLORS.primary,
    fontSize: 18,
    fontWeight: '600',
    textAlign: 'center',
  },
  zone: { gap: 14 },
  sample: { flexDirection: 'row', gap: 16 },
  name: { flex: 2 },
  strength: { flex: 1 },
});
