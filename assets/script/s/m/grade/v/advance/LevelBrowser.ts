import { Component, type Label, type Node, type Sprite } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { canClick } from '#m/uts/callGuards';
import { num2Word } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import type { GradeAnimData } from '../../records';

/** A level's name between two arrows, which lead through the reached levels and one further. */
export class LevelBrowser extends Component {
  txt_pinjie!: Label;
  txtName!: Sprite;
  btn_left!: Node;
  btn_right!: Node;
  txt_yulan!: Node;

  /** Draws the look that has come into view. */
  onLook: (look: GradeAnimData) => void = () => {};
  currShowLevel = 0;
  coolDown = 0.4;
  /** Whether it goes on to a level that has just been reached. */
  follows = true;
  /** The highest level that it goes to by itself. */
  lastByItself = 10;

  private looks: readonly GradeAnimData[] = [];
  private reached = 0;

  get look(): GradeAnimData | undefined {
    return this.looks[this.currShowLevel - 1];
  }

  /** Draws anew when another level is reached, or when `anew`. Otherwise it only takes the looks' states. */
  show(looks: readonly GradeAnimData[], reached: number, anew = false): void {
    const isNew = anew || reached !== this.reached;
    this.looks = looks;
    this.reached = reached;
    const stays = !this.follows && this.currShowLevel > 0;
    if (isNew) this.goTo(stays ? this.currShowLevel : Math.min(reached, this.lastByItself));
  }

  onLeftButton(): void {
    this.step('updegrleft', -1);
  }

  onRightButton(): void {
    this.step('updegrright', 1);
  }

  private step(coolDownKey: string, by: number): void {
    if (canClick(coolDownKey, this.coolDown) > 0) MsgToast.Show('刷新过于频繁');
    else this.goTo(this.currShowLevel + by);
  }

  private goTo(level: number): void {
    this.currShowLevel = level;
    const { look } = this;
    if (!look) return;
    this.txt_pinjie.string = `${num2Word(level)}阶`;
    setSprite(this.txtName, `i/m/grade/${look.namePic}`);
    this.btn_left.active = level > 1;
    this.btn_right.active = level < this.looks.length && level <= this.reached;
    this.txt_yulan.active = this.btn_right.active && level === this.reached;
    this.onLook(look);
  }
}
