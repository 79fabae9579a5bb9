// Written by `npm run gen` from the files beside it.
import { activityTables } from './activity';
import { arenaTables } from './arena';
import { attributeTables } from './attribute';
import { battleTables } from './battle';
import { bossTables } from './boss';
import { bossLandTables } from './bossLands';
import { collectionTables } from './collection';
import { companionTables } from './companion';
import { coreTables } from './core';
import { crossSceneTables } from './crossScenes';
import { cultivationTables } from './cultivation';
import { dailyTables } from './daily';
import { domainTables } from './domain';
import { domainSearchTables } from './domainSearch';
import { dragonTables } from './dragon';
import { dungeonTables } from './dungeon';
import { eqpDevTables } from './eqpDev';
import { equipTables } from './equip';
import { fayBoyTables } from './fayBoy';
import { ghostTables } from './ghost';
import { heroTables } from './hero';
import { itemTables } from './item';
import { kingSuitTables } from './kingSuit';
import { mapTables } from './map';
import { marryTables } from './marry';
import { petTables } from './pet';
import { rahiTables } from './rahi';
import { relicTables } from './relic';
import { roleTables } from './role';
import { sectTables } from './sect';
import { shopTables } from './shop';
import { skinTables } from './skin';
import { socialTables } from './social';
import { stageTables } from './stage';
import { swordSoulTables } from './swordSoul';
import { taskTables } from './task';
import { teamContestTables } from './teamContests';
import { treasureTables } from './treasure';
import { yanJiaTables } from './yanJia';

/** Every getter of `Config`. */
export const tables = {
  ...activityTables,
  ...arenaTables,
  ...attributeTables,
  ...battleTables,
  ...bossTables,
  ...bossLandTables,
  ...collectionTables,
  ...companionTables,
  ...coreTables,
  ...crossSceneTables,
  ...cultivationTables,
  ...dailyTables,
  ...domainTables,
  ...domainSearchTables,
  ...dragonTables,
  ...dungeonTables,
  ...eqpDevTables,
  ...equipTables,
  ...fayBoyTables,
  ...ghostTables,
  ...heroTables,
  ...itemTables,
  ...kingSuitTables,
  ...mapTables,
  ...marryTables,
  ...petTables,
  ...rahiTables,
  ...relicTables,
  ...roleTables,
  ...sectTables,
  ...shopTables,
  ...skinTables,
  ...socialTables,
  ...stageTables,
  ...swordSoulTables,
  ...taskTables,
  ...teamContestTables,
  ...treasureTables,
  ...yanJiaTables,
};
