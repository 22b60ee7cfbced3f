/** The store puts its own marks around the uploaded name, with "_" between them. */
export const uploadedName = (id: string) => (id.split('_')[1] ?? '').slice(0, 11);
