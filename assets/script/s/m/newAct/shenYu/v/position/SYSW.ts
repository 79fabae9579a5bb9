import type { Label, Node, ProgressBar, Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { WinBig } from '#m/ui/WinBig';
import { setSprite } from '#m/uts/sprites';
import { flash } from '#s/uts/flash';
import { TaskGuide } from '../../SYConfig';
import { SYSWM } from '../../SYSWM';
import { SYTaskM } from '../../syGuide/SYTaskM';
import { SWLvRwd } from './SWLvRwd';
import { SWRdPv } from './SWRdPv';
import { SWTip } from './SWTip';
import { SWTkIt } from './SWTkIt';

/** The god position with what it allows, beside the next one, and the tasks between them. */
export class SYSW extends WinBig {
  spr_bigCurIcon!: Sprite;
  godName!: Label;
  lab_shenwLv!: Label;
  lab_xingdMax!: Label;
  lab_STanNum!: Label;
  lab_xdTime!: Label;
  Scr_list!: List;
  progressBar!: ProgressBar;
  shine!: Node;
  tProgBar!: Label;
  lab_barTiShi!: Node;
  topNode!: Node;
  spr_stopIcon!: Sprite;
  leftNode!: Node;
  rightNode!: Node;

  override start(): void {
    const changes = [EId.On_sShenW, EId.On_sSZTask, EId.On_sTaskChange, EId.On_sGetTaskPrize];
    this.addEach(changes, this.updateData);
    this.addE(EId.On_sGetTaskPrize, () => flash(this.shine, 'e/realm/ui_8011'));
    this.addEach([EId.On_SYMap_Exit, EId.On_SY_LoadingBegin], this.colse);
    SYTaskM.I.guideBindBtn(TaskGuide.Back, this.winframe.btn_back);
    this.updateData();
  }

  private readonly row = (next: 0 | 1) => {
    const position = SYSWM.I;
    const info = position.gShenWeiInfo();
    this.godName.string = next ? info.nexname : info.curname;
    this.lab_shenwLv.string = next ? info.nexaltlimit : info.altlimit;
    this.lab_xingdMax.string = next ? info.nexxingd : info.curxingd;
    this.lab_STanNum.string = position.gSWSTanNum(next);
    this.lab_xdTime.string = `${position.gXDDHFTime(next)}s`;
    setSprite(this.spr_bigCurIcon, next ? info.nexicon : info.curicon);
    this.leftNode.active = next === 1;
    this.rightNode.active = next === 0 && !position.ismaxSWLv();
  };

  updateData(): void {
    this.row(0);
    const { ahitaskNum, allTaskNum } = SYSWM.I.gShenWeiInfo();
    const isTop = SYSWM.I.ismaxSWLv();
    this.tProgBar.string = isTop ? '' : `${ahitaskNum}/${allTaskNum}`;
    this.progressBar.progress = isTop ? 1 : ahitaskNum / Math.max(1, allTaskNum);
    this.lab_barTiShi.active = !isTop;
    this.topNode.active = isTop;
    if (isTop) setSprite(this.spr_stopIcon, SYSWM.I.gShenWeiInfo().curicon);
    this.Scr_list.numItems = SYSWM.I.getTasks().length;
  }

  renderTask(row: Node, index: number): void {
    row.need('', SWTkIt).setDt(SYSWM.I.getTasks()[index]);
  }

  rightclick(): void {
    this.row(1);
  }

  leftclick(): void {
    this.row(0);
  }

  openList(): void {
    SWRdPv.show();
  }

  openPrize(): void {
    const { MaxShenwei, gShenW } = SYSWM.I;
    SWLvRwd.Show(Math.min(gShenW().ShenWei + 1, MaxShenwei));
  }

  openTip(): void {
    SWTip.Show();
  }
}
