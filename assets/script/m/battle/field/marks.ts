/*
 * Turns an effect of a battle step into something seen on the target's figure. A caller looks up
 * the effect's kind in the table, gets undefined for a kind that leaves no mark, and otherwise
 * calls the entry with target, value and actor. Most entries pass the value on to the figure's own
 * states, often reduced to a flag.
 */
import { act } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { FIXED } from '#m/battle/timing';
import { CLIENT_BUFFICON, CLIENT_BUFFICON_BASE, CLIENT_SHOW_TYPE as K } from '#m/cfg/battleKinds';
import { TweenUtils } from '#m/uts/TweenUtils';
import { getSkill } from './figures';

const BURNING = 5116;
const SLOWED = 5115;
const MARSHAL_SHAPE = 1341;
const MARK_ORDER = 100;

type Mark = (target: AiaPly, value: number, actor: AiaPly) => void;

const briefly =
  (resId: number): Mark =>
  (figure) => {
    // The figure isn't asked to remove this effect: its own action destroys it once the wait is
    // over.
    getSkill(resId, figure, MARK_ORDER, true).runAction(act.sequence(act.wait(FIXED.effect), act.destroySelf()));
  };

export function wake(figure: AiaPly): void {
  // Clearing the field makes a second call harmless, for instance when two effects of one step
  // both wake the figure.
  figure.states.keepNode?.destroy();
  figure.states.keepNode = null;
}

/** What an effect leaves on its target's figure, beside the text that rises. */
export const MARKS: Readonly<Record<number, Mark | undefined>> = {
  [K.ContinueDropHp]: briefly(BURNING),
  [K.SubSpeed]: briefly(SLOWED),
  [K.YiShang]: (figure, value) => figure.states.YiShangAtn(value === 1),
  [K.SLEEP]: (figure) => TweenUtils.I.floats.builders.showSleep(figure),
  [K.DIZZINESS]: (figure) => TweenUtils.I.floats.builders.showDizzy(figure),
  [K.CANCEL_DIZZINESS]: wake,
  [K.PURIFY]: wake,
  // Here zero gives true, the reverse of the tests against zero below.
  [K.BaoZhou]: (figure, value) => figure.states.setBaoZhou(value === 0),
  [K.PigRest]: (figure, value) => figure.states.toRest(value),
  [K.PigChange]: (figure, value) => figure.states.changeToMonment(value !== 0, MARSHAL_SHAPE),
  [K.LookAt]: (figure, value) => figure.states.setEye(value),
  [K.LianHuaFH]: (figure) => figure.states.LianhuaFHAtn(),
  [K.StarLink]: (figure, value) => figure.states.doStarLink(value !== 0, value),
  [K.DragonDBTXMax]: (figure, V) => figure.states.initDBTX({ V }),
  // The one entry that works on the actor: it is told the target's seat and name.
  [K.BeSwallow]: (figure, value, actor) =>
    actor.states.eatName({ P: figure.fightI, Name: figure.roleModel.d.Nick, State: value }),
  [K.ChaoFeng]: (figure, value) =>
    figure.states.sFitghtBuff(CLIENT_BUFFICON_BASE + K.ChaoFeng, CLIENT_BUFFICON[K.ChaoFeng] ?? '', value !== 0),
};
