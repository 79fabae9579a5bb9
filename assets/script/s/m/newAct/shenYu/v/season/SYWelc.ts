import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapMove } from '#m/map/MapMove';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { WinBig } from '#m/ui/WinBig';
import { setSprite } from '#m/uts/sprites';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { hearAll } from '#s/com/hearAll';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { SYDetailStage } from '../../stages';

/** The parts of the season that are told of, in the order of the page's cards. */
const PARTS = [SYDetailStage.WYFZ, SYDetailStage.NY, SYDetailStage.JS];

/** The door into the divine domain: when the season's stages are, and the way in. */
export class SYWelc extends WinBig {
  tLabel!: Label;
  stageLabel!: Label;
  spriteSJ!: Sprite;
  times: Label[] = [];
  words: Label[] = [];
  /** Marks the stage that runs. */
  marks: Node[] = [];

  override onLoad(): void {
    hearAll([EId.On_SY_LoadingBegin, EId.On_SYMap_ResLoadSuccess, EId.On_SY_OverTime], this.colse, this);
    E.I.addE(EId.On_ActTime_Change, this.draw, this);
    ShenYN.I.c_C2SShenYuData();
  }

  override start(): void {
    MapMove.I.moveStop();
    this.draw();
    const title = Config.I.Cfg_SYDT_Map_Data[ShenYM.I.getTermId()]?.FirstTitle;
    if (title) setSprite(this.spriteSJ, title);
  }

  override uptPerS(): void {
    if (this.stageLabel.string !== ShenYM.I.times.gSYThreeStage()) this.draw();
  }

  private draw(): void {
    const { times } = ShenYM.I;
    const span = (joint: string, ...moments: string[]) =>
      moments.map((moment) => times.gTimeChangeformat(moment)).join(joint);
    const starts = [times.getSyStartTime(), times.getNyStartTime(), times.getNyEndTime(), times.getSyCloseTime()];
    this.tLabel.string = span('---', starts[0], starts[3]);
    this.stageLabel.string = times.gSYThreeStage();
    for (const [at, part] of PARTS.entries()) {
      this.times[at].string = span(' 至 ', starts[at], starts[at + 1]);
      this.words[at].string = times.gSYDetialStr(part).split('：').at(-1) ?? '';
      this.marks[at].active = ShenYM.I.gDetialState() === at + 1;
    }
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
