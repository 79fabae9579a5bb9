import { type Label, Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { gSkinR } from '#m/uts/pictures';
import { showFlatName } from '#m/uts/rainbow';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import type { TimeDw } from '#s/com/TimeDw';
import { standLook } from './standLook';

const SECONDS = 5;

/** Presents a look that was just obtained, for five seconds. */
export class DSnGet extends CmpBse {
  /** Takes the arguments of `setD`. */
  static Show(...args: Parameters<DSnGet['setD']>): void {
    DSnGet.ShowWith((popup) => popup.setD(...args));
  }

  /** For an effect, a totem or a core. */
  static ShowWith(fill: (popup: DSnGet) => void): void {
    UIMgr.I.showPrefab('p/m/grade/DSnGet', GmMgr.I.topUI, (node) => fill(node.need('', DSnGet)));
  }

  Anim!: Node;
  ndeQua!: Sprite;
  lbl_Name!: Label;
  totemName!: Label;
  timeLb!: TimeDw;

  endCB: ((skinId: number) => void) | null = null;
  skinId = 0;

  override start(): void {
    this.timeLb.stTime(Now(), 0, () => this.closeUI(), SECONDS);
  }

  setD(
    animId: number | string,
    type: number,
    offsetY = 0,
    { n, q } = { n: '', q: 0 },
    onClose: ((skinId: number) => void) | null = null,
    skinId = 0,
  ): void {
    this.lbl_Name.string = n;
    this.endCB = onClose;
    this.skinId = skinId;
    this.ndeQua.node.active = q > 0;
    if (q > 0) setSprite(this.ndeQua, gSkinR(q));
    standLook(this.Anim, type, animId, offsetY);
  }

  showEffect(path: string, name = '', quality = 0): void {
    this.Anim.clearChildren();
    AiaCfg.I.showEffect(path, this.Anim, 'loop');
    this.showName(name, quality);
  }

  setAnimPosY(y: number): void {
    this.Anim.y = y;
  }

  setAnimScale(scale: number): void {
    this.Anim.scale = scale;
  }

  showTote(totem: { AnimId: number | string; TotemName: string; TotemQuality: number }): void {
    if (this.Anim.childrenCount > 0) return;
    const picture = Object.assign(new Node('totem'), { y: 150, scale: 0.8 });
    this.Anim.addChild(picture);
    setSprite(picture.addComponent(Sprite), `i/m/pet/${totem.AnimId}`);
    this.showName(totem.TotemName, totem.TotemQuality);
  }

  showYJCore(core: { AnimId: number | string; Name: string; Quality: number }): void {
    this.showEffect(`e/yanjia/ui_${core.AnimId}`, core.Name, core.Quality);
    this.setAnimPosY(100);
  }

  closeUI(): void {
    const { endCB, skinId } = this;
    this.endCB = null;
    this.skinId = 0;
    endCB?.(skinId);
    this.colse();
  }

  /** In the light colours: the name stands on the veil. */
  private showName(name: string, quality: number): void {
    this.totemName.node.active = name !== '';
    if (name) showFlatName(name, this.totemName, quality);
  }
}
