/** Small drawing jobs that the three pages share. */
import { isValid, type Label, type Node } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { UIUtils } from '#m/uts/UIUtils';
import { loopOn } from '#s/uts/loopingSheet';
import { type BaseAttrs, tierOf } from '../lines';

/** For attack, defence and life. */
export type AttrLabels = readonly [Label, Label, Label];

const KEYS = ['GJ', 'FY', 'SM'] as const;
const FIRST_FIGURE = 6606;
const wantedFonts = new WeakMap<Label, string>();

export function writeTotals(labels: AttrLabels, attrs: BaseAttrs, prefixes = ['+', '+', '+']): void {
  for (const [at, key] of KEYS.entries()) labels[at].string = prefixes[at] + attrs[key];
}

/** Without `next` the labels are emptied. */
export function writeGains(labels: AttrLabels, now: BaseAttrs, next: BaseAttrs | null, prefix = ''): void {
  for (const [at, key] of KEYS.entries()) labels[at].string = next ? prefix + (next[key] - now[key]) : '';
}

/** Writes in picture letters, or in the label's own typeface when they lack a sign. The last request wins. */
export function writeIn(path: string, label: Label, text: string): void {
  label.string = text;
  wantedFonts.set(label, path);
  ResMgr.I.getFont(
    path,
    (font) => {
      if (!isValid(label) || wantedFonts.get(label) !== path) return;
      const isWhole = [...label.string].every((sign) => sign.codePointAt(0)! in font.config.fontDefDictionary);
      label.font = isWhole ? font : null;
    },
    label.node,
  );
}

export function showSpirit(holder: Node, rebirths: number): void {
  loopOn(holder, `e/rebirt/ui_${FIRST_FIGURE + tierOf(rebirths)}`);
}

/** Shows or hides a button, with the glow on its child "ani". */
export function offer(button: Node, isOffered: boolean): void {
  const holder = button.need('ani');
  button.active = isOffered;
  if (!isOffered || holder.childrenCount === 0) UIUtils.shwBtnEff(holder, isOffered);
}
