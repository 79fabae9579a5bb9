import { realmm } from '#m/uts/gameTexts';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { YMBatM } from '#s/m/sect/yjym/YMBatM';
import { CCType, type ChtRec } from '../../kinds';

/** On the world channels of the two events, the sender's camp stands in place of the realm. */
function standing(channel: number, level: number): string {
  if (channel === CCType.CCT_SY_World) return ShenYM.I.getCampName(level);
  return channel === CCType.CCT_YM_World ? YMBatM.I.gCampName(level) : realmm(level);
}

/** Who has sent a record, whichever kind of message it carries. A notice has no sender. */
export function senderOf({ Ndata: { Talk_Msg: talk, Show_Msg: show, Shout_Msg: shout } }: ChtRec) {
  const message = talk ?? show ?? shout;
  if (!message) return undefined;
  return {
    id: talk?.SenderId ?? show?.UserId ?? shout?.SenderId ?? 0,
    nick: talk?.SenderNick ?? show?.Nick ?? shout?.SenderNick ?? '',
    areaId: talk?.AreaId ?? show?.AreaId ?? shout?.SenderAreaId ?? 0,
    world: message.World,
    realm: standing(talk?.ChannelId ?? 0, message.SenderGodLevel),
    vip: message.SenderVIP,
    hidesVip: message.HideVIP,
    head: message.SenderHead,
    headFrame: message.SenderHeadFrame,
    chatFrame: message.SenderChatFrame,
    title: message.SenderTitle,
  };
}

export type Sender = NonNullable<ReturnType<typeof senderOf>>;
