/** What is wrong with the texts and pictures that a view shows. */
import { Label, type Node, type Rect, RichText, stage } from '#engine';
import { DialogFrame } from '#m/ui/DialogFrame';
import { WinFrm } from '#m/ui/WinFrm';
import { shown, textOf } from '../browser/Sight';
import type { Flaw } from './Finding';

const SMALLEST_LETTERS = 16;
/** Letters do not fill their boxes. */
const SLACK = 3;
/** A narrower picture is an icon, which its caption may outgrow. */
const NARROWEST_GROUND = 60;
/** A picture of this area hides what lies under it on purpose: a drop-down, a card. */
const SMALLEST_COVER = 150 * 100;
const RAW = /undefined|NaN|null|Infinity|\[object|\{\w+\}|%[sd]|\\n|<\/?(color|c|size|img|outline|b|u|br)\b/;
const STAND_IN = 'i/com/kit/missing';
const BADGE = 'i/com/kit/badge-dot';
/** Of a dot's box, which is round and has a soft rim. */
const DOT_CORE = 0.6;
const NAMES_IN_A_PATH = 4;

interface ShownText {
  node: Node;
  text: string;
  /** The height of its smallest letters. */
  size: number;
  /** The boxes of its runs in world space, as far as no mask cuts them. */
  inks: Rect[];
}

/** The end of a node's path, which is enough to find it. */
export function nameOf(node: Node): string {
  return node.path.split('/').filter(Boolean).slice(-NAMES_IN_A_PATH).join('/');
}

/** On a smaller card beside the middle one of its kind, which is read when it comes forward. */
function standsBack(node: Node): boolean {
  const { name, scale, parent } = node;
  if (!parent) return false;
  const kindOf = (text: string) => text.replace(/\d+$/, '');
  const isBeside = scale < 1 && parent.children.some((one) => one.scale === 1 && kindOf(one.name) === kindOf(name));
  return isBeside || standsBack(parent);
}

export function flawsOf(view: Node): Flaw[] {
  const nodes = shown(view);
  const texts = nodes.flatMap(shownText);
  const label = ({ node, text }: ShownText) => `${nameOf(node)} "${text.slice(0, 30)}"`;
  const flaws: Flaw[] = [];
  for (const [index, one] of texts.entries()) {
    if (RAW.test(one.text)) flaws.push({ kind: 'raw', what: `${nameOf(one.node)} "${one.text}"` });
    if (one.size < SMALLEST_LETTERS - 0.05 && !standsBack(one.node))
      flaws.push({ kind: 'small', what: `${label(one)}: ${one.size.toFixed(1)} px` });
    const left = boundLeftBy(one);
    if (left) flaws.push({ kind: 'outside', what: `${label(one)} leaves ${left}` });
    for (const other of texts.slice(index + 1)) {
      if (overlaps(one, other, nodes)) flaws.push({ kind: 'overlap', what: `${label(one)} and ${label(other)}` });
    }
  }
  for (const node of nodes) {
    const picture = node.$Sprite?.enabled && node.$Sprite.spriteFrame?.path;
    if (picture === STAND_IN) flaws.push({ kind: 'stand-in', what: nameOf(node) });
    if (picture === BADGE) {
      const hidden = texts.find((text) => isUnderDot(text, node, nodes));
      if (hidden) flaws.push({ kind: 'dotted', what: `${label(hidden)} under ${nameOf(node)}` });
    }
  }
  return flaws;
}

/** Texts that follow the markup in a name instead of showing it. `names` are the names without it. */
export function obeyedMarkupOf(view: Node, names: ReadonlySet<string>): Flaw[] {
  const isObeyed = ({ text }: ShownText) => !text.includes('<') && [...names].some((name) => text.includes(name));
  const obeying = shown(view).flatMap(shownText).filter(isObeyed);
  return obeying.map(({ node, text }) => ({ kind: 'markup', what: `${nameOf(node)} "${text.slice(0, 30)}"` }));
}

/** For toasts, which slide over each other. */
export function rawTextsOf(view: Node): Flaw[] {
  const texts = shown(view).map(textOf);
  return texts.filter((text) => RAW.test(text)).map((text) => ({ kind: 'raw', what: `the toast "${text}"` }));
}

function shownText(node: Node): ShownText[] {
  const graphic = node.getComponent(Label) ?? node.getComponent(RichText);
  if (!graphic?.enabled || !graphic.string.trim()) return [];
  // Digits from a sheet are pictures, of a size that their maker has looked at.
  if (graphic instanceof Label && graphic.font) return [{ node, text: graphic.string, size: Infinity, inks: [] }];
  const { layout, left, top } = graphic.block;
  const box = node.localRect;
  const runs = layout.runs.filter((run) => !run.image && run.text.trim());
  const whole = runs.map(({ x, width, height, line }) => {
    const y = box.y + box.height - top - line.top - (line.height + height) / 2;
    return inWorld(node, { x: box.x + left + x, y, width, height });
  });
  const masks = above(node).flatMap((holder) => (holder.mask?.enabled ? [inWorld(holder)] : []));
  const inks = whole.map((ink) => masks.reduce(cut, ink)).filter(({ width, height }) => width > 0 && height > 0);
  if (inks.length === 0) return [];
  const size = Math.min(...runs.map((run) => run.height)) * scaleOf(node);
  return [{ node, text: runs.map((run) => run.text).join(''), size, inks }];
}

/** The screen, the window's frame, or the picture that the text stands on. */
function boundLeftBy({ node, inks }: ShownText): string | undefined {
  const leaves = (bound: Rect, ...ways: ('width' | 'height')[]) =>
    inks.some((ink) => ways.some((way) => cut(ink, bound)[way] < ink[way] - SLACK));
  if (leaves({ x: 0, y: 0, ...stage.size }, 'width', 'height')) return 'the screen';
  const frame = frameOf(node);
  if (frame && leaves(inWorld(frame), 'width', 'height')) return 'its frame';
  const ground = above(node).find((holder) => holder.$Sprite?.enabled && holder.$Sprite.spriteFrame);
  if (!ground || ground.width < NARROWEST_GROUND) return undefined;
  // A caption beside or under a picture does not stand on it.
  const standsOnIt = inks.some((ink) => area(cut(ink, inWorld(ground))) > area(ink) / 2);
  return standsOnIt && leaves(inWorld(ground), 'width') ? `the picture ${ground.name}` : undefined;
}

function frameOf(node: Node): Node | undefined {
  for (const holder of above(node)) {
    const big = holder.getComponent(WinFrm);
    const dialog = holder.getComponent(DialogFrame);
    if (big && node.isWithin(big.content)) return big.paper.node;
    if (dialog && node.isWithin(dialog.content)) return dialog.content;
  }
  return undefined;
}

function overlaps(lower: ShownText, upper: ShownText, drawn: Node[]): boolean {
  const shared = lower.inks.flatMap((ink) => upper.inks.map((other) => cut(ink, other)));
  const spots = shared.filter(({ width, height }) => Math.min(width, height) > SLACK);
  if (spots.length === 0) return false;
  // A text's shadow, or the lit copy of it.
  if (lower.text === upper.text && area(spots[0]) > area(lower.inks[0]) * 0.7) return false;
  const between = drawn.slice(drawn.indexOf(lower.node) + 1, drawn.indexOf(upper.node));
  const covers = between
    .filter((node) => node.$Sprite?.enabled && node.$Sprite.spriteFrame)
    .map((node) => inWorld(node));
  const isHidden = (spot: Rect) =>
    covers.some((cover) => area(cover) >= SMALLEST_COVER && area(cut(spot, cover)) > area(spot) * 0.9);
  return !spots.every(isHidden);
}

function isUnderDot({ node, inks }: ShownText, dot: Node, drawn: Node[]): boolean {
  const { x, y, width, height } = inWorld(dot);
  const w = width * DOT_CORE;
  const h = height * DOT_CORE;
  const core = { x: x + (width - w) / 2, y: y + (height - h) / 2, width: w, height: h };
  const spots = inks.map((ink) => cut(ink, core));
  return drawn.indexOf(node) < drawn.indexOf(dot) && spots.some((spot) => Math.min(spot.width, spot.height) > SLACK);
}

function above(node: Node): Node[] {
  return node.parent ? [node.parent, ...above(node.parent)] : [];
}

function scaleOf(node: Node): number {
  return [node, ...above(node)].reduce((scale, holder) => scale * Math.abs(holder.scaleY), 1);
}

function area({ width, height }: Rect): number {
  return Math.max(0, width) * Math.max(0, height);
}

function cut(a: Rect, b: Rect): Rect {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  const width = Math.min(a.x + a.width, b.x + b.width) - x;
  return { x, y, width, height: Math.min(a.y + a.height, b.y + b.height) - y };
}

function inWorld(node: Node, { x, y, width, height }: Rect = node.localRect): Rect {
  const a = node.toWorld({ x, y });
  const b = node.toWorld({ x: x + width, y: y + height });
  return { x: Math.min(a.x, b.x), y: Math.min(a.y, b.y), width: Math.abs(a.x - b.x), height: Math.abs(a.y - b.y) };
}
