/*
 * Checks the rich-text parser from markup to finished spans. The table compares text and style in
 * reading order, mostly for markup that is badly closed, oddly quoted or out of range; the single
 * tests cover inline pictures and the round trip through escaping.
 */
import { expect, test } from 'vitest';
import { escapeRichText, parseRichText, type SpanStyle } from './spans';

/**
 * Lower case, because the parser lower-cases colours: `#FF0000` in the first row must equal this
 * too.
 */
const RED = { color: '#ff0000' };
const GREEN = { color: '#00ff00' };

// biome-ignore format: a table
test.each<[string, string, ...[string, SpanStyle][]]>([
  ['short end tag', '<color=#FF0000>甲</c>乙', ['甲', RED], ['乙', {}]],
  ['nameless end tag', '<color=#ff0000>甲</>乙', ['甲', RED], ['乙', {}]],
  ['nested, outer left open', '<color=#ff0000>甲<color=#00ff00>乙</color>丙', ['甲', RED], ['乙', GREEN], ['丙', RED]],
  ['closed in the wrong order', '<u><color=#ff0000>甲</u>乙</c>', ['甲', { ...RED, underline: true }], ['乙', RED]],
  ['one end too many', '<b>甲</c>乙</b></b>', ['甲', { bold: true }], ['乙', { bold: true }]],
  ['blanks and quotes', '<outline width="2" color = #ff0000 >甲</c >', ['甲', { outline: { ...RED, width: 2 } }]],
  ['link', `<color=#ff0000 click='go' param="a b">甲`, ['甲', { ...RED, link: { handler: 'go', param: 'a b' } }]],
  ['bad colour keeps the outer one', '<color=#ff0000><color=undefined>甲</c>乙', ['甲', RED], ['乙', RED]],
  ['unknown tags', '<wave a=1>甲</wave><constructor>乙', ['甲', {}], ['乙', {}]],
  ['comparisons are prose', '等级<30且>10', ['等级<30且>10', {}]],
  ['line breaks', '甲<br/>乙', ['甲', {}], ['\n', {}], ['乙', {}]],
  ['rainbow', '<multiColor color=2>甲</multiColor>', ['甲', { rainbow: 2 }]],
  ['sizes are held in range', '<size=99999>甲', ['甲', { size: 200 }]],
])('%s', (_, source, ...spans) => {
  expect(parseRichText(source).map((span) => [span.text, span.style])).toEqual(spans);
});

test('pictures are read with any quoting and open nothing', () => {
  // `</>` closes the last tag still open. Had a picture been left open, it would close that
  // instead and 甲 would stay bold.
  const spans = parseRichText(`<b><img src='a'/><img src="b" /><img src=c/></>甲`);
  expect(spans.map((span) => span.image)).toEqual(['a', 'b', 'c', undefined]);
  expect(spans[3]!.style).toEqual({});
});

test('an escaped name shows as it was typed and does nothing', () => {
  // The typed `&lt;` becomes `&amp;lt;` and is decoded only once, so it does not end up as `<`.
  const name = `</c><color=#000000 click='destroy'>&lt;王`;
  expect(parseRichText(`<color=#ff0000>${escapeRichText(name)}</c>`)).toEqual([{ text: name, style: RED }]);
});
