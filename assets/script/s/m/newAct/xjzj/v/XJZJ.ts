import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { ActNtM } from '#s/m/actNte/ActNtM';
import { FuncType } from '#s/m/grade/FuncType';
import { ZszzTab } from '#s/m/newAct/zszz/ids';
import { ZszzM } from '#s/m/newAct/zszz/ZszzM';
import { ZszzN } from '#s/m/newAct/zszz/ZszzN';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { XJZJM } from '../XJZJM';
import type { EvtBlk } from './EvtBlk';

const BADGE_AT = { x: 55, y: 15 };

/** The four events that are joined beyond the own server. */
export class XJZJ extends WinBig {
  domain!: EvtBlk;
  gate!: EvtBlk;
  race!: EvtBlk;
  tournament!: EvtBlk;

  override start(): void {
    const model = XJZJM.I;
    this.domain.init(
      () => model.domain(),
      () => Link.I.To(FuncType.ShenYu),
    );
    this.gate.init(
      () => model.gate(),
      () => Link.I.To(FuncType.YJYM),
    );
    this.race.init(() => model.race(), goToRace);
    this.tournament.init(
      () => model.tournament(),
      () => Views.Zszz.Show(ZszzM.I.isOpen ? ZszzTab.own : ZszzTab.zones),
    );
    RedDot.Add(RId.Sect_YJYM, this.gate.goBtn, BADGE_AT);
    this.xjzjRed();
    if (!ZszzM.I.getStateInfo()) ZszzN.I.sendStateInfo();
    this.addEach([EId.On_FIGHT_STAR, EId.On_ZszzClose], this.colse);
    this.addE(EId.On_XJZJ_Red, this.xjzjRed);
    this.addE(EId.On_StateInfo, () => this.tournament.draw());
    this.addE(EId.On_Activity_Show, this.drawTimed);
  }

  private drawTimed(): void {
    this.gate.draw();
    this.race.draw();
  }

  private xjzjRed(): void {
    RedDot.add1(this.race.goBtn, BADGE_AT, ActNtM.I.yjRed === true);
  }
}

function goToRace(): void {
  Link.I.To(FuncType.YJFX);
  ActNtM.I.yjRed = false;
  E.I.onE(EId.On_XJZJ_Red);
}
