import type { DocumentPickerResult } from 'expo-document-picker';

// A user who picks "Drawing A & B.pdf".
export const getDocumentAsync = jest.fn(async (): Promise<DocumentPickerResult> => ({
  canceled: false,
  assets: [
    {
      uri: `data:application/pdf;base64,${btoa('%PDF')}`,
      name: 'Drawing A & B.pdf',
      mimeType: 'application/pdf',
      lastModified: 0,
    },
  ],
}));
