/** The words of notices, shouts and shown things. Whatever comes from a player or a parameter is made plain. */

import { escapeRichText, parseRichText, type Span } from '#engine';
import { Config } from '#m/cfg/Config';
import { getNamecolor } from '#m/uts/colors';
import { getDarkRainBowStr, getRainBowStr } from '#m/uts/rainbow';
import { strClp, stringOutput, WorldStrFormat } from '#m/uts/texts';
import { ItemType } from '#s/m/bag/itemKinds';
import { getGridTypeName } from '#s/m/newAct/shenYu/gridTypes';
import { GridType } from '#s/m/newAct/shenYu/main/mapTiles';
import type { S2CNotice, S2CReportCommonShout, S2CReportShowItem } from '#types/proto';
import { ChatLinkFn } from './ids';
import { CCType, type ChtRec, CMType, channelOf, ShowType } from './kinds';

const LINK_COLOR = '#c0eefb';
const RAINBOW = 7;
/** "5,x,y,stage,grid/camp/name,dungeon"; a bar follows each digit of x, y and grid. */
const SHARE = /^5,([\d|]+),([\d|]+),(\d+),([\d|]+)\/(\d*)\/([^,]*),([01])$/;

export const isShareText = (text: string) => SHARE.test(text);

const inQuality = (name = '', quality = 0) => stringOutput(name, getNamecolor(quality));
const idOnly = (text: string) => text.replace(/[^\w-]/g, '');

/** "{0}" takes from the list named '', "{U0}" from the list "U". */
function fill(noticeId: number, lists: Partial<Record<string, readonly (string | number)[]>>): string {
  const template = Config.I.Cfg_Notice_Data[noticeId]?.Msg ?? '';
  return template.replace(/\{([A-Za-z]*)(\d+)\}/g, (_, list, index) => String(lists[list]?.[index] ?? ''));
}

function petName(speciesId: number, quality?: number): string {
  const species = Config.I.GetPetInfoById(speciesId);
  return inQuality(species?.Name, quality ?? species?.Quality);
}

/** A row's `Msg` may hold {0} for a text, {U0} a player, {I0} an item, {Pet0}, {PetInfo0}, {Skill0}, {Stage0}, {L0}. */
export function noticeText(data: S2CNotice): { data: S2CNotice; msg: string } {
  const items = data.I.map(({ ItemId, ItemNum }) => {
    const { Name = '', Quality = 0 } = Config.I.Cfg_Item_Data[ItemId] ?? {};
    return inQuality(ItemNum > 1 ? `${Name}×${ItemNum}` : Name, Quality);
  });
  const msg = fill(data.Id, {
    '': data.P.map(escapeRichText),
    U: data.U.map(({ World, Nick }) => escapeRichText(WorldStrFormat(World) + Nick)),
    I: items,
    Pet: data.Pet.map((id) => petName(id)),
    PetInfo: data.PetInfo.map(({ IId, Q }) => petName(IId, Q)),
    Skill: data.Skill.map((id) => Config.I.getSkillInfoById(id)?.SkillName ?? ''),
    Stage: data.Stage,
    L: data.LinkParam.map(idOnly),
  });
  return { data, msg };
}

/** {A0}, {B0} and {R0} are the fields of its two parameters and of its report key. */
export function shoutText(data: S2CReportCommonShout): { data: S2CReportCommonShout; msg: string } {
  const [A, B] = [data.Param1, data.Param2].map((text) => text.split('|').map(escapeRichText));
  return { data, msg: fill(data.NoticeId, { A, B, R: data.ReportId.split('|').map(idOnly) }) };
}

interface Shown {
  code: number;
  lead: string;
  name: string;
  color: string;
}

function named(name = '', quality = 0, isRainbow = quality >= RAINBOW) {
  return isRainbow ? { name: getRainBowStr(name), color: LINK_COLOR } : { name, color: getNamecolor(quality) };
}

const SHOWN: Partial<Record<number, (shown: S2CReportShowItem) => Shown>> = {
  [ShowType.pet]({ Param1, PetQ, PetAwaken }) {
    const name = Config.I.GetPetInfoById(Param1)?.Name;
    return {
      code: ChatLinkFn.pet,
      lead: '展示了宠物',
      ...named(name, PetQ + Number(PetAwaken > 0), PetQ === RAINBOW && !PetAwaken),
    };
  },
  [ShowType.item]({ Param1 }) {
    const item = Config.I.Cfg_Item_Data[Param1];
    return { code: ChatLinkFn.item, lead: '展示了', ...named(item?.Name, item?.Quality) };
  },
  [ShowType.equipment]({ Param1, Param3 }) {
    const { Name = '', Quality = 0, Type = 0 } = Config.I.Cfg_Item_Data[Param1] ?? {};
    const gear = Param3 ? '宠物装备' : '装备';
    const plain = Type === ItemType.Equipment && Param3 ? Param3.replace(/<[^>]*>|[<>&'"|]/g, '') : Name;
    const name = Quality === RAINBOW ? getDarkRainBowStr(plain) : plain;
    return {
      code: ChatLinkFn.equipment,
      lead: `展示了${Type === ItemType.Equipment ? gear : '道具'}`,
      name,
      color: getNamecolor(Quality),
    };
  },
  [ShowType.medal]: ({ Param1 }) => ({
    code: ChatLinkFn.medal,
    lead: '展示了勋章',
    name: Config.I.Cfg_Medal[Param1]?.Name ?? '',
    color: LINK_COLOR,
  }),
  [ShowType.title]({ Param1 }) {
    const title = Config.I.Cfg_SkinTitle[Param1];
    return { code: ChatLinkFn.title, lead: '展示了称号', ...named(title?.Name, title?.Quality) };
  },
};

function placeName(grid: number): string {
  if (grid === GridType.SearchBoss) return '【神域任务】BOSS位置';
  return grid === GridType.SearchSoulWell ? '【阵营任务】灵魂井位置' : getGridTypeName(grid);
}

function placeText(share: string, color: string): string {
  const fields = SHARE.exec(share)?.slice(1) ?? [];
  const [x, y, stage, grid, camp, , dungeon] = [0, 1, 2, 3, 4, 5, 6].map(
    (at) => Number(fields[at]?.replaceAll('|', '')) || 0,
  );
  const target = escapeRichText(fields[5] ?? '');
  const place = placeName(grid);
  const link = `<color=${LINK_COLOR}  click='|${ChatLinkFn.place},${x},${y},${stage},${grid}/${camp}/,${dungeon}|'>【<u>点击前往</u>】</c>`;
  if (place !== '龙脉') return stringOutput(`分享了${place}(${x},${y})`, color) + link;
  return (
    (target ? `快来龙脉集火${stringOutput(target, '#FA72F8')}` : stringOutput('快来龙脉助我一臂之力吧', color)) + link
  );
}

export function shownText(data: S2CReportShowItem, leadColor = '#ffffff'): { data: S2CReportShowItem; msg_: string } {
  const { UserId, Type, Param1, Param2, ShowId } = data;
  if (Type === ShowType.place) return { data, msg_: placeText(Param2, leadColor) };
  const shown = SHOWN[Type]?.(data);
  if (!shown) return { data, msg_: '' };
  const target = [shown.code, UserId, Type, Param1, idOnly(Param2), ...(Type === ShowType.item ? [] : [ShowId])];
  const link = `<color=${shown.color} click='|${target.join(',')}|' ><u>${shown.name}</u></c>`;
  return { data, msg_: stringOutput(shown.lead, leadColor) + link };
}

/** Who has said what, and where. `text` is rich text; a notice has no sender. */
export function contentOf({ Ndata: { Talk_Msg: talk, Show_Msg: show, Shout_Msg: shout, Notice_Msg: notice } }: ChtRec) {
  if (talk) return { channel: talk.ChannelId, world: talk.World, nick: talk.SenderNick, text: talk.Content };
  if (show) return { channel: show.ChannelType, world: show.World, nick: show.Nick, text: shownText(show).msg_ };
  if (shout)
    return { channel: shout.ChannelType, world: shout.World, nick: shout.SenderNick, text: shoutText(shout).msg };
  return { channel: CCType.CCT_Sys, world: '', nick: '', text: notice ? noticeText(notice).msg : '' };
}

const spansOf = (record: ChtRec): Span[] =>
  record.Type_CM === CMType.CFT_Emo ? [{ text: '[表情]', style: {} }] : parseRichText(contentOf(record).text);

/** A record without markup. */
export function plainLine(record: ChtRec): { nick: string; text: string } {
  const { world, nick } = contentOf(record);
  const words = spansOf(record).map(({ text }) => text);
  return { nick: WorldStrFormat(world) + nick, text: words.join('').replace(/\s/g, ' ') };
}

function inStyle(words: string, { color, rainbow }: Span['style']): string {
  if (rainbow) return getRainBowStr(words);
  return color ? stringOutput(escapeRichText(words), color) : escapeRichText(words);
}

/**
 * A record for the lobby's strip, in its own colours, and cut to about that width. World chat and notices have no tag.
 * "展示了…" goes on from the name; whatever else somebody says stands behind a colon.
 */
export function stripLine(record: ChtRec, width: number, namesShouter = true): { tag: string; text: string } {
  const { Show_Msg: show, Shout_Msg: shout } = record.Ndata;
  const { nick: sender, text } = plainLine(record);
  const nick = shout && !namesShouter ? '' : sender;
  const colon = show && show.Type !== ShowType.place ? '' : ':';
  const kept = strClp(text, width - 2 * nick.length);
  let at = 0;
  const words = spansOf(record).map((span) => {
    const from = at;
    at += span.text.length;
    return inStyle(kept.slice(from, at), span.style);
  });
  return {
    tag: record.Ndata.Notice_Msg ? '' : (channelOf(contentOf(record).channel)?.tag ?? ''),
    text: (nick && stringOutput(escapeRichText(nick) + colon, '#e8d9c3')) + words.join(''),
  };
}
