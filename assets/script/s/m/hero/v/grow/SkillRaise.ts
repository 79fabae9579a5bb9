import type { Label, Node, RichText } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { ItemCount } from '#m/uts/itemTexts';
import type { Attribute } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { SkItem } from '#s/com/v/SkItem';
import { ensure } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';

export interface RaisedSkill {
  name: string;
  icon: number;
  /** 0 while it is not learnt. */
  level: number;
  textAt(level: number): string;
  now?: Attribute;
  next?: Attribute;
  /** Nothing at the top. */
  cost?: ItemCount;
  /** Why it cannot be raised yet. */
  bar?: string;
}

/** Base of the popups in which a skill is learnt and raised. */
export abstract class SkillRaise extends WinSm<WinFS1> {
  cell!: SkItem;
  tName!: Label;
  tState!: Label;
  tNow!: RichText;
  tNext!: RichText;
  attrs!: AttrBlock;
  cost!: CostRow;
  nStep!: Node;
  nFull!: Node;
  bUp!: Node;
  tUp!: Label;

  onUp(): void {
    const { bar } = this.skill() ?? {};
    if (bar) MsgToast.Show(bar);
    else if (ensure(this.cost.amount, showSources)) this.send();
  }

  protected begin(): void {
    this.addEach([EId.On_Hero_Data, EId.On_Hero_Bond_Data, EId.On_Bag_Item_Change], () => this.draw());
    this.draw();
  }

  protected abstract skill(): RaisedSkill | undefined;
  protected abstract send(): void;

  private draw(): void {
    const skill = this.skill();
    if (!skill) return;
    const { name, icon, level, cost, bar } = skill;
    this.cell.fill({ Name: name, Icon: icon, Level: level, Quality: 4, Active: level > 0 });
    this.tName.string = name;
    this.tState.string = bar ?? (level ? `等级：${level}` : '可学习');
    this.tState.node.color = bar ? this.color_r : this.color_g;
    this.tNow.string = `当前：${level ? skill.textAt(level) : '未学习'}`;
    this.tNext.string = `下级：${cost ? skill.textAt(level + 1) : '已满级'}`;
    this.attrs.show(skill.now, cost && skill.next);
    this.nStep.active = Boolean(cost);
    this.nFull.active = !cost;
    this.tUp.string = level ? '升级' : '学习';
    if (cost) this.cost.setData(cost.id, cost.num);
    RedDot.add1(this.bUp, null, !bar && this.cost.isEnough);
  }
}
