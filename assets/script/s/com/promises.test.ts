import { expect, test } from 'vitest';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { WHOLE } from '#m/uts/numbers';
import { strengthOf } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { AddPry } from './v/AddPry';

/** Something of every line is under way. */
const GROWN = { veteran: 1, forged: 1, dressed: 1, mecha: 2, heroes: 1, beasts: 1, kids: 1, merged: 1 };

/** By function, the button of its first page that takes the step whose gains stand there in green. */
const STEPS: Record<number, string> = {
  30: 'strengthen',
  33: 'goBtn',
  95: 'BtnUp',
  800: 'raise',
  803: 'TalTip/raise',
  804: 'raise',
  11044: 'btn_uplv',
  11079: 'btnOne',
  11092: 'btnUse',
  14001: 'btnone',
  14124: 'goBtn',
  14531: 'bLevel',
  15002: 'btn_up',
  15011: 'btn_eat',
  107300: 'refine',
  107304: 'btnDj',
  108000: 'btn_up',
};
/** What opens the popup in which the step is taken. */
const OPENERS: Record<string, string | undefined> = { 803: 'recommend' };
/** More comes than stands in green, and the page says beside it why: the pills' grade, the mecha's level. */
const ADDS_MORE = [11092, 15002];
/** Some steps take several uses, or luck. */
const MOST_TAPS = 30;
const ROUNDING = 2;

/** By its name on the page: the role's attribute, and the percentage that raises it. */
const ATTRS = {
  生命: { field: 'Hp', percent: 'Attr_51' },
  攻击: { field: 'Atk', percent: 'Attr_52' },
  防御: { field: 'Def', percent: 'Attr_53' },
} as const;
const NAMES = Object.keys(ATTRS) as (keyof typeof ATTRS)[];

const layers = () => [GmMgr.I.defaultUI, GmMgr.I.topUI];

/** What stands in green behind each attribute. */
function promises(): Record<string, number> {
  const lines = layers().flatMap((layer) => layer.getComponentsInChildren(AddPry));
  const rising = lines.filter(({ node, arrow }) => node.activeInHierarchy && arrow.active);
  return Object.fromEntries(
    rising.map(({ attrName, gain }) => [attrName.string.replace('：', ''), Number.parseFloat(gain.string)]),
  );
}

const ownAttrs = () => NAMES.map((name) => RoleM.I.d[ATTRS[name].field]);

test('a step brings the attributes that its page has promised', async () => {
  const game = await playHeadless(GROWN);
  const broken: string[] = [];
  for (const [functionId, button] of Object.entries(STEPS)) {
    Link.I.To(Number(functionId));
    await game.rest();
    const promised = promises();
    const opener = OPENERS[functionId];
    if (opener) await game.tap(opener);
    await game.see(button);
    const before = ownAttrs();
    const hasRisen = () => ownAttrs().some((value, at) => value !== before[at]);
    for (let taps = 0; taps < MOST_TAPS && !hasRisen() && game.shows(button); taps++) await game.tap(button);
    const strength = strengthOf(game.player);
    for (const [at, name] of NAMES.entries()) {
      const gain = ownAttrs()[at] - before[at];
      // What raises all of an attribute by some percent raises the step's share as well.
      const due = (promised[name] ?? 0) * (1 + (strength[ATTRS[name].percent] ?? 0) / WHOLE);
      const isKept = ADDS_MORE.includes(Number(functionId)) ? gain >= due : Math.abs(gain - due) <= ROUNDING;
      if (!isKept) broken.push(`${functionId} ${button}: ${name} +${Math.round(due)} is due, and ${gain} came`);
    }
    for (const layer of layers()) layer.clearChildren();
  }
  expect(broken).toEqual([]);
});
