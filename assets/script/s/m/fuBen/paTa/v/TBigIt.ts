import type { Node, Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';
import type { Floor } from '../ToweM';
import { FloorItem, FloorState } from './FloorItem';

const SWING = 130;

/** A floor of the gem tower: a gem on a floating stone. */
export class TBigIt extends FloorItem {
  body!: Node;
  BJ_Ic!: Sprite;
  N_ditu!: Node;
  Sel!: Node;
  Pass!: Node;
  Ani!: Node;

  protected draw({ Id, LayerType }: Floor, state: FloorState): void {
    const isCurrent = state === FloorState.current;
    setSprite(this.BJ_Ic, `i/m/fuBen/tower/baoShi/btn_baoshita_guanqia${LayerType ? '_2' : ''}`);
    this.body.x = SWING * Math.sin((Id * Math.PI) / 2);
    this.body.scale = isCurrent ? 1 : 0.8;
    this.N_ditu.y = isCurrent ? 51 : 80;
    this.Sel.active = isCurrent;
    this.Pass.active = state === FloorState.cleared;
    this.markCurrent(this.Ani, state);
  }
}
