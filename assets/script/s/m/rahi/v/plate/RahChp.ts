import { Label, type Node, type RichText, type Toggle } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import type { ScrollViewSingle } from '#m/com/ScrollViewSingle';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { showEach } from '#m/ui/cells';
import { showSources } from '#m/ui/showSources';
import { gEnoughColor } from '#m/uts/colors';
import { String2Item } from '#m/uts/itemTexts';
import { showRainBowStr } from '#m/uts/rainbow';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { ensure } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { PlateWork, RahiTab } from '../../ids';
import { RahiM } from '../../RahiM';
import { RahiN } from '../../RahiN';
import { RahiMn } from '../RahiMn';
import { RahiPage } from '../RahiPage';
import { RahLit } from '../RahLit';
import type { PlateParts } from './PlateParts';
import { RahMst } from './RahMst';
import { RSkillItem } from './RSkillItem';

const TAB_BADGES = [RId.Rahi_Tab2_Suit, RId.Rahi_Tab2_Sth, RId.Rahi_Tab2_Star];

/** The page of the name plates: setting their parts, strengthening them and giving them stars. */
export class RahChp extends RahiPage {
  nList!: ScrollViewSingle;
  nZhanli!: ZhanLiNode;
  nEahIcn!: PlateParts;
  tName!: Label;
  tabs: Toggle[] = [];
  nSuitSkill!: Node;

  nSuit!: Node;
  rSuitEffct!: RichText;
  bOKIn!: Node;
  nFull1!: Node;

  nSth!: Node;
  bMaster!: Node;
  tMaster!: Label;
  tPartName1!: Label;
  nAttr!: AttrBlock;
  nSthStep!: Node;
  sthCost!: CostRow;
  bSth!: Node;
  nFull2!: Node;
  nNot2!: Node;

  nStar!: Node;
  tPartName2!: Label;
  nStarAttr!: AttrBlock;
  nUnlocks!: Node;
  nStarStep!: Node;
  starCost!: CostRow;
  bStar!: Node;
  nFull3!: Node;
  nNot3!: Node;

  mpId = 0;
  curPart = 1;
  curFunc = PlateWork.suit;

  protected readonly follows = [EId.On_Rahi_Data, EId.On_Bag_Item_Change, EId.On_Game_ServerAge];
  private readonly list = rowsOf(Config.I.Cfg_MP);

  override start(): void {
    const { sub, id } = RahiMn.wishFor(RahiTab.plate);
    this.curFunc = sub + 1 in PlateWork ? sub + 1 : PlateWork.suit;
    this.tabs[this.curFunc - 1].isChecked = true;
    const at = Math.max(
      0,
      this.list.findIndex(({ Id }) => (id ? Id === id : RahiM.I.hasWork(Id, this.curFunc))),
    );
    this.mpId = this.list[at]?.Id ?? 1;
    for (const [tab, badge] of TAB_BADGES.entries()) RedDot.Add(badge, this.tabs[tab].node);
    this.addE(EId.On_MP_Select, this.onChangeMP);
    this.addE(EId.On_MP_Part_Select, this.onChangePart);
    super.start();
    this.nList.scrollToIndex(at, 0.5);
  }

  onRederList(item: Node, index: number): void {
    const { Id } = this.list[index];
    const cell = Object.assign(item.need('', RahLit), { mpId: Id, mIndex: index });
    item.name = `plate${Id}`;
    cell.onSelect(this.mpId);
    cell.updateMP();
    RedDot.add1(item, null, RahiM.I.hasWork(Id, this.curFunc));
  }

  onChangeMP(plateId: number): void {
    this.mpId = plateId;
    this.refresh();
  }

  onChangePart(position: number): void {
    this.curPart = position;
    this.refresh();
  }

  onTab({ node }: Toggle): void {
    this.curFunc = Number(node.name) + 1;
    this.refresh();
    E.I.onE(EId.On_MP_Func_Select, this.curFunc);
  }

  onMaster(): void {
    RahMst.Show(this.mpId);
  }

  onWear(): void {
    if (RahLit.tellIfClosed(this.mpId)) return;
    const lacking = RahiM.I.gMPItemNeed(this.mpId);
    if (lacking) showSources(lacking);
    else RahiN.I.cOKWear(this.mpId);
  }

  onSth(): void {
    if (ensure(this.sthCost.amount, showSources)) RahiN.I.cOKSth(this.mpId);
  }

  onStar(): void {
    if (ensure(this.starCost.amount, showSources)) RahiN.I.cMPStar(this.mpId, this.curPart);
  }

  protected draw(): void {
    const { Name = '', Quality = 0 } = Config.I.Cfg_MP[this.mpId] ?? {};
    showRainBowStr(Name, this.tName, Quality);
    this.nList.numItems = this.list.length;
    for (const index of this.list.keys()) this.nList.UpdateItem(index);
    this.nList.updateRedLi(this.list, ({ Id }) => RahiM.I.hasWork(Id, this.curFunc));
    this.nEahIcn.show(this.mpId, this.curFunc, this.curPart);
    this.nSuit.active = this.curFunc === PlateWork.suit;
    this.nSth.active = this.bMaster.active = this.curFunc === PlateWork.strengthen;
    this.nStar.active = this.curFunc === PlateWork.star;
    const skillId = rowsOf(Config.I.Cfg_MP_Suit[this.mpId]).find(({ SkillId }) => SkillId)?.SkillId;
    this.nSuitSkill.active = this.nSuit.active && Boolean(skillId);
    if (skillId) this.nSuitSkill.need('RSkillItem', RSkillItem).setData(skillId, 1);
    if (this.nSuit.active) this.suitView();
    else if (this.nSth.active) this.sthView();
    else this.starView();
  }

  private suitView(): void {
    const id = this.mpId;
    const model = RahiM.I;
    const { str, count } = model.getMPSuitInfo(id);
    this.nZhanli.showSum({
      套装总属性: Attribute.Sum(model.mpSuitAttr(id)),
      强化总属性: Attribute.Sum(model.sthAttr(id)),
      升星总属性: model.starAttr(id),
    });
    this.rSuitEffct.string = str;
    this.nFull1.active = count >= model.gPosCount(id);
    this.bOKIn.active = !this.nFull1.active;
    RedDot.add1(this.bOKIn, null, model.rSuit(id));
  }

  private sthView(): void {
    const id = this.mpId;
    const position = this.curPart;
    const model = RahiM.I;
    const [强化属性, 强化大师属性] = model.sthAttr(id);
    const { Wear = 0, SL = 0 } = model.gMPPartInfo(id, position) ?? {};
    const isFull = !model.gSthCfg(position, SL + 1);
    const need = model.gSthNeed(id, model.gMinSthPart(id));
    this.nZhanli.showSum({ 强化属性, 强化大师属性 });
    this.tPartName1.string = `${model.gPartName(id, position)} +${SL}`;
    this.nAttr.show(model.gPartSthAttr(position, SL), isFull ? undefined : model.gPartSthAttr(position, SL + 1));
    this.nFull2.active = isFull;
    this.nSthStep.active = Boolean(Wear) && !isFull;
    this.nNot2.active = !Wear;
    this.tMaster.string = `${model.gPlate(id)?.SMLev ?? 0}阶`;
    if (need) this.sthCost.setData(need.i, need.n);
    RedDot.add1(this.bSth, null, model.rSth(id));
    RedDot.add1(this.bMaster, null, model.rMaster(id));
  }

  private starView(): void {
    const id = this.mpId;
    const position = this.curPart;
    const model = RahiM.I;
    const part = model.gMPPartInfo(id, position);
    const star = part?.Star || 1;
    const [now, next] = [star, star + 1].map((step) => model.gStarCfg(id, position, step));
    this.nZhanli.showSum({ 升星属性: model.starAttr(id) });
    this.tPartName2.string = `${model.gPartName(id, position)} ${star}星`;
    this.nStarAttr.show(AttrModel.GetAttribute(now?.AttrId ?? 0), next && AttrModel.GetAttribute(next.AttrId));
    showEach(this.nUnlocks, model.gUnlockDesc(id, position, star), (line, text) => {
      line.need('', Label).string = text;
      line.color = gEnoughColor(false);
    });
    this.nFull3.active = !next;
    this.nStarStep.active = Boolean(part?.Wear && next);
    this.nNot3.active = !part?.Wear;
    const cost = String2Item(next?.CostItem);
    if (next) this.starCost.setData(cost.id, cost.num);
    RedDot.add1(this.bStar, null, model.rStarPart(id, position));
  }
}
