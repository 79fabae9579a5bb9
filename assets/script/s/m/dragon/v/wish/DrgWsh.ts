import { act, Label, type Node, type Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { showEach } from '#m/ui/cells';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { TimeSpanFormat } from '#m/uts/durations';
import { String2Items } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import { NowS } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import { DrawResult } from '#s/com/v/DrawResult';
import type { RewardEntry } from '#s/com/v/Reward1';
import { BagM } from '#s/m/bag/BagM';
import { OddsKind } from '#s/m/newAct/com/kinds';
import { FdXBtn } from '#s/m/newAct/fndBao/v/bar/FdXBtn';
import { XBActN } from '#s/m/newAct/fndBao/XBActN';
import { DomainFn } from '#s/m/newAct/shenYu/ids';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { S2CActXunBaoDraw } from '#types/proto';
import { DragonM } from '../../DragonM';
import { DragonN } from '../../DragonN';
import { DragonTab, SoulBagTab, WISH_ACT } from '../../ids';
import { FULL_PRICE } from '../../rules';
import { showDragon } from '../figure';

const ONCE = 1;
const TEN = 2;
const WISHES = [1, 10];
const INVITATION = 'e/guanKa/ui_6552';

function float(node: Node): void {
  const reach = 30 + Math.round(Math.random() * 20);
  const seconds = reach / 8;
  const rise = () => act.moveBy(seconds, 0, reach);
  const sink = () => act.moveBy(seconds, 0, -reach);
  const forever = act.call(() => node.runAction(act.repeatForever(act.sequence(rise(), sink()))));
  node.runAction(act.sequence(act.moveBy((seconds * (1 + Math.random())) / 2, 0, reach), sink(), forever));
}

/** The wish: a draw for souls, with a hot time in which some of them come more often. */
export class DrgWsh extends WinBig {
  static Show(): void {
    UIMgr.I.showWindowFrameBig<DrgWsh>({ prefabName: UI_PH.DrgWsh });
  }

  long!: Node;
  /** The light round the dragon while the hot state is on. */
  longspine!: Node;
  items!: Node;
  hotspot!: Node;
  hotButton!: Node;
  hotIcon!: Sprite;
  hotText!: Label;
  hotMark!: Node;
  effect!: Node;
  ActBube!: Node;
  man!: Node;
  domainButton!: Node;
  coinIcons: Sprite[] = [];
  LabelNum!: Label;
  sale!: Label;
  /** For one wish and for ten. */
  costs: Node[] = [];
  buttons: Node[] = [];
  onceText!: Label;

  private readonly result = new DrawResult('p/m/newAct/fndBao/fndXan/com/FdXBtn', (node) => {
    const bar = node.need('', FdXBtn);
    bar.view2(-105, 105);
    bar.ownCounter = () => DragonM.I.xunbao_data?.FreeTimes;
    bar.init(WISH_ACT);
    return bar;
  });
  private wasHotTime = false;

  override init(): void {
    const model = DragonM.I;
    this.changeTab(0);
    RedDot.Add(RId.ActBase + WISH_ACT, this.winframe.btns[0]);
    this.addEach([EId.On_DrgWshData, EId.On_DrgMby_UpdateBuyCount, EId.On_Bag_Item_Change], this.drawCounts);
    this.addE(EId.On_DrgWshData, this.drawHotState);
    this.addE(EId.On_DrgWsh_UpdateState, this.followHotState);
    this.addEach([EId.On_Act_AddBlackActId, EId.On_Act_RemoveBlackActId], this.drawDomainButton);
    this.addE(EId.On_S2CActXunBaoDraw, this.onDrawn);
    showDragon(this.long);
    for (const icon of this.coinIcons) setItemIcon(icon, model.wishCoin, true);
    const featured = model.getDrgWshShowItems();
    for (const [at, holder] of this.items.children.entries()) {
      BgItem.of(holder)?.fill(featured[at] ? { IId: featured[at] } : null, { needName: false });
      float(holder);
    }
    XBActN.I.xb_c_info(WISH_ACT);
    DragonN.I.c_C2SGetDragonXunBaoData(WISH_ACT);
    this.drawCounts();
    this.drawHotState();
    this.drawDomainButton();
  }

  override uptPerS(): void {
    if (DragonM.I.isHotTime !== this.wasHotTime) this.followHotState();
    else if (this.wasHotTime) this.drawHotClock();
  }

  on_once_clicked(): void {
    this.wish(ONCE);
  }

  on_ten_clicked(): void {
    this.wish(TEN);
  }

  on_add_clicked(): void {
    DragonM.I.showCoinShop();
  }

  on_hotspot_clicked(): void {
    DragonN.I.c_C2SDragonChangeHotState(WISH_ACT, DragonM.I.xunbao_data?.HotState ? 0 : 1);
  }

  on_duihuan_clicked(): void {
    DragonM.I.exchangeLinkto();
  }

  on_bag_clicked(): void {
    Views.DragOp.Show(SoulBagTab.bag);
  }

  on_dragon_clicked(): void {
    this.colse();
    DragonM.I.enter(DragonTab.souls);
  }

  on_xyb_clicked(): void {
    Link.I.To(DomainFn.activities);
  }

  on_preview_clicked(): void {
    Views.PrbPev.Show(WISH_ACT, OddsKind.hunt);
  }

  private wish(kind: number): void {
    const model = DragonM.I;
    const count = WISHES[kind - 1];
    const covered = Math.max(BagM.I.getNumByIId(model.wishCoin), model.xunbao_data?.FreeTimes ?? 0);
    if (covered >= count) XBActN.I.xb_c_draw(WISH_ACT, kind);
    else if (!Game.I.paymentsAreOff) model.showCoinShop();
  }

  private drawCounts(): void {
    const model = DragonM.I;
    const held = BagM.I.getNumByIId(model.wishCoin);
    const isFree = (model.xunbao_data?.FreeTimes ?? 0) > 0;
    this.LabelNum.string = ConvertNum(held);
    for (const [at, need] of WISHES.entries()) {
      const label = this.costs[at].need('Label', Label);
      label.string = `${ConvertNum(held)}/${need}`;
      label.node.color = held >= need ? this.color_g : this.color_r;
      this.buttons[at].need('red').active = held >= need || (isFree && need === 1);
    }
    this.costs[0].active = !isFree;
    this.onceText.string = isFree ? '免费许愿' : '单次许愿';
    const discount = model.getDrgWshMinZheKou();
    this.sale.string = `${discount}折`;
    if (this.sale.node.parent) this.sale.node.parent.active = discount < FULL_PRICE;
    this.man.active = model.isDrgbagFull();
  }

  private followHotState(): void {
    this.drawHotState();
    // The odds change with it.
    XBActN.I.xb_c_info(WISH_ACT);
  }

  private drawHotState(): void {
    const { isHotTime, xunbao_data } = DragonM.I;
    const isOn = isHotTime && Boolean(xunbao_data?.HotState);
    this.hotspot.active = this.hotButton.active = this.wasHotTime = isHotTime;
    this.hotMark.active = this.longspine.active = isOn;
    this.ActBube.active = isHotTime && !isOn;
    this.effect.clearChildren();
    if (!isHotTime) return;
    setSprite(this.hotIcon, `i/m/dragon/${isOn ? 'img_guanbird' : 'img_kaiqirdian'}`);
    this.hotText.string = isOn ? '关闭热点' : '开启热点';
    if (!isOn) AiaCfg.I.showEffect(INVITATION, this.effect, 'loop');
    const prizes = String2Items(Config.I.Cfg_ActCfg.DragonHotItems);
    showEach(this.hotspot, prizes, (cell, { id }) =>
      BgItem.of(cell.need('icon'))?.fill({ IId: id }, { needName: false }),
    );
    this.drawHotClock();
  }

  private drawHotClock(): void {
    const left = TimeSpanFormat(Math.floor((DragonM.I.getDragonHotEndTime() - NowS()) / 1000), 'H:i:s');
    for (const entry of this.hotspot.children) entry.need('Sprite/LabelTime', Label).string = left;
  }

  private drawDomainButton(): void {
    this.domainButton.active = ShenYM.I.isOpenSy();
  }

  private onDrawn({ Tag, ActId, DrawPrize }: S2CActXunBaoDraw): void {
    if (Tag || ActId !== WISH_ACT) return;
    const prizes = DrawPrize.flatMap(({ Prize, Item }): RewardEntry[] =>
      Prize ? [{ Itemid: Item?.IId ?? Prize.ItemId, Itemnum: Prize.ItemNum, onlyId: Item?.Id, Item }] : [],
    );
    this.result.show(prizes);
    E.I.onE(EId.On_ActXunBaoDrawLog);
  }
}
