import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { GameRunTime } from '#s/reg/GameRunTime';
import { ProtoId } from '#types/proto';
import { ShenYN } from '../shenYu/ShenYN';
import { SYDTM } from './SYDTM';

/** The hall's requests and replies. */
export class SYDTN extends NetBse {
  static get I(): SYDTN {
    return single(SYDTN);
  }

  override init(): void {
    const model = SYDTM.I;
    const bus = E.I;
    this.hearDone(ProtoId.S2CShenYuHallEnter_ID, ({ From }) => {
      model.setSYDTFrom(From);
      GameRunTime.I.ClearAll();
      ShenYN.I.c_C2SShenYuTriggerEnterMapEvent();
    });
    this.relay(ProtoId.S2CShenYuHallLeave_ID, EId.On_SYDT_QUIT);
    this.hearDone(ProtoId.S2CShenYuHallPray_ID, () => {
      MsgToast.ShowWithColor('膜拜成功');
      model.prayed();
    });
    this.hearDone(ProtoId.S2CShenYuHallBless_ID, () => {
      MsgToast.ShowWithColor('神王降临,普天同庆');
      model.blessed();
    });
    this.hearDone(ProtoId.S2CCollectBox_ID, ({ Award }) => {
      model.onGetRewardResult(Award);
      MsgToast.ShowWithColor('啊！被发现了~');
    });
    this.relay(ProtoId.S2CShenYuHallTransfer_ID, EId.On_SYDT_FLOOR_GOTOOTHER);
    this.hear(ProtoId.S2CShenYuHallTopPlayer_ID, (info) => {
      model.setSYDTInfo(info);
      bus.onE(EId.On_SYSJ_Info, info);
    });
    this.hear(ProtoId.S2CShenYuHallTopList_ID, (list) => model.setSYDTSceneInfo(list));
    this.hear(ProtoId.S2CShenYuHallSeasonRank_ID, (ranking) => model.setSYDTRankInfo(ranking));
    this.hear(ProtoId.S2CShenYuHallSeasonTop_ID, ({ Top }) => void (Top && Views.KngBrn.Show(Top)));
  }

  c_C2SShenYuHallEnter(): boolean {
    return this.ask(ProtoId.C2SShenYuHallEnter_ID, {}, { quiet: true });
  }

  c_C2SShenYuHallLeave(): boolean {
    const done = () => SYDTM.I.goBack();
    return this.ask(ProtoId.C2SShenYuHallLeave_ID, {}, { done, quiet: true });
  }

  c_S2CShenYuHallTopPlayer(): void {
    this.send(ProtoId.C2SShenYuHallTopPlayer_ID);
  }

  c_C2SShenYuHallPray(Season: number): boolean {
    return this.ask(ProtoId.C2SShenYuHallPray_ID, { Season }, { quiet: true });
  }

  c_C2SShenYuHallBless(): boolean {
    return this.ask(ProtoId.C2SShenYuHallBless_ID, {}, { quiet: true });
  }

  c_C2SShenYuHallSeasonRank(Season: number): void {
    this.send(ProtoId.C2SShenYuHallSeasonRank_ID, { Season });
  }

  c_C2SCollectBox(Id: number): boolean {
    return this.ask(ProtoId.C2SCollectBox_ID, { Id }, { quiet: true });
  }

  c_C2SGoToOther(monsterId: number): boolean {
    return this.ask(ProtoId.C2SShenYuHallTransfer_ID, { monsterId }, { quiet: true });
  }

  c_C2SShenYuHallSeasonTop(): void {
    this.send(ProtoId.C2SShenYuHallSeasonTop_ID);
  }
}
