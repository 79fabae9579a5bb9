import { Component, type SpriteFrame } from '#engine';

/** Switches its node's sprite between a list of pictures. An index outside the list becomes 0. */
export class CompSpFrames extends Component {
  spriteFrames: SpriteFrame[] = [];

  private cur_frame_index = 0;

  get curFrameIndex(): number {
    return this.cur_frame_index;
  }

  set curFrameIndex(wanted: number) {
    const index = Math.floor(wanted);
    this.cur_frame_index = index >= 0 && index < this.spriteFrames.length ? index : 0;
    if (this.node.$Sprite) this.node.$Sprite.spriteFrame = this.spriteFrames[this.cur_frame_index] ?? null;
  }

  override onLoad(): void {
    this.curFrameIndex = this.cur_frame_index;
  }
}
