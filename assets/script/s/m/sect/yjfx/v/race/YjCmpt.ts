import { act, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { S2CYJFXMatch } from '#types/proto';
import { YJFXM } from '../../YJFXM';
import { YjBoss } from './YjBoss';
import type { YjPrgs } from './YjPrgs';
import type { YjRlRk } from './YjRlRk';

const LINE = { x: 300, comesFrom: 420, seconds: 0.5 };

/** What lies over the course during the race: how far the own sword has come, the ranking, the boss, the line. */
export class YjCmpt extends CmpBse {
  progress!: YjPrgs;
  ranking!: YjRlRk;
  bossUIP!: Node;
  endLine!: Node;

  private isBossAwaited = false;

  setData({ ShowMatchInfo }: S2CYJFXMatch): void {
    this.ranking.uptDt(ShowMatchInfo.toSorted((a, b) => a.Rank - b.Rank));
    const own = YJFXM.I.ownMatch();
    if (!own) return;
    this.progress.uptPgr(own);
    this.showBoss(own.BossHp > 0 && !own.Complete);
  }

  showEndLine(glides: boolean): void {
    if (this.endLine.active) return;
    this.endLine.active = true;
    this.endLine.x = glides ? LINE.comesFrom : LINE.x;
    if (glides) this.endLine.runAction(act.moveTo(LINE.seconds, LINE.x, this.endLine.y));
  }

  private showBoss(shown: boolean): void {
    if (!shown) {
      this.bossUIP.clearChildren();
    } else if (!this.isBossAwaited && !this.bossUIP.childrenCount) {
      this.isBossAwaited = true;
      const callFunc = (node: Node) => {
        this.isBossAwaited = false;
        const panel = node.need('', YjBoss);
        const { bossData } = YJFXM.I;
        YJFXM.I.matchBoss = panel;
        if (bossData && bossData.Id === YJFXM.I.ownMatch()?.Id) panel.setData(bossData);
      };
      UIMgr.I.createUi({ prefabName: 'p/m/sect/yjfx/com/YjBoss', parent: this.bossUIP, callFunc });
    }
  }
}
