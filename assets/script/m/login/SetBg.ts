import { Component, Sprite } from '#engine';

const DIMMED = 204;

/** Dims the background sprite that it is put on. */
export class SetBg extends Component {
  override start(): void {
    if (this.getComponent(Sprite)) this.node.opacity = DIMMED;
  }
}
