import { centreOf, instantiate, isValid, type Node, type Prefab } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import type { Activity } from '#types/proto';
import { ActM } from '../ActM';
import { HUNT_GUIDE } from '../kinds';
import { ActBtn } from './ActBtn';

const BELOW_ENTRANCE = 62;
const MOST_PER_ROW = 6;
const MARGIN = 16;
const HALF_SCREEN = 350;
const GUIDE_DELAY_MS = 300;
/** Its countdown shows hundredths. */
const HURRIED = 10;

/** The panel under a "more" entrance, with the entrances of the activities that are grouped there. */
export class ActMore extends CmpBse {
  private static shown: ActMore | null = null;

  static override get I(): ActMore | null {
    return isValid(ActMore.shown) ? ActMore.shown : null;
  }

  static Show(actId: number): void {
    const entrance = ActBtn.getActBtn(actId);
    if (!entrance || !ActM.I().haveChild(actId)) return;
    const at = centreOf(entrance);
    const callFunc = (node: Node) => {
      ActMore.I?.close();
      const panel = node.need('', ActMore);
      ActMore.shown = panel;
      const { x, y } = node.toLocal(at);
      panel.ground.setPosition(x, y - BELOW_ENTRANCE);
      panel.follow(actId);
    };
    UIMgr.I.createUi({ prefabName: 'p/m/main/com/ActMor', parent: GmMgr.I.tipsUI, callFunc });
  }

  ground!: Node;
  nParent!: Node;
  actArray: readonly Activity[] = [];
  areaId = 0;

  override start(): void {
    this.addE(EId.On_FIGHT_STAR, this.close);
    const guide = GuideM.I;
    if (guide.funcId === HUNT_GUIDE && !guide.getTaskS())
      this.after(GUIDE_DELAY_MS, () => E.I.onE(EId.On_XSYD, this.Do()));
  }

  setData(records: readonly Activity[], areaId: number): void {
    this.actArray = records;
    this.areaId = areaId;
    ResMgr.I.getPrefab('p/m/newAct/com/ActBtn', (prefab) => this.fill(prefab), this);
  }

  close(): void {
    this.node.destroy();
  }

  Do(): GA[] {
    const [Node] = this.nParent.children;
    return Node ? [{ Node, type: 1, tips: '助战寻宝', direct: 1 }] : [];
  }

  private follow(actId: number): void {
    const draw = () => this.setData(ActM.I().moreChild(actId), Config.I.Cfg_ActMore_Data[actId]?.Pos ?? 0);
    this.addE(EId.On_ActivityTimeChange, draw);
    draw();
  }

  private fill(prefab: Prefab): void {
    const { nParent, ground } = this;
    for (const child of [...nParent.children]) child.destroy();
    for (const record of this.actArray) {
      const entrance = instantiate(prefab);
      nParent.addChild(entrance, 0, `act${record.ActId}`);
      entrance.need('', ActBtn).setData(record, this.areaId, record.HideTimestamp !== 1, record.ActId === HURRIED);
    }
    const [first] = nParent.children;
    if (!first) {
      this.close();
      return;
    }
    const count = nParent.childrenCount;
    nParent.width = Math.min(count, MOST_PER_ROW) * (first.width + MARGIN);
    ground.setContentSize(nParent.width + MARGIN, Math.ceil(count / MOST_PER_ROW) * (first.height + MARGIN) + MARGIN);
    const furthest = HALF_SCREEN - ground.width / 2;
    ground.x = Math.max(-furthest, Math.min(furthest, ground.x));
  }
}
