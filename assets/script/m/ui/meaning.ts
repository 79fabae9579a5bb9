import { Label, type Node, RichText, stage } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { Cost } from './Cost';

/** What a tap on a control would take from the player, as he can read it. */
export interface Meaning {
  view: Node;
  /** Empty: it takes nothing. */
  costs: { itemId: number; price: number }[];
  /** It takes something, or is free only this time. */
  isPriced: boolean;
  /** Of the goods in whose row it stands, without numbers. */
  words: string;
}

/** By less a price may rise unread. */
const DEARER = 1.5;
const NUMBERS = /[\d:.,万亿]+/g;
const LARGEST_ROW_SHARE = 0.4;

export function meaningOf(control: Node): Meaning {
  const row = rowOf(control);
  const section = [row ?? control];
  // A text button may be about what stands beside it, or above the buttons in whose row it is.
  if (control.$Button?.isExact) section.push(control.parent ?? control, control.parent?.parent ?? control);
  const costs = section.map(costsIn).find(({ length }) => length > 0) ?? [];
  const isPriced = section.some((node) => pricesIn(node).length > 0);
  return {
    view: viewOf(control),
    costs,
    isPriced,
    words: row && costs.length > 0 ? textsOf(row).replace(NUMBERS, '') : '',
  };
}

export const takesSomething = ({ costs }: Meaning) => costs.length > 0;

/** Whether who has read the one knows what the other takes from him. */
export function meanTheSame(before: Meaning, now: Meaning): boolean {
  if (!takesSomething(now)) return true;
  // Materials have no price: the next step may take others.
  const isKnown = ({ itemId, price }: Meaning['costs'][number]) =>
    before.costs.some((cost) => !price || (cost.itemId === itemId && price <= cost.price * DEARER));
  return before.view === now.view && before.words === now.words && now.costs.every(isKnown);
}

const pricesIn = (node: Node) => node.getComponentsInChildren(Cost).filter((cost) => cost.node.activeInHierarchy);
const costsIn = (node: Node) =>
  pricesIn(node)
    .filter(({ isDue }) => isDue)
    .map(({ itemId, price }) => ({ itemId, price }));

function textsOf(node: Node): string {
  const own = node.getComponent(Label)?.string ?? node.getComponent(RichText)?.string.replace(/<[^>]*>/g, '');
  return [own, ...node.children.filter(({ active }) => active).map(textsOf)].filter(Boolean).join('|');
}

/** The entry of a list in which a control stands, or else the nearest of several alike. A whole page is neither. */
function rowOf(control: Node): Node | undefined {
  const around: Node[] = [];
  const isRow = ({ height }: Node) => height < stage.size.height * LARGEST_ROW_SHARE;
  for (let node: Node | null = control; node?.parent && isRow(node); node = node.parent) around.push(node);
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
