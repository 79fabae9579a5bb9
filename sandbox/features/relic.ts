/** Holy marks: what they wear, how far they are awakened, and their skills. */
import { WORN } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { MARK_SKILLS } from '#s/m/newAct/shengW/ids';
import * as rules from '#s/m/newAct/shengW/rules';
import {
  feature,
  findItems,
  grant,
  type Held,
  isOpen,
  itemsOf,
  type Player,
  pay,
  raise,
  removeItems,
  type Share,
  slice,
  sumOf,
  TAG,
  tables,
  tellItems,
} from '#sandbox/services';
import { RELIC_ITEM, RELIC_PARTS, RELIC_TAG, relicId } from '#table/relic';
import { type EquipInfo, ProtoId, type Sent } from '#types/proto';

interface Mark {
  level: number;
  skills: number[];
  /** By part, from 0. */
  slots: { relic: string; strength: number }[];
}

const FuncId = FuncType.ShengH;
const PIECES = 3;

const marks = slice(() =>
  rules.marksOf(tables).map(
    (): Mark => ({
      level: 0,
      skills: MARK_SKILLS.map(() => 0),
      slots: RELIC_PARTS.map(() => ({ relic: '', strength: 0 })),
    }),
  ),
);

const markOf = (player: Player, id: number): Mark | undefined => marks(player)[id - 1];
const rowOf = ({ IId }: Held) => tables.Cfg_Item_Data[IId];
const isRelic = (item: Held) => rowOf(item)?.ObjType === FuncId;
const worthOf = (item: Held) => sumOf(rowOf(item)?.AttrId).FightValue;
const wornBy = (player: Player, { slots }: Mark) =>
  itemsOf(player).filter(({ Id, Pos }) => Pos === WORN && slots.some(({ relic }) => relic === Id));
const suitsOf = (player: Player, mark: Mark) => rules.suitsWith(tables, wornBy(player, mark));

function recordOf(player: Player, id: number, mark: Mark): Sent<EquipInfo> {
  const worn = wornBy(player, mark);
  return {
    FuncId,
    ObjId: id,
    ShengHenLv: mark.level,
    ShengHenSkill: mark.skills,
    ShengHenSuit: suitsOf(player, mark),
    EquipData: mark.slots.map(({ relic, strength }, at) => ({
      Pos: at + 1,
      SItemId: relic,
      SL: strength,
      ItemId: worn.find(({ Id }) => Id === relic)?.IId,
    })),
  };
}

function tell(player: Player, id: number): void {
  const mark = markOf(player, id);
  player.send(ProtoId.S2CEquipInfo_ID, mark ? { Info: recordOf(player, id, mark) } : { Tag: TAG.failed });
}

/** Runs a change on an awake mark, and sends what it has changed. */
function changing(player: Player, id: number, change: (mark: Mark) => number): number {
  const mark = markOf(player, id);
  const tag = mark && mark.level > 0 && isOpen(player, FuncId) ? change(mark) : TAG.closed;
  if (!tag) tell(player, id);
  return tag;
}

function put(player: Player, mark: Mark, relic: Held): void {
  const slot = mark.slots[(rowOf(relic)?.EquipPart ?? 1) - 1];
  const old = wornBy(player, mark).filter(({ Id }) => Id === slot.relic);
  for (const item of old) item.Pos = 0;
  slot.relic = Object.assign(relic, { Pos: WORN }).Id;
  tellItems(player, [...old, relic]);
}

/** For each part the best spare relic, where it beats the worn one. */
function wearBest(player: Player, mark: Mark): number {
  const spare = itemsOf(player).filter((item) => isRelic(item) && item.Pos !== WORN);
  const worn = wornBy(player, mark);
  const better = mark.slots.flatMap(({ relic }, at) => {
    const [best] = spare.filter((item) => rowOf(item)?.EquipPart === at + 1).sort((a, b) => worthOf(b) - worthOf(a));
    const now = worn.find(({ Id }) => Id === relic);
    return best && (!now || worthOf(best) > worthOf(now)) ? [best] : [];
  });
  for (const relic of better) put(player, mark, relic);
  return better.length > 0 ? TAG.done : TAG.failed;
}

/** The lowest parts first, as far as the dust goes. */
function strengthen(player: Player, mark: Mark): number {
  const worn = wornBy(player, mark);
  const caps = rules.strengthCaps(tables);
  const capOf = (relic: string) =>
    caps[(worn.map(rowOf)[worn.findIndex(({ Id }) => Id === relic)]?.Level ?? 0) - 1] ?? 0;
  let risen = 0;
  for (;;) {
    const open = mark.slots.filter(({ relic, strength }) => strength < capOf(relic));
    const [lowest] = open.toSorted((a, b) => a.strength - b.strength);
    if (!lowest) return risen > 0 ? TAG.done : TAG.atTop;
    const row = rules.strengthRow(tables, mark.slots.indexOf(lowest) + 1, lowest.strength + 1);
    const tag = row ? pay(player, row.NeedItem) : TAG.atTop;
    if (tag) return risen > 0 ? TAG.done : tag;
    lowest.strength++;
    risen++;
  }
}

function combine(player: Player, id: number, ids: string[], star: number): Held | number {
  const mark = markOf(player, id);
  const relics = itemsOf(player).filter((item) => ids.includes(item.Id) && isRelic(item));
  const rows = relics.flatMap((item) => rowOf(item) ?? []);
  const [{ EquipPart, Level, Star } = { EquipPart: 0, Level: 0, Star: 0 }] = rows;
  const worn = relics.filter(({ Pos }) => Pos === WORN);
  const isAlike = rows.every((row) => row.EquipPart === EquipPart && row.Level === Level && row.Star === Star);
  const isOwn = worn.every(({ Id }) => mark?.slots.some(({ relic }) => relic === Id));
  if (!mark?.level || relics.length < PIECES || !isAlike || !isOwn) return TAG.fewItems;
  const next = tables.Cfg_Item_Data[relicId(EquipPart, Level, Star) + RELIC_PARTS.length];
  if (next?.ObjType !== FuncId || next.Star !== star) return TAG.atTop;
  for (const relic of worn) relic.Pos = 0;
  removeItems(player, relics);
  const [made] = grant(player, `${next.Id}:1`);
  made.Star = next.Star;
  if (worn.length > 0) put(player, mark, made);
  else tellItems(player, [made]);
  tell(player, id);
  return made;
}

function shareOf(player: Player, id: number, mark: Mark): Share {
  if (mark.level === 0) return [];
  const suits = suitsOf(player, mark);
  const own = [
    tables.Cfg_Grade_ShengHen_Data[`${id}_${mark.level}`]?.AttrId,
    ...suits.map((suit) => tables.Cfg_SW_Suit_Data[suit]?.AttrId),
  ];
  return [
    sumOf(own, rules.suitTimes(tables, id, suits)),
    wornBy(player, mark).map((relic) => rowOf(relic)?.AttrId),
    mark.slots.flatMap(({ relic, strength }, at) => (relic ? rules.strengthSets(tables, at + 1, strength) : [])),
    mark.skills.map((level, at) => tables.Cfg_SW_Skill_Data[`${id}_${at + 1}_${level}`]?.AttrId),
  ];
}

/** Two marks are awake: the first in the middle of its road, the second at the top. */
function bringUp(player: Player): void {
  for (const [id, level, grade, star, strength] of [
    [1, 3, 1, 3, 18],
    [2, 10, 3, 5, 90],
  ]) {
    const mark = marks(player)[id - 1];
    mark.level = level;
    mark.skills = id === 1 ? [2, 0, 0] : [5, 5, 5];
    for (const part of RELIC_PARTS.keys()) {
      put(player, mark, grant(player, `${relicId(part + 1, grade, star)}:1`)[0]);
      mark.slots[part].strength = strength;
    }
  }
}

export default feature({
  client: 's/m/newAct/shengW',
  strength: (player) => marks(player).map((mark, at) => shareOf(player, at + 1, mark)),
  onVeteran(player) {
    grant(player, `${RELIC_ITEM.dust}:2000|${RELIC_ITEM.stone}:200|${RELIC_ITEM.scroll}:60`);
    for (const part of RELIC_PARTS.keys()) grant(player, `${relicId(part + 1, 1, 1)}:${part < 2 ? 4 : 1}`);
  },
  visits: [{ title: 'Relics: one mark on its road, one at its top', query: { veteran: 1, relics: 1 } }],
  onVisit(player, { relics }) {
    if (relics && !marks(player)[0].level) player.quietly(() => bringUp(player));
  },
  onLogin: (player) =>
    player.send(ProtoId.S2CGetAllShengHen_ID, {
      ShengHen: marks(player).map((mark, at) => recordOf(player, at + 1, mark)),
    }),
  equipment: {
    [FuncId]: {
      tell(player, id) {
        for (const at of marks(player).keys()) if (!id || id === at + 1) tell(player, at + 1);
      },
      wear: (player, id, part, instanceId) =>
        changing(player, id, (mark) => {
          if (!part) return wearBest(player, mark);
          const [relic] = findItems(player, [instanceId ?? '']) ?? [];
          if (!relic || rowOf(relic)?.EquipPart !== part || !isRelic(relic)) return TAG.failed;
          put(player, mark, relic);
          return TAG.done;
        }),
      combine: (player, { ObjId, Id1, Id2, Id3, Star }) => combine(player, ObjId, [Id1, Id2, Id3], Star),
    },
  },
  answers: {
    C2SGetAllShengHen: (player, _, respond) =>
      respond({
        ShengHen: marks(player).map((mark, at) => recordOf(player, at + 1, mark)),
      }),
    C2SShengHenData: (player, { Id }) => tell(player, Id),
    C2SShengHenLevelUp(player, { Id }, respond) {
      const mark = markOf(player, Id);
      const sum = mark?.slots.reduce((total, { relic, strength }) => total + (relic ? strength : 0), 0) ?? 0;
      const Tag =
        mark && isOpen(player, FuncId)
          ? raise(player, mark, 'level', {
              step: (level) => tables.Cfg_Grade_ShengHen_Data[`${Id}_${level + 1}`],
              refusal: ({ LevelLimit }) => (sum < LevelLimit ? RELIC_TAG.lowStrength : TAG.done),
              cost: ({ NeedItem }) => NeedItem,
            })
          : TAG.closed;
      if (!Tag) tell(player, Id);
      respond({ Tag });
    },
    C2SOneKeyEquipStrengthS(player, { ObjId }, respond) {
      const Tag = changing(player, ObjId, (mark) => strengthen(player, mark));
      respond({ Tag, FuncId, ObjId });
    },
    C2SShengHenSkillUp(player, { ShengHenId, SkillPos }, respond) {
      const skill = (level: number) => tables.Cfg_SW_Skill_Data[`${ShengHenId}_${SkillPos}_${level}`];
      const Tag = changing(player, ShengHenId, (mark) =>
        raise(player, mark.skills, SkillPos - 1, {
          step: (level) => skill(level + 1),
          refusal: ({ Unlock }) => (mark.level < Unlock ? TAG.failed : TAG.done),
          cost: ({ NeedItem }) => NeedItem,
        }),
      );
      respond({ Tag, SkillPos });
    },
    C2SShengWuSmelt(player, { Id }, respond) {
      const relics = findItems(player, Id)?.filter(isRelic) ?? [];
      const Tag = relics.length > 0 && relics.length === new Set(Id).size ? TAG.done : TAG.failed;
      if (!Tag) {
        const gains = Object.entries(rules.smelted(tables, relics)).map(([id, N = 0]) => ({ IId: Number(id), N }));
        removeItems(player, relics);
        grant(player, gains);
      }
      respond({ Tag });
    },
  },
});
