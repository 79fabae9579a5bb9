import { Label, type Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { percentFormat } from '#m/uts/placeholders';
import { metOrNot } from '#m/uts/tints';
import { stepRow } from '../rows';
import { SwordM } from '../SwordM';
import { SwordN } from '../SwordN';

/** The catalogue master: a bonus on the whole catalogue, for enough kinds at a grade. */
export class SwrdMst extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<SwrdMst>({ prefabName: 'p/m/sword/SwrdMst' });
  }

  txtLevel!: Label;
  nodeCurr!: Node;
  nodeNext!: Node;
  btnLevelUp!: Node;
  full!: Node;

  override onShow(): void {
    this.addE(EId.On_S2CSwordSoulStrength, ({ Tag, Level }) => Tag === 0 && this.upadteShow(Level));
    this.upadteShow(SwordM.I.getTlStrengthLv());
  }

  on_lvup_clicked(): void {
    if (SwordM.I.canRaiseMaster()) SwordN.I.c_C2SSwordSoulStrength();
    else MsgToast.Show('剑魂等阶不足，无法升阶');
  }

  private upadteShow(level: number): void {
    this.txtLevel.string = `${level}阶`;
    this.drawLevel(this.nodeCurr, level);
    this.nodeNext.active = this.btnLevelUp.active = this.drawLevel(this.nodeNext, level + 1);
    this.full.active = !this.nodeNext.active;
    this.btnLevelUp.need('red').active = SwordM.I.canRaiseMaster();
  }

  private drawLevel(card: Node, level: number): boolean {
    const row = Config.I.Cfg_SwordSoul_Strength_Data[level];
    const { NumLimit = 0, LevelIdLimit = 0, AttrPercent = 0 } = row ?? {};
    const count = SwordM.I.getTlsByLevelId(LevelIdLimit).length;
    const progress = metOrNot(`(${count}/${NumLimit})`, count >= NumLimit);
    const need = percentFormat(
      '<color=#8D4A2C>%d个剑魂升至%d阶</color>%s',
      NumLimit,
      stepRow(LevelIdLimit)?.Level,
      progress,
    );
    card.need('need', RichText).string = need;
    card.need('need').active = !!row;
    card.need('attr', Label).string = row ? percentFormat('剑魂图录属性+%d%', AttrPercent / 100) : '无加成';
    return !!row;
  }
}
