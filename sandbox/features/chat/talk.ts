/** What any feature can put into a player's chat. */
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { CCType } from '#s/m/newCht/kinds';
import { attrs, type Player, person, slice } from '#sandbox/services';
import { FIRST_BUBBLE } from '#table/settings';
import { type ChatMsg, ProtoId, type S2CNotice, type Sent } from '#types/proto';

type Speaker = Readonly<RoleAttrs>;

const KEPT_LINES = 20;

interface Line {
  message: Sent<ChatMsg>;
  circle: string | number;
}

const state = slice(() => ({ lines: [] as Line[], said: 0, blocked: new Set<number>() }));

/** To whom the player speaks in a channel: a family, a sect, a spouse. */
function circleOf(player: Player, channel = 0): string | number {
  const { FamilyId, SectId, MarryPartner } = attrs(player);
  const circles = { [CCType.CCT_Fam]: FamilyId, [CCType.CCT_Sect]: SectId, [CCType.CCT_MiYu]: MarryPartner };
  return (circles as Record<number, string | number>)[channel] ?? '';
}

/** Without the talk of a family or a spouse whom the player has left. */
export const historyOf = (player: Player) =>
  state(player)
    .lines.filter(({ message, circle }) => circle === circleOf(player, message.ChannelId))
    .map(({ message }) => message);
/** The chat's block list, which is also the friends' blacklist. */
export const blockedBy = (player: Player) => state(player).blocked;

/** The richer of the cast have the finer bubbles. */
const bubbleOf = ({ Show_ChatFrame, VipLevel }: Speaker) =>
  Show_ChatFrame || FIRST_BUBBLE + Math.min(3, Math.floor(VipLevel / 3));

/** The fields that lines, shown things and shouts have of their sender. */
export function senderFields(who: Speaker) {
  return {
    SenderId: who.UserId,
    SenderNick: who.Nick,
    SenderRoleId: who.RoleId,
    SenderGodLevel: who.RealmLevel,
    SenderHead: who.Show_Head,
    SenderHeadFrame: who.Show_HeadFrame,
    SenderVIP: who.VipLevel,
    HideVIP: who.PingBi_SelfVipLevel,
    SenderChatFrame: bubbleOf(who),
    SenderTitle: who.Show_Role_Title,
    AreaId: who.ShowAreaId,
    SenderAreaId: who.ShowAreaId,
    World: who.WorldName,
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
  chat.lines = [...chat.lines, { message: Msg, circle: circleOf(player, ChannelId) }].slice(-KEPT_LINES);
  player.send(ProtoId.S2CNewChatMsg_ID, { Msg });
}

export function announce(player: Player, notice: Sent<S2CNotice>): void {
  player.send(ProtoId.S2CNotice_ID, notice);
}
