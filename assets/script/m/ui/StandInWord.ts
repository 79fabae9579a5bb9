import { Component, Label, LabelOutline, Node } from '#engine';

/** On a button's opaque picture: while that is late, a word beneath it shows where the button is. */
export class StandInWord extends Component {
  word = '';

  override start(): void {
    if (!this.node.$Sprite?.spriteFrame?.texture.awaitedBy) return;
    const node = new Node('standIn');
    Object.assign(node.addComponent(Label), { string: this.word, fontSize: this.node.width / 3 });
    Object.assign(node.addComponent(LabelOutline), { color: '#0a2028', width: 2 });
    this.node.parent?.addChild(node, -1);
  }
}
