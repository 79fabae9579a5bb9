import type { Sprite, Toggle } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ZszzM } from '../../ZszzM';
import { drawLines, ownZone, pairsOf } from './pairs';
import type { ZSMCIt } from './ZSMCIt';
import type { ZSWinner } from './ZSWinner';

/** The places of a quarter by round, with what a page of them shows. */
const LEVELS = [
  { round: 1, size: 32, places: 8 },
  { round: 3, size: 16, places: 4 },
  { round: 5, size: 8, places: 2 },
];
const QUARTER = 8;

/** The own quarter of the upper bracket, down to the one who reaches the last four. */
export class ZSMC31 extends CmpBse {
  NodePlayers: ZSMCIt[] = [];
  /** From the places of the first round to the middle of their pair, and on to the next place. */
  SpLines_11: Sprite[] = [];
  SpLines_12: Sprite[] = [];
  SpLines_1c: Sprite[] = [];
  SpLines_21: Sprite[] = [];
  SpLines_31: Sprite[] = [];
  TogCon: Toggle[] = [];
  winner!: ZSWinner;

  /** Unknown until the pairings are here. */
  private _selTog = -1;

  override start(): void {
    this.addEach([EId.On_GainstInfo, EId.On_FinStateInfo], this.uptGame);
    ZszzM.I.finals.sendAgainstInfo();
    this.uptGame();
  }

  onTog(toggle: Toggle): void {
    this._selTog = this.TogCon.indexOf(toggle);
    this.uptGame();
  }

  private uptGame(): void {
    if (this._selTog < 0) this.chooseOwn();
    const quarter = Math.max(this._selTog, 0);
    const zone = ownZone();
    const slots = [...this.NodePlayers];
    for (const { round, size, places } of LEVELS) {
      const pairs = pairsOf(round, zone).slice((quarter * places) / 2);
      const before = round > 1 ? ZszzM.I.finals.getPlayerState(round - 2) : 0;
      for (const [at, slot] of slots.splice(0, places).entries()) slot.init(before, size, pairs[at >> 1], at % 2);
    }
    const from = quarter * QUARTER;
    for (const lines of [this.SpLines_11, this.SpLines_12]) drawLines(lines, 1, 1, from, zone);
    drawLines(this.SpLines_1c, 1, 2, from, zone);
    drawLines(this.SpLines_21, 3, 2, from, zone);
    drawLines(this.SpLines_31, 5, 4, from, zone);
    this.winner.show(5, pairsOf(5, zone)[quarter]);
  }

  private chooseOwn(): void {
    const first = pairsOf(1, ownZone());
    if (!first.length) return;
    const own = first.findIndex((pair) => [pair.UserId, pair.UserIdB].includes(RoleM.I.userID));
    this._selTog = Math.max(Math.floor(own / (QUARTER / 2)), 0);
    this.TogCon[this._selTog].setSilently(true);
  }
}
