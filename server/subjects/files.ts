/*
 * Stores uploaded files and hands them out again. The download handler is shared by three routes
 * and needs no token; the upload handlers share one check and differ in how they word the stored
 * file. An upload answers with a list of one row, even though one file is taken per call.
 */
import { content, failing, refused } from '../core/answers';
import { findFile, storeFile, type StoredFile } from '../world/files';
import { forUserOrApplicant } from './applicants';
import { open, type Call, type OpenCall, type Subject } from './subject';

// Pictures are fetched by image views and the viewer, which send no token.
const download = open(({ world, query }) => {
  // Read as text because uploads give out either a file's `id` or its `key`, and both come back
  // through this handler.
  const file = findFile(world, query.text('id'));
  return file ? content(file.type, file.bytes()) : failing(404);
});

/**
 * Called in two steps: first with the wording of the answer, then with the call itself. `Asked`
 * lets the same code serve calls with and without a signed-in user.
 */
const uploading =
  <Asked extends OpenCall = Call>(rowOf: (file: StoredFile, call: Asked) => object) =>
  (call: Asked) => {
    const { world, upload } = call;
    // This comes before `storeFile`, so a missing file, an empty one or one under another part
    // name leaves nothing in the store.
    if (upload?.part !== 'files' || upload.bytes.length === 0) return refused('No file was sent');
    const { name, type, bytes } = upload;
    return [rowOf(storeFile(world, { name, type, bytes: () => bytes }), call)];
  };

const documentRow = ({ id, name }: StoredFile) => ({ globalFileUrlId: id, fileName: name });

/** Partners who are still registering bring their papers here too, with a token of their own. */
const uploadDocument = forUserOrApplicant(uploading<OpenCall>(documentRow));

export const files: Subject = {
  'GET /Document/DownloadFile': download,
  'GET /EProcurement/DownlloadFile': download,
  'POST /Document/UploadFile': uploadDocument,
  'POST /EProcurement/UploadFile': uploading(({ key, name }) => ({ id: key, fileName: name })),
  'POST /Document/UploadProfilePicture': uploading((file, { me }) => {
    // The file is already stored when this runs, so the new photo id points to a file that exists.
    me.photo = file.id;
    return documentRow(file);
  }),
};

export const erpFiles: Subject = { 'GET /domain/Document/DownlloadFile': download };
