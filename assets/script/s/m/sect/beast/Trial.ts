import type { Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { Config, rowsOf } from '#m/cfg/Config';
import * as Msg from '#types/proto';
import { weakeningOf } from './rules';

/** The god beast and its trial. */
export class Trial {
  /** A fight of the trial has shown its result. */
  testFightF = false;
  trialLayer = new Msg.Msg.GodAnimalLayer();
  trialAllies: Msg.SectFigure[] = [];

  getGASPData() {
    return this.trialLayer;
  }

  getGAI(): number[] {
    return this.trialAllies.map(({ UserId }) => UserId);
  }

  getSSFreshData() {
    return rowsOf(Config.I.Cfg_SectGodAnimalRefresh_Data);
  }

  gCfgSGAR(layer: number) {
    return Config.I.Cfg_SectGodAnimalRefresh_Data[layer];
  }

  gCfgAGD() {
    return Config.I.Cfg_AGDebuff_Data;
  }

  gTotleLVCfg(): number {
    return Math.max(0, ...Config.I.Cfg_SectGodAnimalSkill_Data.map(({ Level }) => Level));
  }

  /** In percent; undefined for a count that no row holds. */
  weakening(passes: number): number | undefined {
    const weak = weakeningOf(Config.I, passes);
    return weak === undefined ? weak : weak / 100;
  }

  /** By slot, the levels of its skill. */
  getSSSkills() {
    const rows = Config.I.Cfg_SectGodAnimalSkill_Data;
    return [...new Set(rows.map(({ SkillId }) => SkillId))].map((id) => rows.filter(({ SkillId }) => SkillId === id));
  }

  showSS(holder: Node, form: number): void {
    const row = Config.I.Cfg_Monster_Data[Config.I.Cfg_SectBoss_Data[form]?.BossId ?? 0];
    holder.clearChildren();
    if (row)
      holder.addChild(new AiaCom(row.AnimId, ACTION_RES_TYPE.HORSE, ACTION_DIRECT.SHOW, ACTION_TYPE.RIDE_ATTACK));
  }
}
