import { MapType } from '#m/cfg/MapCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { BossN } from '#s/m/boss/BossN';
import { BosAreN } from '#s/m/boss/bosAre/BosAreN';
import { BstLndN } from '#s/m/boss/bstLnd/BstLndN';
import { ExmChlN } from '#s/m/boss/exmChl/ExmChlN';
import { MJTXN } from '#s/m/fuBen/mjtx/MJTXN';
import { ToweN } from '#s/m/fuBen/paTa/ToweN';
import { TestN } from '#s/m/fuBen/test/TestN';
import { XLSLN } from '#s/m/fuBen/xlsl/XLSLN';
import { GuideM } from '#s/m/guide/GuideM';
import { SectN } from '#s/m/sect/SectN';

/** How hosting brings the role into an activity. Every function gets the task's parameters. */
export interface HostedStep {
  /** On a map of this kind the role is there already. */
  map?: MapType;
  whenThere?(): void;
  /** Right after the present scene is left. */
  prepare?(params: number[]): void;
  /** A moment later. */
  enter(params: number[]): void;
}

export const HOSTED = { bounty: 11056, tower: 11153, team: 11157, exploration: 15051 };
const TRIAL_LEVEL = 2;

/** By function id. */
export const HOSTED_STEPS: Partial<Record<number, HostedStep>> = {
  11052: { map: MapType.DRBOSS, enter: ([id]) => BossN.I.c2sMBJS(id) },
  11053: { map: MapType.JJBOSS, enter: () => BossN.I.c2sJA() },
  11054: { map: MapType.BOSHOME, enter: ([id]) => BossN.I.cBHJS(id) },
  [HOSTED.bounty]: {
    map: MapType.XSBOSS,
    enter(params) {
      BossN.I.xs_c_join(params[3]);
      GuideM.I.GuideDestroy([HOSTED.bounty]);
    },
  },
  12801: { map: MapType.XYCM, whenThere: () => E.I.onE(EId.On_nextAutoFight), enter: () => ExmChlN.I.c_joinAct() },
  [HOSTED.tower]: { map: MapType.TOWWE, enter: ([kind]) => ToweN.I.CSTowerEnter(kind, true) },
  11152: { map: MapType.SLFB, enter: ([Id = 1]) => TestN.I.challenge({ Id, L: TRIAL_LEVEL }) },
  11009: { map: MapType.LSY, enter: () => SectN.I.CSEnterAniPark() },
  14103: {
    map: MapType.XSD,
    enter: ([scene, boss]) => (scene ? BstLndN.I.c_JoinScene(scene, boss) : BstLndN.I.c_XLDFgt(boss)),
  },
  14105: {
    map: MapType.ZVTJ,
    prepare: ([, layer]) => BosAreN.I.c_BossList(layer),
    enter: ([type, layer]) => BosAreN.I.c_JoinFB(type, layer),
  },
  14520: { map: MapType.ZVTJ, enter: ([id]) => XLSLN.I.fight(id) },
  [HOSTED.exploration]: { enter: ([fuBen, stage]) => MJTXN.I.cGetGuanQiaData(fuBen, stage) },
};
