import { Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { showEach } from '#m/ui/cells';
import { WinSe } from '#m/ui/WinSe';
import { EqDevM } from '#s/m/eqpDev/EqDevM';

export interface RefineRecord {
  /** The new level. */
  LV: number;
  /** The refined attributes. */
  next: readonly { k: number }[];
}

/** A slot's refine level has risen: the old and new level, and what each attribute's cap gains. */
export class BatXiL extends WinSe {
  static Show(record: RefineRecord): void {
    WinSe.S({ prefabName: 'p/com/batRst/BatXiL' }, record);
  }

  lb_Confir!: Label;
  lb_beFor!: Label;
  lb_Next!: Label;
  node_Content!: Node;
  override isSucc = 1;

  private timeNum = 6;

  override init([{ LV, next }]: [RefineRecord]): void {
    this.onSetTitleBg('i/m/com/settle/bg_jiesuan1');
    this.onSetTitleImg('i/m/com/settle/font_xilianchenggong');
    this.lb_beFor.string = `${LV - 1}阶`;
    this.lb_Next.string = `${LV}阶`;
    this.node_Content.active = next.length > 0;
    showEach(this.node_Content, next, (row, { k }) => {
      const [before, after] = [LV - 1, LV].map((level) => EqDevM.I.wash.gRfMV(level, k));
      row.need('Pry', Label).string = `${Config.I.Cfg_EquipForge_Data[`${LV}_${k}`]?.AttrName ?? ''}属性上限:`;
      row.need('BaseV', Label).string = before;
      row.need('AddV', Label).string = after - before;
    });
    this.schedule(this.timeCnt, 1);
    this.timeCnt();
  }

  private timeCnt(): void {
    if (this.timeNum > 1) this.lb_Confir.string = `确定(${--this.timeNum}s)`;
    else this.colse();
  }
}
