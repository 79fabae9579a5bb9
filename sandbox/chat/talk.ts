/** What any feature can put into a player's chat. */
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { attrs, type Player, person, slice } from '#sandbox/services';
import { type ChatMsg, ProtoId, type S2CNotice, type Sent } from '#types/proto';

type Speaker = Readonly<RoleAttrs>;

const KEPT_LINES = 20;

const state = slice(() => ({ lines: [] as Sent<ChatMsg>[], said: 0, blocked: new Set<number>() }));

export const historyOf = (player: Player) => state(player).lines;
/** The chat's block list, which is also the friends' blacklist. */
export const blockedBy = (player: Player) => state(player).blocked;

/** The fields that lines, shown things and shouts have of their sender. */
export function senderFields(who: Speaker) {
  return {
    ...{ SenderId: who.UserId, SenderNick: who.Nick, SenderRoleId: who.RoleId, SenderGodLevel: who.RealmLevel },
    ...{ SenderHead: who.Show_Head, SenderHeadFrame: who.Show_HeadFrame, SenderVIP: who.VipLevel },
    ...{ AreaId: who.ShowAreaId, SenderAreaId: who.ShowAreaId, World: who.WorldName },
  };
}

export function say(player: Player, who: Speaker, ChannelId: number, Content: string, AtUserId = 0): void {
  const chat = state(player);
  if (chat.blocked.has(who.UserId)) return;
  const named = AtUserId === attrs(player).UserId ? attrs(player) : AtUserId && person(AtUserId);
  const mention = named && {
    AtUserId,
    AtUserNick: named.Nick,
    AtWorld: named.WorldName,
    AtUserShowAreaId: named.ShowAreaId,
  };
  const Msg = { ID: ++chat.said, ChannelId, Content, ...senderFields(who), ...mention };
  chat.lines = [...chat.lines, Msg].slice(-KEPT_LINES);
  player.send(ProtoId.S2CNewChatMsg_ID, { Msg });
}

export function announce(player: Player, notice: Sent<S2CNotice>): void {
  player.send(ProtoId.S2CNotice_ID, notice);
}
