import { MsgToast } from '#m/ui/MsgToast';
import { DeLiaS } from '#s/m/grade/v/pills/DeLiaS';
import { SkinFn } from '../ids';
import { SPIRIT_PILL } from '../kinds';
import { SkinM } from '../SkinM';
import { SkinN } from '../SkinN';

/** Spirit refining of the role's skins, in the lines' pill window. */
export class SkLiaS {
  static Show(): void {
    DeLiaS.Show(SkinFn.fashion, '炼神', {
      info: () => SkinM.I.gLSInfo(),
      progress: () => SkinM.I.gLSPgs(),
      eat: (count) => SkinN.I.CSpiritUp(SPIRIT_PILL, count),
      lacking: () => MsgToast.ShowWithColor('时装炼神丹数量不足'),
    });
  }
}
