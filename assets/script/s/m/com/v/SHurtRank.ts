import type { Label, Node } from '#engine';
import { autoWiget } from '#m/cmp/autoWiget';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import { AT_RIGHT_EDGE, clipped, Fold, type SHurtRankData } from '../sceneRanks';
import { mirrorFoldButtons } from './foldButtons';

const NICK_LETTERS = 4;
const HEIGHT = { withTip: 218, bare: 185 };

/** A scene's side panel with the three greatest damages and the player's own. */
export class SHurtRank extends CmpBse {
  body!: Node;
  titLab!: Label;
  tipLab!: Label;
  line!: Node;
  hurtLab!: Label;
  rankLab!: Label;
  rkNick: Label[] = [];
  rkFv: Label[] = [];
  swt_close!: Node;
  swt_open!: Node;

  uptDt(list: readonly SHurtRankData[]): void {
    this.rkNick.forEach((nick, place) => {
      const entry = list.at(place);
      nick.string = entry ? WorldStrFormat(entry.World) + clipped(entry.Nick, NICK_LETTERS) : '虚位以待';
      this.rkFv[place].string = ConvertNum(entry?.RankValue ?? 0);
    });
  }

  setMyHurt(rank: number, damage: number): void {
    this.hurtLab.string = ConvertNum(damage);
    this.rankLab.string = String(rank);
    this.rankLab.node.active = rank > 0;
  }

  setPos(x: number, y: number): void {
    this.node.setPosition(x, y);
  }

  setTitle(text: string): void {
    this.titLab.string = text;
  }

  setTip(text: string): void {
    this.tipLab.string = text;
    this.tipLab.node.active = text !== '';
    this.body.height = text ? HEIGHT.withTip : HEIGHT.bare;
  }

  swtState(state: Fold): void {
    this.body.active = state !== Fold.Folded;
    this.swt_open.active = state === Fold.Folded;
    this.swt_close.active = this.line.active = state !== Fold.Fixed;
  }

  fold(): void {
    this.swtState(Fold.Folded);
  }

  unfold(): void {
    this.swtState(Fold.Open);
  }

  setDir(dir: number): void {
    if (dir === AT_RIGHT_EDGE) mirrorFoldButtons(this.swt_close, this.swt_open);
  }

  /** Read like a numeric keypad: the edge that the panel keeps to. */
  setAlign(align = 0): void {
    if (align) Object.assign(this.node.getOrAddComponent(autoWiget), { align }).setPosition();
  }
}
