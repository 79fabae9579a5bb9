import { act, type Label, type Node, type Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import type { PetHed } from '#s/com/pet/v/PetHed';
import { flash } from '#s/uts/flash';
import type { Pet2 } from '#types/proto';
import { type BeforeAndAfter, DevourKind, GrowthKind, TALENT_NAMES, TALENTS } from '../../kinds';
import { PetM } from '../../PetM';
import { shownTalent } from '../../petTexts';

type Gain = [name: string, value: number, gain: number];

const STEP_SECONDS = 0.3;
const EFFECT_SECONDS = 0.8;
const EFFECT_RATE = 11;
const ROWS_FROM_X = -536;
const ATTRIBUTES = [
  ['攻击', 'A'],
  ['防御', 'D'],
  ['生命', 'H'],
] as const;

function gainsOf(before: Pet2, now: Pet2, kind: GrowthKind): Gain[] {
  if (kind === GrowthKind.awakening) return ATTRIBUTES.map(([name, key]) => [name, now[key], now[key] - before[key]]);
  return TALENTS.map((talent, at) => {
    const cap = `Max${talent}` as const;
    return [`${TALENT_NAMES[at]}上限`, shownTalent(talent, now[cap]), shownTalent(talent, now[cap] - before[cap])];
  });
}

/** Celebrates a pet's new quality or awakening: the pet before and after, and what has risen. */
export class TunSuc extends CmpBse {
  static Show(pair: BeforeAndAfter, showType = GrowthKind.quality, type: DevourKind = DevourKind.pets): void {
    const callFunc = (node: Node) => node.need('', TunSuc).SetD(pair, showType, type);
    UIMgr.I.createUi({ prefabName: 'p/m/pet/TunSuc', parent: GmMgr.I.topUI, callFunc });
  }

  Title!: Sprite;
  PetType!: Sprite;
  PetAnim!: Node;
  effect!: Node;
  Pt: PetHed[] = [];
  PHeadeffect!: Node;
  rows: Node[] = [];
  Bt_Ok!: Node;
  time!: Label;

  private pet: Pet2 | null = null;
  private secondsLeft = 3;
  private isClick = false;

  private get sliding(): Node[] {
    return [this.PHeadeffect, ...this.rows.filter(({ active }) => active)];
  }

  SetD([before, after]: BeforeAndAfter, showType: GrowthKind, type: DevourKind = DevourKind.pets): void {
    const isAwakening = showType === GrowthKind.awakening;
    const now = PetM.I.gPById(after.Id) ?? after;
    const title = isAwakening ? 'img_juexingchenggong' : type ? 'fnt_tipinchenggong' : 'fnt_tunshichenggong';
    this.pet = now;
    setSprite(this.Title, `i/m/pet/${title}`);
    setSprite(this.PetType, PetM.I.tyByql(now.IId, now.PetType));
    for (const [at, pet] of [before, now].entries()) this.Pt[at].setdat(pet, { showPaizi: true });
    const gains = gainsOf(before, now, showType);
    for (const [at, row] of this.rows.entries()) {
      row.active = at < gains.length;
      if (!row.active) continue;
      const [name, value, gain] = gains[at];
      for (const [child, text] of Object.entries({ name, value, gain: `+${gain}` })) {
        (row.need(child).$Label as Label).string = String(text);
      }
    }
    for (const row of this.sliding) {
      row.opacity = 0;
      row.x = ROWS_FROM_X;
    }
    this.Title.node.scale = 2;
    this.Title.node.runAction(act.scaleTo(STEP_SECONDS, 1, 'quintInOut'));
    flash(this.effect, `e/pet/ui_${isAwakening ? 8086 : 8059}`, EFFECT_RATE);
    this.scheduleOnce(this.slideIn, EFFECT_SECONDS);
  }

  /** The first tap on the background skips the show. */
  skip(): void {
    if (this.isClick) return;
    this.isClick = true;
    this.unscheduleAllCallbacks();
    this.showFigure();
    for (const node of [this.Title.node, this.Bt_Ok, ...this.sliding]) {
      node.stopAllActions();
      node.opacity = 255;
      node.x = 0;
      node.scale = 1;
    }
    this.countDown();
  }

  private showFigure(): void {
    const look = this.pet && PetM.I.getAnimByRarity(this.pet.IId, this.pet.PetType, 2);
    if (!this.pet || !look || this.PetAnim.childrenCount) return;
    this.PetAnim.addChild(PetM.I.gPetAwaAni(this.pet.Awaken));
    const figure = new AiaCom(look, ACTION_RES_TYPE.PET, ACTION_DIRECT.DEFAULT, ACTION_TYPE.ATTACK);
    figure.scale = 1.8;
    this.PetAnim.addChild(figure);
  }

  private slideIn(): void {
    this.showFigure();
    const { sliding } = this;
    for (const [at, row] of sliding.entries()) {
      const slide = act.parallel(act.fadeIn(STEP_SECONDS), act.moveTo(STEP_SECONDS, 0, row.y));
      row.runAction(act.sequence(act.wait(at * STEP_SECONDS), slide));
    }
    this.scheduleOnce(() => {
      this.Bt_Ok.opacity = 0;
      this.Bt_Ok.runAction(act.fadeIn(STEP_SECONDS));
      this.countDown();
    }, sliding.length * STEP_SECONDS);
  }

  private countDown(): void {
    this.Bt_Ok.active = true;
    this.time.string = `确认(${this.secondsLeft}s)`;
    this.schedule(this.tick, 1);
  }

  private tick(): void {
    this.time.string = `确认(${--this.secondsLeft}s)`;
    if (this.secondsLeft <= 0) this.colse();
  }
}
