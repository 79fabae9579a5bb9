import type { Label, Node, ProgressBar, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { YMBatM } from '../YMBatM';
import type { YMMonsterInfo } from '../YMMonsterInfo';

/** A demon king in the list. A tap on the head leads there. */
export class YWItem extends CmpBse {
  bossIcon!: Sprite;
  lab_DJSTime!: Label;
  spr_DJSBlack!: Sprite;
  bossName!: Label;
  hpProgress!: ProgressBar;
  hpText!: Label;
  maskNode!: Node;

  private data: YMMonsterInfo | null = null;

  setDt(king: YMMonsterInfo): void {
    const share = king.MaxHP ? king.Hp / king.MaxHP : 0;
    this.data = king;
    this.bossName.string = Config.I.Cfg_Monster_Data[king.IID]?.Name ?? '';
    this.hpProgress.progress = share;
    this.hpText.string = king.Hp > 0 ? `${Math.max(1, Math.floor(100 * share))}%` : '已击败';
    setSprite(this.bossIcon, `i/m/pHdIcn/${king.AnimId}`);
    this.daojis();
  }

  override uptPerS(): void {
    this.daojis();
  }

  goThere(): void {
    if (this.data) YMBatM.I.startFindTarget(this.data.Id, this.data.Pos);
  }

  private daojis(): void {
    const { InvincibleShieldTime = 0, shieldTime = 0 } = this.data ?? {};
    const left = Math.max(0, InvincibleShieldTime - Now());
    this.maskNode.active = left > 0;
    this.lab_DJSTime.string = left ? `${left}秒` : '';
    this.spr_DJSBlack.fillRange = left && shieldTime ? Math.min(1, left / shieldTime) : 0;
  }
}
