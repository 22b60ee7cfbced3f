/*
 * Collects a new complaint with an optional photo and sends it. The form is the one store for all
 * values, the photo included: the upload writes its record there, and the watched value comes back
 * to fill the photo card. Saving waits for the upload, sends the complaint and, when that
 * succeeds, goes back one screen.
 */
import { useForm, useWatch } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { FileCards } from '@/patterns/files/FileCards';
import { useOneUpload } from '@/patterns/files/useUploads';
import { CardForm } from '@/patterns/forms/CardForm';
import { useOptions } from '@/patterns/forms/useOptions';
import { pickPicture } from '@/platform/pickPicture';
import { useUser } from '@/session/useUser';
import { Card } from '@/ui/Card';
import { orNA, orText } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { PersonRow } from '@/ui/PersonRow';
import { getDistributionChannels } from '../lookUps';
import {
  createComplaint,
  getIssueTypes,
  getProductsOfChannel,
  type ComplaintValues,
} from './operations';

export function ComplainCreate() {
  const user = useUser();
  const form = useForm<ComplaintValues>();
  // Watched because both change what is rendered: the channel decides which products are offered,
  // the photo what its card shows.
  const [channel, photo] = useWatch({
    control: form.control,
    name: ['distributionChannel', 'photo'],
  });

  const issueTypes = useOptions(getIssueTypes, { when: 'open' });
  const channels = useOptions(() => getDistributionChannels(user), { when: 'open' });
  // The products depend on the channel, so it is used twice: its value goes into the request, and
  // `under` ties the options to the `distributionChannel` field. Keep the two in step.
  const products = useOptions(() => getProductsOfChannel(user, channel?.value), {
    when: 'open',
    under: { distributionChannel: channel },
  });

  // The hook writes the file record into the form and gets the current one back, so no second copy
  // of the photo is kept here.
  const uploads = useOneUpload((file) => form.setValue('photo', file), photo);
  const pickPhoto = () => void uploads.add({ from: () => pickPicture('photos') });

  const save = useAction({
    async call(values: ComplaintValues) {
      // `values` was taken when Save was pressed, perhaps before the upload had finished. The
      // photo is therefore read from the form again after the wait; the one in `values` could lack
      // the id that the upload brings. If the wait throws, no complaint is sent.
      await uploads.settled();
      return createComplaint(user, { ...values, photo: form.getValues('photo') });
    },
    says: {
      done: 'Create  Successfully',
      otherwise: 'Something Went Wrong!',
      tone: 'warning',
    },
    back: 1,
  });

  // A complaint has at most one photo: `onAdd` is withheld while there is one, and removing it
  // offers the choice again.
  return (
    <CardForm
      title="New Complain"
      pinned={<LoadingContainer isLoading={save.busy} />}
      form={form}
      button="Save"
      onSend={save.run}
      busy={save.busy}
      cards={[
        {
          above: (
            <PersonRow
              photo={user.intProfileImageUrl}
              name={orNA(user.strDisplayName)}
              lines={[`${orText(user.strDesignation)}, ID: ${orText(user.intEmployeeId)}`]}
            />
          ),
          fields: [
            { name: 'occurrenceDate', as: 'date', label: 'Occurrence Date', required: true },
            {
              name: 'respondentContact',
              as: 'code',
              label: 'Respondent Contact',
              required: true,
            },
            {
              name: 'issueType',
              as: 'choice',
              label: 'Issue Type',
              required: true,
              from: issueTypes,
            },
            { name: 'issueTitle', as: 'text', label: 'Issue Title', required: true },
            { name: 'issueDetails', as: 'text', label: 'Issue Details', required: true },
            {
              name: 'distributionChannel',
              as: 'choice',
              label: 'Distribution Channel',
              from: channels,
            },
            { name: 'product', as: 'choice', label: 'Product', from: products },
          ],
        },
        <Card key="photo">
          <FileCards
            asks
            files={photo ? [photo] : []}
            onAdd={photo ? undefined : pickPhoto}
            onRemove={() => form.setValue('photo', undefined)}
          />
        </Card>,
      ]}
    />
  );
}
