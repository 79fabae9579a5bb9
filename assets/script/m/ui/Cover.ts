import { Component } from '#engine';

/** Fills its parent with its picture, whose proportions it keeps: the parent cuts off what is too much. */
export class Cover extends Component {
  override onEnable(): void {
    this.node.parent?.on('size-changed', this.fit, this);
    this.node.on('frame-changed', this.fit, this);
    this.fit();
  }

  override onDisable(): void {
    this.node.parent?.targetOff(this);
    this.node.targetOff(this);
  }

  private fit(): void {
    const { width, height } = this.node.parent ?? this.node;
    const frame = this.node.$Sprite?.spriteFrame;
    const scale = frame ? Math.max(width / frame.width, height / frame.height) : 0;
    if (frame) this.node.setContentSize(frame.width * scale, frame.height * scale);
    else this.node.setContentSize(width, height);
  }
}
