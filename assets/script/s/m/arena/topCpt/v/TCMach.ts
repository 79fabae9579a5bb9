import type { Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import type { TimeDw } from '#s/com/TimeDw';
import type { S2CNBAMatch } from '#types/proto';
import { MatchState } from '../ids';
import { isPending, TopCpM } from '../TopCpM';
import { TopCpN } from '../TopCpN';
import type { TCSide } from './TCSide';

/** Both players of a knock-out match report ready here. */
export class TCMach extends CmpBse {
  declare static readonly I: TCMach | null;

  static Show(match: S2CNBAMatch): void {
    // The match may have become void on the way.
    const show = (node: Node) => {
      if (TopCpM.I.MatchInfo) node.need('', TCMach).showInfo(TopCpM.I.MatchInfo);
      else node.destroy();
    };
    if (TCMach.I) TCMach.I.showInfo(match);
    else UIMgr.I.showPrefab('p/m/arena/topCpt/TCMach', GmMgr.I.topUI, show);
  }

  own!: TCSide;
  other!: TCSide;
  btn_bottom!: Node;
  btn_Ready!: Node;
  l_time!: TimeDw;
  fight_Time!: TimeDw;

  override onLoad(): void {
    this.addE(EId.On_NBAMatch, this.showInfo);
  }

  override start(): void {
    AiaCfg.I.showEffect('e/arena/topCpt/ui_6054', this.btn_Ready.need('effect'), 'loop');
  }

  ready(): void {
    TopCpN.I.CSNMat();
  }

  showInfo(match: S2CNBAMatch): void {
    if (!isPending(match)) return void this.colse();
    const { State, EndTime, SelfReady, TargetReady, Target } = match;
    const isStarting = State === MatchState.starting;
    this.btn_bottom.active = !isStarting;
    this.fight_Time.node.active = isStarting;
    (isStarting ? this.fight_Time : this.l_time).stTime(Now(), EndTime);
    this.btn_Ready.active = !SelfReady;
    this.own.state.string = SelfReady ? '已准备' : '';
    this.other.state.string = TargetReady ? '已准备' : '准备中...';
    const { WorldName, Nick, FightValue, Show_Head, Show_HeadFrame } = RoleM.I.d;
    this.own.show({ World: WorldName, Nick, FV: FightValue, Head: Show_Head, HeadFrame: Show_HeadFrame });
    if (Target) this.other.show(Target);
  }
}
