import { Component, isValid, type Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { numbersOf } from '#m/uts/itemTexts';
import { emptyHolder } from '#s/uts/loopingSheet';
import { RahiForm } from './ids';

const STRIKE_EVERY = 3;
const SHADE = { opacity: 150, scale: 1.5, zIndex: -1 };
const SHADES = { [RahiForm.cute]: { above: 50, seconds: 1.1 }, [RahiForm.fierce]: { above: 100, seconds: 1.2 } };

type MakeShade = () => Node | undefined;

/** Lets a beast strike every few seconds, with a shade behind it. It ends with the actor, and imports no model. */
export class ShowLoop extends Component {
  /** `figures` is "first form|second form". The shade of the first is the second; that of the second is `carried`. */
  static play(
    holder: Node,
    figures: string | undefined,
    form = RahiForm.cute,
    carried?: MakeShade,
  ): AiaCom | undefined {
    const [first, second] = numbersOf(figures);
    emptyHolder(holder);
    if (!first) return undefined;
    const actor = new AiaCom((form === RahiForm.fierce && second) || first, ACTION_RES_TYPE.PET);
    const grown = () =>
      second ? new AiaCom(second, ACTION_RES_TYPE.PET, ACTION_DIRECT.DEFAULT, ACTION_TYPE.ATTACK, 'once') : undefined;
    holder.addChild(actor);
    actor.addComponent(ShowLoop).run(actor, form, form === RahiForm.fierce ? carried : grown);
    return actor;
  }

  private run(actor: AiaCom, form: RahiForm, makeShade?: MakeShade): void {
    const { above, seconds } = SHADES[form];
    this.schedule(() => {
      actor.playAction(ACTION_TYPE.ATTACK, ACTION_DIRECT.DEFAULT);
      const shade = makeShade?.();
      if (!shade) return;
      actor.parent?.addChild(Object.assign(shade, SHADE, { x: actor.x, y: actor.y + above }));
      this.scheduleOnce(() => isValid(shade) && shade.destroy(), seconds);
    }, STRIKE_EVERY);
  }
}
