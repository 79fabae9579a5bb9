import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { SetGrey } from '#m/uts/sprites';
import { PAIRS } from '../bracket';
import { TopCpM } from '../TopCpM';
import { TCPair } from './TCPair';

const INK = { won: '#ffd877', out: '#8b9aa0', open: '#fef4df', own: '#46ff69', line: '#5d7f88' };

/** The bracket of the last sixteen. A pair's disc leads to its guess or its replay. */
export class TCPrgs extends CmpBse {
  /** Draws it into a node that holds nothing else, or redraws the one that is there. */
  static show(parent: Node, scale: number): void {
    const draw = (node: Node) => {
      node.scale = scale;
      node.need('', TCPrgs).draw();
    };
    const callFunc = (node: Node) => (parent.childrenCount > 1 ? node.destroy() : draw(node));
    if (parent.childrenCount) draw(parent.children[0]);
    else UIMgr.I.createUi({ prefabName: 'p/m/arena/topCpt/com/TCPrgs', parent, callFunc });
  }

  nicks: Label[] = [];
  /** By seat: the lines from it to its pair. */
  paths: Node[] = [];
  discs: Node[] = [];
  marks: Label[] = [];
  champion!: Label;

  override start(): void {
    for (const [pair, disc] of this.discs.entries()) UIMgr.I.clk(disc, () => TCPair.Show(pair), this);
  }

  private draw(): void {
    const { Players = [], Pairs = [] } = TopCpM.I.finals ?? {};
    const out = new Set<number>();
    for (const [pair, mark] of this.marks.entries()) {
      const { Winner = 0, Guess = 0 } = Pairs[pair] ?? {};
      const sides = TopCpM.I.playersOf(pair);
      for (const [side, player] of sides.entries()) {
        const hasWon = Winner > 0 && player?.UserId === Winner;
        if (Winner && player && !hasWon) out.add(player.UserId);
        for (const line of this.paths[2 * pair + side].children) line.color = hasWon ? INK.won : INK.line;
      }
      const isOwn = sides.some((player) => player?.UserId === RoleM.I.userID);
      mark.string = Winner ? '看' : Guess ? '投' : !sides.every(Boolean) ? '?' : isOwn ? '战' : '猜';
      SetGrey(this.discs[pair].children[0], !sides.every(Boolean));
    }
    for (const [seat, label] of this.nicks.entries()) {
      const player = Players[seat];
      const isOwn = player?.UserId === RoleM.I.userID;
      label.string = player?.Nick ?? '虚位以待';
      label.node.color = isOwn ? INK.own : !player || out.has(player.UserId) ? INK.out : INK.open;
    }
    this.champion.string = Players.find(({ UserId }) => UserId === Pairs[PAIRS - 1]?.Winner)?.Nick ?? '虚位以待';
  }
}
