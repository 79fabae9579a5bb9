import { isValid, type Node } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Now } from '#m/uts/serverClock';
import { FuncType } from '#s/m/grade/FuncType';
import { GradUI } from '#s/m/grade/GradUI';
import { ChtN } from '#s/m/newCht/ChtN';
import { CCType } from '#s/m/newCht/kinds';
import type { S2CCampPKInfo } from '#types/proto';

export interface Figure {
  funcId: number;
  id: number;
  animId: number;
  scale: number;
}

type StepRow = Row<'Cfg_ActReachReward'>;

/** These float, so they stand a little higher. */
const FLOATS = 30;

/** A vote between two camps. Each of its activities has a model of its own, which knows the ids that its page has opened. */
export abstract class CampPKM extends ModBse {
  private readonly listened = new Set<number>();
  private data: S2CCampPKInfo | null = null;
  /** In server seconds; 0 before the first shout. */
  private shoutedAt = 0;

  listenerActId(actId: number): void {
    this.listened.add(actId);
  }

  isValidActId(actId: number): boolean {
    return this.listened.has(actId);
  }

  setActData(data: S2CCampPKInfo): void {
    this.data = data;
  }

  getActData(): S2CCampPKInfo | null {
    return this.data;
  }

  setCamp(camp: number): void {
    if (this.data) this.data.MyCamp = camp;
  }

  getCamp(): number {
    return this.data?.MyCamp ?? 0;
  }

  getActConfig(actId: number): Row<'Cfg_CampItem_Data'> | undefined {
    return Config.I.Cfg_CampItem_Data[actId];
  }

  getActRewardCfg(actId: number): readonly StepRow[] {
    return Config.I.Cfg_ActReachReward[actId] ?? [];
  }

  /** From "line:picture:figure|...", with a scale in percent for some. */
  getAinModelInfo(text = ''): Figure[] {
    return text
      .split('|')
      .filter(Boolean)
      .map((entry) => {
        const [funcId, id, animId, percent] = entry.split(':').map(Number);
        return { funcId, id, animId, scale: percent ? percent / 100 : 1 };
      });
  }

  setAinModel({ funcId, animId, scale }: Figure, node: Node): void {
    if (!isValid(node)) return;
    if (funcId === FuncType.YIShow) node.y += FLOATS;
    GradUI.getAvatar(node, funcId, animId);
    node.scale = scale;
  }

  doShout(actId: number, camp: number): void {
    const wait = Math.trunc(Number(Config.I.Cfg_IllusionCfg.HJ_ShoutCD)) - (Now() - this.shoutedAt);
    const row = this.getActConfig(actId);
    if (this.shoutedAt && wait > 0) {
      MsgToast.Show(`${wait}秒后可拉票`);
    } else if (row) {
      this.shoutedAt = Now();
      ChtN.I.Shout(row.MsgId, CCType.CCT_Cross, camp === 1 ? row.AName : row.BName);
    }
  }
}

export const highestOf = (rows: readonly StepRow[]) => Math.max(0, ...rows.map(({ Score }) => Score));
