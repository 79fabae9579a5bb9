import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import type { ZSBet } from '#types/proto';
import type { RRPlayer } from '../../pairings';
import { roundName, zoneName } from '../../rules';
import { ZszzM } from '../../ZszzM';
import type { ZSM32I } from '../knock/ZSM32I';
import { isSettled, isWon, outcomeOf, withSign } from './bets';
import { ZSYZ } from './ZSYZ';

const GAIN = '#17741a';
const LOSS = '#c8321f';
const OPEN = '#8d4a2c';

/** A row of the bet window: a match to bet on, or a bet that was made. */
export class ZSJCIt extends CmpBse {
  NodeVs!: Node;
  match!: ZSM32I;
  btnVoteL!: Node;
  btnVoteR!: Node;
  NodeList!: Node;
  lab_round!: Label;
  /** On whom the bet is. */
  backed!: Label;
  spr_iswin!: Sprite;
  lab_goalNum!: Label;
  BtnPlay!: Node;

  private _jcdata: RRPlayer | null = null;
  private _recordData: ZSBet | null = null;

  init(pair: RRPlayer, mayBet: boolean): void {
    this.show(pair, null);
    this.match.init(ZszzM.I.finals.Round, pair);
    this.match.marks.BtnBet.active = false;
    this.btnVoteL.active = this.btnVoteR.active = mayBet && !pair.BetUserId;
  }

  initRecord(bet: ZSBet): void {
    this.show(null, bet);
    const { RegionId, Round, BetUserId, BetValue } = bet;
    const name = ZszzM.I.finals.getPlayerShow(RegionId, BetUserId)?.PlayerShow?.Name;
    this.lab_round.string = `${zoneName(RegionId)}　${roundName(Round)}`;
    this.backed.string = `${name ? `支持 ${name}　` : ''}投入 ${BetValue}`;
    this.spr_iswin.node.active = this.BtnPlay.active = isSettled(bet);
    setSprite(this.spr_iswin, `i/m/newAct/zszz/${isWon(bet) ? 'img_jingcaizq' : 'img_jingcaicw'}`);
    this.lab_goalNum.string = isSettled(bet) ? withSign(outcomeOf(bet)) : '待揭晓';
    this.lab_goalNum.node.color = !isSettled(bet) ? OPEN : isWon(bet) ? GAIN : LOSS;
  }

  play(): void {
    if (!this._recordData) return;
    const { RegionId, Round, UserIdA, UserIdB } = this._recordData;
    ZszzM.I.finals.showFightIt(this.BtnPlay, RegionId, Round, UserIdA, UserIdB);
  }

  voteLeft(): void {
    if (this._jcdata) ZSYZ.Show(this._jcdata, this._jcdata.UserId);
  }

  voteRight(): void {
    if (this._jcdata) ZSYZ.Show(this._jcdata, this._jcdata.UserIdB);
  }

  private show(pair: RRPlayer | null, bet: ZSBet | null): void {
    this._jcdata = pair;
    this._recordData = bet;
    this.NodeVs.active = pair !== null;
    this.NodeList.active = bet !== null;
  }
}
