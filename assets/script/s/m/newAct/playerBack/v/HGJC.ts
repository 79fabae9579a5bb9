import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { Views } from '#m/ui/Views';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { BuffM } from '#s/m/skill/BuffM';
import { GKM } from '#s/m/stage/GKM';
import { ShowRemoteSpine } from '#s/uts/remoteSkeleton';
import { ProtoId, type S2CGetBackAFKPlayerData } from '#types/proto';
import { PlayerBackN } from '../PlayerBackN';

const setting = (name: string) => Number(GKM.I.getAFK(name));

/** How much richer the idle time of a returning player is. */
export class HGJC extends BaseActivity {
  descLab!: RichText;
  labSY!: Label;
  labTms!: Label;
  labBuyTms!: Label;
  ksgjLab!: Label;
  aniBox!: Node;

  private actEndTime = 0;

  override onLoad(): void {
    E.I.hear(ProtoId.S2CGetBackAFKPlayerData_ID, this.onTimes, this);
    this.drawTexts();
    ShowRemoteSpine(this.aniBox, 'i/m/newAct/zscs/spine/', 'tunjinshou', 'idle');
  }

  override Show(actId: number): void {
    super.Show(actId);
    PlayerBackN.I.askIdleTimes(actId);
  }

  go(): void {
    Views.OnHook.show();
    Views.WinBB.I?.colse();
  }

  private drawTexts(): void {
    const limits = ['FastAFKLimitId2', 'FastAFKLimitId'].map((name) =>
      Config.I.getLimitTms(setting(name), RoleM.I.d.VipLevel),
    );
    const more = (field: 'freeT' | 'vipBuyT') => Number(limits[0][field]) - Number(limits[1][field]);
    const [long, usual] = ['FastAFKPrizeTime2', 'FastAFKPrizeTime'].map(setting);
    this.labSY.string = `${BuffM.I.incAddV(setting('AFKBackIncreaseId'), 1)[0] ?? 0}%`;
    this.labTms.string = `+${more('freeT')}`;
    this.labBuyTms.string = `+${more('vipBuyT')}`;
    this.ksgjLab.string = `${((long - usual) / usual) * 100}%`;
    this.descLab.string = GKM.I.getAFK('AFKWords2');
  }

  /** Only the first reply counts. */
  private onTimes({ Tag, ActId, StartTime, EndTime }: S2CGetBackAFKPlayerData): void {
    if (Tag || ActId !== this.actId || this.actEndTime) return;
    this.actEndTime = EndTime;
    this.head?.countTo(EndTime, '剩余时间', StartTime);
  }
}
