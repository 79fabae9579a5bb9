import { act, type Label, type Node, type Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { showOnTop } from './tips';

const GROWING_SECONDS = 0.3;

/** Announces the blessing that a wish has brought, and closes by itself. */
export class GetPow extends CmpBse {
  static Show(wishId: number): void {
    showOnTop('p/m/gem/aladin/GetPow', GetPow, (popup) => popup.setD(wishId));
  }

  body!: Node;
  light!: Node;
  PrizeSP!: Sprite;
  BufDes!: Sprite;
  DeTime!: Label;

  private curtime = 5;

  setD(wishId: number): void {
    setSprite(this.PrizeSP, `i/m/gem/aladin/${wishId}`);
    setSprite(this.BufDes, `i/m/gem/aladin/_${wishId}`);
    AiaCfg.I.showEffect('e/gem/ui_6760', this.light, 'loop');
    this.DeTime.string = `(${this.curtime}s后关闭)`;
    this.body.scale = 0;
    this.body.runAction(act.scaleTo(GROWING_SECONDS, 1));
    this.scheduleOnce(() => {
      this.tick();
      this.schedule(this.tick, 1);
    }, GROWING_SECONDS);
  }

  private tick(): void {
    this.curtime--;
    this.DeTime.string = this.curtime > 0 ? `(${this.curtime}s后关闭)` : '0秒后关闭';
    if (this.curtime <= 0) this.colse();
  }
}
