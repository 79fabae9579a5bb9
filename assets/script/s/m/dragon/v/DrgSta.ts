import { type Label, type Node, type RichText, Sprite, type TouchEvent } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { String2Item, String2Items } from '#m/uts/itemTexts';
import { setSprite, setState } from '#m/uts/sprites';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import { StickType } from '#s/m/bag/ids';
import { LockUnit, SkillCellKind } from '#s/m/fayBoy/ids';
import { FyBySk } from '#s/m/fayBoy/v/com/FyBySk';
import type { SLData } from '#types/proto';
import { DragonM } from '../DragonM';
import { DragonN } from '../DragonN';
import { NODES } from '../ids';
import { starCost, starRow, starSkills } from '../rules';
import { DrgPDt, getSLAttrViewData } from './DrgPDt';
import { promisedStars, showStars } from './figure';

/** The star page: the ten nodes of the present star, the star skills, and the next step's cost. */
export class DrgSta extends CmpBse {
  nodes: Node[] = [];
  starLeft!: Node;
  starRight!: Node;
  fvLeft!: Label;
  fvRight!: Label;
  img_node!: Node;
  right_node!: Node;
  layoutSkill!: Node;
  nodeTitle!: Label;
  listProperty!: AttrBlock;
  starDesc!: RichText;
  paying!: Node;
  cost!: CostRow;
  btnActive!: Node;
  verb!: Label;
  full!: Node;
  BtnStick!: Node;

  override start(): void {
    this.addE(EId.On_SLStarUp, this.draw);
    this.addE(EId.On_Bag_Item_Change, this.drawBadge);
    this.draw();
    DragonN.I.c_C2SSLGetData();
  }

  onNode({ currentTarget }: TouchEvent): void {
    this.showNode(this.nodes.indexOf(currentTarget) + 1);
  }

  /** It pays for the next step, whichever node was looked at. */
  onActive(): void {
    this.showNode(this.shown.lit + 1);
    if (!this.cost.ensure(1)) return;
    if (DragonM.I.record?.Node === NODES) DragonN.I.dragStarUp();
    else DragonN.I.dragLightUp();
  }

  onDetail(): void {
    const { record } = DragonM.I;
    if (record) DrgPDt.Show(getSLAttrViewData(record.Star, record.Node));
  }

  onCombine(): void {
    Views.Bag.ShowCombine(StickType.dragon);
  }

  /** At the top it is the last star, all lit. */
  private get shown(): { star: number; lit: number } {
    const { Star = 0, Node: lit = 0 } = DragonM.I.record ?? {};
    return Star >= DragonM.MaxStar ? { star: Star - 1, lit: NODES } : { star: Star, lit };
  }

  private draw(): void {
    const { record } = DragonM.I;
    if (!record) return;
    const { star, lit } = this.shown;
    for (const [at, node] of this.nodes.entries()) {
      const icon = node.need('SpriteIcon', Sprite);
      setSprite(icon, `i/com/g/${starRow(Config.I, star, at + 1)?.NodeIcon.replace(/\.png$/, '')}`);
      setState(icon, lit <= at);
      node.need('light').active = lit > at;
    }
    this.full.active = !starCost(Config.I, record);
    this.paying.active = !this.full.active;
    this.verb.string = lit === NODES ? '点亮' : '激活';
    this.BtnStick.active = record.Star > 0;
    this.showNode(lit + 1);
    this.drawStars(record);
    this.drawBadge();
  }

  private drawStars({ Star, Node: node }: SLData): void {
    const model = DragonM.I;
    const next = model.getNextStarTableData();
    showStars(this.starLeft, Star);
    showStars(this.starRight, promisedStars(Star));
    this.fvLeft.string = `战力 ${model.getSLAttr(Star, node).fightValue}`;
    this.fvRight.string = next ? `战力 ${model.getSLAttr(next.Star, 0).fightValue}` : '';
    this.img_node.active = this.right_node.active = !!next;
    const skills = starSkills(Config.I, Star, node);
    showEach(this.layoutSkill, skills, (row, { id, level }, at) => {
      const cell = row.need('', FyBySk);
      cell.node.name = `skill_${at}`;
      cell.stType(SkillCellKind.starNode, LockUnit.star);
      cell.stData(model.getSkillBySL(id, level, Star, node, at));
    });
  }

  /** The place after the last node is the next star. */
  private showNode(place: number): void {
    const { star, lit } = this.shown;
    const isStar = place > NODES;
    const row = isStar ? starRow(Config.I, star + 1, 0) : starRow(Config.I, star, place);
    const { id, num } = String2Item(lit < NODES ? row?.BreakCostItem : row?.StarCostItem);
    if (id) this.cost.setData(id, num);
    for (const [at, node] of this.nodes.entries()) node.need('SpriteSel').active = at + 1 === place;
    this.nodeTitle.string = isStar ? `${star + 1}星属性` : `${star}星${place}节点`;
    this.listProperty.show(AttrModel.GetAttribute(row?.AttrId ?? 0));
    const raised = String2Items(row?.Skills).map(
      ({ id, num }) => `【${Config.I.Cfg_Skill_Data[id]?.SkillName ?? ''}】升至${num}级`,
    );
    this.starDesc.string = raised.join(' ');
    this.starDesc.node.active = raised.length > 0;
  }

  private drawBadge(): void {
    this.btnActive.need('img_hongdian').active = DragonM.I.canLightUp();
  }
}
