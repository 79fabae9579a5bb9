/** The preview fight: its report, and the screen that it has to itself. */

import { SceneBattle } from '#m/battle/SceneBattle';
import { BOSS_POS, ROLE_POS } from '#m/battle/seats';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { NUMBER_ATTRS, TEXT_ATTRS } from '#m/mgr/roleAttrs';
import { coverMap, showLayer } from '#m/ui/mapCover';
import { Views } from '#m/ui/Views';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { type FightUnit, Msg, type S2CBattlefieldReport } from '#types/proto';

const KEY = { area: NUMBER_ATTRS.ShowAreaId, world: TEXT_ATTRS.WorldName, nick: TEXT_ATTRS.Nick };

function rename(unit: FightUnit, area: number, world: string, nick: string): void {
  unit.A = [...unit.A.filter(({ k }) => k !== KEY.area), { k: KEY.area, v: area }];
  const others = unit.B.filter(({ k }) => k !== KEY.world && k !== KEY.nick);
  unit.B = [...others, { k: KEY.world, v: world }, { k: KEY.nick, v: nick }];
}

/** The report with the own role's name against a stranger. Null for a text that is no report. */
export function readPreview(text: string): S2CBattlefieldReport | null {
  try {
    const report = new Msg.S2CBattlefieldReport(JSON.parse(text));
    report.U = report.U.map((unit) => new Msg.FightUnit(unit));
    report.S = report.S.map((step) => new Msg.FightStep(step));
    for (const step of report.S) {
      step.U = step.U.map((hit) => new Msg.AtkUnit({ ...hit, E: hit.E?.map((each) => new Msg.FightEffect(each)) }));
    }
    const { ShowAreaId, WorldName, Nick } = RoleM.I.d;
    for (const unit of report.U) {
      if (unit.P === ROLE_POS) rename(unit, ShowAreaId, WorldName, Nick);
      if (unit.P === BOSS_POS) rename(unit, 0, '', '神秘人');
    }
    return report.U.length > 0 ? report : null;
  } catch {
    return null;
  }
}

export function hideOtherUI(hide = true): void {
  const scene = SceneBattle.instance;
  const layers = GmMgr.current;
  if (scene) scene.slExit.active = scene.slTips.active = hide;
  if (!layers) return;
  const { topUI, fightUI, defaultUI, chatUI, headUI, bottomUI } = layers;
  for (const layer of [topUI, fightUI, defaultUI, chatUI, headUI]) showLayer(layer, !hide);
  if (!ShenYM.I.isShow) showLayer(bottomUI, !hide);
  if (!hide && Views.Dragon.I) coverMap(true);
}
