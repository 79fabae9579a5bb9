import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { ConvertNum } from '#m/uts/numbers';
import { BagM } from '#s/m/bag/BagM';
import { DOMAIN_VIEW, shownPanel, showSYXDD } from '#s/m/newAct/shenYu/openers';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { ShenYN } from '#s/m/newAct/shenYu/ShenYN';
import { TaskGuide } from '#s/m/newAct/shenYu/SYConfig';
import { SYTaskM } from '#s/m/newAct/shenYu/syGuide/SYTaskM';
import { YMBatM } from '#s/m/sect/yjym/YMBatM';

function sourcesPopup(): Node | null {
  let found: Node | null = null;
  GmMgr.I.topUI.walk((node) => {
    if (node.name === 'ItemSourcePanel') found = node;
  });
  return found;
}

/** The two bars that take the place of the currency row: in the divine domain, and at the demon gate. */
export abstract class TopEventBars extends CmpBse {
  shenyuModel!: Node;
  xdz_value!: Label;
  zg_value!: Label;
  swjh_value!: Label;
  qipaoNode!: Node;
  qpClose!: Node;
  YJYMModel!: Node;
  YM_keyNode!: Node;
  YM_MoneyNode!: Node;
  key_value1!: Label;
  key_value2!: Label;
  key_value3!: Label;
  money_value1!: Label;
  money_value2!: Label;
  money_value3!: Label;

  private event: 'domain' | 'demonGate' | null = null;
  /** A window of the divine domain that is paid in ordinary currencies is open. */
  private wantsCurrencies = false;

  setYJYMKeyInfo(): void {
    if (!YMBatM.I.isFbing) return;
    const most = YMBatM.I.getkeyMaxListCfg();
    for (const [kind, label] of [this.key_value1, this.key_value2, this.key_value3].entries()) {
      label.string = `${YMBatM.I.getBoxKeyCount(kind)}/${most.at(kind) ?? 0}`;
    }
  }

  protected abstract showCurrencyRow(shown: boolean): void;

  protected bindEventBars(): void {
    this.addE(EId.On_SYMap_Enter, () => this.enter('domain'));
    this.addE(EId.On_SYMap_Exit, this.closeShenYu);
    this.addE(EId.On_Top_InSYShowNormall, this.showSyShpTopUi);
    this.addE(EId.On_Top_InSYShowSYCoin, this.closeSyShpTopUi);
    this.addEach([EId.On_SYMap_UpdateStrength, EId.On_sShenW], this.onUpdateStrength);
    this.addE(EId.On_SYMap_EnterCompleted, this.showXddQiPao);
    this.addE(EId.On_YJYMFB_Enter, this.showYJYMUI);
    this.addE(EId.On_YJYMFB_Exit, this.closeYJYMUI);
    this.addE(EId.On_YJYMFB_TOP_CHANGE, this.showYJYMTop);

    const essence = this.node.need('top/ShenYuNode/NodeXing/xdz_di');
    UIMgr.I.clk(essence, this.onEssenceTap, this);
    UIMgr.I.clk(this.node.need('top/ShenYuNode/NodeZhan/zg_di'), this.onMeritTap, this);
    UIMgr.I.clk(this.node.need('top/ShenYuNode/NodeSheng/swjh_di'), this.onMineTap, this);
    UIMgr.I.clk(this.qpClose, this.hideBubble, this);
    UIMgr.I.clk(this.qipaoNode, this.onBubbleTap, this);
    SYTaskM.I.guideBindBtn(TaskGuide.Xdz, essence);
    this.onUpdateStrength();
    // A login may lead straight back into either.
    if (ShenYM.I.isShow) this.enter('domain');
    else if (YMBatM.I.isFbing) this.showYJYMUI();
  }

  protected showNode(): void {
    this.shenyuModel.active = this.event === 'domain' && !this.wantsCurrencies;
    this.YJYMModel.active = this.event === 'demonGate';
    this.showCurrencyRow(!this.shenyuModel.active && !this.YJYMModel.active);
  }

  protected onUpdateStrength(): void {
    const domain = ShenYM.I;
    this.xdz_value.string = ConvertNum(domain.points.getStrength());
    this.zg_value.string = String(BagM.I.getNumByIId(domain.getZgId()));
    this.swjh_value.string = ConvertNum(BagM.I.getNumByIId(domain.getSwjhId()));
  }

  private enter(event: TopEventBars['event']): void {
    this.event = event;
    this.wantsCurrencies = false;
    this.onUpdateStrength();
    this.showNode();
  }

  private closeShenYu(): void {
    this.hideBubble();
    if (this.event === 'domain') this.enter(null);
  }

  private showSyShpTopUi(): void {
    this.wantsCurrencies = true;
    this.showNode();
  }

  private closeSyShpTopUi(): void {
    this.wantsCurrencies = false;
    this.showNode();
  }

  private showYJYMUI(): void {
    this.enter('demonGate');
    this.showYJYMTop();
  }

  private closeYJYMUI(): void {
    if (this.event === 'demonGate') this.enter(null);
  }

  private showYJYMTop(showMoney = false): void {
    this.YM_MoneyNode.active = showMoney;
    this.YM_keyNode.active = !showMoney;
    this.setYJYMKeyInfo();
  }

  private showXddQiPao(): void {
    this.qipaoNode.active = true;
  }

  private hideBubble(): void {
    this.qipaoNode.active = false;
  }

  private onBubbleTap(): void {
    this.hideBubble();
    showSYXDD();
  }

  private onEssenceTap(): void {
    this.closeOtherSmallP(shownPanel(DOMAIN_VIEW.essence), sourcesPopup());
    if (!shownPanel(DOMAIN_VIEW.points)) showSYXDD();
  }

  private onMeritTap(): void {
    this.closeOtherSmallP(shownPanel(DOMAIN_VIEW.essence), shownPanel(DOMAIN_VIEW.points));
    showSources(ShenYM.I.getZgId());
  }

  /** The reply opens the popup. */
  private onMineTap(): void {
    this.closeOtherSmallP(sourcesPopup(), shownPanel(DOMAIN_VIEW.points));
    if (!shownPanel(DOMAIN_VIEW.essence)) ShenYN.I.c_C2JSZMineInfo(ShenYM.I.getSYStage());
  }

  private closeOtherSmallP(...popups: (Node | null | undefined)[]): void {
    for (const popup of popups) popup?.getComponent(CmpBse)?.colse();
  }
}
