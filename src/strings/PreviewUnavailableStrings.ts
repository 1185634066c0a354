export const PreviewUnavailableStrings = {
  title: 'Preview Unavailable',
  description:
    'Sorry, preview is not supported for this file format. Share the document and open it on another device to view it.',
} as const;
