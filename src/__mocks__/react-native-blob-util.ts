type Wish = { addAndroidDownloads: { path: string; description: string } };

/** What the download manager has saved. It really asks the address, and fails as the phone's does. */
const saved = jest.fn<void, [{ path: string; description: string; bytes: Buffer }]>();

const config = ({ addAndroidDownloads: { path, description } }: Wish) => ({
  async fetch(_method: string, address: string, headers?: Record<string, string>) {
    const { get } = jest.requireActual<typeof import('node:http')>('node:http');
    const reply = await new Promise<import('node:http').IncomingMessage>((answered, failed) =>
      get(address, { headers }, answered).on('error', failed),
    );
    const bytes = Buffer.concat(await reply.toArray());
    if (reply.statusCode !== 200) throw new Error('Download manager failed to download');
    saved({ path, description, bytes });
  },
});

// A test reads it from `jest.requireMock`, after `jest.mock` of this package.
export { saved };

export default {
  config,
  fs: {
    dirs: {
      CacheDir: '/cache',
      SDCardDir: '/card/files',
      LegacyDownloadDir: '/Download',
      LegacyPictureDir: '/Pictures',
    },
    exists: async (path: string) => saved.mock.calls.some(([file]) => file.path === path),
    scanFile: async () => {},
    ls: async (folder: string) =>
      folder === '/card/files/../cache' ? ['VCARD17.jpg', 'index'] : [],
    unlink: jest.fn(async (_path: string) => {}),
  },
  MediaCollection: { copyToMediaStore: jest.fn(async () => 'content://media/1') },
};
