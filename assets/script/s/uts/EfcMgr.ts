import { act, instantiate, isValid, type Node, type Vec2 } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { randomNum } from '#m/uts/numbers';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { FlowEq } from '#s/com/item/FlowEq';
import { itemIconPath } from '#s/com/item/itemIcon';
import { playWearRing } from '#s/com/item/wearRing';
import { BagM } from '#s/m/bag/BagM';
import { ConstItem, type ItemRow } from '#s/m/bag/itemKinds';
import { flyTargets } from './flyTargets';

/** `t` 0: anywhere across the screen. 1: low in the middle. Any other: at `spos`. */
export interface FlyStart {
  t: number;
  spos: Vec2;
}

/** A prize report, or the ids of items that all go to the bag. */
export interface Prize {
  dr?: { Items: readonly { IId: number }[] } | null;
  dn?: readonly number[];
}

/** In the order of the counts of `prizFly`. `early`: how many icons are still to come when the flash starts. */
const CURRENCIES = [
  { id: ConstItem.Coin3, icon: 'i/com/g/img_jinyuanbao', counter: 'nodeXianyu/imgXianyu', flash: 8044, early: 1 },
  {
    id: ConstItem.Coin4,
    icon: 'i/m/main/com/img_bangdingyuanbao',
    counter: 'nodeYuanbao/imgYuanBao',
    flash: 8045,
    early: 1,
  },
  { id: ConstItem.Coin1, icon: 'i/m/main/com/img_jinbi', counter: 'nodeSilver/img_yinyuanbao', flash: 8046, early: 5 },
  { id: ConstItem.Exp, icon: 'i/m/bag/itIcon/4_h', counter: '', flash: 8047, early: 1 },
];
const ICONS_PER_CURRENCY = 17;
const RATE = 0.2;
const HALF_SCREEN = 360;
const GEAR = { perRow: 5, pitch: 90 };
const BANNERS = { atOnce: 3, start: -390, pitch: 100 };
const ANYWHERE: FlyStart = { t: 0, spos: { x: 0, y: 100 } };

const centreIn = (parent: Node, node: Node | null | undefined) => (isValid(node) ? node.toNode(parent) : null);

/** The short shows of where gains have gone: to the counters and the bag, onto the role, or up as a banner. */
export class EfcMgr {
  static get I(): EfcMgr {
    return single(EfcMgr);
  }

  gFlyNow = false;
  /** The instance ids that wait for their banner. */
  gFlyItems: string[] = [];
  /** A banner rises for three times this many seconds, and stays for `showT`. */
  flyRate = 0.05;
  showT = 1;

  private nextPass: TimerHandle | undefined;

  onDrop(): void {
    TaskQueue.I.clearTimeout(this.nextPass);
  }

  /** The counts are of jade, ingot, silver and experience icons that fly even if the report names none. */
  prizFly(parent: Node, prize: Prize | null | undefined, start = ANYWHERE, ...counts: number[]): void {
    const topBar = flyTargets.topBar?.();
    if (!prize || !isValid(topBar)) return;
    const won = prize.dr?.Items.map(({ IId }) => IId);
    const gear = won?.filter((id) => Config.I.GetCfgItem(id)?.EquipPart) ?? prize.dn ?? [];
    const bag = centreIn(parent, flyTargets.bagButton?.());
    if (bag)
      for (const [index, id] of gear.filter((each) => itemIconPath(each)).entries())
        this.flyToBag(parent, id, index, bag);

    CURRENCIES.forEach(({ id, icon, counter, flash, early }, kind) => {
      const count = won?.includes(id) ? ICONS_PER_CURRENCY : (counts[kind] ?? 0);
      const target = counter ? centreIn(parent, topBar.find(counter)) : middleOfExpBar(parent);
      if (count <= 0 || !target) return;
      for (let index = 0; index < count; index++) {
        ResMgr.I.getSpriteFrameNode(icon, (node) => this.moveTo(parent, node, index, target, RATE, start), parent);
      }
      this.pEfMvEd(parent, (RATE * (count - early)) / 3, target, flash);
    });
  }

  /** Flies the icon of that number in its swarm. */
  moveTo(parent: Node, node: Node, index: number, target: Vec2, rate: number, { t, spos } = ANYWHERE): void {
    const starts = [
      { x: (Math.random() * 2 - 1) * HALF_SCREEN, y: 100 },
      { x: randomNum(-50, 50), y: -400 },
    ];
    node.position = starts[t] ?? spos;
    parent.addChild(node);
    node.runAction(act.sequence(act.moveTo((index * rate) / 3, target.x, target.y, 'quartInOut'), act.destroySelf()));
  }

  /** The flash at a counter. */
  pEfMvEd(parent: Node, seconds: number, position: Vec2, effect: number): void {
    const place = (node: Node) => {
      node.position = position;
      parent.addChild(node, 0, 'aned');
    };
    const play = () => AiaCfg.I.playOnce(`e/main/top/ui_${effect}`, place, parent);
    TaskQueue.I.setTimeout(() => parent.isValid && play(), Math.floor(seconds * 1000));
  }

  private flyToBag(parent: Node, itemId: number, index: number, bag: Vec2): void {
    const fly = (icon: Node) => {
      icon.setPosition((index % GEAR.perRow) * GEAR.pitch - HALF_SCREEN, GEAR.pitch * Math.floor(index / GEAR.perRow));
      parent.addChild(icon);
      icon.runAction(act.sequence(act.moveTo(RATE * index, bag.x, bag.y), act.destroySelf()));
      icon.runAction(act.parallel(act.fadeOut(2 * RATE * index), act.scaleTo(2 * RATE * index, 0.2)));
    };
    ResMgr.I.getSpriteFrameNode(itemIconPath(itemId), fly, parent);
  }

  /** Newly worn pieces, by item id, fly from the tip into a ring of the ten slots. */
  wear(parent: Node, itemIds: readonly number[]): void {
    const tip = flyTargets.wearTip?.();
    if (isValid(tip) && itemIds.length > 0) playWearRing(parent, itemIds, tip);
  }

  /** Queues banners for those of the instances that are of the best quality. */
  goosFly(parent: Node, instanceIds: readonly string[]): void {
    this.gFlyItems.push(...instanceIds);
    if (!this.gFlyNow) this.flyBa(parent);
  }

  /** One pass of the banner queue. */
  flyBa(parent: Node): void {
    this.gFlyNow = this.gFlyItems.length > 0;
    if (!this.gFlyNow) return;
    this.nextPass = TaskQueue.I.setTimeout(() => this.flyBa(parent), 1000 * (3 * this.flyRate + this.showT));
    for (let shown = 0; shown < BANNERS.atOnce && this.gFlyItems.length > 0; ) {
      const row = BagM.I.getItemDataById(this.gFlyItems.shift() ?? '')?.cfg_Item;
      if (row?.BestQuality === 1) this.raiseBanner(parent, row, shown++);
    }
  }

  private raiseBanner(parent: Node, row: ItemRow, place: number): void {
    const raise = (banner: Node) => {
      const view = banner.need('', FlowEq);
      view.stData(row);
      banner.y += BANNERS.start;
      parent.addChild(banner);
      const flash = (node: Node) => {
        node.position = view.cell.node.toNode(banner);
        banner.addChild(node, 0, 'an');
      };
      AiaCfg.I.playOnce('e/main/getEqp/ui_6564', flash, banner);
      const rise = act.moveBy(3 * this.flyRate, 0, BANNERS.pitch * (place + 1));
      banner.runAction(act.sequence(rise, act.wait(this.showT), act.destroySelf()));
    };
    ResMgr.I.getPrefab('p/m/main/com/FlowEq', (prefab) => raise(instantiate(prefab)), parent);
  }
}

/** The bar grows from one end, so its own x is not its middle. */
function middleOfExpBar(parent: Node): Vec2 | null {
  const bar = flyTargets.expBar?.();
  return isValid(bar) && bar.parent ? bar.parent.toNode(parent, { x: 0, y: bar.y }) : null;
}
