/*
 * Lists the requisitions on which the user is the driver and takes a photo as proof for those that
 * have no document yet. The picture is uploaded first, then a second call ties the stored file to
 * the requisition, together with the driver's place. On success the code opens at once while the
 * list reloads behind it, and the row just proved is remembered until then, so that its button
 * stays away. Pressing a row leads to the code only when it has a supply date.
 */
import { judge, type Outcome } from '@/network/judge';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { serverTextOr, silence } from '@/patterns/acting/words';
import { NOT_UPLOADED, uploadFile } from '@/patterns/files/uploadFile';
import { RecordList } from '@/patterns/lists/RecordList';
import { useList } from '@/patterns/loading/useLoad';
import { useUntilReload } from '@/patterns/loading/useUntilReload';
import { useWhereabouts } from '@/patterns/position/useWhereabouts';
import { useOpen, useRootNavigation } from '@/patterns/screens';
import { hasCameraPermission } from '@/platform/cameraPermission';
import { pickPicture } from '@/platform/pickPicture';
import { useUser } from '@/session/useUser';
import { TextLink } from '@/ui/blocks';
import { amountOf, orText } from '@/ui/format/fallbacks';
import { showToast } from '@/ui/toast';
import { FuelCard } from './FuelCard';
import { fuelRequsitionLanding, uploadFuelRequsitionAttatchment } from './operations';
import type { FuelRequisition } from './records';

const PROOF = { tableReferrence: 'EmployeeDocument', documentTypeId: 36 };

const CAMERA = { title: 'Camera Permission', message: 'App needs access to your camera.' };

/**
 * An error while asking counts as a no, so the caller gets a plain boolean and no rejection.
 */
const askForCamera = () => hasCameraPermission(CAMERA).catch(() => false);

/** None was taken: the button stays, and nothing is said. */
const NO_PHOTO: Outcome = { is: 'unclear' };

/** The driver's side: a photo proves the purchase, and then there is a code for the station. */
export function FuelPurchaseMain() {
  const open = useOpen();
  const navigation = useRootNavigation();
  const user = useUser();
  const here = useWhereabouts({ by: 'fix', referer: '', before: askForCamera });
  const list = useList(() =>
    fuelRequsitionLanding(user, user.intBusinessUnitId, { driver: user.intEmployeeId }),
  );
  // Whoever is back from the code before the list takes no second photo.
  const [proved, setProved] = useUntilReload<FuelRequisition | undefined>(list.rows, undefined);

  const prove = useAction({
    // Each step needs the one before: no picture means no upload, and without the id of the stored
    // file there is nothing to tie to the requisition. A failed upload throws `NotSent`, as the
    // call for the requisition has not been made by then.
    async call({ fuelRequsitionId }: FuelRequisition): Promise<Outcome> {
      const picture = await pickPicture('camera');
      if (!picture) return NO_PHOTO;
      const photo = await uploadFile(user, PROOF, picture);
      if (!photo) throw new NotSent(NOT_UPLOADED);
      // Read only now, after camera and upload. Either part may be missing; its fields are then
      // undefined, and the proof goes out without them.
      const { position, address } = here.now();
      const answer = await uploadFuelRequsitionAttatchment({
        fuelRequsitionId,
        verifiedBy: user.intEmployeeId,
        documentId: String(photo.globalFileUrlId),
        driverLattitude: position?.latitude,
        driverLongitude: position?.longitude,
        driverAddress: address || undefined,
      });
      // Not awaited: the place for this proof has already been sent.
      here.locate();
      // Started before the answer is judged, so that the list is renewed after a success and a
      // refusal alike. The promise is kept because only the refusal waits for it.
      const reloaded = list.reload();
      const { is, text } = judge(answer);
      if (is === 'done') return { is, text };
      // Whether the button is still due, only the list can tell.
      await reloaded;
      // Whatever is not 'done' is told as a refusal here, an unclear outcome included, since the
      // reloaded list already shows how things stand.
      return { is: 'refused', text };
    },
    as: (outcome) => outcome,
    says: {
      done: serverTextOr('Document uploaded successfully.'),
      refused: serverTextOr('Something Went Wrong!'),
      otherwise: silence,
      tone: 'warning',
    },
    // One action serves all rows, and the id tells their attempts apart.
    about: ({ fuelRequsitionId }) => String(fuelRequsitionId),
    // The mark is set in any case, but the code opens only if this screen is still in front;
    // otherwise it would push itself over wherever the driver has gone meanwhile.
    after(item) {
      setProved(item);
      if (navigation.isFocused()) open(['FuelQRCodeGenarate', { item }]);
    },
  });

  // The photo button needs a `documentId` that amounts to 0 and a row other than `proved`. That
  // second test compares objects, so it fits the old rows only; reloaded rows are new objects, and
  // for them the document id decides.
  return (
    <RecordList
      title="Fuel Purchase"
      list={list}
      wait="over"
      empty={{ from: 'never' }}
      card={(item) => (
        <FuelCard
          requisition={item}
          lines={[
            ['Fuel', item.fuelTypeName],
            ['Vehicle', item.vehicleNo],
            ['Driver', `${orText(item.driverName)} [${orText(item.driverId)}]`],
          ]}
          onPress={() =>
            item.supplyDate
              ? open(['FuelQRCodeGenarate', { item }])
              : showToast('Bill submitted already.', 'warning')
          }
          button={
            amountOf(item.documentId) === 0 &&
            item !== proved && (
              <TextLink text="Take Photo" icon="camera-outline" onPress={() => prove.run(item)} />
            )
          }
        />
      )}
    >
      {here.dialog}
    </RecordList>
  );
}
