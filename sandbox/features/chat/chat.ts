/*
 * Keeps the chat alive with lines from the cast and handles what the player says, shows and
 * blocks. At login the history is filled up and then sent; after entering, a timer that renews
 * itself adds small talk or a deed. The player's own lines are checked for channel, length and
 * pause before they are said, and a mention or a private line gets a delayed answer. Event
 * channels branch off to their own talk, and blocking works on the list that the friends' side
 * shares.
 */
import { ChatFn } from '#s/m/newCht/ids';
import { BlockType, CCType, ShowType } from '#s/m/newCht/kinds';
import { fairies, rowOf as fairyRowOf } from '#sandbox/features/fairy/fairies';
import { piecesOf } from '#sandbox/features/pet/equipment';
import { petsOf } from '#sandbox/features/pet/pets';
import { petsOf as petsOfPerson } from '#sandbox/features/profile/partners';
import {
  appoint,
  attrs,
  between,
  CAST,
  countOf,
  feature,
  isOpen,
  itemsOf,
  luck,
  NEIGHBOURS,
  type Player,
  person,
  secondsOf,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { CHAT_TAG, NOTICE } from '#table/chat';
import { ITEM } from '#table/items';
import { SPAR_NOTICE } from '#table/qiecuo';
import { type C2SShowItem, ProtoId } from '#types/proto';
import { blockedUser, setBlocked, tellBlocked } from './blocks';
import { RIVALS, rivalsReport } from './bouts';
import { eventOf, sayInEvent, tellDomainTalk } from './eventTalk';
import { tellFriends } from './friends';
import { detailsOf, pastShows, shownBy } from './shows';
import { announce, historyOf, say, senderFields } from './talk';

const PAUSE_MS = [25_000, 60_000] as const;
const ANSWER_SECONDS = 3;
const FIRST_LINES = 20;

const SMALL_TALK = [
  '各位道友，今日的机缘可都到手了？',
  '这一关的首领好生厉害，有没有高人指点一二',
  '挂了一夜，醒来连升三级，美滋滋',
  '我家小灵狐又长本事了，谁来比划比划',
  '银两总是不够花，修仙也太费钱了',
  '坐骑刚进阶，跑起来带风',
  '家族还有空位，活跃的道友快来',
  '用不上的装备别留着，熔了才是正经',
  '就差一点战力，今晚不睡也要闯过去',
  '初来乍到，请各位前辈多多关照',
  '云海那边的景色真是百看不厌',
  '转盘又没转到大奖，明日再战',
  '#102',
  '#106',
  '#301',
  '#403',
];
const ANSWERS = ['道友有何指教？', '来了来了，方才在闭关', '说得在理！', '改日一同闯关如何？'];

/**
 * The last time of speaking, in seconds, for each channel, so a pause in one does not hold up
 * another.
 */
const own = slice(() => ({ spokeAt: new Map<number, number>() }));

const pick = <Item>(player: Player, list: readonly Item[]) => list[between(luck(player, 'chat'), 0, list.length - 1)];

/** Nobody says again what is still among the last few lines. */
function talk(player: Player): void {
  const recent = historyOf(player).slice(-6);
  // Six recent lines can rule out at most six of the sixteen here, so there is always something
  // left to pick. Keep the list longer than that window.
  const fresh = SMALL_TALK.filter((words) => !recent.some(({ Content }) => Content === words));
  // With a sect, about one line in three goes to its channel and comes from a neighbour; without
  // one, every line goes to the cross-server channel.
  const inSect = attrs(player).SectJob > 0 && pick(player, [true, false, false]);
  say(
    player,
    pick(player, inSect ? NEIGHBOURS : CAST),
    inSect ? CCType.CCT_Sect : CCType.CCT_Cross,
    pick(player, fresh),
  );
}

function tellDeed(player: Player): void {
  const { UserId, Nick, WorldName, CurrStage, pets } = pick(player, CAST);
  // Each pet adds a deed of its own, so someone with three pets has five to choose from, three of
  // them about pets.
  const deeds = [
    { Id: NOTICE.stage, Stage: [CurrStage] },
    { Id: NOTICE.prize, I: [{ ItemId: ITEM.goldChest, ItemNum: 1 }] },
    ...pets.map((id) => ({ Id: NOTICE.pet, Pet: [id] })),
  ];
  announce(player, { ...pick(player, deeds), U: [{ UserId, Nick, World: WorldName }] });
}

function keepTalking(player: Player): void {
  player.after(between(luck(player, 'chat'), ...PAUSE_MS), () => {
    // Repeating an entry sets its weight: three parts small talk to one part deeds.
    pick(player, [talk, talk, talk, tellDeed])(player);
    keepTalking(player);
  });
}

function mayUse(player: Player, channel: number): boolean {
  const { SectJob, FamilyId, MarryPartner } = attrs(player);
  const needs: Record<number, unknown> = {
    [CCType.CCT_Cross]: isOpen(player, ChatFn.cross),
    [CCType.CCT_Sect]: SectJob,
    [CCType.CCT_Fam]: FamilyId,
    [CCType.CCT_MiYu]: MarryPartner,
  };
  // A channel that is not listed has no entry and is refused, just like one whose need is 0.
  return !!needs[channel];
}

function speak(player: Player, channel: number, text: string, atUserId: number): number {
  const { MsgLen, MsgCD, CrossMsgCD } = tables.Cfg_Config_Chat;
  const { spokeAt } = own(player);
  // Event channels are absent from the general permissions, so this must be known before those are
  // checked.
  const isOfEvent = eventOf(player, channel) !== undefined;
  if (!isOfEvent && !mayUse(player, channel)) return TAG.closed;
  // A blank line is allowed when it mentions somebody.
  if (!text.trim() && !atUserId) return TAG.failed;
  // Spreading counts code points, so an emoji stored as two UTF-16 units counts once.
  if ([...text].length > MsgLen) return CHAT_TAG.tooLong;
  if (secondsOf(player) - (spokeAt.get(channel) ?? 0) < (channel === CCType.CCT_Cross ? CrossMsgCD : MsgCD))
    return CHAT_TAG.tooFast;
  // Set after the checks have passed, so a refused line does not lengthen the wait.
  spokeAt.set(channel, secondsOf(player));
  if (isOfEvent) {
    sayInEvent(player, channel, text, atUserId);
    return TAG.done;
  }
  say(player, attrs(player), channel, text, atUserId);
  const { UserId, MarryPartner } = attrs(player);
  // In the private channel the partner answers whether mentioned or not; elsewhere only the one
  // mentioned does. Mentioning oneself brings no answer.
  const asked = channel === CCType.CCT_MiYu ? MarryPartner : atUserId;
  if (asked && asked !== UserId)
    appoint(player, ANSWER_SECONDS, () => say(player, person(asked), channel, pick(player, ANSWERS), UserId));
  return TAG.done;
}

/** One of the player's own, or one from somebody's card, whose id begins with its owner's. */
function petShown(player: Player, id: string) {
  // A prefix that is no number, or is 0, selects the player's own pets.
  const owner = Number(id.split(':')[0]);
  const { Pets, Equips } = owner ? petsOfPerson(person(owner)) : { Pets: petsOf(player), Equips: piecesOf(player) };
  return { PetInfo: Pets.find(({ Id }) => Id === id), PetEquip: Equips.filter(({ PetId }) => PetId === id) };
}

function show(player: Player, request: C2SShowItem): number {
  const { Type, Param1, Param2, Param3, ChannelType } = request;
  const pet = Type === ShowType.pet ? petShown(player, Param2) : undefined;
  const isItem = Type === ShowType.item || Type === ShowType.equipment;
  const held = itemsOf(player).find(({ Id }) => Id === Param2);
  // A fairy is shown by the item that she took to unlock.
  const isFairy = [...fairies(player).owned.keys()].some((id) => fairyRowOf(id)?.UnlockItem === Param1);
  if (!mayUse(player, ChannelType)) return TAG.closed;
  // The pet must exist and be of the kind that the request names; a missing one fails the same
  // comparison.
  if (pet && pet.PetInfo?.IId !== Param1) return TAG.failed;
  // An item may be shown if that very piece is held, if it unlocked an owned fairy, or if the
  // player has some of its kind.
  if (isItem && !held && !isFairy && !countOf(player, Param1)) return TAG.fewItems;
  // The spread must follow the first PetInfo: for a pet it replaces the one found through the held
  // item, which is the pet that wears it.
  const details = {
    PetInfo: petsOf(player).find(({ Id }) => Id === held?.PetId),
    ...pet,
    ItemInfo: isItem ? (held ?? { IId: Param1, N: 1 }) : undefined,
    MedalId: Param1,
    SkinTitleId: Param1,
    SkinTitleLevel: Number(Param2) || 1,
  };
  player.send(
    ProtoId.S2CReportShowItem_ID,
    shownBy(player, attrs(player), { Type, Param1, Param2, Param3, ChannelType }, details),
  );
  return TAG.done;
}

/** What was said and shown before the player came, with two words after it. */
function tellHistory(player: Player): void {
  const lines = historyOf(player);
  const [first, second] = RIVALS;
  const spar = {
    NoticeId: SPAR_NOTICE,
    ChannelType: CCType.CCT_Cross,
    ...senderFields(first),
    Param1: [first.UserId, first.Nick, rivalsReport().Win, secondsOf(player)].join('|'),
    Param2: `${second.UserId}|${second.Nick}`,
  };
  // The last two lines go in a message of their own. With twenty lines, the first message carries
  // eighteen.
  player.send(ProtoId.S2CGetHistoryChat_ID, { Msgs: lines.slice(0, -2), Shows: pastShows(player), Shouts: [spar] });
  player.send(ProtoId.S2CGetHistoryChat_ID, { Msgs: lines.slice(-2) });
}

/** The cast talks now and then, and answers a mention. */
export default feature({
  client: 's/m/newCht',
  onLogin(player) {
    player.quietly(() => {
      // Only the shortfall is added, so a history that already has twenty lines gains none. This
      // has to be done before the history is sent below.
      for (let lines = historyOf(player).length; lines < FIRST_LINES; lines++) talk(player);
    });
    tellHistory(player);
  },
  onEnter: keepTalking,
  onDomain: tellDomainTalk,
  answers: {
    C2SSendChatMsg: (player, { ChannelId, Content, AtUserId }, respond) =>
      respond({ Tag: speak(player, ChannelId, Content, AtUserId) }),
    C2SShowItem: (player, request, respond) => respond({ Tag: show(player, request) }),
    C2SCommonShout(player, shout, respond) {
      // A shout needs both a usable channel and a notice that exists in the table.
      const isAllowed = mayUse(player, shout.ChannelType) && tables.Cfg_Notice_Data[shout.NoticeId];
      const Tag = isAllowed ? TAG.done : TAG.closed;
      respond({ Tag, ...shout, ...senderFields(attrs(player)) });
    },
    C2SGetShowInfo: (player, { ShowId }, respond) => respond(detailsOf(player, ShowId) ?? { Tag: TAG.failed }),
    C2SGetFriendInfos: tellBlocked,
    C2SBlack(player, { Uid, Typ }, respond) {
      const Tag = setBlocked(player, Uid, Typ === BlockType.block);
      respond({ Tag, Typ, ...blockedUser(Uid) });
      // The block list is also the friends' blacklist, so a successful change sends the friends'
      // data again.
      if (!Tag) tellFriends(player);
    },
  },
});
