import { type Label, type Node, v2 } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { BuyPrp } from '#s/com/item/BuyPrp';
import type { PrgPro } from '#s/com/PrgPro';
import type { CostRow } from '#s/com/v/CostRow';
import { FuncType } from '#s/m/grade/FuncType';
import { GuideM } from '#s/m/guide/GuideM';
import { ShopM } from '#s/m/shop/ShopM';
import { FairyM } from '../../FairyM';
import { FairyN } from '../../FairyN';
import { FairyP } from './FairyP';
import { isGuiding, LEVELLING } from './guide';
import { skillCells } from './skillCells';

const FAIRY_KIND = 1;
const SHOW_FAIRY = 2;
const FILL_SECONDS = 0.3;
const ACTIONS_AFTER_MS = 400;

/** The page on which the chosen fairy is levelled, set to fight and shown in chat. */
export class FayUp extends CmpBse {
  btn_fht!: Node;
  lbl_fht!: Label;
  btn_Share!: Node;
  nde_sCnt!: Node;
  nde_full!: Node;
  nde_Act!: Node;
  lbl_cLv!: Label;
  pro_pro!: PrgPro;
  cost!: CostRow;
  btn_Up!: Node;
  btn_aUp!: Node;

  PetAId = 0;

  /** What was drawn last; 0 makes the bar jump. */
  private lastlv = 0;
  private lastDrawn = '';

  override start(): void {
    if (!isGuiding(LEVELLING) || GuideM.I.funcId !== FuncType.Fairy) return;
    E.I.onE(EId.On_XSYD, [
      { Node: this.btn_aUp, tips: '自动升级', ren: 1 },
      { Node: FairyP.I?.winframe.btn_back, tips: '返回', NCom: true },
    ]);
  }

  override onDisable(): void {
    this.lastlv = 0;
  }

  upUi(fairyId: number): void {
    const model = FairyM.I;
    const entry = model.getFairyCfgById(fairyId);
    if (!entry) return;
    for (const button of [this.btn_Up, this.btn_aUp]) button.need('red').active = model.FayCanUp(fairyId);
    const record = entry.Get_Item;
    const drawn = JSON.stringify([fairyId, record]);
    if (drawn === this.lastDrawn) return;
    if (fairyId !== this.PetAId) this.lastlv = 0;
    [this.PetAId, this.lastDrawn] = [fairyId, drawn];
    const { Skills } = model.getFairyBattle(entry);
    for (const [at, cell] of skillCells(this.nde_sCnt, Skills.length).entries()) cell.upUi(Skills[at], !!record);
    const next = record && model.getLevelUpdata(record.L + 1);
    this.btn_Share.active = !!record;
    this.btn_fht.active = !!record && !record.Use;
    this.lbl_fht.string = record?.B ? '已出战' : '出战';
    this.nde_full.active = !!record && !next;
    this.after(ACTIONS_AFTER_MS, this.showActions);
    if (!next) return;
    this.lbl_cLv.string = `Lv.${record.L}`;
    this.cost.setData(next.NeedItem, Math.ceil((next.NeedTotalExp - record.E) / next.AddExp));
    this.drawBar(record.L, record.E, next.NeedTotalExp);
  }

  upOnce(): void {
    this.upgrade(false);
  }

  upAuto(): void {
    this.upgrade(true);
  }

  /** Automatic: as many items as the next level takes. */
  upgrade(isAuto: boolean): void {
    const { itemId, needNum, hasNum, autoBuy } = this.cost;
    const wanted = isAuto ? needNum : 1;
    const { num: buyable, GoldType } = ShopM.I.getQukShopMaxNum(itemId, wanted);
    const times = Math.min(wanted, hasNum + (autoBuy ? buyable : 0));
    const autoCode = GoldType ? 3 - GoldType : 1;
    if (times > 0) FairyN.I.CSPALevUp(this.PetAId, autoBuy ? autoCode : 0, times);
    else if (autoBuy) showSources(GoldType);
    else BuyPrp.I.buyPrp(itemId);
  }

  toPositions(): void {
    Views.PetBSt.Show(FAIRY_KIND, this.PetAId);
  }

  share(): void {
    const item = FairyM.I.getFairyCfgById(this.PetAId)?.Cfg_Item.UnlockItem ?? 0;
    Views.PrbShw.Show(SHOW_FAIRY, item, '', v2(273, 220));
  }

  sayComing(): void {
    MsgToast.Show('敬请期待...');
  }

  private showActions(): void {
    const record = FairyM.I.getFairyCfgById(this.PetAId)?.Get_Item;
    this.nde_Act.active = !!record && !!FairyM.I.getLevelUpdata(record.L + 1);
  }

  private drawBar(level: number, exp: number, total: number): void {
    const bar = this.pro_pro;
    bar.RightNow = this.lastlv === 0;
    if (bar.RightNow || level === this.lastlv) bar.setNewData(exp, total);
    else {
      bar.setNewData(bar.totalValue, bar.totalValue);
      bar.setFullDelayReal(exp, total, FILL_SECONDS);
    }
    this.lastlv = level;
  }
}
