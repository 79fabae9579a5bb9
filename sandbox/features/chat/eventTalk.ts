/** The talk of the two cross-server events. Their own servers carry it, to whoever is inside. */
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { CCType } from '#s/m/newCht/kinds';
import { GATE_MAP } from '#s/m/sect/yjym/YMConfig';
import { campOf, member } from '#sandbox/features/domain/member';
import { attrs, CAST, type Player, person, whereIs } from '#sandbox/services';
import { type J2CSZChat, ProtoId, type Sent } from '#types/proto';
import { senderFields } from './talk';

type Speaker = Readonly<RoleAttrs>;
type Line = Sent<J2CSZChat>;

interface EventTalk {
  world: CCType;
  camp: CCType;
  isInside(player: Player): boolean;
  say(player: Player, line: Line): void;
  tell(player: Player, chats: Line[]): void;
}

const DOMAIN: EventTalk = {
  world: CCType.CCT_SY_World,
  camp: CCType.CCT_SY_ZY,
  isInside: (player) => member(player).isInside,
  say: (player, line) => player.send(ProtoId.J2CSZChat_ID, line),
  tell: (player, chats) => player.send(ProtoId.J2CSZChats_ID, { chats }),
};
const GATE: EventTalk = {
  world: CCType.CCT_YM_World,
  camp: CCType.CCT_YM_ZY,
  isInside: (player) => whereIs(player).mapId === GATE_MAP,
  say: (player, line) => player.send(ProtoId.J2CYJChat_ID, line),
  tell: (player, chats) => player.send(ProtoId.J2CYJChats_ID, { chats }),
};

const WORDS = ['跟上大部队，别落单', '东边有人来了，小心', '谁来搭把手', '这一局稳了，多谢各位'];

function lineOf(who: Speaker, ChannelId: CCType, Content: string, AtUserId = 0): Line {
  const { SenderId: UserId, SenderNick: Nick, SenderRoleId: RoleId, World: WorldName, ...face } = senderFields(who);
  const { SenderHead: Head, SenderHeadFrame: HeadFrame, SenderChatFrame: ChatFrame, SenderTitle: Title } = face;
  const at = AtUserId ? person(AtUserId) : undefined;
  return {
    ChannelId,
    Content,
    AtUserId,
    AtUserNick: at?.Nick,
    AtUserWorldName: at?.WorldName,
    Show: {
      UserId,
      Nick,
      RoleId,
      WorldName,
      Head,
      HeadFrame,
      ChatFrame,
      Title,
      Camp: campOf(UserId),
      GodLevel: face.SenderGodLevel,
      AreaId: face.AreaId,
      VIP: face.SenderVIP,
      HideVIP: face.HideVIP,
    },
  };
}

const mates = (player: Player) => CAST.filter(({ UserId }) => campOf(UserId) === campOf(attrs(player).UserId));

/** The event that the player is in, if it has this channel. */
export const eventOf = (player: Player, channel: CCType) =>
  [DOMAIN, GATE].find(({ world, camp, isInside }) => [world, camp].includes(channel) && isInside(player));

export function sayInEvent(player: Player, channel: CCType, text: string, atUserId: number): void {
  eventOf(player, channel)?.say(player, lineOf(attrs(player), channel, text, atUserId));
}

/** What was said before the player came: in the world, and in the camp. */
function tellPast(player: Player, { world, camp, tell }: EventTalk): void {
  const past = (speakers: readonly Speaker[], channel: CCType) =>
    tell(
      player,
      WORDS.map((words, at) => lineOf(speakers[at % speakers.length], channel, words)),
    );
  past(CAST, world);
  past(mates(player), camp);
}

export const tellDomainTalk = (player: Player) => tellPast(player, DOMAIN);
export const tellGateTalk = (player: Player) => tellPast(player, GATE);
