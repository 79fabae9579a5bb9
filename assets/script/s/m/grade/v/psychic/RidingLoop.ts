import { act, Component, type Node } from '#engine';
import type { Role } from '#m/act/Role';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { ACTION_DIRECT, ACTION_TYPE } from '#m/cfg/actorKinds';
import { CfgPse } from '#m/cfg/CfgPse';
import { AiaMgr } from '#m/mgr/AiaMgr';

/** Where the rider stands at each mark, counted from the mark, and how large he is there. */
const STOPS = [
  { x: 0, y: 0, scale: 0.8 },
  { x: 0, y: 27, scale: 1.1 },
  { x: 8, y: 0, scale: 1.5 },
];
const REST = 1;
const STRIDE = 0.8;
const PRINT_AFTER = 0.6;

/** The own role rides over three marks for ever, and leaves a footprint on each. */
export class RidingLoop extends Component {
  node_avatar!: Node;
  node_foots: Node[] = [];

  private figure: Role | null = null;

  /** Begins anew, with the footprint of this animation id. */
  doAction(footprintId: number): void {
    const rider = this.node_avatar;
    const [first, ...later] = STOPS.map(({ x, y, scale }, at) => {
      const mark = this.node_foots[at];
      const print = () => AiaCfg.I.showEffect(`e/grade/ui_${footprintId}`, mark, 'once');
      return { x: mark.x + x, y: mark.y + y, scale, print };
    });
    const standOn = ({ x, y, scale }: typeof first) => Object.assign(rider, { x, y, scale });
    rider.stopAllActions();
    rider.clearChildren();
    this.figure = AiaMgr.I.getRoleNodeByConfig(CfgPse.I.getRoleSkinResID());
    this.figure.plates.showHideTitle(false);
    rider.addChild(this.figure);
    standOn(later[later.length - 1]);

    const setOut = () => {
      standOn(first);
      first.print();
      this.play(ACTION_TYPE.RUN);
    };
    const strides = later.map(({ x, y, scale, print }) =>
      act.parallel(
        act.moveTo(STRIDE, x, y),
        act.scaleTo(STRIDE, scale),
        act.sequence(act.wait(PRINT_AFTER), act.call(print)),
      ),
    );
    const halt = act.call(() => this.play(ACTION_TYPE.STAND));
    rider.runAction(act.repeatForever(act.sequence(halt, act.wait(REST), act.call(setOut), ...strides)));
  }

  /** The figure takes the riding form of an action by itself. */
  private play(action: ACTION_TYPE): void {
    this.figure?.playAction(action, ACTION_DIRECT.DEFAULT);
  }
}
