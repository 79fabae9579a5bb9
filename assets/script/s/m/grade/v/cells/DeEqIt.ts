import type { Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setState } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { setItemIcon } from '#s/com/item/itemIcon';
import { BagM } from '#s/m/bag/BagM';
import type { HeldItem } from '#s/m/bag/ItemData_C';
import { GCfg } from '../../GCfg';

const BADGE_OF_SMALL_CELL = 1.4;

/** One equipment slot of a line: the worn piece or its grey outline, with a badge while a better one is held. */
export class DeEqIt extends CmpBse {
  cell!: BgItem;
  iconBg!: Sprite;
  jiaNd!: Node;
  redNd!: Node;

  equipD: HeldItem | null = null;
  upD: { type: number } | null = null;
  iPart = 0;
  isShowRed = true;

  private drawnItem = 0;

  override onLoad(): void {
    this.addEach([EId.On_Bag_Item_Change, EId.On_Bag_Equip_Change, EId.On_UserGrade], () => this.upRedDot());
  }

  override start(): void {
    this.redNd.scale = this.node.scaleX < 1 ? BADGE_OF_SMALL_CELL : 1;
  }

  stData(
    piece: HeldItem | null | undefined,
    line: { type: number } | null | undefined,
    part: number,
    draw = true,
    showPlus = true,
    showBadge = true,
  ): void {
    this.node.active = Boolean(line);
    if (!line) return;
    this.upD = line;
    this.iPart = part;
    this.isShowRed = showBadge;
    if (draw) this.drawPiece(piece ?? null, line.type, showPlus);
    this.upRedDot();
  }

  upRedDot(part = this.iPart): void {
    this.redNd.active = this.isShowRed && this.upD !== null && BagM.I.betterEquip(this.upD.type, part);
  }

  private drawPiece(piece: HeldItem | null, type: number, showPlus: boolean): void {
    const IId = piece?.cfg_Item.Id ?? 0;
    this.equipD = piece;
    this.cell.node.active = IId > 0;
    this.jiaNd.active = !piece && showPlus;
    if (IId && IId !== this.drawnItem) this.cell.fill({ IId }, { ...BARE, needLink: false });
    this.drawnItem = IId;
    const outline = piece ? 0 : GCfg.GetEqauipImgByTypePart_S(type, this.iPart);
    this.iconBg.node.active = outline > 0;
    if (outline) setItemIcon(this.iconBg, outline);
    setState(this.iconBg, true);
  }
}
