import { Label, type Node, type RichText, Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { String2Item } from '#m/uts/itemTexts';
import { setSprite, setState } from '#m/uts/sprites';
import { UtilsCC } from '#m/uts/UtilsCC';
import { AttrModel } from '#s/com/attr/AttrModel';
import { GetColorStr } from '#s/com/attr/attrTexts';
import { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { CostRow } from '#s/com/v/CostRow';
import { held } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import { flash } from '#s/uts/flash';
import type { PlayerKingEquip } from '#types/proto';
import { WZTZN } from '../WZTZN';
import { KingPage } from './KingPage';

const linesOf = (setId = 0) => GetColorStr(AttrModel.GetAttribute(setId), 1, '\n', '#8d4a2c', '#17741a');

/** A count that fills a level is still that level, with all its stars. */
function levelOf(count: number, perLevel: number): { level: number; star: number } {
  const level = Math.max(0, Math.ceil(count / perLevel) - 1);
  return { level, star: count - level * perLevel };
}

/** The suit's wing: four jades activate it, and then it rises star by star. */
export class WZZY extends KingPage {
  iName!: Sprite;
  nAvatar!: Node;
  bWear!: Node;
  iStones: Node[] = [];
  /** Before the activation. */
  nNode1!: Node;
  tTips!: Label;
  iSItems: Node[] = [];
  bIn!: Node;
  /** After it. */
  nNode2!: Node;
  iAttrName1!: Sprite;
  tAttr1!: RichText;
  nNext!: Node;
  iAttrName2!: Sprite;
  tAttr2!: RichText;
  nStar!: Node;
  tLimit!: Label;
  cost!: CostRow;
  bZhuLing!: Node;
  nMax!: Node;

  /** The life grid's tier that the next star still waits for; 0 for none. */
  private limitMG = 0;
  /** Whether each socket was filled when it was last drawn, by suit and socket. */
  private readonly wasFilled = new Map<string, boolean>();

  override start(): void {
    for (const [at, socket] of this.iStones.entries()) {
      const tell = () => BgItem.showTip(this.model.gWingItems(this.suit)[at + 1] ?? 0);
      UIMgr.I.clk(this.iSItems[at], tell, this);
      UIMgr.I.clk(socket, () => this.model.gPartStone(this.suit, at + 1) && tell(), this);
    }
  }

  override onDisable(): void {
    this.nAvatar.clearChildren();
  }

  inlay(): void {
    if (!this.isOpen()) return;
    if (this.model.gCanInStone(this.suit)) WZTZN.I.cOKJadeWear(this.suit);
    else this.showJadeSource();
  }

  showJadeSource(): void {
    const jade = this.model.gNeedStone(this.suit);
    if (jade) showSources(jade);
  }

  wear(): void {
    if (this.model.hasWing(this.suit)) WZTZN.I.cWingHuanHua(this.suit);
    else MsgToast.Show(`激活${this.model.gWord(this.suit)}之翼后方可幻化`);
  }

  raise(): void {
    if (this.limitMG) MsgToast.Show(`${this.model.gWord(this.suit)}命格达到${this.limitMG}阶方可注灵`);
    else if (ensure(this.cost.amount, showSources)) WZTZN.I.cWingStar(this.suit);
  }

  protected draw(record: PlayerKingEquip): void {
    const { model, suit } = this;
    const wing = Config.I.Cfg_King_Suit_Data[suit]?.WingResId ?? 0;
    this.showPower([model.gWingAttr(suit)]);
    setSprite(this.iName, `i/m/role/wztz/y_${suit}`);
    if ((this.nAvatar.children[0] as AiaCom | undefined)?.resourceID !== wing) {
      this.nAvatar.clearChildren();
      this.nAvatar.addChild(new AiaCom(wing, ACTION_RES_TYPE.WING, ACTION_DIRECT.SHOW));
    }
    this.bWear.active = RoleM.I.d.Show_KingSuit_Wing !== suit;
    this.nNode2.active = model.hasWing(suit);
    this.nNode1.active = !this.nNode2.active;
    this.drawJades();
    if (this.nNode2.active) this.drawStars(record);
  }

  private drawJades(): void {
    const { model, suit } = this;
    const word = model.gWord(suit);
    const isOpen = !model.gLimit(suit);
    for (const [at, socket] of this.iStones.entries()) {
      const [jade = 0, cell] = [model.gWingItems(suit)[at + 1], this.iSItems[at]];
      const isFilled = Boolean(model.gPartStone(suit, at + 1));
      for (const node of [socket, cell]) setItemIcon(node.need('icon', Sprite), jade);
      setState(socket.need('icon', Sprite), !isFilled);
      setState(cell.need('icon', Sprite), !isFilled && !held(jade));
      cell.need('Label', Label).string = Config.I.GetCfgItem(jade)?.Name ?? '';
      if (isFilled && this.wasFilled.get(`${suit}_${at}`) === false) flash(socket.need('flash'), 'e/eqpDev/ui_6050');
      this.wasFilled.set(`${suit}_${at}`, isFilled);
    }
    this.tTips.string = `集齐${word}之玉可激活${word}之翼`;
    this.bIn.need('Label', Label).string = isOpen ? '一键镶嵌' : '激活';
    RedDot.add1(this.bIn, null, isOpen && model.gCanInStone(suit));
  }

  private drawStars({ WingStar, LifeLev }: PlayerKingEquip): void {
    const { model, suit } = this;
    const perLevel = Number(Config.I.Cfg_KingSuitConfig_D.KingWingStarCount) || 1;
    const { level, star } = levelOf(WingStar, perLevel);
    const next = model.gWingStar(suit, 1);
    setSprite(this.iAttrName1, `i/m/role/wztz/wingLv_${level}`);
    this.tAttr1.string = linesOf(model.gWingStar(suit)?.BaseAttr);
    for (const node of [this.nStar, this.nNext, this.cost.node, this.bZhuLing]) node.active = Boolean(next);
    this.nMax.active = !next;
    this.tLimit.node.active = Boolean(next?.LifeLev);
    if (!next) return;
    setSprite(this.iAttrName2, `i/m/role/wztz/wingLv_${levelOf(WingStar + 1, perLevel).level}`);
    this.tAttr2.string = linesOf(next.BaseAttr);
    UtilsCC.I.ensureListableChildren(this.nStar, perLevel);
    for (const [at, node] of this.nStar.children.entries())
      setSprite(node.need('', Sprite), `i/com/kit/star-${at < star ? 'on' : 'off'}`);
    const { id, num } = String2Item(next.CostItem);
    if (num) this.cost.setData(id, num);
    else console.error('升星消耗配置错误', next);
    this.limitMG = LifeLev < next.LifeLev ? next.LifeLev : 0;
    this.tLimit.string = `${model.gWord(suit)}命格达到( ${LifeLev} /${next.LifeLev})阶`;
    this.tLimit.node.color = this.limitMG ? this.color_r : this.color_g;
    RedDot.add1(this.bZhuLing, null, model.canStarWing(suit));
  }
}
