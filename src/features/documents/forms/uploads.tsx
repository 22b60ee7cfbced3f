/*
 * Opens the document form for three cases: a photo already stored, a new document without a
 * picture, and a stored document to be changed. The first brings its picture along and cannot swap
 * it. The other two share a form that uploads a picked picture while the fields are being filled,
 * and a stored document is fetched afresh before that form appears. In each case the saving itself
 * is left to `DocumentForm`.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { NoRecord } from '@/patterns/details/NoRecord';
import type { UploadedFileRecord } from '@/patterns/files/uploadFile';
import { useAttachment } from '@/patterns/files/useAttachment';
import { useAsksToLeave } from '@/patterns/leaving/useAsksToLeave';
import { useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS, SIZES } from '@/ui/theme';
import { getStoredDocument, PAGE_PICTURE, uploadFileMultipart } from '../operations';
import { Preview } from '../parts';
import type { EmployeeDocument } from '../records';
import { DocumentForm } from './DocumentForm';

/**
 * Shared by the preview and the spinner that stands in for it: a `SIZES.height` of 780 gives 300.
 */
const PREVIEW = SIZES.height / 2.6;

/** For a photo that has just been taken and stored. */
export function DocUpload({ route }: ScreenProps<{ image: UploadedFileRecord }>) {
  const { image } = route.params;
  // Stands before the early return because hooks must run in the same order at each render.
  // Without an image there is nothing to lose, so the answer is false.
  useAsksToLeave(() => Boolean(image));
  if (!image) return <NoRecord title="Upload File" leaves="cross" />;
  // No `item` is given, so the form saves this as a new document, with id 0.
  return (
    <DocumentForm
      title="Upload File"
      image={image}
      picture={<Preview fileId={image.globalFileUrlId} height={PREVIEW} />}
      reloadsCategories
      popFrom={1}
    />
  );
}

/**
 * An `item` of '' stands for a new document, which has no record to fetch.
 */
type Params = { item: EmployeeDocument | ''; title: 'Upload' | 'Edit'; popFrom?: number };

/** For a picture from the gallery, and for any change of a document. */
export function DocUploadFile({ route }: ScreenProps<Params>) {
  const { item, title = 'Upload File' } = route.params;
  // `popFrom` counts only together with a title: 'Edit' with 2 gives 2, but 2 without a title
  // gives 1.
  const popFrom = route.params.title ? route.params.popFrom : 1;
  if (typeof item !== 'object') return <FileForm title={title} popFrom={popFrom} />;
  return <StoredFileForm title={title} item={item} popFrom={popFrom} />;
}

type FormProps = { title: string; item?: EmployeeDocument; popFrom?: number };

/** The list that led here may have been on show for a while. */
function StoredFileForm({ title, item, popFrom }: FormProps & { item: EmployeeDocument }) {
  const user = useUser();
  const { record, ...load } = useRecord(() => getStoredDocument(user, item), { when: 'open' });
  // The form takes its default values at its first render, so it must not be mounted before the
  // record is there.
  if (record) return <FileForm title={title} item={record} popFrom={popFrom} />;
  // Answered without a record means there is nothing to edit; until an answer comes, the page
  // shows its loading state.
  if (load.answered) return <NoRecord title={title} leaves="cross" of={load} />;
  return <Page title={title} leaves="cross" pinned={<LoadingContainer isLoading />} />;
}

function FileForm({ title, item, popFrom = 1 }: FormProps) {
  const user = useUser();
  const { file, busy, pick } = useAttachment({
    options: PAGE_PICTURE,
    upload: (picture) => uploadFileMultipart(user, picture),
    done: '',
    failed: 'Something went wrong.',
  });

  // A newly picked file takes precedence over the document's own picture. The spinner is for an
  // upload with no new file at hand yet, while `isUploading` makes the form refuse to save during
  // any upload.
  return (
    <DocumentForm
      title={title}
      item={item}
      image={file}
      isUploading={busy}
      picture={
        <AttachmentArea
          fileId={file?.globalFileUrlId ?? item?.strFileUrl}
          waits={busy && !file}
          openImage={() => void pick('photos')}
        />
      }
      popFrom={popFrom}
    />
  );
}

type AreaProps = { fileId: Id; waits: boolean; openImage: () => void };

function AttachmentArea({ fileId, waits, openImage }: AreaProps) {
  const spinner = (height: number) => (
    <ActivityIndicator
      aria-label="Uploading"
      size="large"
      color={COLORS.primary}
      style={{ height }}
    />
  );
  // With a picture, new or stored, the area offers to replace it; the spinner takes the preview's
  // height so that the page does not jump.
  if (orText(fileId)) {
    return (
      <View>
        <IconButton
          name="attach-file"
          label="Replace the picture"
          color={COLORS.primary}
          onPress={openImage}
          style={styles.replace}
        />
        {waits ? spinner(PREVIEW) : <Preview fileId={fileId} height={PREVIEW} />}
      </View>
    );
  }
  // The first picture is still on its way: the spinner is as high as the button it replaces, 64.
  if (waits) return spinner(styles.attach.height);
  return (
    <Box aria-label="ATTACHED" onPress={openImage} style={styles.attach}>
      <Icon name="attach-file" color={COLORS.primary} />
      <CustomTextNew text="ATTACHED" txtColor={COLORS.primary} txtWeight="600" />
    </Box>
  );
}

const styles = StyleSheet.create({
  replace: { alignSelf: 'flex-end', marginTop: -12 },
  attach: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 64,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: COLORS.lightGray,
    borderRadius: 8,
  },
});
