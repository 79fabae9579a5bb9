import { Label, type Node, RichText, stage } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';

/** What a control tells the player that a tap on it will do. */
export interface Meaning {
  view: Node;
  /** Without numbers. */
  words: string;
  numbers: number[];
}

const CLOCK = /\d+(:\d+)+|\d+ *(天|小时|时|分钟|分|秒)/g;
const NUMBER = /(\d[\d,.]*)([万亿]?)/g;
const UNITS: Record<string, number> = { 万: 1e4, 亿: 1e8 };
/** Levels, counts and the costs of a next step grow by little. By this factor, it is the price of something else. */
const DEARER = 1.5;
/** Below it numbers count steps. */
const LEAST_PRICE = 10;
/** What is larger, such as a veil or a map, is no control whose words belong to it. */
const LARGEST_SHARE = 0.25;

const LARGEST_ROW_SHARE = 0.4;

/** It leads out of one window after another, and means the same in each. */
const WAY_BACK = 'btn_back';

/** A control means what it says, what stands beside it, and what the row says in which it stands. */
export function meaningOf(control: Node): Meaning {
  const view = viewOf(control);
  if (control.name === WAY_BACK) return { view: view.parent ?? view, words: '', numbers: [] };
  const isGround = control.height > stage.size.height * LARGEST_SHARE;
  const beside = control.parent?.children.filter((node) => node !== control && node.active).map(textOf) ?? [];
  const own = isGround ? '' : textsOf(rowOf(control) ?? control);
  const numbers = [...own.replace(CLOCK, '').matchAll(NUMBER)];
  return {
    view,
    words: isGround ? '' : wordsOf([own, ...beside].join('|')),
    numbers: numbers.map(([, digits, unit]) => Number(digits.replaceAll(',', '')) * (UNITS[unit] ?? 1)),
  };
}

export function meanTheSame(before: Meaning, now: Meaning): boolean {
  if (before.view !== now.view || before.words !== now.words) return false;
  return now.numbers.every((number, at) => number < LEAST_PRICE || number < before.numbers[at] * DEARER);
}

function wordsOf(text: string): string {
  return text.replace(CLOCK, '').replace(NUMBER, '');
}

function textOf(node: Node): string {
  return node.getComponent(Label)?.string ?? node.getComponent(RichText)?.string.replace(/<[^>]*>/g, '') ?? '';
}

function textsOf(node: Node): string {
  return [textOf(node), ...node.children.filter(({ active }) => active).map(textsOf)].filter(Boolean).join('|');
}

/** The entry of a list in which a control stands, or else the nearest of several alike. A whole page is neither. */
function rowOf(control: Node): Node | undefined {
  const around: Node[] = [];
  const isRow = ({ height }: Node) => height < stage.size.height * LARGEST_ROW_SHARE;
  for (let node = control.parent; node?.parent && isRow(node); node = node.parent) around.push(node);
  return around.find(isEntry) ?? around.find(hasTwin);
}

function isEntry({ parent }: Node): boolean {
  return [parent?.parent, parent?.parent?.parent].some((node) => node?.$ScrollView?.content === parent);
}

function hasTwin(node: Node): boolean {
  const kindOf = ({ name }: Node) => name.replace(/\d/g, '');
  return node.name !== '' && node.parent!.children.some((other) => other !== node && kindOf(other) === kindOf(node));
}

/** The window or popup, or what else lies directly on a layer. */
export function viewOf(control: Node): Node {
  const root = GmMgr.current?.node;
  let view = control;
  while (view.parent && view.parent.parent !== root) view = view.parent;
  return view;
}
