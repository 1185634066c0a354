import { theme } from '#/theme/theme';

/** In windows up to this width, the app fills the window. */
const widestPhone = 700;

/**
 * In a wider window, shows the page again in a frame that is as large as a phone. Returns true if it does,
 * because the app then runs only in the frame.
 */
export function showPhoneFrame(): boolean {
  if (window.innerWidth <= widestPhone) return false;
  const frame = document.createElement('iframe');
  frame.src = window.location.href;
  frame.title = document.title;
  frame.allow = 'camera; clipboard-write';
  // If a phone is turned upright again, its window is narrower than the frame.
  Object.assign(frame.style, {
    width: '390px',
    maxWidth: '100%',
    height: '844px',
    maxHeight: '100%',
    border: 0,
  });
  Object.assign(document.body.style, {
    margin: 0,
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.palette.surface.secondary,
  });
  document.body.replaceChildren(frame);
  return true;
}
