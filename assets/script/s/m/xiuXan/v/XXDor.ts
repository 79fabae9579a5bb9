import { act, type Label, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { Bottom1 } from '#s/m/main/Bottom1';
import { CultivationFn, CultivationTab } from '../ids';
import { RealN } from '../RealN';
import { XXPan } from './XXPan';

const PARTING_SECONDS = 1.6;
const PARTED_X = 1080;
const FADING_SECONDS = 0.3;

/** The door of clouds, behind which the realm is opened for the first time. */
export class XXDor extends CmpBse {
  declare static readonly I: XXDor | null;

  static Show(): void {
    if (!XXDor.I) UIMgr.I.showPrefab('p/m/xiuXan/XXDor', GmMgr.I.topUI);
  }

  n_LCloud!: Node;
  n_RCloud!: Node;
  /** All that stands on the clouds. */
  n_JY!: Node;
  btn_open!: Node;
  l_Z1!: Node;
  l_Z2!: Node;
  l_Z3!: Label;
  l_Z4!: Label;
  /** The button has been pressed. */
  aa = false;

  override start(): void {
    if (Bottom1.I) Bottom1.I.isRealm = false;
    this.addE(EId.On_RM_Open, this.showBtn);
    this.addE(EId.On_RM_LevelChange, this.showUI);
    RealN.I.CSOpenRS(() => this.isValid && this.close());
  }

  showBtn(): void {
    this.l_Z1.opacity = this.l_Z2.opacity = 255;
    this.l_Z3.string = '安神养性，修真悟道';
    this.l_Z4.string = '方可达到不死不灭的至高完美神仙境界';
    this.btn_open.active = true;
    if (GuideM.I.funcId === CultivationFn.door && !GuideM.I.getTaskS()) E.I.onE(EId.On_XSYD, this.Do());
  }

  showUI(): void {
    XXPan.Show(CultivationTab.realm);
  }

  enter(): void {
    if (this.aa) return;
    this.aa = true;
    const parting = (x: number) => act.moveTo(PARTING_SECONDS, x, 0, 'sineIn');
    this.n_JY.runAction(act.fadeTo(FADING_SECONDS, 0));
    this.n_LCloud.runAction(parting(PARTED_X));
    this.n_RCloud.runAction(
      act.sequence(
        parting(-PARTED_X),
        act.call(() => this.onParted()),
      ),
    );
  }

  Do(step = 0): GA[] {
    return [step === 0 ? { Node: this.btn_open, type: 1, ren: 1, tips: '踏上仙途', direct: 1 } : XXPan.wayBack()];
  }

  close(): void {
    this.colse();
  }

  private onParted(): void {
    this.close();
    if (GuideM.I.Doing) E.I.onE(EId.On_XSYD, this.Do(1));
  }
}
