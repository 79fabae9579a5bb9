import type { Keyed } from '#m/cfg/Config';
import { FUNID } from '#m/mgr/Link';
import { str2Array } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { gAllStar } from '#s/m/hero/rules';
import { CODEX_REPORT, SHSJT_TYPE } from '#s/m/shsjt/ids';
import { dragon, hasDragon } from '#sandbox/features/dragon/dragons';
import { fairies } from '#sandbox/features/fairy/fairies';
import { ownedSkin } from '#sandbox/features/growth/ownedSkins';
import { heroOf } from '#sandbox/features/hero/heroes';
import { petsOf } from '#sandbox/features/pet/pets';
import { aliens } from '#sandbox/features/rahi/beasts';
import { feature, grantOrMail, isOpen, type Player, type Share, slice, sumOf, TAG, tables } from '#sandbox/services';
import { CODEX_POINTS, CODEX_TAG, ENTRIES } from '#table/codex';
import { type PhotoInfo, ProtoId } from '#types/proto';
import { kidsOf } from './fayBoy';

export const codex = slice(() => ({
  records: new Map<number, PhotoInfo>(),
  /** By entry: the most growth that has been paid in points, so that undoing and redoing it earns nothing. */
  paid: new Map<number, number>(),
  /** Nothing is pushed before the client has asked for all. */
  isAsked: false,
}));

const beyondFirst = (level?: number) => (level === undefined ? undefined : Math.max(level - 1, 0));

/** The steps that a companion has grown; nothing while it is not owned. */
const GROWTH: Keyed<(player: Player, id: number) => number | undefined> = {
  [SHSJT_TYPE.Pet](player, id) {
    const owned = petsOf(player).filter(({ IId }) => IId === id);
    return owned.length ? Math.max(...owned.map(({ Awaken }) => Awaken)) : undefined;
  },
  [SHSJT_TYPE.Fairy]: (player, id) => beyondFirst(fairies(player).owned.get(id)?.S),
  [SHSJT_TYPE.WarriorSkin]: (player, id) => beyondFirst(ownedSkin(player, id)?.L),
  [SHSJT_TYPE.Hero](player, id) {
    const hero = heroOf(player, id);
    const first = tables.Cfg_Hero[id];
    return hero && first && gAllStar(hero.Quality, hero.Star) - gAllStar(first.Quality, 1);
  },
  [SHSJT_TYPE.FairyBoy]: (player, id) => beyondFirst(kidsOf(player).get(id)?.S),
  [SHSJT_TYPE.Dragon]: (player) => (hasDragon(player) ? dragon(player).record.Star : undefined),
  [SHSJT_TYPE.Beast]: (player, id) => beyondFirst(aliens(player).get(id)?.Lev),
};

const stepOf = (entryId: number, level: number) => tables.Cfg_ImgViewUpgrade[entryId]?.[level];

function push(player: Player, PhotoInfo: PhotoInfo): void {
  if (codex(player).isAsked) player.send(ProtoId.S2CSHSJTDataOneGet_ID, { PhotoInfo });
}

function followGrowth(player: Player): void {
  const { records, paid } = codex(player);
  for (const { Id, Type, PartnerId = 0 } of ENTRIES) {
    const grown = GROWTH[Type]?.(player, PartnerId);
    const before = paid.get(Id);
    if (grown === undefined || grown <= (before ?? -1)) continue;
    const record = records.get(Id) ?? { Id, Active: 0, Lev: 0, CurPoint: 0, RewardLev: 0 };
    record.CurPoint += CODEX_POINTS * (grown - (before ?? 0));
    records.set(Id, record);
    paid.set(Id, grown);
    push(player, record);
  }
}

function change(player: Player, entryId: number, rule: (record: PhotoInfo) => number): { Tag: number } {
  const record = codex(player).records.get(entryId);
  const chapter = ENTRIES.find(({ Id }) => Id === entryId)?.ViewSubId;
  const needed = tables.Cfg_ImgViewSub.find(({ Id }) => Id === chapter)?.FuncID;
  if (!record || !needed) return { Tag: CODEX_TAG.notOwned };
  const Tag = isOpen(player, needed) ? rule(record) : TAG.closed;
  if (!Tag) push(player, record);
  return { Tag };
}

function levelUp(record: PhotoInfo): number {
  const step = stepOf(record.Id, record.Lev + 1);
  if (!step) return TAG.atTop;
  if (record.CurPoint < step.NeedCount) return CODEX_TAG.fewPoints;
  record.Active = 1;
  record.Lev = step.Level;
  record.CurPoint = record.CurPoint - step.NeedCount;
  return TAG.done;
}

function claim(player: Player, record: PhotoInfo): number {
  const rewards: string[] = [];
  while (record.RewardLev < record.Lev) rewards.push(stepOf(record.Id, ++record.RewardLev)?.Rewards ?? '');
  if (rewards.length === 0) return CODEX_TAG.noRewards;
  grantOrMail(player, rewards);
  return TAG.done;
}

function shareOf({ Id, Lev }: PhotoInfo): Share {
  const step = stepOf(Id, Lev);
  return step && sumOf(step.AttrId, 1 + (str2Array(step.PerAttr)[0]?.b ?? 0) / WHOLE);
}

/** The codex: entries follow the companions that the player owns and raises. */
export default feature({
  client: 's/m/shsjt',
  strength: (player) => [...codex(player).records.values()].map(shareOf),
  onVisit(player, { collector }) {
    const { records } = codex(player);
    const { Id } = ENTRIES.filter(({ Type }) => Type === SHSJT_TYPE.Fairy)[0];
    if (collector && !records.get(Id)?.Active)
      records.set(Id, { Id, Active: 1, Lev: 2, CurPoint: CODEX_POINTS, RewardLev: 0 });
  },
  afterChange: (player) => isOpen(player, FUNID.SHSJT) && followGrowth(player),
  onLeave(player) {
    codex(player).isAsked = false;
  },
  attrReports: {
    [CODEX_REPORT]: (player, asked) =>
      ENTRIES.flatMap(({ Id, ViewSubId }) => {
        const Key = [CODEX_REPORT, String(ViewSubId), String(Id)];
        const record = codex(player).records.get(Id);
        return record?.Active && asked.every((part, at) => part === Key[at]) ? { Key, share: shareOf(record) } : [];
      }),
  },
  answers: {
    C2SSHSJTDataAllGet(player, _, respond) {
      codex(player).isAsked = true;
      respond({ PhotoInfo: [...codex(player).records.values()] });
    },
    C2SSHSJTActive: (player, { Id }, respond) =>
      respond(change(player, Id, (record) => (record.Active ? TAG.taken : levelUp(record)))),
    C2SSHSJTLev: (player, { Id }, respond) =>
      respond(change(player, Id, (record) => (record.Active ? levelUp(record) : TAG.failed))),
    C2SSHSJTRewardLev: (player, { Id }, respond) => respond(change(player, Id, (record) => claim(player, record))),
  },
});
