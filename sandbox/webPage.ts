/*
 * Wraps a title, a picture and a piece of HTML in a full document and passes it to page. The title
 * serves as the document's title and as its heading, and the content goes in as markup, so callers
 * supply finished HTML. An empty picture name leaves out the image. The bridge script stands
 * before the content, so that a script in there can call window.ReactNativeWebView.postMessage in
 * an iframe too, where the parent receives the text as { webPage: text }.
 */
import { page } from './frame.ts';

/**
 * With border-box, a width of 100% includes padding and border, so fields and buttons do not stick
 * out of main.
 */
const style = `
  * { box-sizing: border-box }
  body { margin: 0; background: #FFFDF9; color: #3E1D0B; font: 17px/1.6 system-ui, sans-serif }
  img { display: block; width: 100%; height: 220px; object-fit: cover }
  main { max-width: 640px; margin: 0 auto; padding: 28px 24px 48px }
  h1 { margin: 0 0 12px; font: 32px/1.2 Georgia, 'Times New Roman', serif }
  p { margin: 0 0 16px; color: #5A3A27 }
  a, button { display: block; width: 100%; margin: 12px 0; padding: 14px; border: 1px solid #006F62; border-radius: 2px;
    background: none; color: #006F62; font: 600 16px system-ui, sans-serif; text-align: center; text-decoration: none;
    cursor: pointer }
  .first { background: #006F62; color: #FFF }
  label { display: block; margin: 0 0 14px; font-size: 14px; color: #5A3A27 }
  input, select { display: block; width: 100%; margin-top: 4px; padding: 12px; border: 1px solid #C9BFB2; border-radius: 2px;
    background: #FFF; color: #3E1D0B; font: 16px system-ui, sans-serif }
  .pair { display: flex; gap: 12px }
  .pair label { flex: 1 }
  .hint { font-size: 14px }
  dl { display: grid; grid-template-columns: auto auto; gap: 10px; margin: 0 0 20px; padding: 16px 0;
    border: solid #E3DED7; border-width: 1px 0 }
  dd { margin: 0; text-align: right }`;

/** A native web view injects this object; in a browser's iframe the page has to define it itself. */
const bridge =
  "window.ReactNativeWebView ??= { postMessage: (text) => parent.postMessage({ webPage: text }, '*') }";

/** A page of one of the resort's web sites. The picture is named by what it shows. */
export const webPage = (title: string, picture: string, content: string) =>
  page(`<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>${style}</style>
<script>${bridge}</script>
${picture && `<img src="/assets/pages/${picture}.jpg" alt="">`}
<main><h1>${title}</h1>${content}</main>
</html>`);
