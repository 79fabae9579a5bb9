import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { compareRebornBreak } from '#m/uts/packedNumbers';
import { single } from '#m/uts/single';
import { AttrModel } from '#s/com/attr/AttrModel';
import { canPay } from '#s/m/bag/costs';
import { TaskState } from '#s/m/task/TaskType';
import type { RebirthReply } from './events';
import { nextPair } from './ids';
import { statesOf } from './lines';

type RebirthRow = Row<'_Cfg_Reborn'>;

const ownPair = () => [RoleM.I.getReborn(), RoleM.I.getBreak()] as const;
const allRows = () => rowsOf(Config.I._Cfg_Reborn).flatMap((breaks) => rowsOf(breaks));
const rowsAhead = () => allRows().filter(({ Reborn, Break }) => compareRebornBreak(Reborn, Break, ...ownPair()) > 0);

/** Answers the rebirth page's questions about the role's pair of rebirth and break, and the next. */
export class RebitM extends ModBse {
  static get I(): RebitM {
    return single(RebitM);
  }

  get MaxRebron(): number {
    return allRows().at(-1)?.Reborn ?? 0;
  }

  override init(): void {
    this.addE(EId.On_RebornCfg_Q, this.gCRCfg);
    this.addE(EId.On_NextRebornCfg_Q, this.gNCCfg);
    this.addE(EId.On_RebornTask_Q, this.gRTask);
  }

  /** A prize waits, the next step can be taken, or the pills would finish the tasks. */
  hasWork(): boolean {
    const row = Config.I.getRebornCfg(...ownPair());
    if (!row || !Config.I.getRebornCfg(...nextPair(...ownPair()))) return false;
    const states = statesOf(Config.I.getRebornTask(...ownPair()));
    if (!states.includes(TaskState.Running)) return states.length > 0;
    return states.includes(TaskState.Done) || this.hasPills(row);
  }

  hasPills({ NeedItemId, NeedItemCount }: RebirthRow): boolean {
    return canPay({ id: NeedItemId, num: NeedItemCount });
  }

  private replyOf(row?: RebirthRow): RebirthReply {
    return { rCfg: row ?? null, rAttr: row ? AttrModel.GetAttribute(row.Attr) : null, maxR: this.MaxRebron };
  }

  private gCRCfg(): void {
    const row = Config.I.getRebornCfg(...ownPair());
    if (row) E.I.onE(EId.On_RebornCfg_P, this.replyOf(row));
  }

  private gNCCfg(): void {
    const [r, b] = nextPair(...ownPair());
    const row = Config.I.getRebornCfg(r, b);
    if (row?.Attr) {
      E.I.onE(EId.On_NextRebornCfg_P, this.replyOf(row));
      this.gNRSkl();
      this.upStar();
      return;
    }
    E.I.onE(EId.On_NextRebornCfg_P, this.replyOf());
    E.I.onE(EId.On_NextRebornSkill_P, null);
    E.I.onE(EId.On_RebUpStarDesc_P, { r, b, desc: '' });
  }

  private gNRSkl(): void {
    const row = rowsAhead().find(({ SkillId }) => SkillId > 0);
    if (row) E.I.onE(EId.On_NextRebornSkill_P, Config.I.Cfg_Skill_Data[row.SkillId] ?? null, row.Reborn, row.Break);
    else E.I.onE(EId.On_NextRebornSkill_P, null);
  }

  private upStar(): void {
    const told = rowsAhead().filter(({ Detail }) => Detail);
    const row = told.find(({ Reborn, Break }) => Reborn > 0 && Break > 0) ?? told.at(-1);
    E.I.onE(EId.On_RebUpStarDesc_P, { r: row?.Reborn ?? 0, b: row?.Break ?? 0, desc: row?.Detail ?? '' });
  }

  private gRTask(): void {
    E.I.onE(EId.On_RebornTask_P, Config.I.getRebornTask(...ownPair()));
  }
}
