import { theme } from '#/theme/theme';

/** Windows up to this width show the app as phones do. */
const widestPhone = 700;

/**
 * In a wider window the page shows itself once more, in a frame of a phone's size. True if it does: the app then
 * runs in the frame alone.
 */
export function showPhoneFrame(): boolean {
  if (window.innerWidth <= widestPhone) return false;
  const frame = document.createElement('iframe');
  frame.src = window.location.href;
  frame.title = document.title;
  frame.allow = 'camera; clipboard-write';
  // A phone that was turned upright again is narrower than that.
  Object.assign(frame.style, {
    width: '390px',
    maxWidth: '100%',
    height: '844px',
    maxHeight: '100%',
    border: 0,
  });
  Object.assign(document.body.style, {
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.palette.surface.secondary,
  });
  document.body.replaceChildren(frame);
  return true;
}
