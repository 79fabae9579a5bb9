/*
 * Lets the player tick rarities and, on submit, closes and sends them out as numbers in an event.
 * The top rarity needs consent first: its tick is taken back, a question is asked, and the tick
 * returns on a yes.
 */
import { Label, type RichText, type Toggle } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { TOP_RARITY } from '../../../ids';
import { HSM } from '../../HSM';

/** The choice of the rarities that are to be refined. */
export class HSLhTip extends WinSm {
  static Show(): void {
    UIMgr.I.showWinFSmall1<HSLhTip>({ prefabName: 'p/m/rahi/huanShou/com/HSLhTip', title: '幻兽炼化' });
  }

  rTips!: RichText;
  /** Named by their rarity. */
  toggles: Toggle[] = [];

  private isConfirmed = false;

  override onShow(): void {
    this.rTips.string = HSM.I.gLianHuaTips();
    for (const { node } of this.toggles) node.need('Label', Label).string = HSM.I.HSRarityMap[node.name] ?? '';
  }

  onToggle(toggle: Toggle): void {
    const model = HSM.I;
    if (Number(toggle.node.name) !== TOP_RARITY) return;
    // Unticking, or a tick already agreed to, passes without a question. Passing also resets
    // isConfirmed, so a later tick asks again unless HSLianHuaMaxState is set.
    if (!toggle.isChecked || model.HSLianHuaMaxState || this.isConfirmed) {
      this.isConfirmed = Boolean(model.HSLianHuaMaxState);
      return;
    }
    toggle.isChecked = false;
    const func = () => {
      this.isConfirmed = true;
      // The question can outlast this window, so the toggle is touched only while the window still
      // exists.
      if (this.isValid) toggle.isChecked = true;
    };
    MsgBox.Ask('圣兽为幻兽的最高品质，是否确认勾选炼化？', func, {
      cross: true,
      hasCheck: ({ isChecked }) => {
        // Kept on the model as 0 or 1, so the choice outlives this window.
        model.HSLianHuaMaxState = Number(isChecked);
      },
    });
  }

  onSubmit(): void {
    const rarities = this.toggles.filter(({ isChecked }) => isChecked).map(({ node }) => Number(node.name));
    if (rarities.length === 0) {
      MsgToast.Show('请先勾选对应的稀有度');
      return;
    }
    this.colse();
    E.I.onE(EId.On_HSLianHua_Type, rarities);
  }
}
