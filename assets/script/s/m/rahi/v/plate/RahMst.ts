import type { Label, Node, ProgressBar } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { RedDot } from '#s/m/redDot/RedDot';
import { RahiM } from '../../RahiM';
import { RahiN } from '../../RahiN';
import { masterProgress } from '../../rules';
import { RahiPage } from '../RahiPage';
import { RahLit } from '../RahLit';

/** The strengthen master of a name plate: a stage for every few levels that all its parts have. */
export class RahMst extends RahiPage {
  static Show(plateId: number): void {
    UIMgr.I.showPrefab('p/m/rahi/RahMst', GmMgr.I.topUI, (node) => Object.assign(node.need('', RahMst), { plateId }));
  }

  nPlate!: Node;
  tStage!: Label;
  tNeed!: Label;
  bar!: ProgressBar;
  tCount!: Label;
  attrs!: AttrBlock;
  bUp!: Node;
  nFull!: Node;

  plateId = 0;

  protected readonly follows = [EId.On_Rahi_Data];

  override onLoad(): void {
    this.addE(EId.On_Rahi_Sth_Master, () => MsgToast.Show('强化大师提升成功'));
  }

  onUp(): void {
    if (RahiM.I.rMaster(this.plateId)) RahiN.I.cSthMst(this.plateId);
    else MsgToast.Show(this.tNeed.string);
  }

  protected draw(): void {
    const record = RahiM.I.gPlate(this.plateId);
    const { next, reached, all, isDue } = masterProgress(Config.I, this.plateId, record);
    RahLit.Show(this.plateId, this.nPlate);
    this.tStage.string = `强化大师 ${record?.SMLev ?? 0}阶`;
    this.tNeed.string = next ? `全部碎片强化至+${next.NeedLevel}可提升` : '全部碎片已强化圆满';
    this.bar.progress = reached / all;
    this.tCount.string = `${reached}/${all}`;
    this.attrs.show(RahiM.I.sthAttr(this.plateId)[1], next && AttrModel.GetAttribute(next.AttrId));
    this.bUp.active = Boolean(next);
    this.nFull.active = !next;
    RedDot.add1(this.bUp, null, isDue);
  }
}
