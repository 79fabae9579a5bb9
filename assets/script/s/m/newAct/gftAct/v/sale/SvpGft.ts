import type { Node, Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';
import { hasIosPrices } from '#s/m/exChag/payFor';
import type { SecBuyInfo } from '../../OneSalM';
import { SalePage } from './SalePage';
import { SalItm } from './SalItm';

/** The SVIP gifts. */
export class SvpGft extends SalePage {
  libao: Node[] = [];
  payBtnBg!: Sprite;

  override start(): void {
    super.start();
    setSprite(this.payBtnBg, `i/m/newAct/gftAct/svpGft/img_SVIPlinao_${hasIosPrices() ? 168 : 128}`);
  }

  protected showSingles(singles: SecBuyInfo[]): void {
    for (const [index, node] of this.libao.entries()) node.need('', SalItm).stData(singles[index], this.actId);
  }
}
