/*
 * Checks which quoted paths are reported when `i/com/star1` is the only known one. A finished path
 * needs an exact match or a folder, while one that the code goes on to build needs only a common
 * beginning.
 */
import { expect, test } from 'vitest';
import { unanswered } from './missing';

/**
 * Spells a template placeholder as plain text, so that the sources under test contain it
 * unevaluated.
 */
const PLACEHOLDER = ['$', '{id}'].join('');

test.each([
  ["show('i/com/star1')", []],
  ["show('i/com/star')", ['i/com/star']],
  ['<Picture src="i/com/moon" />', ['i/com/moon']],
  ["show('i/com/star' + count)", []],
  [`show(\`i/com/star${PLACEHOLDER}\`)`, []],
  [`show(\`i/m/pet/${PLACEHOLDER}\`)`, ['i/m/pet/…']],
  ["const FOLDER = 'i/com';", []],
  ["import { a } from './i/am/code';", []],
])('%s lacks %j', (source, lacking) => {
  expect(unanswered(source, ['i/com/star1'])).toEqual(lacking);
});
