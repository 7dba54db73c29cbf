/*
 * Checks how `VTypography` turns plain text and markup into native text: which inline styles reach
 * a line, what is dropped, how placeholders are filled and when the theme's look applies. Most
 * cases render markup made by `html` and read the result from the screen.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, type TextStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import { VTypography } from './VTypography';

const html = (text: string, useDefaultStyles?: boolean) => ({ text, type: 'HTML', useDefaultStyles });
const { palette, typography } = Theme();

// The last two rows cover an offset from the bottom, which becomes a negative `top`, and
// paragraphs left unclosed.
it.each<[string, TextStyle]>([
  [
    '<span style="font-size: 18px; font-weight: 500; text-align: center; color: #3a7f00">Open</span>',
    { fontSize: 18, fontWeight: '500', textAlign: 'center', color: '#3a7f00' },
  ],
  ["<p style='font-size:36px'><b>Open</b></p>", { fontSize: 36, fontWeight: 'bold' }],
  ['<span style="position: relative; top: -40px">Open</span>', { top: -40 }],
  ['\n <span style="position:relative;bottom:20px">Open</span> ', { top: -20 }],
  ['<span style="font-size:20px"><p>First</p><p><b>Open</span>', { fontSize: 20, fontWeight: 'bold' }],
])('styles the whole line of %s', async (source, style) => {
  await render(<VTypography text={html(source)} />);
  expect(screen.getByText('Open')).toHaveStyle(style);
  // The text sits directly in a view, so its style belongs to the whole line and not to a text
  // nested in another.
  expect(screen.getByText('Open').parent?.type).toBe('View');
});

// `&amp;amp;` must be decoded once only, to `&amp;`. `&constructor;` is no known entity and has to
// stay as written, although plain objects inherit a property of that name.
it.each([
  ['Hold <b>near</b> the<br/>reader', 'Hold near the\nreader'],
  ['a &lt; b &amp;amp; &#x41; &constructor; 1 < 2', 'a < b &amp; A &constructor; 1 < 2'],
  ['<script>alert(1)</script><img src=x onerror="alert(1)"><!-- note -->Safe</i>', 'Safe'],
])('shows only the text of %s', async (source, shown) => {
  await render(<VTypography text={html(source)} />);
  // The default normalizer would collapse the line break that the first row expects.
  expect(screen.root).toHaveTextContent(shown, { normalizer: (text) => text });
});

it('leaves out a style that a phone would not understand', async () => {
  await render(
    <VTypography text={html('<b style="font-size:0;font-weight:heavy;text-align:up;top:9px">Open</b>')} />,
  );
  const style = StyleSheet.flatten(screen.getByText('Open').props.style);
  // An exact comparison, so a leftover key would fail it. The bold comes from the `b` tag, as
  // "heavy" is dropped, and `top` is ignored without a relative position.
  expect(style).toEqual({ color: '#000', fontWeight: 'bold' });
});

it.each([
  ['plain', '{{room}}, {{room}} {{floor}}'],
  ['HTML', html('<b title="{{room}}">{{room}}</b>, {{room}} {{floor}}')],
])('shows a value in a %s text as it is written', async (_mode, text) => {
  // Holds signs that could end an attribute, open a tag, be decoded as an entity or act as a
  // pattern in `String.replace`. `{{floor}}` is given no value and must stay.
  const room = '"><i>$& &amp; 12';
  await render(<VTypography text={text} dynamicText={{ room }} />);
  expect(screen.root).toHaveTextContent(`${room}, ${room} {{floor}}`);
});

it('gives markup its own style only when the text asks for it', async () => {
  const looks = { variant: 'heading', style: { color: 'red' } } as const;
  await render(
    <>
      <VTypography {...looks} text={html('Own')} />
      <VTypography {...looks} text={html('Themed', true)} />
      <VTypography variant="label" customColor="red" text="Label" />
    </>,
  );
  expect(screen.getByText('Own')).not.toHaveStyle({ color: 'red' });
  expect(screen.getByText('Themed')).toHaveStyle({ color: 'red', fontSize: typography.fontSize.xxl });
  // The variant's own colour wins over `customColor`.
  expect(screen.getByText('Label')).toHaveStyle({ color: palette.gray.scale700 });
});

// An empty string gives way to the children, but an object with an empty text does not, since the
// object itself is truthy.
it.each([
  ['', 'Child'],
  [html(''), ''],
])('with the empty text %j shows "%s"', async (text, shown) => {
  await render(<VTypography text={text}>Child</VTypography>);
  expect(screen.root).toHaveTextContent(shown);
});
