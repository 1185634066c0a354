import { PhotoLibraryDenied, type PhotoPage } from './photoLibrary';

export type PhotoReading = {
  /** The addresses of the photos read so far, in the library's order. */
  photos: readonly string[];
  cursor: string | undefined;
  more: boolean;
  limited: boolean;
  running: boolean;
  error: unknown;
};

export const nothingRead: PhotoReading = {
  photos: [],
  cursor: undefined,
  more: true,
  limited: false,
  running: false,
  error: undefined,
};

type Options = {
  readPage(range: { first: number; after?: string }): Promise<PhotoPage>;
  onChange(reading: PhotoReading): void;
  onDenied(): void;
};

const pageSize = 50;

/** Reads a photo library page by page, and never two pages at once. */
export function createPhotoReader({ readPage, onChange, onDenied }: Options) {
  let reading = nothingRead;
  let lastRead = Promise.resolve();

  const update = (changes: Partial<PhotoReading>) => {
    reading = { ...reading, ...changes };
    onChange(reading);
  };

  const read = (fromStart: boolean) => {
    update({ running: true });
    lastRead = lastRead.then(async () => {
      try {
        const { photos, cursor } = reading;
        const page = await readPage(
          fromStart ? { first: Math.max(photos.length, pageSize) } : { first: pageSize, after: cursor },
        );
        update({
          // If a photo was added since the last page, this page repeats one.
          photos: [...new Set([...(fromStart ? [] : photos), ...page.uris])],
          cursor: page.endCursor,
          more: page.hasNextPage,
          limited: page.limited,
          error: undefined,
        });
      } catch (error) {
        if (error instanceof PhotoLibraryDenied) onDenied();
        else update({ error });
      }
      update({ running: false });
    });
    return lastRead;
  };

  return {
    /** Reads the library again from its start, with at least as many photos as before. */
    refresh: () => read(true),
    retry() {
      update({ error: undefined });
      return read(true);
    },
    readNext: () => (reading.running || !reading.more ? undefined : read(false)),
  };
}
