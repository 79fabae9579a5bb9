import type { Label, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapMove } from '#m/map/MapMove';
import { EId } from '#m/net/EId';
import { WinBig } from '#m/ui/WinBig';
import { setSprite } from '#m/uts/sprites';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';

/** The door into the divine domain: the season's dates and stage, and the way in. */
export class SYWelc extends WinBig {
  tLabel!: Label;
  stageLabel!: Label;
  spriteSJ!: Sprite;

  override onLoad(): void {
    this.addEach([EId.On_SY_LoadingBegin, EId.On_SYMap_ResLoadSuccess, EId.On_SY_OverTime], this.colse);
    ShenYN.I.c_C2SShenYuData();
  }

  override start(): void {
    MapMove.I.moveStop();
    const { times } = ShenYM.I;
    const dates = [times.getSyStartTime(), times.getSyCloseTime()];
    this.tLabel.string = dates.map((date) => times.gTimeChangeformat(date)).join('---');
    this.stageLabel.string = times.gSYThreeStage();
    const title = Config.I.Cfg_SYDT_Map_Data[ShenYM.I.getTermId()]?.FirstTitle;
    if (title) setSprite(this.spriteSJ, title);
  }

  go(): void {
    if (!isKeptByFight()) SetM.I.stopAutoHelper((answer) => answer !== HostingAnswer.Declined && this.enter());
  }

  private enter(): void {
    const domain = ShenYM.I;
    domain.enterShenYu();
    domain.isTaskPointerShown = true;
  }
}
