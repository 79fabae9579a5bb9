import { Label, type Node, type RichText, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap, showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { SkItem } from '#s/com/v/SkItem';
import { showSkinFigure } from '#s/com/v/skinFigure';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import type { YJBHPartInfo } from '../records';
import { YanJM } from '../YanJM';
import { YanJN } from '../YanJN';
import { drawSkill, showSkillTip } from './shown';

/** The room of the souls, in two columns beside the mecha. */
const SIDE = 226;
const TOP = 243;
const HEIGHT = 412;

/** The soldier souls: each eats its own pills, and together they raise a skill. */
export class YJBH extends CmpBse {
  power!: ZhanLiNode;
  parts!: Node;
  n_Ani!: Node;
  skill!: SkItem;
  skillName!: Label;
  skillDesc!: RichText;
  skillNeed!: Label;
  btn_skill!: Node;
  soulName!: Label;
  attrs!: AttrBlock;
  cost!: CostRow;
  btn_eat!: Node;
  btn_eatAll!: Node;
  n_Full!: Node;

  private soul?: YJBHPartInfo;

  override start(): void {
    this.addEach([EId.On_YJBHData, EId.On_Bag_Item_Change], () => this.draw(this.soul?.Id));
    showSkinFigure(this.n_Ani, FuncType.YanJa, {
      id: 0,
      aId: String(YanJM.I.shownMecha()?.AnimId),
      goldCInfo: undefined,
    });
    if (!YanJM.I.BHGetData) YanJN.I.getSoldierSouls();
    this.draw();
  }

  onEat(): void {
    if (this.soul && this.cost.ensure()) YanJN.I.feedSoul(this.soul.Id, 1);
  }

  onEatAll(): void {
    const { soul, cost } = this;
    if (soul && cost.ensure()) YanJN.I.feedSoul(soul.Id, Math.min(cost.hasNum, soul.needC - soul.curC));
  }

  onSkill(): void {
    showSkillTip(YanJM.I.gBHSkillId(), this.skillLevel, '兵魂技', this.condition);
  }

  onSkillUp(): void {
    if (YanJM.I.canRaiseSoulSkill()) YanJN.I.raiseSoulSkill(() => MsgToast.Show('技能升级成功'));
    else MsgToast.Show(`需${this.condition}`);
  }

  private get skillLevel(): number {
    return YanJM.I.BHGetData?.SoldierSoulSkillLev ?? 0;
  }

  private get condition(): string | undefined {
    const step = YanJM.I.gBHSkillUp().find(({ a }) => a > this.skillLevel);
    return step && `全部兵魂达到${step.b}级`;
  }

  private draw(soulId?: number): void {
    const { totleFV, totleAttr, infoArr } = YanJM.I.gBHAnyData();
    const soul = infoArr.find(({ Id }) => Id === soulId) ?? infoArr[0];
    this.soul = soul;
    this.power.showSets(totleFV, totleFV > 0, { 兵魂总属性: totleAttr });
    drawSkill(this.skill, this.skillName, this.skillDesc, YanJM.I.gBHSkillId(), this.skillLevel);
    this.skillNeed.string = this.condition ? `下一级：${this.condition}` : '已满级';
    this.btn_skill.active = Boolean(this.condition);
    this.btn_skill.need('red').active = YanJM.I.canRaiseSoulSkill();
    const lineHeight = HEIGHT / Math.max(2, Math.ceil(infoArr.length / 2));
    showEach(this.parts, infoArr, (node, part, at) => {
      node.x = at % 2 ? SIDE : -SIDE;
      node.y = TOP - lineHeight * (Math.floor(at / 2) + 0.5);
      node.scale = (2 * lineHeight) / HEIGHT;
      this.drawPart(node, part);
    });
    if (!soul) return;
    this.soulName.string = `${soul.Name} ${soul.Lev}级`;
    this.attrs.show(soul.curAttr, soul.isFull ? null : soul.nexAttr);
    this.cost.setData(soul.ItemID, 1);
    this.cost.node.active = this.btn_eat.active = this.btn_eatAll.active = !soul.isFull;
    this.n_Full.active = soul.isFull;
    this.btn_eatAll.need('red').active = this.cost.isEnough;
  }

  private drawPart(node: Node, { Id, Name, Lev, curC, needC, skillUp, isFull, ItemID }: YJBHPartInfo): void {
    const name = `soul${Id}`;
    if (node.name !== name) {
      node.name = name;
      const icon = node.need('icon', Sprite);
      setSprite(icon, `i/m/yanJia/soul_${Id}`, null, 'png', () => setItemIcon(icon, ItemID));
    }
    node.need('lv', Label).string = `${Name} ${Lev}级`;
    node.need('num', Label).string = `${curC}/${needC}`;
    node.need('upR').active = skillUp;
    node.need('sel').active = Id === this.soul?.Id;
    node.need('red').active = !isFull && BagM.I.getNumByIId(ItemID) > 0;
    setTap(node, () => this.draw(Id));
  }
}
