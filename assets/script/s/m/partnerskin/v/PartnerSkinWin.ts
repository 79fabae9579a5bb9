import { EId } from '#m/net/EId';
import { WinBig } from '#m/ui/WinBig';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { LINE_NAMES } from '#s/m/grade/lines';
import { PartnerSkinCommon } from './PartnerSkinCommon';

const NAMES: typeof LINE_NAMES = {
  ...LINE_NAMES,
  [FuncType.FairyCx]: '天仙',
  [FuncType.HeroSknExt]: '英雄',
  [FuncType.DrgTrain]: '神龙',
};

/** The window of a line's or a partner's skins. `GradeM.I.showPartnerSkinWin` opens it. */
export class PartnerSkinWin extends WinBig {
  funcType = 0;
  defaultId = 0;
  /** The hero or fairy boy who owns the skins. */
  argEx = 0;

  override onLoad(): void {
    this.addE(EId.On_PartnerSkin_Close, (type) => type === this.funcType && this.colse());
  }

  override init(args: unknown[]): void {
    [this.funcType = 0, this.defaultId = 0, this.argEx = 0] = args as (number | undefined)[];
    this.winframe.setTitle(`${NAMES[this.funcType] ?? ''}皮肤`);
    this.node.clearChildren();
    GradeM.I.loadPartnerSkin(this.node, this.funcType, this.defaultId, this.argEx);
  }

  /** The open window is asked for again, perhaps for another type. */
  override changeTab(_type?: number, args?: unknown[]): void {
    if (args) this.init(args);
  }

  /** Only the player's own closing leads back to an extension: a fight that clears the windows must not. */
  override onClose(): void {
    this.node.getComponentsInChildren(PartnerSkinCommon).at(0)?.goBack();
    this.colse();
  }

  override onDestroy(): void {
    GradeM.I.GoldUpOpenId = 0;
  }
}
