import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { inLime } from '#m/uts/tints';
import type { Attr } from '#s/com/attr/Attribute';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { TimeDw } from '#s/com/TimeDw';
import { GemM } from '../GemM';
import { CupState, GuardState, TipType } from '../ids';
import { mayRenewGuard, renewGuard } from '../renewal';
import { TreasureTip } from './TreasureTip';
import { attrLine, showOnTop } from './tips';

const CUP_CONTEST = 74;
const BASE_LINES = 3;
const ASSISTANT_TEXT = `解锁${inLime('游戏助手')}功能。可在[头像]-[游戏助手]内手动开启${inLime('在线托管')}；或者点击下方的【助手】按钮，打开${inLime('游戏助手')}界面`;

const linesOf = (attrs: Attr[]) => attrs.map((attr) => attrLine(attr)).join('\n');

/** The tip of the two timed treasures: the holy cup and the guard spirit. */
export class GemTp2 extends TreasureTip {
  /** With an item it only describes that, without time and buttons. */
  static Show(type: TipType, itemId = 0): void {
    showOnTop('p/m/gem/com/GemTp2', GemTp2, (tip) => tip.serD(type, itemId > 0, itemId));
  }

  BwName!: Label;
  lv!: Label;
  timeLb!: TimeDw;
  Notime!: Node;
  JC_atr!: RichText;
  atrDes!: Label;
  atr_add!: RichText;
  labDesc!: RichText;
  btn_node!: Node;
  BT_XF!: Node;
  BT_act!: Node;
  btn_ast!: Node;

  private type = TipType.cup;
  private isTipes = false;
  private itemID = 0;

  override onLoad(): void {
    this.addE(EId.On_GuardBuy, this.fill);
  }

  serD(type: TipType, isTips = false, itemId = 0): void {
    this.type = type;
    this.isTipes = isTips;
    this.itemID = itemId;
    this.fill();
  }

  activate(): void {
    Link.I.To(CUP_CONTEST, 1);
  }

  openAssistant(): void {
    Views.GamAst.Show();
    this.colse();
  }

  renew(): void {
    renewGuard();
    if (!mayRenewGuard()) this.colse();
  }

  private fill(): void {
    const isCup = this.type === TipType.cup;
    this.BT_XF.active = this.btn_ast.active = !isCup && !this.isTipes && !Game.I.paymentsAreOff;
    if (isCup) this.SHInfoS();
    else this.JLInfoS();
    this.BT_act.active = isCup && this.Notime.active;
    this.btn_node.active = this.BT_XF.active || this.BT_act.active;
  }

  private SHInfoS(): void {
    const cup = GemM.I.gCupInf();
    const id = this.itemID || cup.id;
    const attr = this.isTipes ? AttrModel.GetAttribute(Config.I.GetCfgItem(id)?.AttrId ?? 0) : cup.attr;
    this.showItem(id, id, '圣杯', attr.fightValue, attr.attrs);
    this.atrDes.string = '【属性加成】';
    this.atr_add.string = linesOf(attr.attrs.slice(BASE_LINES));
    this.showTime(cup.state === CupState.active, cup.state === CupState.expired, cup.endTime);
  }

  private JLInfoS(): void {
    const { id, attr, addDesc, state, endTime } = GemM.I.gGuard();
    this.showItem(id, this.itemID || id, '精灵', attr.fightValue, attr.attrs);
    this.atrDes.string = '【特殊效果】';
    this.atr_add.string = `${addDesc}\n${ASSISTANT_TEXT}`;
    this.showTime(state === GuardState.active, state === GuardState.expired, endTime);
  }

  private showItem(shownId: number, namedId: number, kind: string, fightValue: number, attrs: Attr[]): void {
    const { Name = '', Level = 0 } = Config.I.GetCfgItem(namedId) ?? {};
    const description = Config.I.GetCfgItem(shownId)?.Description ?? '';
    this.showHead(shownId, Name, fightValue);
    this.BwName.string = kind;
    this.lv.string = Level;
    this.JC_atr.string = linesOf(attrs.slice(0, BASE_LINES));
    this.labDesc.string = description;
    this.labDesc.node.parent!.active = description !== '';
  }

  private showTime(runs: boolean, hasEnded: boolean, endTime: number): void {
    this.timeLb.node.active = runs && !this.isTipes;
    this.Notime.active = hasEnded && !this.isTipes;
    // The last second still counts.
    if (this.timeLb.node.active) this.timeLb.stTime(Now(), endTime + 1, () => this.fill());
  }
}
