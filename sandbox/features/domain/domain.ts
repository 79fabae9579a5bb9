/** The divine domain's season: its dates, the way in and out, and what is the player's own there. */
import { DOMAIN_ITEM, DOMAIN_TAG } from '#s/m/newAct/shenYu/ids';
import { serverAge } from '#sandbox/features/login';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import {
  activity,
  attrs,
  feature,
  grant,
  isFighting,
  type Player,
  pay,
  secondsOf,
  setAttrs,
  TAG,
  tables,
  whereIs,
} from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { countDeed, Deed } from './deeds';
import { collectedAt, tellOutput } from './income';
import { landOf, ownAltars } from './land';
import {
  addPoints,
  buffsOf,
  hasBuff,
  member,
  noteGain,
  ownCamp,
  takesItem,
  tellBag,
  tellPoints,
  useItem,
  visited,
} from './member';
import { grantAloud } from './rewards';
import { letPeoplePlay } from './rivals';
import {
  datesOf,
  dungeonOf,
  hasTakenPart,
  isFought,
  isSeasonOpen,
  joinSeason,
  mayEnter,
  season,
  seasonClaims,
  stageOf,
  termOf,
} from './season';

const DOMAIN_MAP = 3002;
const HORN_ITEM = DOMAIN_ITEM.horn;

const setting = (name: string) => tables.Cfg_ShenyuCfg_Data[name]?.CfgValue;

function tellSeason(player: Player): void {
  if (!mayEnter(player)) return;
  player.send(ProtoId.S2CShenYuTigs_ID, { Term: termOf(player), Tigs: member(player).marks });
  player.send(ProtoId.S2CSZInfo_ID, datesOf(player));
}

function enter(player: Player): void {
  const own = member(player);
  const hindrance = !own.isInside && isFighting(player) ? TAG.fighting : TAG.done;
  const Tag = isSeasonOpen(player) ? hindrance : DOMAIN_TAG.closed;
  if (Tag) {
    player.send(ProtoId.S2CEnterShenYu_ID, { Tag });
    return;
  }
  const land = landOf(player);
  const Term = termOf(player);
  const isBack = own.isInside;
  own.isInside = true;
  player.send(ProtoId.S2CEnterShenYu_ID, {
    Timestamp: secondsOf(player),
    State: stageOf(player),
    ZoneState: dungeonOf(player),
    Camp: ownCamp(player),
    Term,
    WorldLevel: serverAge(player).WorldLevel.WorldLevelOfToday,
    GuideState: own.guides,
    Block: land.at,
    Time: collectedAt(player),
    BuildingNumber: ownAltars(player).length,
    FirstReward: own.hasChest ? Term : 0,
    Season: Term,
  });
  player.followReply();
  player.send(ProtoId.J2CSZShenWei_ID, { ShenWei: own.position });
  tellPoints(player);
  tellBag(player);
  player.send(ProtoId.J2CSZBuffs_ID, { Buffs: buffsOf(player), All: true });
  player.send(ProtoId.J2CSZReports_ID, { Reports: own.reports });
  tellOutput(player);
  for (const { onDomain } of player.world.features) onDomain?.(player);
  if (whereIs(player).mapId !== DOMAIN_MAP) enterScene(player, DOMAIN_MAP);
  if (!isBack) countDeed(player, Deed.entry);
  letPeoplePlay(player);
}

function leave(player: Player): void {
  member(player).isInside = false;
  player.send(ProtoId.S2CLeaveShenYu_ID, {});
  if (whereIs(player).mapId === DOMAIN_MAP) leaveScene(player);
}

function buyPoints(player: Player, type: number): number {
  const term = (name: string) => Number(setting(`Buy${name}${type}`)) || 0;
  const name = type === 1 ? 'ShenYuGodActionBuy_Type1' : 'ShenYuGodActionBuy_Type2';
  const bought = attrs(player)[name];
  if (bought >= term('Times')) return DOMAIN_TAG.noPurchases;
  if (!isFought(player)) return DOMAIN_TAG.truce;
  const tag = pay(player, { IId: term('Coin'), N: term('Price') });
  if (tag) return tag;
  setAttrs(player, { [name]: bought + 1 });
  addPoints(player, term('Points'));
  player.send(ProtoId.S2CBagChange_ID, { Currencies: [{ IId: DOMAIN_ITEM.points, N: 1 }] });
  return TAG.done;
}

/** It is for members of a sect. Empty for who has had it. */
function takeChest(player: Player): string {
  const own = member(player);
  if (own.hasChest || !attrs(player).SectJob) return '';
  own.hasChest = true;
  return String(setting('ShenYuFirstReward'));
}

function claimChest(player: Player): number {
  if (member(player).hasChest) return TAG.taken;
  const goods = takeChest(player);
  if (!goods) return TAG.failed;
  grantAloud(player, goods);
  return TAG.done;
}

const lobbyEntry = (ActId: number, Name: string) =>
  activity({ ActId, Type: 450, Name, area: 2, Order: 1, when: (player) => mayEnter(player) });

export default feature({
  client: 's/m/newAct/shenYu',
  timetables: [season],
  claims: [seasonClaims],
  activities: [lobbyEntry(450, '神域'), lobbyEntry(451, '神域狂欢')],
  visits: [
    { title: 'Divine domain: the first visit', query: { veteran: 1, domain: 'new' } },
    { title: 'Divine domain: its server falls silent', query: { veteran: 1, domain: 'silent' } },
  ],
  // Silence is noticed once a beat was answered.
  admits: (player, request) =>
    request !== 'C2JSZHeart' || !visited(player).isSilent || player.received(ProtoId.C2JSZHeart_ID).length === 1,
  // Before the other keys are read, which may make the season's state.
  step: 'first',
  onVisit(player, { domain, heralds }) {
    visited(player).isQuiet = heralds === '0';
    if (domain) Object.assign(visited(player), { isNew: domain === 'new', isSilent: domain === 'silent' });
  },
  onLogin: tellSeason,
  onOpened: (player) => player.isOnline && tellSeason(player),
  onNewDay: (player) => setAttrs(player, { ShenYuGodActionBuy_Type1: 0, ShenYuGodActionBuy_Type2: 0 }),
  onEnter(player) {
    if (member(player).isInside) enter(player);
    else if (whereIs(player).mapId === DOMAIN_MAP) leave(player);
  },
  onEarned(player, gains) {
    for (const gain of gains) noteGain(player, gain);
    const merit = gains.find(({ IId }) => IId === DOMAIN_ITEM.merit)?.N;
    if (merit) setAttrs(player, { Shenyu_Military: attrs(player).Shenyu_Military + merit });
  },
  // Merit is a number of the season in which it was earned.
  takes: (player, gain) => gain.IId === DOMAIN_ITEM.merit || takesItem(player, gain),
  onVeteran: (player) =>
    grant(player, [
      ...[DOMAIN_ITEM.smallOrder, DOMAIN_ITEM.greatOrder].map((IId) => ({ IId, N: 20 })),
      ...[DOMAIN_ITEM.tirelessness, HORN_ITEM, DOMAIN_ITEM.swiftness, DOMAIN_ITEM.thrift].map((IId) => ({ IId, N: 3 })),
    ]),
  // A scene that was asked for on the way into the domain calls the player out again.
  onMap(player, { MapId }) {
    if (MapId !== DOMAIN_MAP && member(player).isInside) leave(player);
  },
  onDomainDeed: joinSeason,
  seasonPrizes: (player) => (hasTakenPart(player) ? takeChest(player) : ''),
  onSeason(player, now, before) {
    if (now.round !== before.round) setAttrs(player, { Shenyu_Military: 0 });
    if (!mayEnter(player)) return;
    // A new season has new dates; all else is a matter of those inside.
    if (now.phase === 'preparation') tellSeason(player);
    const state = { SzState: stageOf(player), ZoneState: dungeonOf(player) };
    if (member(player).isInside) player.send(ProtoId.J2CSZState_ID, state);
  },
  answers: {
    C2SEnterShenYu: enter,
    C2SLeaveShenYu: leave,
    C2SShenYuData: (player, _, respond) =>
      respond({
        State: stageOf(player),
        ZoneState: dungeonOf(player),
        Camp: ownCamp(player),
      }),
    C2SShenYuSaveTigs(player, { Tigs, Clear }) {
      member(player).marks = Clear ? [0] : Tigs;
    },
    C2SShenYuGuide(player, { GuideTag }) {
      const { guides } = member(player);
      if (!guides.includes(GuideTag)) guides.push(GuideTag);
    },
    C2JSZHeart: (player, _, respond) => respond({ Timestamp: secondsOf(player) }),
    C2JSZLogin: (player, _, respond) => respond({ Timestamp: secondsOf(player) }),
    C2SShenYuGodAction: (player, { Type }, respond) => respond({ Tag: buyPoints(player, Type) }),
    C2SShenYuFirstJoinAward: (player, _, respond) => respond({ Tag: claimChest(player) }),
    C2JSZExchange: (player, request, respond) => respond({ ...useItem(player, request), Count: request.Count }),
    C2JSZHornBuffReduction: (player, _, respond) =>
      respond({
        Value: hasBuff(player, 1701) ? (tables.Cfg_GodBuff_Data[1701]?.Param1 ?? 0) : 0,
      }),
    C2JSZReadReport(player, { ReportIds }) {
      for (const report of member(player).reports) if (ReportIds.includes(report.ReportId)) report.IsRead = 1;
    },
    C2JSZDeleteReport(player, { ReportIds }) {
      const own = member(player);
      own.reports = own.reports.filter(({ ReportId }) => !ReportIds.includes(ReportId));
    },
  },
});
