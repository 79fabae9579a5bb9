/** The domain's two dungeons, at the pass and in the temple. */
import { SYFBStage } from '#s/m/newAct/shenYu/stages';
import { feature, TAG } from '#sandbox/services';
import {
  attack,
  enterDungeon,
  fightOf,
  goToLair,
  leaveDungeon,
  move,
  tellCounts,
  tellSelf,
  tellSite,
} from './dungeonGame';
import {
  claimAchievement,
  claimRank,
  keepScore,
  RANK_KINDS,
  takeDungeonPrizes,
  tellAchievements,
  tellRank,
} from './dungeonPrizes';
import { member } from './member';
import { dungeonOf } from './season';

const OVER = [SYFBStage.GQ_OVER, SYFBStage.TG_OVER];

export default feature({
  client: 's/m/newAct/shenYu/dungeon',
  visits: [
    {
      title: "Divine domain: at the boss of the outer domain's dungeon",
      query: { veteran: 1, now: '2025-06-13T20:12', dungeon: 'boss' },
    },
    {
      title: "Divine domain: at the boss of the inner domain's dungeon",
      query: { veteran: 1, now: '2025-06-20T20:12', dungeon: 'boss' },
    },
  ],
  // After the keys that set the season's time.
  step: 'last',
  onVisit: (player, { dungeon }) => dungeon === 'boss' && goToLair(player),
  onDomain(player) {
    tellAchievements(player);
    for (const kind of RANK_KINDS) tellRank(player, kind);
    // Whoever lost the connection inside goes back there.
    if (fightOf(player).isInside) tellSelf(player);
  },
  seasonPrizes: takeDungeonPrizes,
  onSeason(player) {
    if (!OVER.includes(dungeonOf(player))) return;
    keepScore(player);
    if (!member(player).isInside) return;
    leaveDungeon(player);
    for (const kind of RANK_KINDS) tellRank(player, kind);
  },
  answers: {
    C2JSZZoneEnter: enterDungeon,
    C2JSZZoneLeave(player, _, respond) {
      leaveDungeon(player);
      respond({ Tag: TAG.done });
    },
    C2JSZZonePlayers: tellSite,
    C2JSZZoneCounts: tellCounts,
    C2JSZZoneMove: (player, { Site }) => move(player, Site),
    C2JSZZoneAttack: (player, { UserId }) => attack(player, UserId),
    C2JSZZoneRank: (player, { Kind }) => tellRank(player, Kind),
    C2JSZZoneRankPrize: (player, { Kind }) => claimRank(player, Kind),
    C2JSZZoneAchPrize: (player, { Id }) => claimAchievement(player, Id),
  },
  commands: {
    // "dungeonBoss@5" leaves the boss five per cent of its health.
    dungeonBoss(player, percent) {
      const { boss } = fightOf(player);
      boss.hp = Math.ceil((boss.hp * Number(percent)) / 100);
    },
  },
});
