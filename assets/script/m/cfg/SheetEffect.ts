import { Animation, AnimationClip, Component, Node, Sprite, type SpriteAtlas, type WrapMode } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';

declare module '#engine/scene/Node' {
  interface Node {
    /** The sheet that this effect node plays. */
    sheetPath?: string;
  }
}

export interface PlayOptions {
  wrapMode: WrapMode;
  frameRate: number;
  /** Rounds before the effect finishes; 0 leaves it to the wrap mode. */
  plays: number;
  onFinished: () => void;
}

/** Plays one sheet on its node, and holds a use of that sheet for as long as the node lives. */
export class SheetEffect extends Component {
  /** An empty node for an effect. A copy of its parent comes without it. */
  static makeNode(name: string): Node {
    const node = new Node(name);
    node.transient = true;
    return node;
  }

  play(path: string, atlas: SpriteAtlas, { wrapMode, frameRate, plays, onFinished }: PlayOptions): void {
    this.node.sheetPath = path;
    ResMgr.I.uses.useRes(path, 'atlas');

    const sprite = this.addComponent(Sprite);
    sprite.sizeMode = 'raw';
    sprite.trim = false;

    const clip = AnimationClip.fromFrames(atlas.getSpriteFrames(), frameRate);
    clip.wrapMode = plays > 1 ? 'loop' : wrapMode;
    const animation = this.addComponent(Animation);
    animation.addClip(clip);
    animation.on('finished', onFinished);
    const state = animation.play();
    if (plays > 0) state.repeatCount = plays;
  }

  override onEnd(): void {
    if (this.node.sheetPath) ResMgr.I.uses.releaseRes(this.node.sheetPath, 'atlas');
  }
}
