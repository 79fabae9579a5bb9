import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import type { S2CTreatData } from '#types/proto';

/** Automatic healing waits for this much health, so that a scratch is not paid for. */
export const AUTO_CURE_AT_PERCENT = 60;

/** In percent; only the dead have 0, and only the whole 100. */
export function healthOf(state: S2CTreatData | null): number {
  if (!state?.MaxHp) return 100;
  return state.Hp > 0 ? Math.max(1, Math.floor((100 * state.Hp) / state.MaxHp)) : 0;
}

/** Why no cure can be asked for now; empty when it can. */
export function cureHindrance(state: S2CTreatData | null): string {
  if (!state) return '缺少治疗数据';
  if (RoleM.I.d.LifeState || state.Hp <= 0) return '阵亡时无法治疗';
  if (RoleM.I.isFighting) return '战斗中，请稍候';
  if (state.Hp >= state.MaxHp) return '生命已满，无需治疗';
  return state.NextTime > Now() ? `${state.NextTime - Now()}秒后可再次治疗` : '';
}

/** The role's health in a scene, as the server last told it. */
export class CureM {
  static get I(): CureM {
    return single(CureM);
  }

  _autoCureState = false;
  private data: S2CTreatData | null = null;

  getData(): S2CTreatData | null {
    return this.data;
  }

  setData(data: S2CTreatData): void {
    this.data = data;
    E.I.onE(EId.On_uptCurrData);
  }
}
