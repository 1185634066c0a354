import { AnalyticsFileType } from '#/analytics/events';

export type FileReference = {
  fileLocation: string;
  fileName: string;
  fileType: AnalyticsFileType | null;
};

/** Returns the parts of a file's address for analytics events, or null if no dot follows the last slash of its path. */
export function parseFileUrl(url: string): FileReference | null {
  const path = /(?:https?:\/\/)?[^/\s]+(.*)/s.exec(url)?.[1];
  if (!path) return null;

  const start = path.lastIndexOf('/') + 1;
  const lastSegment = path.slice(start);
  const dot = lastSegment.indexOf('.');
  if (dot < 0) return null;

  const queryOrFragment = lastSegment.search(/[?#]/);
  const end = queryOrFragment < 0 ? lastSegment.length : queryOrFragment;
  const type = lastSegment.slice(dot + 1, end).toUpperCase();
  return {
    fileLocation: path.slice(0, start + end),
    fileName: lastSegment.slice(0, end),
    fileType: Object.values(AnalyticsFileType).find((known) => known === type) ?? null,
  };
}
