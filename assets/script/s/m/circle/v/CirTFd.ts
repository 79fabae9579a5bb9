import type { Node, RichText } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { SkItem } from '#s/com/v/SkItem';
import { CirclM } from '../CirclM';
import { CirclN } from '../CirclN';
import { BondStatus } from '../kinds';
import { bondSkill } from './bondSkill';
import type { CircleCost } from './CircleCost';
import { followCircles } from './changes';

/** The bond of one circle: its skill, what the next stage adds and costs, and the step to it. */
export class CirTFd extends WinSm<WinFS1> {
  static Show(id: number): void {
    const title = CirclM.I.getBondTitle(CirclM.I.gType(id));
    UIMgr.I.showWinFSmall1<CirTFd>({ prefabName: 'p/m/circle/CirTFd', title }, id);
  }

  skill!: SkItem;
  RichDesc!: RichText;
  LayoutPry!: AttrBlock;
  SpriteFull!: Node;
  cost!: CircleCost;
  bondBtn!: Node;
  red!: Node;

  circleId = 0;

  override onShow([id]: [number]): void {
    this.circleId = id;
    followCircles(this, () => this.redraw());
    this.redraw();
  }

  on_find_clicked(): void {
    const effects = {
      [BondStatus.MaxStage]: () => MsgToast.Show('认主阶段已满'),
      [BondStatus.NeedLevel]: () => MsgToast.Show('法阵阶级未满足要求'),
      [BondStatus.NeedItem]: () => showSources(this.cost.itemId),
      [BondStatus.CanRZ]: () => CirclN.I.c_C2SFaZhengStageUp(this.circleId),
    };
    effects[CirclM.I.bondStatus(this.circleId)]();
  }

  private redraw(): void {
    const id = this.circleId;
    const circles = CirclM.I;
    const stage = circles.getFzStageById(id);
    const status = circles.bondStatus(id);
    const isTop = status === BondStatus.MaxStage;
    const { cell, text } = bondSkill(id);
    const attrAt = (each: number) => AttrModel.GetAttribute(circles.gRzAttrId(id, each));
    this.skill.fill(cell);
    this.RichDesc.string = `<color=#f16e31>【${cell.Name}】</c>${text}`;
    this.LayoutPry.show(attrAt(stage), isTop ? null : attrAt(stage + 1));
    this.SpriteFull.active = isTop;
    this.cost.node.active = !isTop;
    const [next] = circles.getRzLvUpCostById(id, stage + 1);
    if (next) this.cost.setData(next.id, next.num);
    this.red.active = status === BondStatus.CanRZ;
  }
}
