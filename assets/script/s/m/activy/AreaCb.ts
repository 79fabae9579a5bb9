import { act, instantiate, type Node, type Prefab } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import type { Activity } from '#types/proto';
import { ActM } from './ActM';
import { Area, HUNT_GUIDE } from './kinds';

const SLIDE_SECONDS = 0.2;
const AWAY_X = 600;
export const SIDE_AREA_X = 360 - 165;
const GUIDE_DELAY_MS = 600;

/** The lobby's side area: the two ranking rushes that end last. */
export class AreaCb extends CmpBse {
  act1!: Node;
  act2!: Node;
  areaId: number = Area.side;
  readonly ActivityAreaMap = new Map<number, Node>();
  /** It is shown. */
  anikey = true;

  private shown: Activity[] = [];

  override start(): void {
    this.addE(EId.On_ActivityTimeChange, this.sAreaAct);
    this.addE(EId.On_aniUp, () => this.aniUp());
    this.addE(EId.On_LobAreaSwitch, this.aniUp);
    this.sAreaAct();
  }

  sAreaAct(): void {
    const store = ActM.I();
    const slots = [this.act1, this.act2];
    const records = store.getAreaActivitys(this.areaId).map((id) => store.getAcvitityData(id));
    const shown = records.sort((a, b) => b.EndTime - a.EndTime).slice(0, slots.length);
    this.shown = shown;
    this.ActivityAreaMap.clear();
    for (const slot of slots) slot.active = false;
    const fill = (prefab: Prefab) => {
      if (shown !== this.shown) return;
      for (const [index, record] of shown.entries()) {
        const slot = slots[index];
        slot.active = true;
        if (!slot.childrenCount) slot.addChild(instantiate(prefab));
        this.ActivityAreaMap.set(record.ActId, slot);
        Views.ActCbB.of(slot.children[0])?.stData(record, this.areaId);
      }
    };
    if (shown.length) ResMgr.I.getPrefab('p/m/newAct/com/ActCbB', fill, this);
  }

  aniUp(unfold = !this.anikey): void {
    const { node } = this;
    this.anikey = unfold;
    node.stopAllActions();
    if (unfold) {
      if (GuideM.I.funcId === HUNT_GUIDE) this.after(GUIDE_DELAY_MS, () => E.I.onE(EId.On_XSYD, this.Do()));
      node.active = true;
      node.x = AWAY_X;
    } else {
      E.I.onE(EId.On_Guide_Change, '');
      GuideM.I.GuideDestroy([HUNT_GUIDE]);
    }
    const arrived = () => {
      node.active = unfold;
    };
    node.runAction(
      act.sequence(act.moveTo(SLIDE_SECONDS, unfold ? SIDE_AREA_X : AWAY_X, node.y, 'sineIn'), act.call(arrived)),
    );
  }

  /** The guide to the treasure hunt points at the first entrance of the top area. */
  Do(step = 0): GA[] {
    if (GuideM.I.funcId !== HUNT_GUIDE || step !== 0) return [];
    const Node = this.node.parent?.need('TopActNode/row/content').children.find(({ active }) => active);
    return [{ Node, type: 1, ren: 3, tips: '点击寻宝', shape: 0, direct: 3 }];
  }
}
