import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { showDarkRainBow, showRainBowStr } from '#m/uts/rainbow';
import { CEquipM, EquipFuncId } from '#s/com/equip/CEquipM';
import { CEquipN } from '#s/com/equip/CEquipN';
import { opensSocket } from '#s/com/equip/equipRows';
import { FeatureM } from '#s/com/equip/FeatureM';
import { BreakKind, SOCKETS } from '#s/com/equip/kinds';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import { ensure } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { stoneWork } from '../../chances';
import { MergedPage } from '../../ids';
import { partRecord, showWornPiece, stoneIn } from './FCEqIt';
import { type FCInIt, socketNeed } from './FCInIt';
import { FyCxFJ } from './FyCxFJ';
import { GearPage } from './GearPage';

const { TXHT } = EquipFuncId;

/** The rune stones of the merged fairy's parts: inlaying, replacing and raising them, each by one key. */
export class FyCxIn extends GearPage {
  ring!: Node;
  nItem!: BgItem;
  tTarget!: Label;
  nStoneList: FCInIt[] = [];
  details!: Node;
  nothingWorn!: Node;
  stoneBlock!: Node;
  tName!: Label;
  tLv!: Label;
  nAttr!: AttrBlock;
  rSpecial!: RichText;
  nEmpty!: Node;
  emptyText!: Label;
  cost!: CostRow;
  bBreak!: Node;
  bEquip!: Node;
  bInstead!: Node;
  bLvUp!: Node;

  /** 0 until a worn part is there to choose. */
  curPart = 0;
  curStonePart = 1;

  override start(): void {
    RedDot.Add(RId.G_Fairy_HT_In_OKEquip, this.bEquip);
    RedDot.Add(RId.G_Fairy_HT_In_Change, this.bInstead);
    RedDot.Add(RId.G_Fairy_HT_In_UpLv, this.bLvUp);
    RedDot.Add(RId.G_Fairy_HT_Break1, this.bBreak);
    for (const socket of SOCKETS) UIMgr.I.clk(this.nStoneList[socket - 1].node, () => this.onStone(socket), this);
    super.start();
  }

  inlayAll(): void {
    CEquipN.I.cOKStone(TXHT);
  }

  replaceAll(): void {
    CEquipN.I.cOKStoneChange(TXHT);
  }

  raiseAll(): void {
    if (ensure(this.cost.amount, showSources)) CEquipN.I.cOKStoneLvUp(TXHT);
  }

  toBreak(): void {
    FyCxFJ.Show(BreakKind.Stone);
  }

  toSource(): void {
    const stone = CEquipM.I.gMinStone(this.curStonePart);
    if (stone) showSources(stone);
  }

  showPiece(): void {
    showWornPiece(this.curPart);
  }

  protected override onPart(part: number): void {
    if (part === this.curPart) return;
    this.curPart = part;
    this.onStone(1);
  }

  protected draw(): void {
    const model = CEquipM.I;
    const part = this.curPart || model.defaultStone(TXHT).ep;
    const piece = Config.I.GetCfgItem(partRecord(part)?.ItemId ?? 0);
    this.curPart = piece ? part : 0;
    this.slots.upUi(MergedPage.inlay, this.curPart);
    this.showPower([model.gTotalStoneAttr()], ['符石属性']);
    this.ring.active = this.details.active = !!piece;
    this.nothingWorn.active = !piece;
    if (!piece) return;
    this.nItem.fill({ IId: piece.Id }, { ...BARE, needLink: false });
    showRainBowStr(piece.Name, this.tTarget, piece.Quality);
    for (const socket of SOCKETS) this.nStoneList[socket - 1].upUi(part, socket);
    this.markSocket();
    const isOpen = opensSocket(piece, this.curStonePart);
    this.emptyText.string = isOpen ? '未镶嵌符石' : `穿戴${socketNeed(this.curStonePart)}装备解锁`;
    this.stoneInfo();
    this.upBtns();
  }

  private onStone(socket: number): void {
    this.curStonePart = socket;
    this.markSocket();
    this.drawSoon();
  }

  private markSocket(): void {
    for (const socket of SOCKETS) this.nStoneList[socket - 1].onStone(socket === this.curStonePart);
  }

  private stoneInfo(): void {
    const model = CEquipM.I;
    const stone = stoneIn(partRecord(this.curPart), this.curStonePart);
    this.stoneBlock.active = !!stone;
    this.nEmpty.active = !stone;
    if (!stone) return;
    const row = stone.cfg_Item;
    const { Lev, FeatureId } = stone.itemData;
    showDarkRainBow(row.Name, this.tName, row.Quality);
    this.tLv.string = `Lv.${Lev}`;
    this.nAttr.show(model.gStoneAttr(row, Lev), Lev < model.gStoneMaxLv(TXHT) ? model.gStoneAttr(row, Lev + 1) : null);
    this.rSpecial.string = FeatureId.map((id) => FeatureM.I.gDesc(id)).join('\n');
  }

  private upBtns(): void {
    const work = stoneWork();
    const need = CEquipM.I.gStoneMinNeed(TXHT);
    this.bEquip.active = work === 'inlay';
    this.bInstead.active = work === 'replace';
    this.bLvUp.active = this.cost.node.active = !!need;
    if (need) this.cost.setData(need.i, need.n);
  }
}
