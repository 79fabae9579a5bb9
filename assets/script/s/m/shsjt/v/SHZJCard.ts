import { Label, type Node } from '#engine';
import { FUNID } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { type Entry, SHSJTM } from '../SHSJTM';
import { type EntryPower, showPower } from './entryPower';
import { SHTJInfo } from './SHTJInfo';
import { SHTJRwd } from './SHTJRwd';
import { showUnitFigure } from './units';

/** One entry on the carousel: its figure, and in front its buttons. */
export class SHZJCard extends CmpBse {
  figure!: Node;
  nameLab!: Label;
  controls!: Node;
  power!: ZhanLiNode;
  infoBtn!: Node;
  rewardBtn!: Node;

  clkCall!: () => void;

  private cfg!: Entry;
  private fv: EntryPower | undefined;

  setData(entry: Entry): void {
    const model = SHSJTM.I;
    const record = model.getTJDataById(entry.Id);
    this.cfg = entry;
    showUnitFigure(entry, this.figure);
    this.nameLab.string = `${entry.Name} ${record?.Active ? `Lv.${record.Lev}` : record ? '可激活' : '未获得'}`;
    const isFinished = record?.Active && record.Lev >= model.getMaxLv(entry.Id);
    this.infoBtn.need('Label', Label).string = !record || isFinished ? '查看' : record.Active ? '升级' : '激活';
    this.infoBtn.need('red').active = model.canGrow(record);
    this.rewardBtn.active = Boolean(record?.Active) && OpenLmtM.isOpen(FUNID.SHSJT_Chapter);
    this.rewardBtn.need('red').active = model.hasRewards(record);
  }

  setFv(power: EntryPower | undefined): void {
    this.fv = power;
    showPower(this.power, power);
  }

  onFigure(): void {
    this.clkCall();
  }

  showInfo(): void {
    SHTJInfo.Show(this.cfg, this.fv);
  }

  showRewards(): void {
    SHTJRwd.show(this.cfg);
  }
}
