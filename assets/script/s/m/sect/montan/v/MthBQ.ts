import { escapeRichText, type Node, type RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { ConvertNum } from '#m/uts/numbers';
import { inGreen, inRed } from '#m/uts/tints';
import { RealM } from '#s/m/xiuXan/RealM';
import { SectFn } from '../../ids';
import { SectM } from '../../SectM';
import { fullName } from '../../texts';

/** Tells who took the own seat, and leads there. */
export class MthBQ extends WinSm {
  figure!: Node;
  text!: RichText;

  override onShow(): void {
    this.setTit('仙山被夺');
    const { Mountain = 0, Pos = 0, By } = SectM.I.mountains.robbery ?? {};
    if (!By) return;
    const seat = inGreen(`${Config.I.Cfg_Sect_Mountain_Data[Mountain]?.Name ?? ''}${Pos}号位`);
    const rival = inRed(escapeRichText(`${By.SectName}的${fullName(By)}`));
    this.text.string = `你驻守的${seat}已被${rival}（战力${ConvertNum(By.Fv)}）夺走，是否前往夺回？`;
    RealM.I.addRoleAni(this.figure, By.Realm || 1, null, By.RoleId);
  }

  override onConfirm(): void {
    SectM.I.mountains.selecInx = SectM.I.mountains.robbery?.Mountain ?? 1;
    SectM.I.mountains.openMontn = true;
    this.colse();
    UIMgr.I.closeWindowFrameBig(UI_PH.SMthPan);
    Link.I.To(SectFn.mountains);
  }
}
