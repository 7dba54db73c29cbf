/** A copy of the object with the escaped line breaks in every string turned into real ones. */
export function contentfulFixEscapedNewlines<T>(record: T | null | undefined): T | null {
  if (!record) return null;
  return JSON.parse(JSON.stringify(record), (_key, value) =>
    typeof value === 'string' ? value.replaceAll('\\n', '\n') : value,
  );
}

/**
 * Builds a full page from the escaped HTML that the content system stores; null if that is empty. Tags are unescaped
 * here, so show the page with JavaScript disabled.
 */
export function cleanHtmlContent(text: unknown): string | null {
  if (!text) return null;
  if (typeof text !== 'string') return page('<p>Error loading content. Please try again later.</p>');
  const html = text
    .replaceAll('\\"', '"')
    .replaceAll('\\n', ' ')
    .replaceAll('\\\\', '\\')
    .replace(/^["']/, '')
    .replace(/["']$/, '')
    .replace(/''|""/g, '')
    .replaceAll('&quot;', '"')
    .replaceAll('&amp;', '&')
    .replaceAll('&lt;', '<')
    .replaceAll('&gt;', '>');
  const isDocument = /<!\s*doctype\s+html\s*>/i.test(html);
  const body = isDocument && /<body[^>]*>(.*)<\/body\s*>/is.exec(html);
  return page(body ? body[1].trim() : html.trimStart());
}

const page = (content: string) => `<!DOCTYPE html>
<html>
<head>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
body { padding: 0 16px; font-size: 16px; line-height: 1.16; overflow-wrap: break-word; }
a { color: #0066cc; text-decoration: underline; }
.content-wrapper { max-width: 100%; margin: 0 auto; }
</style>
</head>
<body><div class="content-wrapper">${content}</div></body>
</html>`;
