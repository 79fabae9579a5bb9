/** The dragon vein's fights: monsters with assisting partners, elites that the whole camp wears down. */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { TimeActId } from '#s/m/actNte/kinds';
import { VEIN_BUFF } from '#s/m/newAct/shenYu/ids';
import { FULL_ANGER, VEIN_TAG, VeinSetting } from '#s/m/newAct/shenYu/vein/ids';
import { BOSS_ROUNDS, matchedTo } from '#sandbox/features/boss/bosses';
import { takePart } from '#sandbox/features/calendar';
import {
  amountsOf,
  type Combatant,
  feature,
  isFighting,
  isInGame,
  ownTeam,
  type Player,
  pay,
  person,
  rowsOf,
  secondsOf,
  slice,
  startFight,
  TAG,
  tables,
  teamOf,
} from '#sandbox/services';
import { type C2JSZLMChallenge, type LMNormalMonster, type LMXieZhan, ProtoId } from '#types/proto';
import { Deed } from './deeds';
import { buffsOf, member } from './member';
import { tellFight } from './occupy';
import { goodsOf } from './rewards';
import {
  type Elite,
  eliteLife,
  eliteRecord,
  endVein,
  enrage,
  hours,
  hurtElite,
  isVeinOpen,
  pathOf,
  renewMonster,
  setting,
  shareOf,
  tellDungeon,
  tellVeins,
  updateVeins,
  vein,
  veinDay,
} from './vein';

/** What an encouragement adds to the own team. */
const ENCOURAGED = 1.2;
/** How many of the player's fights an elite stands, and how much its shield keeps off. */
const ELITE_FIGHTS = 4;
const SHIELDED = 0.5;

/** `?vein=open` finds the own vein open, `full` nearly full of anger. */
const visited = slice(() => ({ state: '', wasInside: false }));

const limit = (id: VeinSetting) => setting(id)?.IntValue ?? 0;

function allies(player: Player): Combatant[] {
  const rise = vein(player).encouragements ? ENCOURAGED : 1;
  return ownTeam(player).map((each) => ({ ...each, hp: each.hp * rise, atk: each.atk * rise }));
}

/** Whether the partners that are named meet a condition of the monster. */
function assists(player: Player, { XiezhanId }: LMNormalMonster, named: LMXieZhan): boolean {
  const row = tables.Cfg_SYLM_FightTogether[named.xiezhanId];
  if (!row || !XiezhanId.includes(named.xiezhanId) || named.PartnerId.length < row.PartnerNum) return false;
  const [kinds, least]: number[][] = [row.PartnerType, row.Quality].map((text) => JSON.parse(text));
  return named.PartenType.every((kind, at) => {
    const place = kinds.indexOf(kind);
    const isFit = place >= 0 && named.Quality[at] >= least[place];
    return isFit && !veinDay(player).usedPartners.includes(partnerKey(named, at));
  });
}

const partnerKey = ({ PetId, PartnerId }: LMXieZhan, at: number) =>
  PetId[at] && PetId[at] !== '0' ? PetId[at] : String(PartnerId[at]);

function answer(player: Player, Id: number, about: { Kill: number; Hp?: number; ChallengeNum?: number }): void {
  const { normalKills, elitePartakes, eliteKills } = veinDay(player);
  player.send(ProtoId.J2CSZLMChallenge_ID, {
    Id,
    ...about,
    NormalKillNum: normalKills,
    ElitePartakeNum: elitePartakes,
    EliteKillNum: eliteKills,
  });
}

function fightNormal(player: Player, monster: LMNormalMonster, named: LMXieZhan[]): number {
  if (monster.Kill) return VEIN_TAG.slain;
  if (!named.every((each) => assists(player, monster, each))) return VEIN_TAG.unfit;
  const row = tables.Cfg_SYLM_Monster[monster.Id];
  const enemy = matchedTo(player, row?.MonsterId ?? 0, shareOf(monster) * 2, 0.06 * shareOf(monster));
  const kind = BATTLE_TYPE.SY_LM_Nomrall;
  const outcome = startFight(player, { kind, allies: allies(player), enemies: [enemy] });
  if (!outcome) return TAG.failed;
  const today = veinDay(player);
  const isPaid = outcome.won && today.normalKills < limit(VeinSetting.normalRewards);
  if (outcome.won) {
    monster.Kill = 1;
    today.normalKills++;
  }
  if (isPaid) {
    today.usedPartners.push(...named.flatMap((each) => each.PartnerId.map((_, at) => partnerKey(each, at))));
  }
  const isAssisted = monster.XiezhanId.length > 0 && named.length === monster.XiezhanId.length;
  const extra = isAssisted ? goodsOf(player, tables.Cfg_SYLM_FightTogether[monster.XiezhanId[0]]?.RewardId) : '';
  tellFight(player, kind, outcome, isPaid ? amountsOf([goodsOf(player, row?.KillRewardId), extra]) : []);
  answer(player, monster.Id, { Kill: monster.Kill });
  return TAG.done;
}

function fightElite(player: Player, elite: Elite): number {
  if (!eliteLife(elite)) return VEIN_TAG.slain;
  if (elite.challenges < 1) return VEIN_TAG.noChallenges;
  const row = tables.Cfg_SYLM_Monster[elite.Id];
  const { hp, atk, def } = matchedTo(player, row?.MonsterId ?? 0, ELITE_FIGHTS, 0.05);
  const enemy = { ...teamOf(person(elite.wearer))[0], hp, atk, def, life: eliteLife(elite) };
  const kind = BATTLE_TYPE.SY_LM_Elite;
  const outcome = startFight(player, { kind, allies: allies(player), enemies: [enemy], mostRounds: BOSS_ROUNDS });
  if (!outcome) return TAG.failed;
  const today = veinDay(player);
  const isPaid = today.elitePartakes < limit(VeinSetting.eliteRewards);
  const isShielded = secondsOf(player) < vein(player).shield;
  today.elitePartakes++;
  elite.challenges--;
  elite.isShared = true;
  tellFight(player, kind, outcome, isPaid ? amountsOf(goodsOf(player, row?.FightRewardId)) : []);
  hurtElite(player, elite, outcome.won ? 1 : (outcome.damage / hp) * (isShielded ? SHIELDED : 1));
  const { Kill, Hp, ChallengeNum } = eliteRecord(player, elite);
  answer(player, elite.Id, { Kill, Hp, ChallengeNum });
  return TAG.done;
}

function challenge(player: Player, { Id, xiezhan }: C2JSZLMChallenge): number {
  if (!isVeinOpen(player) || !member(player).isInside) return VEIN_TAG.over;
  if (isFighting(player)) return TAG.failed;
  const [monster, elite] = [vein(player).normal, vein(player).elites].map((list) =>
    list.find((each) => each.Id === Id),
  );
  if (monster && 'XiezhanId' in monster) return fightNormal(player, monster, xiezhan);
  return elite && 'wearer' in elite ? fightElite(player, elite) : TAG.failed;
}

function encourage(player: Player): number {
  const own = vein(player);
  if (!isVeinOpen(player)) return VEIN_TAG.over;
  if (own.encouragements) return VEIN_TAG.encouraged;
  const price = setting(VeinSetting.encouragePrice)?.StringValue ?? '';
  const { NormalMonster, EliteMonster } = pathOf(player);
  if ([...NormalMonster, ...EliteMonster].every(({ Kill }) => Kill === 1)) return VEIN_TAG.slain;
  const Tag = pay(player, price);
  const row = rowsOf(tables.Cfg_GodBuff_Data).find(({ BuffType }) => BuffType === VEIN_BUFF);
  if (Tag || !row) return Tag;
  own.encouragements = 1;
  const buff = { BuffId: row.BuffId, ExpireTime: own.end, Value: 0 };
  buffsOf(player).push(buff);
  player.send(ProtoId.J2CSZBuffs_ID, { Buffs: [buff] });
  return TAG.done;
}

function reset(player: Player, monster: LMNormalMonster | undefined): number {
  if (!isVeinOpen(player)) return VEIN_TAG.over;
  if (!monster || monster.Kill) return VEIN_TAG.slain;
  const price = setting(VeinSetting.resetPrices)?.StringValue.split('|')[monster.ResetNum];
  if (!price) return VEIN_TAG.noResets;
  const Tag = pay(player, price);
  if (Tag) return Tag;
  monster.ResetNum++;
  renewMonster(player, monster);
  return TAG.done;
}

const DAY = '2025-06-12T14:20';

export default feature({
  client: 's/m/newAct/shenYu/vein',
  timetables: [hours],
  visits: [
    { title: 'Dragon vein: open', query: { veteran: 1, now: DAY, vein: 'open' } },
    { title: 'Dragon vein: nearly full of anger', query: { veteran: 1, now: DAY, vein: 'full' } },
  ],
  onVisit(player, { vein: state = '' }) {
    visited(player).state = state;
  },
  onEnter(player) {
    const { state } = visited(player);
    visited(player).state = '';
    const missing = { open: 0, full: 2 }[state];
    if (missing !== undefined) veinDay(player).anger = { value: FULL_ANGER - missing, since: secondsOf(player) };
    updateVeins(player);
    tellVeins(player);
  },
  onDomain: tellVeins,
  afterChange(player) {
    if (!isInGame(player)) return;
    // Whoever leaves the domain forgets its veins, but the lobby lists them.
    const { isInside } = member(player);
    if (visited(player).wasInside && !isInside) tellVeins(player);
    visited(player).wasInside = isInside;
    updateVeins(player);
  },
  commands: {
    /** The own vein is so much angrier, or ends. */
    anger: enrage,
    endvein: endVein,
    /** Takes a percentage of an elite's health, as camp mates do. */
    elite(player, id, percent) {
      const elite = vein(player).elites.find(({ Id }) => Id === id);
      if (elite) hurtElite(player, elite, percent / 100);
    },
  },
  partIn: [TimeActId.LM],
  onDomainDeed(player, deed, times) {
    if (deed === Deed.effort) enrage(player, times);
  },
  answers: {
    C2JSZLMInfo: tellVeins,
    C2JSZLMDungeonInfo: tellDungeon,
    C2JSZLMChallenge(player, request, respond) {
      const Tag = challenge(player, request);
      if (Tag) respond({ Tag, Id: request.Id });
      else takePart(player, TimeActId.LM);
    },
    C2SSZLMGuwu(player, _, respond) {
      const Tag = encourage(player);
      respond({ Tag, GuwuNum: vein(player).encouragements });
    },
    C2SSZLMResetMonster(player, { MonsterId }, respond) {
      const monster = vein(player).normal.find(({ Id }) => Id === MonsterId);
      const Tag = reset(player, monster);
      respond({ Tag, Monster: Tag ? undefined : monster });
    },
  },
});
