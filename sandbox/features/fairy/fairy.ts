import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { AttrType } from '#m/mgr/PlyArT';
import { AWAKE_POSITIONS, FairyCounter, MERGE_POSITIONS, POSITIONS } from '#s/m/fairy/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { lineWorth } from '#sandbox/features/growth/lineWorth';
import {
  attrs,
  count,
  countOf,
  feature,
  grant,
  isOpen,
  type Player,
  pay,
  raise,
  setAttrs,
  sumOf,
  TAG,
  tables,
  userData,
} from '#sandbox/services';
import { Cfg_PetA, FAIRY_ITEM, FAIRY_LINES, FAIRY_TAG, FRAGMENTS } from '#table/fairy';
import { type C2SPetALevelUp, type C2SPetAMergeUp, ProtoId } from '#types/proto';
import {
  awakeQualityOf,
  fairies,
  fairySkills,
  fighterOf,
  formInReach,
  formOf,
  giveFairy,
  isPlaced,
  MERGED,
  recordsOf,
  rowOf,
  shareOf,
  takeAsFragments,
} from './fairies';
import { FAIRY_CLASSES, fairyStrength } from './fighter';
import { gearShare } from './gear';

/** The fight value of the best fairies on the server. */
const TOP_VALUE = 90_000;
const VETERAN = { owned: 6, level: 10, dew: 5000, fragments: 50 };

const everyShare = (player: Player) => recordsOf(player).map((record) => shareOf(player, record));
const sendList = (player: Player) => player.send(ProtoId.S2CUserPetA_ID, { P: recordsOf(player).map((P) => ({ P })) });

function sendMerge(player: Player): void {
  const { placed, isActivated, isAwakeOpen } = fairies(player);
  const form = formOf(player);
  const PetAMerge = {
    PetAMergeId: form?.Id,
    PetAMergeQuality: form?.Quality,
    AwakeQuality: awakeQualityOf(player),
    PetAMergeActive: Number(isActivated),
    PetAMergeAwake: Number(isAwakeOpen),
    PetAPosInfo: [...placed].map(([Pos, { Id }]) => ({ Pos, PetAId: Id })),
  };
  player.send(ProtoId.S2CGetPetAMergeInfo_ID, { PetAMerge });
}

function sendMergeFv(player: Player): void {
  const merged = recordsOf(player).find(({ M }) => M);
  player.send(ProtoId.S2CGetPetAMergeFv_ID, { Fv: merged && sumOf(shareOf(player, merged)).FightValue });
}

/** Brings up to date what follows from the positions. */
function settle(player: Player): void {
  const state = fairies(player);
  state.isAwakeOpen ||= Boolean(formOf(player)?.AwakePos);
  setAttrs(player, { Show_PetAId: fighterOf(player)?.Id ?? 0 });
}

function afterMerging(player: Player, Tag: number) {
  settle(player);
  if (!Tag) for (const send of [sendList, sendMerge]) send(player);
  return { Tag };
}

/** A fairy who stands in the merge changes the merged fairy with her. */
function replyAbout(player: Player, fairyId: number, Tag: number) {
  if (!Tag && isPlaced(player, fairyId)) sendList(player);
  return { Tag, P: recordsOf(player).find(({ Id }) => Id === fairyId) };
}

function unlock(player: Player, fairyId: number): number {
  const row = rowOf(fairyId);
  if (!row || !isOpen(player, FuncType.Fairy)) return TAG.closed;
  if (fairies(player).owned.has(fairyId)) return FAIRY_TAG.owned;
  const tag = pay(player, countOf(player, row.UnlockItem) ? `${row.UnlockItem}:1` : row.UnlockItemTatter);
  if (tag) return tag;
  giveFairy(player, fairyId);
  // The first fights at once, without the player looking for the button that does it.
  if (!fairies(player).fighter) setToFight(player, fairyId, 1);
  return TAG.done;
}

function levelUp(player: Player, { Id, Auto, Times }: C2SPetALevelUp): number {
  const fairy = fairies(player).owned.get(Id);
  if (!fairy) return FAIRY_TAG.notOwned;
  for (let used = 0; used < Times; used++) {
    const next = tables.Cfg_PetALevel_Data[fairy.L + 1];
    const tag = next ? pay(player, `${next.NeedItem}:1`, { autoBuy: Auto > 0 }) : TAG.atTop;
    if (tag || !next) return used ? TAG.done : tag;
    fairy.E += next.AddExp;
    if (fairy.E < next.NeedTotalExp) continue;
    fairy.L = next.Level;
    fairy.E = fairy.E - next.NeedTotalExp;
    count(player, FairyCounter.levelUps);
  }
  return Times > 0 ? TAG.done : TAG.failed;
}

function starUp(player: Player, fairyId: number): number {
  const fairy = fairies(player).owned.get(fairyId);
  if (!fairy) return FAIRY_TAG.notOwned;
  return raise(player, fairy, 'S', {
    step: (star) => tables.Cfg_PetAStar_Data[fairyId]?.find(({ Star }) => Star === star + 1),
    cost: ({ NeedNum }) => `${rowOf(fairyId)?.StarUpItem}:${NeedNum}`,
  });
}

function setToFight(player: Player, fairyId: number, position: number): number {
  const state = fairies(player);
  const record = recordsOf(player).find(({ Id }) => Id === fairyId);
  if (!record) return FAIRY_TAG.notOwned;
  if (record.Use) return FAIRY_TAG.merged;
  if (position > 0) {
    state.fighter = record.M ? MERGED : fairyId;
    state.battlePos = position;
  } else if (record.B) state.fighter = 0;
  settle(player);
  return TAG.done;
}

function place(player: Player, { Pos, PetAId }: Pick<C2SPetAMergeUp, 'Pos' | 'PetAId'>): number {
  const { owned, placed, fighter, isAwakeOpen } = fairies(player);
  if (!isOpen(player, FuncType.FairyCx) || (AWAKE_POSITIONS.includes(Pos) && !isAwakeOpen)) return TAG.closed;
  if (!POSITIONS.includes(Pos)) return TAG.failed;
  if (!PetAId) return placed.delete(Pos) ? TAG.done : TAG.failed;
  const fairy = owned.get(PetAId);
  if (!fairy) return FAIRY_TAG.notOwned;
  if (isPlaced(player, PetAId)) return FAIRY_TAG.merged;
  if (fighter === PetAId) return FAIRY_TAG.fighting;
  if (fairy.L < (rowOf(PetAId)?.UpLev ?? 0)) return FAIRY_TAG.lowLevel;
  placed.set(Pos, fairy);
  return TAG.done;
}

/** Whoever fights is not offered for the merge: where she alone is left for the last position, she goes to rest. */
function callToRest(player: Player): void {
  const { owned, placed, fighter } = fairies(player);
  const others = [...owned.keys()].filter((id) => id !== fighter && !isPlaced(player, id));
  if (!owned.has(fighter) || placed.size !== MERGE_POSITIONS.length - 1 || others.length > 0) return;
  setToFight(player, fighter, 0);
  player.send(ProtoId.S2CPetABattlePos_ID, { Id: fighter, Pos: 0 });
}

function activate(player: Player): number {
  if (fairies(player).isActivated) return FAIRY_TAG.owned;
  if (!formInReach(player)) return FAIRY_TAG.fewPlaced;
  fairies(player).isActivated = true;
  // Whoever has called his fighter to rest for the merge would go on without any.
  if (!fairies(player).fighter) setToFight(player, formOf(player)?.Id ?? 0, 1);
  return TAG.done;
}

/** How far the merged fairy's worn skin has ascended stands at the role's name. */
function showAscension(player: Player): void {
  const { Show_MergePetA_Skin, Show_PetASX_Grade } = attrs(player);
  const Grade = userData(player).SkinsExt?.find(({ Id }) => Id === Show_MergePetA_Skin)?.Grade ?? 0;
  if (Grade !== Show_PetASX_Grade) setAttrs(player, { Show_PetASX_Grade: Grade });
}

/** The total that the fairies' window shows: their two lines count while a fairy fights. */
function contest(player: Player) {
  const lines = fighterOf(player) ? FAIRY_CLASSES : [];
  const byLines = lines.reduce((sum, line) => sum + lineWorth(player, line), 0);
  return { own: sumOf([everyShare(player), gearShare(player)]).FightValue + byLines, others: TOP_VALUE };
}

/** The heavenly fairies and the merged fairy. */
export default feature({
  client: 's/m/fairy',
  strength: everyShare,
  takes: takeAsFragments,
  rankings: [{ param: AttrType.AttrType_PetASysFV, contest }],
  gauges: { [FairyCounter.owned]: (player) => fairies(player).owned.size },
  onOpened(player, functionId) {
    // So that the window has something to do at its first opening.
    if (functionId === FuncType.Fairy) grant(player, `${FAIRY_ITEM.firstToken}:1|${FAIRY_ITEM.dew}:20`);
  },
  onVeteran(player) {
    const [byItem, byFragments] = Cfg_PetA.slice(VETERAN.owned);
    for (const { PetAId } of Cfg_PetA.slice(0, VETERAN.owned)) giveFairy(player, PetAId, VETERAN.level);
    grant(player, [
      `${FAIRY_ITEM.dew}:${VETERAN.dew}|${byItem.UnlockItem}:1|${byFragments.StarUpItem}:${FRAGMENTS}`,
      Cfg_PetA.map(({ StarUpItem }) => ({ IId: StarUpItem, N: VETERAN.fragments })),
      FAIRY_LINES.map(({ stone, mindPill }) => `${stone}:9999|${mindPill}:200`),
    ]);
  },
  visits: [
    { title: 'Fairies: the first can be unlocked', query: { level: 30 } },
    { title: 'Fairies: the merged fairy is awakened and fights', query: { veteran: 1, merged: 1 } },
  ],
  onVisit(player, { merged }) {
    if (!merged || fairies(player).isActivated) return;
    const [best] = Cfg_PetA.slice(VETERAN.owned);
    giveFairy(player, best.PetAId, VETERAN.level);
    const strongest = [...fairies(player).owned.values()].reverse();
    for (const Pos of POSITIONS) if (strongest[Pos - 1]) fairies(player).placed.set(Pos, strongest[Pos - 1]);
    activate(player);
    setToFight(player, formOf(player)?.Id ?? 0, 1);
  },
  commands: {
    fairy(player, fairyId, level) {
      giveFairy(player, fairyId, level);
      sendList(player);
    },
  },
  afterChange: showAscension,
  onLogin: sendList,
  partners: {
    // The merged fairy keeps her place while one of her members is away.
    [FuncType.Fairy]: (player) => fairies(player).fighter,
  },
  companions(player) {
    const fighter = fighterOf(player);
    if (!fighter) return [];
    const { Id, N, M } = fighter;
    const { Show_MergePetA_Skin, Show_FaZheng_PetA } = attrs(player);
    const skin = M ? Number(tables.Cfg_Skin_Data[Show_MergePetA_Skin]?.AnimId) : 0;
    return [
      {
        name: N,
        kind: UNIT_TYPE.PetA,
        attrs: { Show_FaZheng_PetA },
        look: skin || (tables.Cfg_PetAMerge_Data[Id] ?? rowOf(Id))?.AnimId,
        skills: fairySkills(player, fighter),
        ...fairyStrength(player, fighter),
      },
    ];
  },
  answers: {
    C2SUserPetA: sendList,
    C2SGetPetAMergeInfo: sendMerge,
    C2SGetPetAMergeFv: sendMergeFv,
    C2SGetPetAInfo(player, { Id }, respond) {
      const P = recordsOf(player).find((record) => record.Id === Id);
      respond(P ? { P } : { Tag: FAIRY_TAG.notOwned });
    },
    C2SUnlockNewPetA: (player, { Id }, respond) => respond(replyAbout(player, Id, unlock(player, Id))),
    C2SPetALevelUp: (player, request, respond) => respond(replyAbout(player, request.Id, levelUp(player, request))),
    C2SPetAStarUp: (player, { Id }, respond) => respond(replyAbout(player, Id, starUp(player, Id))),
    C2SPetABattlePos: (player, { Id, Pos }, respond) => respond({ Tag: setToFight(player, Id, Pos), Id, Pos }),
    C2SPetAMergeActive: (player, _, respond) => respond(afterMerging(player, activate(player))),
    C2SPetAMergeUp(player, request, respond) {
      const tag = place(player, request);
      if (!tag) callToRest(player);
      respond(afterMerging(player, tag));
    },
  },
});
