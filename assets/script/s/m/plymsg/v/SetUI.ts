import type { Node } from '#engine';
import { CommSwitch } from '#m/cfg/ComCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
// biome-ignore lint/style/noRestrictedImports: read before anybody has logged in.
import { storage } from '#m/uts/storage';
import { Tool } from '#m/uts/Tool';
import { tick } from '#s/m/set/v/ticks';
import { ChgNet } from '../ChgNet';
import { isOn, isUsable, SPEEDS, withSpeed } from '../switches';

/** The switch panel: sound, what the map shows, and the speed of fights. */
export class SetUI extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/plymsg/SetUI', GmMgr.I.topUI);
  }

  /** From bit 1 on. */
  boxes: Node[] = [];

  override start(): void {
    for (const [index, box] of this.boxes.entries()) UIMgr.I.clk(box, () => this.flip(index + 1), this);
    this.redraw();
  }

  private flip(bit: number): void {
    const { ClientSwitch: before } = RoleM.I.d;
    if (!isUsable(bit)) {
      MsgToast.Show('VIP9解锁三倍速度');
      return;
    }
    const word = SPEEDS.includes(bit) ? withSpeed(bit) : Tool.I.getNumber4Status(bit, isOn(bit), before);
    if (word === before) return;
    ChgNet.I().C2SClientSwitch(word);
    if (bit <= CommSwitch.EffectSound) {
      storage.setJson('loginMusicState', { bg: !isOn(CommSwitch.Sound), eff: !isOn(CommSwitch.EffectSound) });
    }
    this.redraw();
  }

  private redraw(): void {
    for (const [index, box] of this.boxes.entries()) tick(box, isOn(index + 1));
  }
}
