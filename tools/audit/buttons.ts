/** What can be tapped in a view, and whether a tap does anything. */
import { BlockTouches, Button, census, centreOf, loader, type Node, stage, Toggle, touches } from '#engine';
import { Tap } from '#m/cmp/Tap';
import { AudEng } from '#m/mgr/AudEng';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { HtpReq } from '#m/net/HtpReq';
import { NetMgr } from '#m/net/NetMgr';
import { MsgToast } from '#m/ui/MsgToast';
import { Taps } from '#m/ui/Taps';
import { viewSource } from '#m/ui/Views';
import { WinFrm } from '#m/ui/WinFrm';
import { storage } from '#m/uts/storage';
import { TaskQueue } from '#m/uts/TaskQueue';
import { shown, textOf } from '../browser/Sight';
import { Swaps } from '../headless/Swaps';

/** Of the like rows of a list, only the first are tapped. */
const MOST_ALIKE = 2;
const BADGE = 'i/com/kit/badge-dot';

/** By a key that names the same node when the view is opened again. */
export function tappablesOf(views: Node[], mostAlike = MOST_ALIKE): Map<string, Node> {
  const found = new Map<string, Node>();
  const alike = new Map<string, number>();
  for (const node of views.flatMap(shown).filter(isTappable)) {
    const isChoice = node.getComponent(Toggle) || isTab(node);
    const shape = isInList(node) && !isChoice ? node.path.replace(/\d+/g, '#') : node.path;
    // A row's button does another thing when it says another thing.
    const words =
      node.getComponent(Button) && node.width < stage.size.width / 3
        ? [...new Set(shown(node).map(textOf))].join('')
        : '';
    const kind = `${shape} ${isInList(node) && words.length > 4 ? '' : words.replace(/[\d:]/g, '')}`;
    const place = alike.get(kind) ?? 0;
    alike.set(kind, place + 1);
    if (place < mostAlike || isChoice || !isInList(node)) found.set(`${kind} ${place}`, node);
  }
  return found;
}

export function isTab(node: Node): boolean {
  for (let holder = node.parent; holder; holder = holder.parent) {
    const frame = holder.getComponent(WinFrm);
    if (frame) return node.parent === frame.tabRow;
  }
  return false;
}

/** Whether the player may expect something of a tap. The tab or choice that is selected already promises nothing. */
export function promisesAnEffect(node: Node): boolean {
  const button = node.getComponent(Button);
  if (isTab(node) || (button instanceof Toggle && button.isChecked)) return false;
  return button ? button.interactable : node.getComponent(Tap) !== null;
}

/** Taps, and tells whether anything came of it at once. No frame passes, so nothing else can have moved. */
export function tapHasEffect(node: Node): boolean {
  const swaps = new Swaps();
  let calls = 0;
  const watch = <Host extends object>(host: Host, ...names: (keyof Host)[]) => {
    for (const name of names) {
      const real = host[name] as (...values: unknown[]) => unknown;
      const counted = (...values: unknown[]) => ++calls && real.apply(host, values);
      swaps.set(host, { [name]: counted } as never);
    }
  };
  // Ripple, click and giving way come with every tap.
  swaps.set(Taps.I, { setClickAnima() {} });
  swaps.set(AudEng.I, { playEffectMusic() {} });
  for (let holder: Node | null = node; holder; holder = holder.parent) {
    const button = holder.getComponent(Button);
    if (button) swaps.set(button, { zoomScale: 1 });
  }
  watch(E.I, 'onE');
  watch(NetMgr.I, 'sendMessage');
  watch(HtpReq.I, 'setXMLHttpRequest');
  watch(ResMgr.I, 'loadObject');
  watch(loader, 'load');
  watch(storage, 'set', 'setJson', 'remove');
  watch(TaskQueue.I, 'addTaskMs', 'setTimeout', 'setInterval');

  const before = stateOfScene();
  try {
    touches.tap(node);
  } finally {
    swaps.restore();
  }
  return calls > 0 || differ(before, stateOfScene());
}

/** What the views show and where, but for what moves by itself: figures, effects and the numbers of a clock. */
export function fingerprintOf(views: Node[]): string {
  const stateOf = (node: Node) => {
    const offset = node.$ScrollView?.getScrollOffset();
    const picture = node.$Sprite?.spriteFrame?.path ?? '';
    const words = textOf(node).replace(/\d+(:\d+)+|\d+秒/g, '');
    return `${node.name.replace(/\d+/g, '')} ${words} ${picture.startsWith('i/') && picture} ${node.$Sprite?.grey} ${offset?.x} ${offset?.y}`;
  };
  // A badge may come up a little later than what it marks.
  const isBadge = (node: Node) => node.$Sprite?.spriteFrame?.path === BADGE;
  return views
    .flatMap(shown)
    .filter((node) => !isBadge(node))
    .map(stateOf)
    .join();
}

function stateOfScene(): unknown[] {
  const { nodes, timers, actions } = census;
  const state: unknown[] = [nodes, timers, actions, viewSource.pending, MsgToast.I().msgList.length];
  for (const node of shown(stage.scene)) {
    state.push(node.name, node.isValid, node.x, node.y, node.width, node.height, node.scaleX, node.opacity);
    state.push(node.color, textOf(node), node.$Sprite?.spriteFrame?.name, node.$Sprite?.grey);
  }
  return state;
}

/** Colours are alike when they print alike. */
function differ(before: unknown[], after: unknown[]): boolean {
  const isOther = (value: unknown, at: number) => value !== after[at] && String(value) !== String(after[at]);
  return before.length !== after.length || before.some(isOther);
}

function isTappable(node: Node): boolean {
  if (!node.hasListener('touchend') && !node.hasListener('touchstart')) return false;
  if (node.dragHandler || (node.getComponent(BlockTouches) && !node.getComponent(Tap))) return false;
  const point = centreOf(node);
  const { width, height } = stage.size;
  return point.x >= 0 && point.y >= 0 && point.x <= width && point.y <= height && touches.hitTest(point) === node;
}

function isInList(node: Node): boolean {
  return node.parent !== null && (Boolean(node.parent.$ScrollView) || isInList(node.parent));
}
