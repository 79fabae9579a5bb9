import type { Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';
import { hasIosPrices } from '#s/m/exChag/payFor';
import { SalePage } from './SalePage';

/** The SVIP gifts. */
export class SvpGft extends SalePage {
  payBtnBg!: Sprite;

  override start(): void {
    super.start();
    setSprite(this.payBtnBg, `i/m/newAct/gftAct/svpGft/img_SVIPlinao_${hasIosPrices() ? 168 : 128}`);
  }
}
