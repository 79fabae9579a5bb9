import type { Label, Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { showFlatName } from '#m/uts/rainbow';
import { showSkinFigure } from '#s/com/v/skinFigure';
import { FuncType } from '#s/m/grade/FuncType';
import { GradUI } from '#s/m/grade/GradUI';
import type { SInfo } from '../SInfo';
import { SkinM } from '../SkinM';

const TOKEN_Y = 125;

/** Presents a role skin, a token or an item that was just obtained, for three seconds. */
export class SknGet extends CmpBse {
  /** Each call makes a popup of its own, so that one can open the next as it closes. */
  static Show(fill: (popup: SknGet) => void): void {
    const callFunc = (node: Node) => fill(node.need('', SknGet));
    UIMgr.I.createUi({ prefabName: 'p/m/skin/SknGet', parent: GmMgr.I.topUI, callFunc });
  }

  Anim!: Node;
  time!: Label;
  Skname!: Label;
  SkXY!: Sprite;

  t = 3;
  skinId = 0;
  endCB?: (skinId: number) => void;
  destroyCall?: () => void;

  override start(): void {
    AudEng.I.playEffectMusic(AudioEffectUri.effect47, true);
    const tell = () => {
      this.time.string = `点击任意区域关闭(${this.t}s)`;
    };
    tell();
    this.every(1000, () => (--this.t > 0 ? tell() : this.colse()));
  }

  setD({ id, q, n }: Pick<SInfo, 'id' | 'q' | 'n'>, endCB?: (skinId: number) => void, skinId = 0): void {
    this.endCB = endCB;
    this.skinId = skinId;
    this.showName(n, q);
    const skin = SkinM.I.gSInfo(id, true);
    if (skin) showSkinFigure(this.Anim, FuncType.RoleEquip, skin);
  }

  setDToken({ Name, aniId }: { Name: string; aniId: number | string }): void {
    this.showName(Name, 0);
    this.Anim.y = TOKEN_Y;
    AiaCfg.I.showEffect(`e/marry/ui_${aniId}`, this.Anim, 'loop');
  }

  showSkin(itemId: number, destroyCall?: () => void): void {
    this.destroyCall = destroyCall;
    const item = Config.I.GetCfgItem(itemId);
    const preview = GradUI.getAniByItemId(itemId);
    if (!item || !preview) return;
    this.showName(item.Name, item.Quality);
    this.Anim.addChild(preview);
  }

  override colse(): void {
    const { endCB, destroyCall } = this;
    this.endCB = this.destroyCall = undefined;
    super.colse();
    endCB?.(this.skinId);
    destroyCall?.();
  }

  private showName(name: string, quality: number): void {
    this.SkXY.node.active = quality > 0;
    if (quality > 0) SkinM.I.XYS(quality, this.SkXY);
    showFlatName(name, this.Skname, quality);
  }
}
