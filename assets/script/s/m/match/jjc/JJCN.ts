import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { NetBse } from '#m/ui/NetBse';
import { tellRefusal } from '#m/ui/OpenRequests';
import { gtVpNl } from '#m/uts/gameTexts';
import { single } from '#m/uts/single';
import { CommonNet } from '#s/com/CommonNet';
import { VipM } from '#s/m/vip/VipM';
import {
  type C2SJJCFight,
  ProtoId as P,
  type S2CAllRank,
  type S2CJJCFight,
  type S2CJJCGetBuyInfo,
  type S2CJJCList,
} from '#types/proto';
import { ARENA_LIMIT, ARENA_RANKING, STALE_OPPONENT } from '../ids';
import { JJCM } from './JJCM';

const PLACES = 100;

function offerOf({ Coin, CoinType, Times, LeftTimes }: S2CJJCGetBuyInfo): string {
  const vip = RoleM.I.d.VipLevel;
  const caps = Config.I.Cfg_LimitTimes_Data[ARENA_LIMIT]?.VipBuyTimes.split('|');
  const cap = Number(caps?.[Math.max(0, vip - 1)]) || 0;
  const amount = (text: string | number) => `<color=#12a710>${text}</color>`;
  return [
    `是否花费${amount(Coin)}${Config.I.GetCfgItemName(CoinType)}购买${amount(Times)}次挑战次数?`,
    `${VipM.I.gVipS(vip)}今日可购买次数${amount(`(${LeftTimes}/${cap})`)}`,
    VipM.I.gIsMaxLv(vip) ? '' : `提升${gtVpNl(vip + 1).N}等级可增加购买次数上限`,
  ].join('\n');
}

/** The messages of the arena. */
export class JJCN extends NetBse {
  static get I(): JJCN {
    return single(JJCN);
  }

  private buyBox: MsgBox | null = null;
  /** The player has asked for the box; fresh counts after a purchase only refresh an open one. */
  private wantsBox = false;

  override init(): void {
    E.I.addNE(P.S2CJJCList_ID, this.onList, this);
    E.I.addNE(P.S2CJJCFight_ID, this.onFight, this);
    E.I.addNE(P.S2CJJCBuyTimes_ID, ({ Tag }) => Tag || NetMgr.I.sendMessage(P.C2SJJCGetBuyInfo_ID, {}), this);
    E.I.addNE(P.S2CJJCGetBuyInfo_ID, this.onOffer, this);
    E.I.addNE(P.S2CAllRank_ID, this.onRanking, this);
    E.I.addNE(P.S2CJJCSweep_ID, (reply) => reply.Tag || E.I.onE(EId.On_JJC_Sweep, reply), this);
  }

  C2SJJCList(): void {
    NetMgr.I.sendMessage(P.C2SJJCList_ID, {});
  }

  C2SJJCFight(challenge: C2SJJCFight, closesAll = !challenge.Kill): void {
    const refused = (tag: number) => {
      CommonNet.I.fightNeedCloseAll = JJCM.I.openAgain = false;
      if (tag !== STALE_OPPONENT) tellRefusal(tag);
    };
    const isSent = this.ask(P.C2SJJCFight_ID, challenge, P.S2CJJCFight_ID, { refused, quiet: true });
    if (isSent && closesAll) CommonNet.I.fightNeedCloseAll = true;
  }

  C2SJJCGetBuyInfo(): void {
    this.wantsBox = true;
    NetMgr.I.sendMessage(P.C2SJJCGetBuyInfo_ID, {});
  }

  C2SJJCBuyTimes(): void {
    this.ask(P.C2SJJCBuyTimes_ID, {}, P.S2CJJCBuyTimes_ID);
  }

  CSweep(): void {
    this.ask(P.C2SJJCSweep_ID, {}, P.S2CJJCSweep_ID);
  }

  C2SAllRank(): void {
    const SimpleDataRank = Array.from({ length: PLACES }, (_, at) => at + 1);
    NetMgr.I.sendMessage(P.C2SAllRank_ID, { ...ARENA_RANKING, FullDataRank: [], SimpleDataRank });
  }

  private onList(reply: S2CJJCList): void {
    JJCM.I.setJJCList(reply);
    E.I.onE(EId.On_S2CJJCList, reply);
  }

  private onFight({ Tag, Kill }: S2CJJCFight): void {
    if (!Tag) JJCM.I.openAgain = true;
    if (Tag === STALE_OPPONENT || (!Tag && Kill)) this.C2SJJCList();
  }

  private onRanking({ Type, Param, SimpleDataRank }: S2CAllRank): void {
    if (Type === ARENA_RANKING.Type && Param === ARENA_RANKING.Param) E.I.onE(EId.On_JJCRankInfo, SimpleDataRank);
  }

  private onOffer(offer: S2CJJCGetBuyInfo): void {
    const text = `<color=#8D4A2C>${offerOf(offer)}</color>`;
    const btnConfirm = { text: '确定', func: () => this.C2SJJCBuyTimes() };
    const options = { btnType: MsgBoxBtnType.Close_Cancel_Confirm, btnConfirm, confClose: false };
    if (this.buyBox?.isValid) this.buyBox.label.string = text;
    else if (this.wantsBox) MsgBox.Show(text, options, '', (box) => (this.buyBox = box));
    this.wantsBox = false;
  }
}
