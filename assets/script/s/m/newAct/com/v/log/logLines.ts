/** The wording of the activity logs. */
import { escapeRichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { getDarkNamecolor } from '#m/uts/colors';
import { WorldStrFormat } from '#m/uts/texts';
import { inBrown, inGreen } from '#m/uts/tints';
import { RushM } from '#s/m/xinFCB/RushM';
import { LogKind } from '../../kinds';
import type { GiftLogEntry, PrizeLogEntry } from '../../logEntries';

const ORDINARY = 3;

const fullName = (world = '', nick = '') => escapeRichText(WorldStrFormat(world) + nick);

/** Empty for an item without a row. */
function inColour(itemId: number, wording: (name: string) => string): string {
  const item = Config.I.GetCfgItem(itemId);
  return item ? `<color=${getDarkNamecolor(item.Quality)}>${wording(item.Name)}</c>` : '';
}

export function huntLine(kind: LogKind, activityName: string, entry: PrizeLogEntry): string {
  const isRecharge = kind === LogKind.rechargeWheel;
  const item = inColour(entry.ItemId, (name) => ` 【${name}】${isRecharge ? `x${entry.ItemNum}` : ''}`);
  if (!item) return '';
  const actor = inGreen(kind === LogKind.hunt ? ` [${fullName(entry.World, entry.Nick)}]` : '我');
  const wheel = isRecharge ? '充值转盘' : '积分转盘';
  const place = kind === LogKind.hunt ? `${escapeRichText(activityName)}寻宝` : wheel;
  if (isRecharge || entry.ItemQuality === ORDINARY) return inBrown('恭喜') + actor + inBrown(`在${place}中获得`) + item;
  return inBrown('天降鸿福!') + actor + inBrown(`在${place}中霸气侧漏，获得极其稀有的`) + item;
}

export function rushLine({ DataId }: { DataId: number }): string {
  const slot = RushM.I.getPriceNumb(DataId);
  const item = slot && inColour(slot.ItemId, (name) => (slot.ItemNum > 1 ? `${name}x${slot.ItemNum}` : name));
  return item ? inBrown(`天降鸿福!恭喜您在抽奖中获得了${item}`) : '';
}

export const gearLine = ({ ItemId, ItemNum }: PrizeLogEntry) =>
  inBrown(`天降鸿福!恭喜您在抽奖中获得了${inColour(ItemId, (name) => ItemNum + name)}`);

export const nightLine = ({ ItemId, ItemNum }: PrizeLogEntry) =>
  inBrown(`天降鸿福!恭喜您获得了${inColour(ItemId, (name) => `${name}x${ItemNum}`)}`);

export const ownLine = ({ ItemId, ItemNum }: PrizeLogEntry) =>
  inBrown(`天赐洪福,获得了${inColour(ItemId, (name) => `[${name}x${ItemNum}]`)}真是幸运至极!`);

export function giftLine({ userIfo, ItemId, ItemCount, logType }: GiftLogEntry, relation: string): string {
  if (!userIfo) return '';
  const gift = inGreen(`${Config.I.GetCfgItemName(ItemId)}*${ItemCount}`);
  const partner = inGreen(fullName(userIfo.World, userIfo.Nick));
  const link = (text: string) => `<color=#0295e9 click="openReceivePan" param="${userIfo.UserId}"><u>${text}</u></c>`;
  if (userIfo.UserId === RoleM.I.userID) return inBrown(`你向${inGreen('自己')}赠送${gift}，${link('继续赠送')}`);
  if (logType === 0) return inBrown(`你向${partner}赠送${gift}，成为了TA的${relation}，${link('继续赠送')}`);
  return inBrown(`${partner}向你赠送${gift}，成为了你的${relation}，${link('礼尚往来')}`);
}
