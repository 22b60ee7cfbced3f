// Every picture measures 4000 by 3000. A saved one holds its size as text, for the sandbox to see.
type Size = { width: number; height: number };

const context = ({ width, height }: Size) => ({
  resize: context,
  renderAsync: async () => ({
    width,
    height,
    async saveAsync() {
      const base64 = btoa(`${width}x${height}`);
      return { uri: `data:image/jpeg;base64,${base64}`, base64 };
    },
    release() {},
  }),
});

export const ImageManipulator = { manipulate: () => context({ width: 4000, height: 3000 }) };
export const SaveFormat = { JPEG: 'jpeg' };
