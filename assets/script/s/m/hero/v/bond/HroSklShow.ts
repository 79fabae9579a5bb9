/*
 * Plays a looping preview of a group skill on a cleared stage. SHOWS picks the staging by skill id
 * and receives a cast function from play, which builds an actor, adds it to the stage and returns
 * it for further animation. An id without a staging leaves the stage empty.
 */
import { act, type Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';

/** Puts an actor of the skill's sheet, or of its second sheet "a", on the stage. */
type Cast = (sheet: '' | 'a', x: number, y: number) => Node;

/** The angle is 45 radians. */
const FALL = { seconds: 3, x: 1500 * Math.sin(45), y: -1500 * Math.cos(45) };
const METEORS = 8;

function fallForever(actor: Node): void {
  // The start is read before the actor moves; the zero-second move puts it back there after each
  // fall.
  const back = act.moveTo(0, actor.x, actor.y);
  actor.runAction(act.repeatForever(act.sequence(act.moveBy(FALL.seconds, FALL.x, FALL.y), back)));
}

const SHOWS: Record<number, ((cast: Cast) => void) | undefined> = {
  10351: (cast) => cast('', -50, -150),
  10352(cast) {
    fallForever(cast('', -200, 200));
    // The start points lie at random between -800 and -400 across and 200 and 500 up, which
    // spreads the actors while all fall at the same speed.
    for (let count = 0; count < METEORS; count++)
      fallForever(cast('a', -400 * Math.random() - 400, 300 * Math.random() + 200));
  },
  10353(cast) {
    cast('', 0, 0);
    // Repeats every five seconds: three visible, two hidden.
    cast('a', 0, -50).runAction(act.repeatForever(act.sequence(act.show(), act.wait(3), act.hide(), act.wait(2))));
  },
};

/** The preview of a group skill, which runs until it is tapped. */
export class HroSklShow extends CmpBse {
  static Show(skillId: number): void {
    UIMgr.I.showPrefab('p/m/hero/HroSklShow', GmMgr.I.tipsUI, (node) => node.need('', HroSklShow).play(skillId));
  }

  movieClip!: Node;

  play(skillId: number): void {
    const effect = Config.I.Cfg_Skill_Data[skillId]?.AnimPId;
    this.movieClip.clearChildren();
    SHOWS[skillId]?.((sheet, x, y) => {
      const actor = new AiaCom(
        `${effect}${sheet}`,
        ACTION_RES_TYPE.SKILL,
        ACTION_DIRECT.SHOW,
        ACTION_TYPE.DEFAULT,
        'loop',
      );
      this.movieClip.addChild(Object.assign(actor, { x, y, scale: 2 }));
      return actor;
    });
  }
}
