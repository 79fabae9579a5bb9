import { AiaCom } from '#m/act/AiaCom';
import { ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import type { Samples } from '#m/ui/samples';
import { Now } from '#m/uts/serverClock';
import { Msg } from '#types/proto';
import { monsterOnMap } from '../roleInScene';
import { BossP } from '../v/BossP';
import { takeOver } from '../v/field/amongRivals';
import { BosHRk } from '../v/multi/BosHRk';
import { RnkRwd } from '../v/multi/RnkRwd';
import { BosFMO } from '../v/realm/BosFMO';
import { BosLst } from '../v/stamina/BosLst';

const SHIELD_EFFECT = 5107;

const query = { veteran: 1, reborn: '3|1', multiBoss: 1 };
const second = () => Config.I.Cfg_Boss_Multi_Data[2]!;
const fightFigures = {
  kind: 'outside' as const,
  at: 'nickBox',
  because: 'the figures of a fight run in from the edge',
};
const page = { query, except: [fightFigures] };
const onMap = (map: number) => ({
  query: { ...query, map, realmBox: 1 },
  except: [
    { kind: 'leak' as const, at: 'prefabUses', because: 'strolling rivals load a sheet for each new direction' },
    fightFigures,
  ],
});
export default {
  BosMul: { ...page, open: () => BossP.Show(0, 2) },
  BosHme: { ...page, open: () => BossP.Show(1, 1) },
  BosFbn: { ...page, open: () => BossP.Show(1, 4) },
  BosHRk: { query, open: () => BosHRk.Show(second()) },
  RnkRwd: { query, open: () => RnkRwd.Show(second().Order1PrizeShow, 1) },
  MBossB: { ...onMap(2011), look: ['MBossB'], open: takeOver },
  BossHs: { ...onMap(2050), look: ['BossHs'], open: takeOver },
  BossMj: {
    ...onMap(2602),
    look: ['BossMj'],
    open() {
      takeOver();
      monsterOnMap()?.marks.addMonsterShield(new AiaCom(SHIELD_EFFECT, ACTION_RES_TYPE.SKILL), Now() + 60);
    },
  },
  BosLst: { ...onMap(2602), open: BosLst.Show },
  BosFMO: {
    ...onMap(2602),
    open: () =>
      BosFMO.Show(
        new Msg.MiJingBox({ BoxId: 101, LayerId: 2, BossId: 1, LeftTimes: 3, BoxExpireTimestamp: Now() + 120 }),
      ),
  },
} satisfies Samples;
