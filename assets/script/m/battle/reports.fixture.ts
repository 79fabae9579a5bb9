/** Short ways to write fight reports. */
import { BATTLE_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { type RoleAttrs, toAttrLists } from '#m/mgr/RoleMD';
import { type AtkUnit, type FightStep, type FightUnit, Msg, type S2CBattlefieldReport } from '#types/proto';

const SLASH = 3;

export const monster = (P: number, more: Partial<FightUnit> = {}) =>
  new Msg.FightUnit({ P, T: UNIT_TYPE.Monster, AnimId: 2001, H: 100, MH: 100, ...more });

export const player = (P: number, attrs: Partial<RoleAttrs> = {}) =>
  new Msg.FightUnit({ P, H: 100, MH: 100, ...toAttrLists({ RoleId: 1, Nick: `侠${P}`, ...attrs }) });

export const on = (P: number, ...effects: [kind: number, value?: number][]) =>
  new Msg.AtkUnit({ P, E: effects.map(([K, V]) => ({ K, V })) });

export const step = (P: number, U: AtkUnit[], more: Partial<FightStep> = {}) =>
  new Msg.FightStep({ P, S: SLASH, R: 1, U, ...more });

export const report = (S: FightStep[], more: Partial<S2CBattlefieldReport> = {}) =>
  new Msg.S2CBattlefieldReport({ T: BATTLE_TYPE.QieCuo, Idx: 1, Win: 1, U: [player(3), monster(18)], S, ...more });
