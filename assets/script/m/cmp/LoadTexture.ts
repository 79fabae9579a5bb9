import { Sprite, type SpriteFrame } from '#engine';
import { ResMgr } from '#m/mgr/ResMgr';
import { host, isWeChatGame } from '#m/sdk/host';
import { CmpBse } from '#m/ui/CmpBse';
import { autoDraw } from './autoDraw';

/** Loads a picture into its node when the view starts, so that the layout need not wait for it. */
export class LoadTexture extends CmpBse {
  static override readonly settings: readonly string[] = [
    'SpriteName',
    'suffix',
    'sizeMode',
    'trim',
    'isSliced',
    'insetTop',
    'insetBottom',
    'insetLeft',
    'insetRight',
    'notLoadOnApp',
  ];

  /** The resource path. One with a vertical bar names a frame of a sheet and is not loaded. */
  SpriteName = '';
  suffix = 'png';
  sizeMode: Sprite['sizeMode'] = 'custom';
  trim = false;
  isSliced = false;
  /** -1 keeps the picture's own border. */
  insetTop = -1;
  insetBottom = -1;
  insetLeft = -1;
  insetRight = -1;
  /** Loads nothing inside the app shells and the WeChat mini game. */
  notLoadOnApp = false;
  private wanted = '';

  override start(): void {
    if (this.notLoadOnApp && (host.RunM || host.WebViewBridge || isWeChatGame())) return;
    this.showImg();
  }

  showImg(): void {
    if (!this.SpriteName.includes('|')) this.getImage();
  }

  /** Call again after changing `SpriteName`; the last wish wins. */
  getImage(): void {
    [this.SpriteName] = this.SpriteName.split('.');
    this.wanted = this.SpriteName;
    if (this.wanted) ResMgr.I.getSpriteFrame(this.wanted, this.show, this, this.wanted, null, this.suffix);
  }

  private show(frame: SpriteFrame, path: string): void {
    if (path !== this.wanted) {
      ResMgr.I.uses.releaseSpriteFrame(frame);
      return;
    }
    const { width, height } = this.node;
    const sprite = this.node.getOrAddComponent(Sprite);
    if (this.isSliced) {
      const wished = [this.insetLeft, this.insetTop, this.insetRight, this.insetBottom];
      const [left, top, right, bottom] = wished.map((inset, side) => (inset < 0 ? frame.inset[side] : inset));
      frame.inset = [left, top, right, bottom];
      sprite.type = 'sliced';
    }
    sprite.trim = this.trim;
    sprite.sizeMode = this.sizeMode;
    sprite.spriteFrame = frame;
    this.node.setContentSize(width, height);
    this.getComponent(autoDraw)?.setPosition();
  }
}
