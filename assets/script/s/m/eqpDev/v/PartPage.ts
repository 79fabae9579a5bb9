import { Label, type Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { showFlatName } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { RedDot } from '#s/m/redDot/RedDot';
import { ForgedQuality, PARTS } from '../kinds';
import { rebirthOf } from '../lines/tables';
import { ForgePage } from './ForgePage';

/** What a page shows on a part's slot. */
export interface SlotLook {
  /** Under the cell: a text, or a row of small pictures. */
  caption?: string;
  marks?: readonly string[];
  corner?: string;
  /** Covers the cell and says when it opens. */
  lock?: string;
  isRed?: boolean;
}

/** The source of a cell that shows a worn piece as it is. */
export const AS_WORN = 3;
export const SUCCESS_EFFECT = 'e/eqpDev/ui_8064';
const RED = 5;

export function showMarks(row: Node, paths: readonly string[]): void {
  row.active = paths.length > 0;
  showEach(row, paths, (cell, path) => setSprite(cell.need('', Sprite), path));
}

/** Base of the pages that work on one of the ten worn parts: the slots, and the chosen piece between them. */
export abstract class PartPage extends ForgePage {
  eqpArr: Node[] = [];
  centerItem!: BgItem;
  txtEquipName!: Label;
  fightV!: ZhanLiNode;
  animNd!: Node;

  selPart = 0;
  /** The cell source of the piece in the middle, which may be a preview. */
  protected centerSource = AS_WORN;
  /** Bare parts can't be chosen, and have no frame. */
  protected readonly needsWorn: boolean = false;

  private readonly shown = new Map<BgItem, string>();

  protected get piece(): HeldItem | null {
    return this.forge.wornOn(this.selPart);
  }

  override start(): void {
    this.selPart ||= (this.needsWorn && PARTS.find((part) => this.forge.isWearPartEqp(part))) || 1;
    for (const part of PARTS) UIMgr.I.clk(this.eqpArr[part - 1], () => this.select(part), this);
    super.start();
  }

  override select(part: number): void {
    if (part === this.selPart || !PARTS.includes(part) || !this.admits(part)) return;
    if (this.needsWorn && !this.forge.isWearPartEqp(part)) return;
    this.selPart = part;
    this.onSelected();
    this.drawSoon();
  }

  /** Whether the part can be selected. Tell the player if not. */
  protected admits(_part: number): boolean {
    return true;
  }

  protected onSelected(): void {}

  protected abstract slotOf(part: number, piece: HeldItem | null): SlotLook;

  /** Draws the page's own share, and answers the fight value to show. */
  protected abstract drawPart(part: number, piece: HeldItem | null): number;

  protected draw(): void {
    for (const part of PARTS) this.drawSlot(part);
    const { piece } = this;
    this.showPiece(this.centerItem, piece, this.centerSource);
    showFlatName(piece?.cfg_Item.Name ?? '未装备', this.txtEquipName, piece ? this.nameQuality(piece) : RED);
    this.fightV.show(this.drawPart(this.selPart, piece));
  }

  /** Of the name's colour. */
  protected nameQuality({ itemData, cfg_Item }: HeldItem): number {
    return BagM.I.isQualityJin(AS_WORN, itemData) ? ForgedQuality.gold : cfg_Item.Quality;
  }

  /** A cell is filled only when its look changes, so that its shimmer runs on. */
  protected showPiece(cell: BgItem, piece: HeldItem | null, src = AS_WORN, needLink = true): void {
    const look = piece ? `${piece.itemData.Id}/${qualityOf(piece)}` : '';
    if (this.shown.get(cell) !== look) cell.fill(piece?.itemData, { ...BARE, src, needLink });
    this.shown.set(cell, look);
  }

  /** "3转2星". */
  protected rankOf(piece: HeldItem | null): string {
    return piece ? `${rebirthOf(piece.cfg_Item)}转${this.forge.gItemSdGrade(piece.cfg_Item.EquipPart)}` : '';
  }

  protected celebrate(on = this.animNd): void {
    AiaCfg.I.showEffect(SUCCESS_EFFECT, on);
  }

  private drawSlot(part: number): void {
    const slot = this.eqpArr[part - 1];
    const piece = this.forge.wornOn(part);
    const { caption = '', marks = [], corner = '', lock = '', isRed = false } = this.slotOf(part, piece);
    this.showPiece(slot.need('cell/BgItem', BgItem), lock ? null : piece, AS_WORN, false);
    slot.need('empty').active = !piece && !lock;
    slot.need('lock').active = lock !== '';
    slot.need('chosen').active = part === this.selPart && (piece !== null || !this.needsWorn);
    slot.need('corner', Label).string = corner;
    slot.need('plate').active = Boolean(lock || caption || marks.length);
    slot.need('plate/Label', Label).string = lock || caption;
    showMarks(slot.need('plate/marks'), marks);
    RedDot.add1(slot, { x: 34, y: 44 }, isRed);
  }
}

function qualityOf({ itemData, cfg_Item }: HeldItem): number {
  if (BagM.I.isQualityCai(AS_WORN, itemData)) return ForgedQuality.rainbow;
  return BagM.I.isQualityJin(AS_WORN, itemData) ? ForgedQuality.gold : cfg_Item.Quality;
}
