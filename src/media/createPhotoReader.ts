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

/** Reads a photo library page by page, one read after another. */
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
          // The library may have moved on between two pages.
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
    /** Reads again as many photos as are held. */
    refresh: () => read(true),
    retry() {
      update({ error: undefined });
      return read(true);
    },
    readNext: () => (reading.running || !reading.more ? undefined : read(false)),
  };
}
