import type { Label, Node } from '#engine';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { comeBack } from '#m/ui/comeBack';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import { ViewBlock } from '#s/uts/ViewBlock';
import type { S2CInstanceSLOver } from '#types/proto';
import { DungeonFn, FULL_RUN } from '../../../ids';
import { TestM } from '../../TestM';
import { TestN } from '../../TestN';

const SHOWN_SECONDS = 6;

/** Back to the trial's page, or to what hosting has next. */
export function goOn(): void {
  if (SetM.I.AutoHelperState) SetN.I.s_helpNext();
  else comeBack(() => Views.FuBen.Show(DungeonFn.trial));
}

/** The result of a run of the trial. Closing it leaves the map. */
export class TstRst extends WinSm<WinFS1> {
  static Show(result: S2CInstanceSLOver): void {
    UIMgr.I.showWinFSmall1<TstRst>({ prefabName: 'p/m/fuBen/test/TstRst', title: '试炼结束' }, result);
  }

  kills!: Label;
  prizes!: Node;
  nothing!: Node;
  buttonText!: Label;

  override onShow([{ Kills, Items }]: [S2CInstanceSLOver]): void {
    this.kills.string = `击杀妖物 ${Kills}/${FULL_RUN}（${Math.floor((100 * Kills) / FULL_RUN)}%）`;
    this.nothing.active = Items.length === 0;
    ViewBlock.ShowItemList(this.prizes, Items, { needName: true });
    let left = SHOWN_SECONDS;
    const count = () => {
      this.buttonText.string = `确定(${left})`;
      if (left-- <= 0) this.colse();
    };
    count();
    this.every(1000, count);
  }

  override onDestroy(): void {
    const isFinishedHere = MapCfg.I.currentMap?.InstanceType === MapType.SLFB && !TestM.I.run;
    if (isFinishedHere) TestN.I.exit(TestM.I.FBID, goOn);
  }
}
