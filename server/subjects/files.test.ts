/*
 * Tests file uploads, downloads and the viewer page over HTTP. Uploads are signed in as Rahim and
 * built by hand as multipart bodies, while downloads and the viewer go through `raw` with no
 * sign-in.
 */
import { plain, raw, signedIn } from '../testing/client';

/**
 * Bytes that do not survive being read as UTF-8 text, with a CR LF pair in the middle, which is
 * also multipart's own line end. A parser that decodes or trims would change them.
 */
const NOT_TEXT = Buffer.from([0, 255, 13, 10, 128]);

/**
 * The boundary `cut` has to be the same in the header and the body. The CR LF before the closing
 * boundary belongs to the boundary and is not part of the file.
 */
const upload = <Row>(path: string, name: string, type: string, part = 'files') =>
  plain<Row[]>(`/client/api${path}`, {
    method: 'POST',
    headers: { ...signedIn('rahim').headers, 'Content-Type': 'multipart/form-data; boundary=cut' },
    body: Buffer.concat([
      Buffer.from(
        `--cut\r\nContent-Disposition: form-data; name="${part}"; filename="${name}"\r\n`,
      ),
      Buffer.from(`Content-Type: ${type}\r\n\r\n`),
      NOT_TEXT,
      Buffer.from('\r\n--cut--\r\n'),
    ]),
  });

const viewed = async (id?: number) => {
  const address = `http://localhost/client/api/Document/DownloadFile?id=${id}`;
  return (await raw(`/viewer/viewerng/viewer?embedded=true&url=${address}`)).text;
};

test('an upload comes back unchanged through every door, without a token', async () => {
  const [file] = await upload<{ id: string }>(
    '/EProcurement/UploadFile',
    'A & B.pdf',
    'application/pdf',
  );
  // One upload is fetched by three paths, and each has to give back both the type and the exact
  // bytes.
  for (const door of [
    '/shared/api/Document/DownloadFile',
    '/client/api/EProcurement/DownlloadFile',
    '/erp2/domain/Document/DownlloadFile',
  ]) {
    const { type, bytes } = await raw(`${door}?id=${file?.id}`);
    expect([type, [...bytes]]).toEqual(['application/pdf', [...NOT_TEXT]]);
  }
});

test('a file under the wrong part name is refused', async () => {
  expect(await upload('/Document/UploadFile', 'a.png', 'image/png', 'file')).toMatchObject({
    statusCode: 500,
  });
});

test("the viewer draws a policy's text, shows a picture, and runs no file name", async () => {
  const { get } = signedIn('rahim');
  const [policy] = await get<{ policyFileUrlId: number }[]>(
    '/SaasMasterData/GetPolicyOnEmployeeInbox',
  );
  expect(await viewed(policy?.policyFileUrlId)).toMatch('<h1>Leave Policy</h1>');

  // The markup sits in the file name, so the page must show the picture by its id and must not
  // contain the name's tag as it stands.
  const [picture] = await upload<{ globalFileUrlId: number }>(
    '/Document/UploadFile',
    '<script>.png',
    'image/png',
  );
  const page = await viewed(picture?.globalFileUrlId);
  expect(page).toMatch(`DownloadFile?id=${picture?.globalFileUrlId}`);
  expect(page).not.toMatch('<script>');
  expect(await viewed(1)).toMatch('not found');
});
