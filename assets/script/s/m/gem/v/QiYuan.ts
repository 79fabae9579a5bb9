import { type Node, Sprite, type Toggle } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import { SetGrey, setSprite } from '#m/uts/sprites';
import { SkpAN } from '#s/com/SkpAN';
import type { TimeDw } from '#s/com/TimeDw';
import { GemM } from '../GemM';
import { GemN } from '../GemN';
import { GetPow } from './GetPow';
import { SthTip } from './SthTip';
import { showOnTop } from './tips';

const EFFECT = {
  idle: 'e/newAct/gftAct/thmGft/ui_6752',
  shaking: 'e/gem/ui_6757',
  ground: 'e/gem/ui_6759',
  halo: 'e/gem/ui_6760',
  glint: 'e/gem/ui_6761',
  flash: 'e/gem/ui_6762',
};
/** Seconds for a step at first, and what each step takes off it in the first laps and adds in the last. */
const SPIN = { laps: 16, firstStep: 0.5, fasterUntil: 2, faster: 0.04, slowerFrom: 15, slower: 0.07 };
const LIT_SCALE = 1.1;
const SHAKE_DEGREES = 6;
const SECONDS = { shining: 2, flash: 0.8 };

/** The lamp's wish: a light runs round the six blessings and stops on the one that was won. */
export class QiYuan extends CmpBse {
  static Show(): void {
    showOnTop('p/m/gem/aladin/QiYuan', QiYuan);
  }

  BS_atrL: Node[] = [];
  Bt_XY!: Node;
  /** What shows while no wish runs, and while one does. */
  Bt_1!: Node;
  Bt_2!: Node;
  Time!: TimeDw;
  Deng!: Node;
  lamp!: Node;
  flash!: Node;
  skTog!: Toggle;

  /** 1 while the light runs. */
  curStage = 0;

  override start(): void {
    this.addE(EId.On_Gem_Wish, this.draw);
    this.addE(EId.On_SKIP_Ani, this.showSkip);
    for (const [index, cell] of this.BS_atrL.entries()) UIMgr.I.clk(cell, () => this.describe(index + 1), this);
    this.showSkip();
    this.CanXY();
  }

  wish(): void {
    this.mark(0);
    if (this.curStage === 0) GemN.I.CSAlaWish();
  }

  flipSkip(): void {
    if (this.skTog.isChecked !== Boolean(RoleM.I.d.XunBao_Jump)) SkpAN.I.C2SActXunBaoJump();
  }

  CanXY(): void {
    const end = GemM.I.getWishTime();
    const running = end ? GemM.I.getLampWishId() : 0;
    this.Bt_XY.active = this.Bt_1.active = !end;
    this.Bt_2.active = end > 0;
    this.light(running, 1);
    for (const [index, cell] of this.BS_atrL.entries())
      SetGrey(cell.need('SpriteIcon'), end > 0 && index + 1 !== running);
    this.showLamp(false);
    if (!end) return;
    setSprite(this.Bt_2.need('SpriteBuff', Sprite), `i/m/gem/aladin/${running}_`);
    this.Time.stTime(Now(), end, () => this.CanXY());
  }

  private showSkip(): void {
    this.skTog.isChecked = Boolean(RoleM.I.d.XunBao_Jump);
  }

  private describe(wishId: number): void {
    this.mark(wishId);
    SthTip.Show(wishId);
  }

  private mark(wishId: number): void {
    for (const [index, cell] of this.BS_atrL.entries()) cell.need('selet').active = index + 1 === wishId;
  }

  private light(wishId: number, scale = LIT_SCALE): void {
    for (const [index, cell] of this.BS_atrL.entries()) {
      cell.need('SpriteSel1').active = index + 1 === wishId;
      cell.need('SpriteIcon').scale = index + 1 === wishId ? scale : 1;
    }
  }

  private showLamp(shakes: boolean): void {
    this.lamp.angle = 0;
    AiaCfg.I.delEffect(shakes ? EFFECT.idle : EFFECT.shaking, this.Deng);
    AiaCfg.I.showEffect(shakes ? EFFECT.shaking : EFFECT.idle, this.Deng, 'loop');
  }

  private draw(): void {
    const won = GemM.I.getLampWishId();
    if (!this.BS_atrL[won - 1]) return;
    if (this.skTog.isChecked) this.celebrate(won);
    else {
      this.curStage = 1;
      this.showLamp(true);
      this.spin(0, SPIN.firstStep, won);
    }
  }

  private spin(step: number, lastSeconds: number, won: number): void {
    const cells = this.BS_atrL.length;
    const lap = Math.floor(step / cells);
    const wishId = (step % cells) + 1;
    const seconds =
      lastSeconds - (lap < SPIN.fasterUntil ? SPIN.faster : 0) + (lap >= SPIN.slowerFrom ? SPIN.slower : 0);
    this.light(wishId);
    this.lamp.angle = step % 2 ? SHAKE_DEGREES : -SHAKE_DEGREES;
    const isLast = lap === SPIN.laps && wishId === won;
    this.scheduleOnce(() => (isLast ? this.celebrate(won) : this.spin(step + 1, seconds, won)), seconds);
  }

  private celebrate(won: number): void {
    this.curStage = 0;
    const cell = this.BS_atrL[won - 1];
    const effects = [
      [EFFECT.ground, cell.need('ani')],
      [EFFECT.halo, cell.need('SpriteIcon')],
      [EFFECT.glint, cell.need('SpriteIcon')],
    ] as const;
    this.light(won);
    this.lamp.angle = 0;
    for (const [path, holder] of effects) AiaCfg.I.showEffect(path, holder, 'loop');
    this.scheduleOnce(() => AiaCfg.I.showEffect(EFFECT.flash, this.flash), SECONDS.shining);
    // By the clock: the result must come also when a sheet does not.
    this.scheduleOnce(() => {
      for (const [path, holder] of effects) AiaCfg.I.delEffect(path, holder);
      AiaCfg.I.delEffect(EFFECT.flash, this.flash);
      GetPow.Show(won);
      this.CanXY();
    }, SECONDS.shining + SECONDS.flash);
  }
}
