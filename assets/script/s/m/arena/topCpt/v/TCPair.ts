import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { openSmall } from '#s/m/match/com/v/contestants';
import { roundOf } from '../bracket';
import { TopCpM } from '../TopCpM';
import { TopCpN } from '../TopCpN';
import type { TCSide } from './TCSide';

/** A pair of the bracket: back one of the two, or watch their fight again. */
export class TCPair extends WinSm {
  static Show(pair: number): void {
    if (!TopCpM.I.playersOf(pair).every(Boolean)) return void MsgToast.Show('对阵尚未产生');
    const round = Config.I.Cfg_NBAGuessPrize_Data[roundOf(pair)]?.Name ?? '对阵';
    openSmall('topCpt/TCPair', round, MsgBoxBtnType.Close, pair);
  }

  sides: TCSide[] = [];
  backs: Node[] = [];
  btnReplay!: Node;
  note!: Label;

  private pair = 0;

  override onShow([pair]: [number]): void {
    this.pair = pair;
    for (const [side, button] of this.backs.entries()) UIMgr.I.clk(button, () => this.back(side), this);
    this.addE(EId.On_NBAFinalData, this.draw);
    this.draw();
  }

  replay(): void {
    TopCpN.I.replay(this.pair);
  }

  private back(side: number): void {
    const player = TopCpM.I.playersOf(this.pair)[side];
    if (player) TopCpN.I.guess(this.pair, player.UserId);
  }

  private draw(): void {
    const pairs = TopCpM.I.finals?.Pairs ?? [];
    const { Winner = 0, Guess = 0, HasReplay = false } = pairs[this.pair] ?? {};
    const players = TopCpM.I.playersOf(this.pair);
    for (const [side, player] of players.entries()) {
      if (!player) continue;
      const outcome = Winner ? (player.UserId === Winner ? '获胜' : '落败') : '';
      this.sides[side].show(player);
      this.sides[side].state.string = `${outcome} ${player.UserId === Guess ? '已支持' : ''}`.trim();
    }
    const round = roundOf(this.pair);
    const hindrances = [
      [Winner && !HasReplay, '一方弃权，本场没有战报'],
      [Winner, '本场比赛已结束'],
      [players.some((player) => player?.UserId === RoleM.I.userID), '不能竞猜自己的比赛'],
      [pairs.some((other, at) => other.Guess && roundOf(at) === round), '本轮已竞猜，结果将通过邮件告知'],
    ] as const;
    const hindrance = hindrances.find(([holds]) => holds)?.[1];
    this.note.string = hindrance ?? `竞猜消耗${Config.I.Cfg_NBAGuessPrize_Data[round]?.Cost ?? 0}元宝，每轮限一场`;
    for (const button of this.backs) button.active = !hindrance;
    this.btnReplay.active = HasReplay;
  }
}
