import { Component } from '#engine';

/** Fills its parent, which cuts it off at the sides: when the parent grows taller, the picture keeps its proportions. */
export class Cover extends Component {
  static override readonly settings: readonly string[] = ['aspect'];

  /** Width by height. */
  aspect = 1;

  override onEnable(): void {
    this.node.parent?.on('size-changed', this.fit, this);
    this.fit();
  }

  override onDisable(): void {
    this.node.parent?.targetOff(this);
  }

  private fit(): void {
    const { width, height } = this.node.parent ?? this.node;
    this.node.setContentSize(Math.max(width, height * this.aspect), height);
  }
}
