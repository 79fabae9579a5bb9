import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { POINTS_PER_STAGE } from '../../body/points';
import { type BodyPart, SkBodM } from '../../body/SkBodM';
import { SkBodN } from '../../body/SkBodN';
import { LTItem } from './LTItem';
import type { LTPIt } from './LTPIt';
import { LtXTip } from './LtXTip';

/** The body-refining page: the parts, the chart of the chosen one, and the lighting of its points. */
export class LianTi extends CmpBse {
  /** Its first child is the template of a part. */
  partCells!: Node;
  chart!: LTPIt;
  stage!: Label;
  points!: Label;
  power!: ZhanLiNode;
  attrs!: AttrBlock;
  cost!: CostRow;
  reason!: Label;
  btnActivate!: Node;
  buttons!: Node;
  oneKeyText!: Label;

  /** One-key refining is running. */
  ClkOneUp = false;

  private chosenId = 0;

  private get chosen(): BodyPart | undefined {
    return SkBodM.I.parts.find(({ Id }) => Id === this.chosenId);
  }

  override start(): void {
    this.addE(EId.On_LtSelShow, this.choose);
    this.addE(EId.On_Role_Body_Change, () => this.refUi(true));
    this.addE(EId.On_Bag_Item_Change, this.showParts);
    this.addE(EId.On_Role_LevelUp, () => this.refUi());
    this.showParts();
    this.partCells.children[0].need('', LTItem).choose();
  }

  /** Nothing is spent behind another tab or window. */
  override onDisable(): void {
    this.run(false);
  }

  refUi(withEffect = false): void {
    const part = this.chosen;
    this.showParts();
    this.chart.stData(part, !withEffect);
    this.power.show(SkBodM.I.total.fightValue, LtXTip.Show);
    if (!part) return;
    const { Id, Name, Active, CurrLevel, CurrMinLevel, cost } = part;
    const { condition, desc } = SkBodM.I.canAct(Id, CurrLevel);
    const isAtTop = Active && !cost;
    this.stage.string = Active ? `${Name}·${CurrLevel}阶` : Name;
    this.points.string = cost ? `已通穴位 ${CurrMinLevel}/${POINTS_PER_STAGE}` : Active ? '周天圆满' : '尚未激活';
    this.attrs.show(SkBodM.I.attrOf(Id), isAtTop ? null : SkBodM.I.attrOf(Id, 1));
    this.cost.node.active = this.buttons.active = cost !== undefined;
    this.btnActivate.active = condition;
    this.reason.string = isAtTop ? '已达到最高等级' : desc;
    if (cost) this.cost.setData(cost.id, cost.num);
  }

  activate(): void {
    SkBodN.I.cBodyUp(this.chosenId);
  }

  raise(): void {
    this.run(false);
    this.sendMg();
  }

  switchOneKey(): void {
    this.run(!this.ClkOneUp);
    if (this.ClkOneUp) this.sendMg();
  }

  /** Asks for the next point. One-key refining goes on with each reply. */
  sendMg(): void {
    if (!this.chosen?.cost || !this.cost.ensure()) {
      this.run(false);
      return;
    }
    const done = () => this.ClkOneUp && this.sendMg();
    SkBodN.I.cBodyUp(this.chosenId, { done, refused: () => this.isValid && this.run(false) });
  }

  private run(isRunning: boolean): void {
    this.ClkOneUp = isRunning;
    this.oneKeyText.string = isRunning ? '停止' : '一键炼体';
  }

  private choose({ Id }: BodyPart): void {
    if (Id === this.chosenId) return;
    this.run(false);
    this.chosenId = Id;
    this.refUi();
  }

  private showParts(): void {
    showEach(this.partCells, SkBodM.I.parts, (cell, part, at) => {
      cell.name = `part${at}`;
      cell.need('', LTItem).stData(part);
    });
  }
}
