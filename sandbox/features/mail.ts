/*
 * Keeps a player's letters, and the goods in them until they are claimed. Features post a letter
 * directly or through grantOrMail, which uses one when the bag is full; the client lists, reads,
 * claims and deletes letters by type. A letter waits while it has goods and IsReceive is 0, and
 * this decides what claim hands over and what may be deleted. Filtered lists hold the same letter
 * objects as the box, so a change to one shows in both.
 */
import { dateFormat } from '#m/uts/calendar';
import { WORN } from '#s/m/bag/itemKinds';
import { SOUL_BAG_FULL, SOUL_BAG_SIZE } from '#s/m/dragon/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { MailFn, SYSTEM_MAIL } from '#s/m/mail/ids';
import { capacityOf } from '#s/m/newAct/shengW/rules';
import { feature, type Player, slice } from '#sandbox/feature';
import { type Amount, amountsOf, type Goods } from '#sandbox/services/amounts';
import { secondsOf } from '#sandbox/services/days';
import { tables } from '#sandbox/services/tables';
import { TAG } from '#sandbox/services/tags';
import { type MailData, ProtoId } from '#types/proto';
import { grant, handOver, isBagFull, itemsOf, noteEarned } from './bag';
import { isInGame } from './role';

export interface Letter {
  title: string;
  text: string;
  goods?: Goods;
  /** 0 when absent. */
  type?: number;
  /** Seconds since it came. */
  age?: number;
}

type Stored = { IId: number; Pos?: number };
type Mail = Omit<MailData, 'AttachData' | 'AttachInfo'> & { AttachData: Amount[] };

/** The type of a letter from which the client leads to the smelter. */
const NO_ROOM = 501;
/** The type of a letter that asks the player to decompose relics. */
const RELIC_BAG_FULL = 58703;
const ALL = 0;

const box = slice(() => ({ mails: [] as Mail[], lastId: 0 }));

const waits = (mail: Mail) => mail.AttachData.length > 0 && !mail.IsReceive;

/** The goods in letters that nobody has taken. */
export const waitingInMail = (player: Player): Goods =>
  box(player)
    .mails.filter(waits)
    .map(({ AttachData }) => AttachData);

function chosen(player: Player, id: number, type: number): Mail[] {
  return box(player).mails.filter(({ MailId, MailType }) => MailType === type && (id === ALL || MailId === id));
}

function sendList(player: Player, MailType: number): void {
  player.send(ProtoId.S2CMailList_ID, { MailType, Mails: chosen(player, ALL, MailType) });
}

export function postMail(player: Player, { title, text, goods, type: MailType = 0, age = 0 }: Letter): void {
  // Noted at posting, whether or not the letter is ever claimed.
  noteEarned(player, goods);
  // Newest first. Ids start at 1 and are not used again after a deletion, which keeps 0 free for
  // ALL.
  box(player).mails.unshift({
    MailId: ++box(player).lastId,
    MailType,
    Title: title,
    Content: text,
    ReceiveTime: dateFormat(secondsOf(player) - age, 'Y-m-d H:i'),
    IsRead: 0,
    IsReceive: 0,
    AttachData: amountsOf(goods),
  });
  // For a player outside the game the letter is stored all the same; only the messages are left
  // out.
  if (!isInGame(player)) return;
  player.send(ProtoId.S2CNewMail_ID, { MailType });
  sendList(player, MailType);
}

/** Into the bag; by mail if that has no room. */
export function grantOrMail(player: Player, goods: Goods): void {
  if (!isBagFull(player, goods)) grant(player, goods);
  else postMail(player, { title: '背包已满', text: '背包空间不足，奖励已通过邮件送达，请整理背包后领取。', goods });
}

/** Items with a bag of their own, and the refusal when that is full. */
const SIDE_BAGS = [
  { tag: SOUL_BAG_FULL, size: SOUL_BAG_SIZE, holds: ({ IId }: Stored) => IId in tables.Cfg_SL_Soul_Data },
  {
    tag: RELIC_BAG_FULL,
    size: capacityOf(tables),
    // A worn relic takes no room in the relic bag.
    holds: ({ IId, Pos }: Stored) => Pos !== WORN && tables.Cfg_Item_Data[IId]?.ObjType === FuncType.ShengH,
  },
];

/**
 * A side bag matters only if the letter holds an item for it, and it is full once the player has
 * `size` such items. The soul bag is looked at first.
 */
const fullBagFor = (player: Player, mail: Mail) =>
  SIDE_BAGS.find(({ size, holds }) => mail.AttachData.some(holds) && itemsOf(player).filter(holds).length >= size);

/** A mail that finds no room stays, and does not hold up the others. */
function claim(player: Player, mails: Mail[]): number {
  // With nothing waiting, a letter claimed earlier gives TAG.taken; letters without goods, or no
  // letters at all, give TAG.failed.
  if (!mails.some(waits)) return mails.some(({ IsReceive }) => IsReceive) ? TAG.taken : TAG.failed;
  for (const mail of mails.filter(waits)) {
    // Asked anew for each letter, as the ones before it may have used up the room.
    if (isBagFull(player, mail.AttachData) || fullBagFor(player, mail)) continue;
    // Marked before the goods go out, so whatever looks at the mailbox during handOver no longer
    // counts them as waiting.
    mail.IsRead = 1;
    mail.IsReceive = 1;
    handOver(player, mail.AttachData);
  }
  const left = mails.filter(waits);
  if (left.length === 0) return TAG.done;
  const full = left.map((mail) => fullBagFor(player, mail));
  // One tag speaks for all that is left, even if other letters were claimed. Two letters stopped
  // by the relic bag give RELIC_BAG_FULL; one of them beside a letter that only the main bag stops
  // gives NO_ROOM.
  return full.every((bag) => bag && bag === full[0]) ? (full[0]?.tag ?? NO_ROOM) : NO_ROOM;
}

/** The mailbox, to which any feature can post. */
export default feature({
  client: 's/m/mail',
  hosted: {
    [MailFn.mail](player) {
      const waiting = chosen(player, ALL, SYSTEM_MAIL).filter(waits);
      claim(player, waiting);
      sendList(player, SYSTEM_MAIL);
      // claim has changed these very letters, so the ones that no longer wait are those just
      // taken.
      return waiting.filter((mail) => !waits(mail)).map(({ AttachData }) => AttachData);
    },
  },
  answers: {
    C2SMailList: (player, { MailType }) => sendList(player, MailType),
    C2SReadMail(player, { MailId, MailType }, respond) {
      const mails = chosen(player, MailId, MailType);
      for (const mail of mails) mail.IsRead = 1;
      respond({ MailId, Tag: mails.length ? TAG.done : TAG.failed });
    },
    C2SGetMailAttach(player, { MailId, MailType }, respond) {
      respond({ MailId, Tag: claim(player, chosen(player, MailId, MailType)) });
      sendList(player, MailType);
    },
    C2SDelMail(player, { MailId, MailType }, respond) {
      // Letters with waiting goods stay in any case. Deleting ALL spares unread ones too, while a
      // letter named by its id goes even unread.
      const gone = chosen(player, MailId, MailType).filter((mail) => !waits(mail) && (mail.IsRead || MailId !== ALL));
      box(player).mails = box(player).mails.filter((mail) => !gone.includes(mail));
      respond({ MailId, Tag: gone.length ? TAG.done : TAG.failed });
      sendList(player, MailType);
    },
  },
});
