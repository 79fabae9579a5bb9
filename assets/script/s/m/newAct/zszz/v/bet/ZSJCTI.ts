import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import type { ZSBet } from '#types/proto';
import { roundName } from '../../rules';
import { isWon, outcomeOf, withSign } from './bets';

/** A settled bet in the statistics. */
export class ZSJCTI extends CmpBse {
  lablun!: Label;
  sprRight!: Sprite;
  labAll!: Label;

  updateUI(bet: ZSBet): void {
    this.lablun.string = roundName(bet.Round);
    setSprite(this.sprRight, `i/m/newAct/zszz/${isWon(bet) ? 'img_jingcaizq' : 'img_jingcaicw'}`);
    this.labAll.string = withSign(outcomeOf(bet));
    this.labAll.node.color = isWon(bet) ? this.color_g : this.color_r;
  }
}
