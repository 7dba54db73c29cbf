/** With the type "HTML" the text is markup, which brings its own styles unless `useDefaultStyles` is set. */
export type TypographyText = string | { text: string; type?: string; useDefaultStyles?: boolean };

export type DynamicText = Record<string, string | number>;

export const getText = (text: TypographyText) => (typeof text === 'string' ? text : text.text);

export const isTextHtml = (text: TypographyText) => typeof text !== 'string' && text.type === 'HTML';

export const cleanUpHTML = (html: unknown) => (typeof html === 'string' ? html : '');

/** A value that goes into markup shows as it is written. */
export const escapeHTML = (value: string) => value.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

export const fillPlaceholders = (source: string, values: DynamicText, isHtml: boolean) =>
  Object.entries(values).reduce(
    (text, [key, value]) => text.split(`{{${key}}}`).join(isHtml ? escapeHTML(String(value)) : String(value)),
    source,
  );
