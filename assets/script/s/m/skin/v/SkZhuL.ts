import { DeZhuL } from '#s/m/grade/v/pills/DeZhuL';
import { SkinFn } from '../ids';
import { SkinM } from '../SkinM';
import { SkinN } from '../SkinN';

/** Soul infusion of the role's skins, in the lines' window. */
export class SkZhuL {
  static Show(): void {
    const info = () => SkinM.I.gZLInfo();
    DeZhuL.Show(SkinFn.fashion, { info, pour: (count) => SkinN.I.CReikiUp(info().item, count) });
  }
}
