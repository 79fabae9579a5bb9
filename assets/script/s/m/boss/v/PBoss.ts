import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { showBoss } from '#s/m/stage/v/BossRow';
import { BossM } from '../BossM';
import { BossFn, SoloKind } from '../ids';
import { BOSSIt } from './BOSSIt';
import { BossP } from './BossP';

const LOOKS = {
  [SoloKind.personal]: { fn: BossFn.personal, title: '个人首领', vista: 'desert' },
  [SoloKind.vip]: { fn: BossFn.vip, title: 'VIP首领', vista: 'moon' },
};
const GUIDE_AFTER_MS = 100;

/** The list of the personal, or of the VIP bosses. */
export class PBoss extends CmpBse {
  vista!: Sprite;
  title!: Label;
  figure!: Node;
  listV!: List;

  curIdx = SoloKind.personal;
  curData: readonly { id: number; L: number }[] = [];

  private shownFigure = 0;

  override onLoad(): void {
    this.addEach([EId.On_SoloBossInfo, EId.On_BossPersonalSweep, EId.On_BossVipSweep], this.refDa);
    this.addE(EId.On_RoleAttr_Change, this.upPan);
  }

  init(kind = SoloKind.personal): void {
    this.curIdx = kind;
    this.title.string = LOOKS[kind].title;
    setSprite(this.vista, `i/com/top/${LOOKS[kind].vista}`);
    this.refDa();
    this.listV.scrollTo(0, 0);
    this.after(GUIDE_AFTER_MS, () => GuideM.I.funcId === LOOKS[kind].fn && this.sendData());
  }

  refDa(): void {
    const model = BossM.I;
    this.curData = model.gtPSA(this.curIdx);
    this.listV.numItems = this.curData.length;
    const first = model.gtCB(this.curIdx, this.curData[0]?.id ?? 0);
    const figure = Config.I.Cfg_Monster_Data[first?.BossId ?? 0]?.AnimId ?? 0;
    if (figure && figure !== this.shownFigure) showBoss(this.figure, figure);
    this.shownFigure = figure;
  }

  onListVRender(row: Node, index: number): void {
    row.need('', BOSSIt).setD(this.curIdx, this.curData[index].id);
  }

  private upPan(changed: Partial<RoleAttrs>): void {
    if (['WeekCard', 'MonthCard', 'LifeCard'].some((card) => card in changed)) this.refDa();
  }

  private sendData(): void {
    const guide = GuideM.I;
    if (guide.getTaskS()) guide.secondOpen(this.Do(1));
    else if (guide.Doing) E.I.onE(EId.On_XSYD, this.Do());
  }

  private Do(step = 0): GA[] {
    if (step) return [{ Node: BossP.I?.winframe.btn_back, NCom: true, tips: '返回' }];
    const rows = this.listV.node.getComponentsInChildren(BOSSIt).filter((row) => row.canFight);
    return [{ Node: rows.sort((a, b) => b.node.y - a.node.y)[0]?.btn_cal, ren: 1, tips: '挑战' }];
  }
}
