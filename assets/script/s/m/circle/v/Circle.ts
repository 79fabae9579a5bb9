import { Label, type Node, type RichText, type TouchEvent, v2 } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { SetGrey } from '#m/uts/sprites';
import { AttrModel } from '#s/com/attr/AttrModel';
import { GetColorStr, GetColorStr1 } from '#s/com/attr/attrTexts';
import { FuncType } from '#s/m/grade/FuncType';
import { RedDot } from '#s/m/redDot/RedDot';
import { CirclM } from '../CirclM';
import { CirclN } from '../CirclN';
import { CIRCLE_TYPES } from '../kinds';
import type { CircleCost } from './CircleCost';
import type { CircleStage } from './CircleStage';
import { CirFnd } from './CirFnd';
import { CrSkIt } from './CrSkIt';
import { followCircles } from './changes';

const isUsable = (type: number) => CirclM.I.hasType(type) && OpenLmtM.isOpen(type);

/** Those with circles first, then the open ones. */
function listedTypes(): number[] {
  const rank = (type: number) => 2 * Number(!CirclM.I.hasType(type)) + Number(!OpenLmtM.isOpen(type));
  return rowsOf(Config.I.Cfg_Client_Func_Data)
    .flatMap(({ Id, UI }) => (Number(UI) === FuncType.Circle && Id in CIRCLE_TYPES ? Id : []))
    .sort((a, b) => rank(a) - rank(b) || a - b);
}

function drawChoice(button: Node, text: string, isChosen: boolean): void {
  button.need('Label', Label).string = text;
  button.need('select').active = isChosen;
  button.need('normall').active = !isChosen;
}

/** The circle tab: choose a type, a field and a circle; activate, raise and wear it. */
export class Circle extends CmpBse {
  type_nodes: Node[] = [];
  grade_nodes: Node[] = [];
  list!: List;
  stage!: CircleStage;
  activeNum!: Label;
  BtnFind!: Node;
  RichPry!: RichText;
  SpriteFull!: Node;
  cost!: CircleCost;
  BtnActive!: Node;
  BtnUp!: Node;

  /** The chosen circle, whose type and field are the chosen ones. */
  circleId = 0;

  private types: number[] = [];
  private ids: number[] = [];

  /** A circle's item chooses its type, if that is open, and the circle itself where nothing is worn or waits. */
  setData(itemId = 0): void {
    const circles = CirclM.I;
    this.types = listedTypes();
    for (const [index, button] of this.type_nodes.entries()) {
      const type = this.types.at(index);
      button.active = type !== undefined;
      if (type === undefined) continue;
      button.name = `type${type}`;
      RedDot.Add(CIRCLE_TYPES[type].badge, button, v2(60, 15));
    }
    followCircles(this, () => this.updateShow());
    const linked = circles.getIdByItemId(itemId);
    const waiting = this.types.find((type) => isUsable(type) && circles.hasAnyRed(circles.getIdsByType(type)));
    if (linked && isUsable(circles.gType(linked))) this.selectType(circles.gType(linked), linked);
    else this.selectType(waiting ?? this.types[0]);
  }

  pickType({ currentTarget }: TouchEvent): void {
    const type = this.types[this.type_nodes.indexOf(currentTarget)];
    if (!CirclM.I.hasType(type)) MsgToast.Show('敬请期待');
    else if (OpenLmtM.CalcLimit(type) && type !== CirclM.I.gType(this.circleId)) this.selectType(type);
  }

  toggleEvent({ currentTarget }: TouchEvent): void {
    const circles = CirclM.I;
    const type = circles.gType(this.circleId);
    const field = circles.getFieldIds(type)[this.grade_nodes.indexOf(currentTarget)];
    const ids = circles.getIdsByTypeFieldId(type, field);
    if (!ids) MsgToast.Show(`暂无${circles.getFieldIdName(field)}法阵`);
    else if (!ids.includes(this.circleId)) this.selectQuality(ids);
  }

  pickCircle({ currentTarget }: TouchEvent): void {
    this.selectSkin(currentTarget?.getComponent(CrSkIt)?.circleId ?? this.circleId);
  }

  renderCircle(cell: Node, index: number): void {
    const id = this.ids[index];
    cell.need('', CrSkIt).stData(id, id === this.circleId, CirclM.I.checkItemRed(id));
  }

  on_lvup_clicked(): void {
    if (this.cost.ensure()) CirclN.I.c_C2SFaZhengLevelUp(this.circleId);
  }

  on_find_clicked(): void {
    CirFnd.Show(CirclM.I.gType(this.circleId), this.circleId);
  }

  /** Its last field with something to do, else the one that is worn from, else that of the linked circle or the first. */
  private selectType(type: number, linked = 0): void {
    const circles = CirclM.I;
    const fields = circles.getFieldIds(type).map((field) => circles.getIdsByTypeFieldId(type, field) ?? []);
    const ids =
      fields.findLast((field) => circles.hasAnyRed(field)) ??
      fields.findLast((field) => field.some((id) => circles.isHuanHua(id))) ??
      fields.find((field) => field.includes(linked)) ??
      fields.find((field) => field.length > 0);
    if (ids) this.selectQuality(ids, linked);
  }

  private selectQuality(ids: readonly number[], linked = 0): void {
    const waiting = ids.find((id) => CirclM.I.isHuanHua(id) || CirclM.I.checkItemRed(id));
    this.selectSkin(waiting ?? (ids.includes(linked) ? linked : ids[0]));
  }

  private selectSkin(id: number): void {
    this.circleId = id;
    this.updateShow();
  }

  private updateShow(): void {
    const id = this.circleId;
    if (!id) return;
    const circles = CirclM.I;
    const type = circles.gType(id);
    const field = circles.gFieldId(id);
    for (const [index, each] of this.types.entries()) {
      drawChoice(this.type_nodes[index], circles.getCircleName(each), each === type);
      SetGrey(this.type_nodes[index].need('normall'), !isUsable(each));
    }
    const fields = circles.getFieldIds(type);
    for (const [index, button] of this.grade_nodes.entries()) {
      button.active = index in fields;
      drawChoice(button, circles.getFieldIdName(fields[index]), fields[index] === field);
      button.need('img_hongdian').active = circles.hasAnyRed(circles.getIdsByTypeFieldId(type, fields[index]));
    }
    this.ids = circles.getIdsByTypeFieldId(type, field) ?? [];
    this.list.numItems = this.ids.length;
    const all = circles.getIdsByType(type);
    this.activeNum.string = `已激活 ${all.filter((each) => circles.isActive(each)).length}/${all.length}`;
    this.stage.show(id, circles.getFightValue(id));
    this.BtnFind.need('img_hongdian').active = circles.checkItemRedRZ(id);
    this.updateAttr();
    this.updateCostItem();
  }

  private updateAttr(): void {
    const level = Math.max(1, CirclM.I.getFzLvById(this.circleId));
    const own = AttrModel.GetAttribute(CirclM.I.gAttrId(this.circleId)).mul(level);
    const extra = CirclM.I.getExtrAttr(this.circleId, level);
    const lines = [GetColorStr(own, 1, '    ', '#b87743', '#12a710', '+', 3)];
    lines.push(GetColorStr1(extra, 1, '\n', '#b87743', '#12a710', '+'));
    this.RichPry.string = lines.filter(Boolean).join('\n');
  }

  private updateCostItem(): void {
    const level = CirclM.I.getFzLvById(this.circleId);
    const next = CirclM.I.getLvUpCostById(this.circleId, level + 1);
    this.SpriteFull.active = !next;
    this.cost.node.active = Boolean(next);
    if (!next) return;
    this.cost.setData(next.id, next.count);
    this.BtnActive.active = level === 0;
    this.BtnUp.active = level > 0;
    for (const button of [this.BtnActive, this.BtnUp]) button.need('img_hongdian').active = this.cost.isEnough;
  }
}
