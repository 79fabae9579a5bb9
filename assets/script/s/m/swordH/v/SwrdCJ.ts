import type { RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { getDarkNamecolor } from '#m/uts/colors';
import { percentFormat } from '#m/uts/placeholders';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { stepRow } from '../rows';
import { SwordM } from '../SwordM';
import { SwordN } from '../SwordN';

/** The question before a catalogue step is taken back, with the souls that it returns. */
export class SwrdCJ extends WinSm {
  static Show(soulId: number): void {
    const btnConfirm = { text: '拆解', func: () => SwordN.I.c_C2SSwordSoulStarDown(soulId) };
    UIMgr.I.showWindowFrameSmall<SwrdCJ>({ prefabName: UI_PH.SwrdCJ, btnConfirm }, soulId);
  }

  cell!: BgItem;
  words!: RichText;

  override onShow([IId]: [number]): void {
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(IId) ?? {};
    const count = stepRow(SwordM.I.getTlLevelId(IId) - 1)?.NeedItem ?? 0;
    this.cell.fill({ IId }, BARE);
    this.words.string = percentFormat(
      '%s<color=#12A710>x%s</color>',
      `<color=${getDarkNamecolor(Quality)}>${Name}</c>`,
      count,
    );
  }
}
