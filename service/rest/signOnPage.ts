type Content = {
  text: string;
  link?: { label: string; address: string };
  /** Message that the page posts to the app around it. */
  message?: string;
};

const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);

/** On a phone, the web view receives the message. In a browser, the parent page does. */
const createPost = (message: string) => `
  const message = ${JSON.stringify(message)};
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message);
  else parent.postMessage(message, '*');`;

/** Returns a page of the single sign-on, which the app shows in its web view. */
export function createPage({ text, link, message }: Content): Response {
  const html = `<!doctype html>
<html lang="en">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <title>Single sign-on</title>
  <style>
    body { font: 16px/1.5 system-ui, sans-serif; margin: 0; padding: 32px 24px; text-align: center; color: #0f101a }
    a { display: block; margin-top: 24px; padding: 14px; border-radius: 8px; background: #2a76d9; color: #fff; text-decoration: none }
  </style>
  <p>${escapeHtml(text)}</p>
  ${link ? `<a href="${escapeHtml(link.address)}">${escapeHtml(link.label)}</a>` : ''}
  ${message ? `<script>${createPost(message)}</script>` : ''}
</html>`;
  return new Response(html, { headers: { 'Content-Type': 'text/html; charset=utf-8' } });
}
