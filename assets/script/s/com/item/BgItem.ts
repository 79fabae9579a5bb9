import { instantiate, isValid, type Label, LabelOutline, type Node, Sprite, type SpriteFrame } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { getDarkNamecolor, getNamecolor } from '#m/uts/colors';
import type { ItemCount } from '#m/uts/itemTexts';
import { ConvertNum, num2Word } from '#m/uts/numbers';
import { getL } from '#m/uts/packedNumbers';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow, showFlatName } from '#m/uts/rainbow';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { BagInf } from '#s/m/bag/BagInf';
import { BagM } from '#s/m/bag/BagM';
import { EquipType, type ItemRow, ItemType } from '#s/m/bag/itemKinds';
import { wearLevelText } from '#s/m/bag/rules';
import { ForgedQuality } from '#s/m/eqpDev/kinds';
import { RedDot } from '#s/m/redDot/RedDot';
import { type ItemData, Msg, type Sent } from '#types/proto';
import { CellMarks } from './CellMarks';
import { type BagOptions, type CellOptions, type FirstOptions, namedOptions, withDefaults } from './cellOptions';
import { DName2ColorName, ShowBagChangeToast } from './gainToasts';
import { ItemDataDetail } from './ItemDataDetail';
import { setItemIcon } from './itemIcon';

export { ItemDataDetail } from './ItemDataDetail';

declare module '#engine/scene/Node' {
  interface Node {
    /** A child of an item cell that `reset` keeps. */
    drec?: boolean;
    /** On a slot: the side of the cell that comes into it, and whether its name stands on a dark ground. */
    cellSide?: number;
    cellsOnDark?: boolean;
  }
}

/** `{ IId, N }` is enough. Nothing gives the empty look. */
export type CellItem = Sent<ItemData> | ItemDataDetail | null | undefined;
type OnCell = ((cell: Node) => void) | null;
type ShowOptions = [...FirstOptions, showFVUp?: boolean, showSSR?: number, level?: number, exMsg?: object | null];

/** The side of a cell at scale 1. */
export const CELL_SIDE = 92;
/** On the screen, however small the cell. */
const SMALLEST_LETTERS = 16;

const PREFAB = 'p/com/bag/BgItem';
const EMPTY_GROUND = 'i/com/b/zbbg_bai';
const GEM_TIP_DETAILS = [13, 14];
const POOL_SIZE = 12;
const GILDED_FLASH = 4;
/** Their level is a tier. */
const TIERED = [EquipType.KingSuit, EquipType.Relic];
/** There is a border effect for each flash quality up to this. */
const TOP_BORDER = 8;

/** The item cell: icon, quality ground, count, name and marks. `README.md` beside this file shows its use. */
export class BgItem extends CellMarks implements CellOptions {
  /** Cells that stand ready off the scene. */
  static readonly BagItemPool: BgItem[] = [];
  /** The marks of cast souls under "i/m/eqpDev/", by soul id less one. */
  static readonly imgZhunhun = ['img_hun_fan', 'img_hun_ling', 'img_hun_xian', 'img_hun_shen'];
  static readonly ShowBagChangeToast = ShowBagChangeToast;
  static readonly DName2ColorName = DName2ColorName;
  /** For paper. */
  static readonly getNamecolor = getDarkNamecolor;
  /** For dark grounds. */
  static readonly getLNamecolor = getNamecolor;

  icon!: Sprite;
  level!: Label;
  num!: Label;
  itemName!: Label;
  /** Holds the shimmer. */
  border!: Node;
  /** Marks an item that runs out. */
  micon!: Label;
  /** The name stands on a dark ground, not on paper. */
  onDark = false;

  itemDataDetail: ItemDataDetail | null = null;
  needLink = true;
  needName = true;
  needLevel = true;
  needNum = true;
  src = 0;
  limitTime = 0;
  jumpLink = true;
  fromeBag = true;
  showFVUp = true;
  showSSR = 0;
  showSell = false;
  exMsg: object | null = null;
  /** The ground of the empty look, where a view wants its own. */
  _tempNorSpr: SpriteFrame | null = null;
  borderEffId = 0;

  private answersTaps = false;

  /** The cell on a node, or in the slot that a layout's `ItemCell` makes. */
  static of(node: Node): BgItem | null {
    return node.getComponent(BgItem) ?? node.getChildByName('BgItem')?.getComponent(BgItem) ?? null;
  }

  /** Adds a new cell. */
  static Show(parent: Node, itemId: number, count = 0, onCell: OnCell = null, id = '', ...rest: ShowOptions): void {
    BgItem.creatItem({ parent, callFunc1: onCell, ...shown(itemId, count, id, rest) });
  }

  /** Like `Show`, but a parent that has a child already keeps it. */
  static Show1(parent: Node, itemId: number, count = 0, onCell: OnCell = null, id = '', ...rest: ShowOptions): void {
    const { itemData, ...options } = shown(itemId, count, id, rest);
    BgItem.fillSlot(parent, itemData, options, onCell);
  }

  static ShowItemData(
    parent: Node,
    itemData: CellItem,
    onCell: OnCell = null,
    ...options: [...BagOptions, exMsg?: object | null]
  ): void {
    BgItem.creatItem({ parent, itemData, callFunc1: onCell, ...namedOptions(options, 'showSell') });
  }

  /** Takes a cell from the pool at once, or makes one when its layout is in. */
  static creatItem(order: Partial<CellOptions> & { parent: Node; itemData: CellItem; callFunc1?: OnCell }): void {
    obtainCell(order.parent, (cell) => {
      cell.fill(order.itemData, order);
      order.callFunc1?.(cell.node);
    });
  }

  /** Shows the item in the one cell of a slot. However many calls come before the cell does, the last one holds. */
  static fillSlot(slot: Node, item: CellItem, options: Partial<CellOptions> = {}, onCell: OnCell = null): void {
    const fill = (cell: BgItem | null) => {
      if (!cell) return;
      cell.onDark = slot.cellsOnDark ?? cell.onDark;
      cell.fill(item, options);
      onCell?.(cell.node);
    };
    const own = slot.getComponent(BgItem);
    if (own || slot.childrenCount > 0) {
      fill(own ?? BgItem.of(slot.children[0]));
      return;
    }
    const isAskedFor = awaited.has(slot);
    awaited.set(slot, fill);
    if (isAskedFor) return;
    obtainCell(
      slot,
      (cell) => {
        const latest = awaited.get(slot);
        awaited.delete(slot);
        if (slot.cellSide) cell.node.scale = slot.cellSide / CELL_SIDE;
        latest?.(cell);
      },
      () => awaited.delete(slot),
    );
  }

  static refreshItemData(node: Node, item: CellItem, onCell: OnCell = null, ...options: BagOptions): void {
    BgItem.of(node)?.init(item, ...options);
    onCell?.(node);
  }

  /** Makes one more cell ready, for a frame that has nothing else to do. */
  static setPool(): void {
    const pool = BgItem.BagItemPool;
    if (pool.length >= POOL_SIZE) return;
    ResMgr.I.getPrefab(PREFAB, (prefab) => pool.length < POOL_SIZE && pool.push(instantiate(prefab).need('', BgItem)));
  }

  /** Opens the information about an item that is known only by its id. */
  static showTip(itemId: number): void {
    const row = Config.I.GetCfgItem(itemId);
    if (!row) return;
    const item = new Msg.ItemData({ IId: row.Id, N: 1, Lev: getL(row.Level) });
    if (GEM_TIP_DETAILS.includes(row.DetailType)) {
      Views.GemTp2.Show(row.DetailType, row.Id);
    } else if (row.Type === ItemType.Special && (row.GetFunc || row.UseFunc)) {
      showSources(row.Id);
    } else {
      BagInf.Show(item, 0, false, false);
    }
  }

  /** The number of the sheet "e/bag/ui_"; 0 for none. */
  static gBodr(flashQuality: number): number {
    return flashQuality > 0 ? Math.min(flashQuality, TOP_BORDER) : 0;
  }

  static getDropIdByItemId(itemId: number): number {
    return Config.I.GetCfgItem(itemId)?.UseDropId ?? 0;
  }

  static getDropByDropId(dropId: number): ItemCount[] {
    return Config.I.getCfgDrop(dropId).map(({ DropItemId, DropNum }) => ({ id: DropItemId, num: DropNum }));
  }

  override start(): void {
    const scale = Math.abs(this.node.scaleY) || 1;
    const least = Math.ceil(SMALLEST_LETTERS / scale);
    for (const label of [this.level, this.micon, this.num, this.itemName]) {
      label.fontSize = Math.max(label.fontSize, least);
      label.magnified = scale;
    }
  }

  override onBuilt(): void {
    for (const child of this.node.children) child.drec = true;
  }

  /** `fill` with its options in a row. */
  init(item: CellItem, ...options: [...BagOptions, showSell?: boolean, exMsg?: object | null]): void {
    this.fill(item, namedOptions(options));
  }

  /** Shows an item in place of all that the cell showed, marks included. */
  fill(item: CellItem, options: Partial<CellOptions> = {}): void {
    this.itemDataDetail = item instanceof ItemDataDetail ? item : null;
    const data = item instanceof ItemDataDetail ? item.itemdata : item;
    this.itemData = data ? asMessage(data) : null;
    this.Cfg_Item = Config.I.GetCfgItem(this.itemData?.IId ?? 0) ?? null;
    Object.assign(this, withDefaults(options));
    this.answerTaps(this.needLink && (this.answersTaps || this.Cfg_Item !== null));
    if (this.itemData && this.Cfg_Item) this.draw(this.itemData, this.Cfg_Item);
    else this.resetEmyUI();
  }

  /** The empty look. */
  resetEmyUI(): void {
    for (const label of [this.level, this.num, this.micon]) write(label, '');
    this.icon.enabled = false;
    this.writeName('', 1);
    this.dropMarks();
    RedDot.Rm(this.node);
    this.shimmer(0);
    const ground = this.node.need('', Sprite);
    if (this._tempNorSpr) {
      ground.__p__ = undefined;
      ground.spriteFrame = this._tempNorSpr;
    } else setSprite(ground, EMPTY_GROUND);
  }

  /** Leaves nothing of its last use. */
  reset(): void {
    if (!this.node.isValid) return;
    this.fill(null, { needLink: false });
    UIMgr.I.removeNodeClick(this.node);
    this.node.setPosition(0, 0);
    this.icon.spriteFrame = null;
    for (const child of this.node.children.filter(({ drec }) => !drec)) child.destroy();
  }

  /** Cuts the name to that many characters. */
  sNamLen(length: number): void {
    if (this.Cfg_Item && this.needName) this.writeName(this.Cfg_Item.Name.slice(0, length), this.Cfg_Item.Quality);
  }

  /** 0 to 99 in Chinese numerals. */
  ChangeNum(value?: number | string): string {
    return num2Word(Number(value) || 0);
  }

  private draw(item: ItemData, row: ItemRow): void {
    const isEquipment = row.Type === ItemType.Equipment;
    const quality = isEquipment ? this.forgedQuality(item, row) : row.Quality;
    // A ground that arrives late must not cover an empty look that has come meanwhile.
    setSprite(this.node.$Sprite, getBorderImg(quality), () => this.Cfg_Item ?? this.resetEmyUI());
    setItemIcon(this.icon, row.Id);
    if (this.needName) this.writeName(row.Name, quality);
    else this.writeName('', 0);
    write(this.num, this.needNum && item.N > (isEquipment ? 1 : 0) ? ConvertNum(item.N) : '');
    const unit = TIERED.includes(row.EquipType) ? '阶' : '级';
    const rank = row.Level > 0 ? wearLevelText(row.Level, unit) : row.Reborn > 0 ? `${row.Reborn}转` : '';
    write(this.level, this.needLevel && isEquipment ? rank : '');
    const isTooHigh = this.fromeBag && row.Level > RoleM.I.d.Level;
    this.level.node.color = isTooHigh ? '#ffc2b4' : '#ffffff';
    this.num.node.color = '#ffffff';
    write(this.micon, this.limitTime > 0 ? '限时' : '');
    const isGilded = quality === ForgedQuality.gold && row.Quality !== quality;
    this.shimmer(BgItem.gBodr(isGilded ? GILDED_FLASH : row.Flash_Quality));

    this.dropMarks();
    this.showStr(item.Star || row.Star);
    this.sSSR(this.showSSR);
    this.sRaity();
    if (this.fromeBag && BagM.I.isNew(item.Id)) this.sNew(true);
    if (this.showFVUp && BagM.I.rules.isBetterEquip(item.Id)) this.markAsBetter(true);
  }

  /** Gilding and the divine forge change the look of a worn piece. */
  private forgedQuality(item: ItemData, row: ItemRow): number {
    const owner = this.itemDataDetail;
    if (BagM.I.isQualityCai(this.src, item, owner?.EquipShenDuan)) return ForgedQuality.rainbow;
    return BagM.I.isQualityJin(this.src, item, owner?.EquipDuJins) ? ForgedQuality.gold : row.Quality;
  }

  private writeName(name: string, quality: number): void {
    // A dark ground may be a picture, with a sky or a lawn in the very colour of a quality.
    if (this.onDark !== this.itemName.getComponent(LabelOutline)?.enabled) this.outlineName(this.onDark);
    if (this.onDark) showFlatName(name, this.itemName, quality);
    else showDarkRainBow(name, this.itemName, quality);
  }

  private outlineName(enabled: boolean): void {
    if (!enabled && !this.itemName.getComponent(LabelOutline)) return;
    Object.assign(this.itemName.node.getOrAddComponent(LabelOutline), { color: '#0a2028', width: 1.5, enabled });
  }

  private shimmer(effectId: number): void {
    if (effectId > 0 && effectId === this.borderEffId && this.border.childrenCount > 0) return;
    this.borderEffId = effectId;
    this.border.clearChildren();
    // The cell may have turned grey before the sheet is in.
    const tint = (effect: Node) => SetGrey(effect, this.icon.grey);
    if (effectId > 0) AiaCfg.I.showEffect(`e/bag/ui_${effectId}`, this.border, 'loop', tint);
  }

  /** A cell without a link must not listen at all, or the button that it lies on would never get the tap. */
  private answerTaps(answers: boolean): void {
    if (answers === this.answersTaps) return;
    this.answersTaps = answers;
    if (answers) UIMgr.I.clk(this.node, this.showInformation, this);
    else UIMgr.I.removeNodeClick(this.node);
  }

  private showInformation(): void {
    const item = this.itemDataDetail ?? (this.itemData && { ...this.itemData, V: this.limitTime || this.itemData.V });
    if (item) BagInf.Show(item, this.src, this.jumpLink, this.showSell);
  }
}

/** For each slot whose cell is on its way: what it is to show. */
const awaited = new WeakMap<Node, (cell: BgItem) => void>();

function obtainCell(parent: Node, arrived: (cell: BgItem) => void, failed?: () => void): void {
  if (!isValid(parent)) return;
  const place = (node: Node) => {
    parent.addChild(node);
    arrived(node.need('', BgItem));
  };
  const pooled = BgItem.BagItemPool.shift();
  if (isValid(pooled)) place(pooled.node);
  else ResMgr.I.getPrefab(PREFAB, (prefab) => place(instantiate(prefab)), parent, undefined, failed);
}

function shown(IId: number, N: number, Id: string, rest: ShowOptions) {
  const [Lev = 0, exMsg] = [rest[9], rest[10]];
  return { itemData: { Id, IId, N, Lev }, ...namedOptions(rest.slice(0, 9), 'fromeBag'), exMsg };
}

function asMessage(item: Sent<ItemData>): ItemData {
  return item instanceof Msg.ItemData ? item : new Msg.ItemData(item);
}

function write(label: Label, text: string): void {
  label.node.active = text !== '';
  label.string = text;
}
