import { Label, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showDarkRainBow } from '#m/uts/rainbow';
import { ShowSourceItemMultiByFromID } from '#s/com/item/sourceLinks';
import { FairyM } from '../../FairyM';
import { FairyN } from '../../FairyN';
import { AWAKE_POSITIONS, FairyTab, POSITIONS } from '../../ids';
import type { FairyEntry } from '../../records';
import { FayItm } from '../tips/FayItm';
import { awakeColour, isLocked, type MergeSeat } from './MergeSeat';

type Offer = { button: 'BtnUp' | 'BtnChange' | 'BtnDown'; text: string; state: string; go: () => void };

const ON_PAPER = 0;
const isTooLow = ({ Get_Item, Cfg_Item }: FairyEntry) => (Get_Item?.L ?? 0) < Cfg_Item.UpLev;
/** Those who may go in, then those of too low a level, then the placed. */
const groupOf = (entry: FairyEntry) => (entry.Get_Item?.Use ? 2 : Number(isTooLow(entry)));

/** Puts fairies into the merged fairy's positions, and takes them down. */
export class FayFSl extends WinSm<WinFS1> {
  static Show(position = 1): void {
    UIMgr.I.showWinFSmall1<FayFSl>({ prefabName: 'p/m/fairy/FayFSl' }, position);
  }

  seats: MergeSeat[] = [];
  ListM!: List;
  nobody!: Node;
  LabelResouce!: Node;

  selectIdx = 1;
  fairyListM: FairyEntry[] = [];

  /** Who stood in the positions when they were drawn last. */
  private placed = '';

  override onShow([position]: [number]): void {
    const sources = String(Config.I.Cfg_Config_PetAM_Data.ItemSource ?? '').split('|');
    ShowSourceItemMultiByFromID(
      sources.slice(0, 2).join('|'),
      this.LabelResouce,
      (went) => went && this.colse(),
      ON_PAPER,
    );
    for (const each of POSITIONS) UIMgr.I.clk(this.seats[each - 1].node, () => this.onCheck(each), this);
    this.addEach([EId.On_Fairy_List, EId.On_Fairy_Merge], this.draw);
    this.selectIdx = position;
    this.draw();
    FairyN.I.sendAll();
  }

  onCheck(position: number): void {
    if (isLocked(position)) MsgToast.Show(`合体天仙${awakeColour()}品质解锁`);
    else this.selectIdx = position;
    this.draw();
  }

  onListVRenderMain(row: Node, index: number): void {
    const entry = this.fairyListM[index];
    const { PetAId, Name, Quality } = entry.Cfg_Item;
    const { button, text, state, go } = this.offerFor(entry);
    row.name = `fairy${PetAId}`;
    row.need('FayItm', FayItm).upUi(entry, 0, 1);
    showDarkRainBow(Name, row.need('LabelName', Label), Quality);
    row.need('LabelLv', Label).string = `Lv.${entry.Get_Item?.L}`;
    row.need('LabelBat', Label).string = `战力 ${FairyM.I.getFairyBattle(entry).FV}`;
    row.need('LabelState', Label).string = state;
    for (const name of ['BtnUp', 'BtnChange', 'BtnDown']) row.need(name).active = name === button;
    row.need('BtnUp/red').active = FairyM.I.checkCanUse();
    row.need(`${button}/Label`, Label).string = text;
    setTap(row.need(button), go);
  }

  private offerFor(entry: FairyEntry): Offer {
    const { PetAId, UpLev } = entry.Cfg_Item;
    const put = () => FairyN.I.place(this.selectIdx, PetAId);
    if (entry.Get_Item?.Use)
      return { button: 'BtnDown', text: '已上阵', state: '点击下阵', go: () => this.takeDown(PetAId) };
    if (entry.Get_Item?.B)
      return {
        button: 'BtnChange',
        text: '前往休息',
        state: '出战天仙不能上阵',
        go: () => FairyN.I.CSPABPos(PetAId, 0),
      };
    if (isTooLow(entry)) {
      const go = () => {
        this.colse();
        Views.FairyP.Show(FairyTab.level, PetAId);
      };
      return { button: 'BtnChange', text: '前往升级', state: `需达到${UpLev}级才能上阵`, go };
    }
    if (FairyM.I.fairyAt(this.selectIdx)) return { button: 'BtnChange', text: '替换', state: '', go: put };
    return { button: 'BtnUp', text: '上阵', state: '点击上阵', go: put };
  }

  private takeDown(fairyId: number): void {
    const { PetAMergeId, PetAPosInfo } = FairyM.I.merge;
    const position = PetAPosInfo.find(({ PetAId }) => PetAId === fairyId)?.Pos ?? 0;
    const isHalfAwake = PetAPosInfo.length === POSITIONS.length - 1 && AWAKE_POSITIONS.includes(this.selectIdx);
    const send = () => FairyN.I.place(position, 0);
    if (PetAMergeId < 1 || isHalfAwake) send();
    else {
      const question = `下阵会取消天仙${AWAKE_POSITIONS.includes(position) ? '觉醒' : '合体'}，从而导致战力下降，是否继续？`;
      Views.RcdTip.Ask('txhtConfirm', question, send);
    }
  }

  /** Once a fairy has gone in or out, the next empty position is chosen. */
  private moveOn(): void {
    const placed = POSITIONS.map((each) => FairyM.I.fairyAt(each)).join();
    if (this.placed && placed !== this.placed)
      this.selectIdx = POSITIONS.find((each) => !FairyM.I.fairyAt(each) && !isLocked(each)) ?? this.selectIdx;
    this.placed = placed;
  }

  private draw(): void {
    this.moveOn();
    for (const position of POSITIONS) this.seats[position - 1].show(position, position === this.selectIdx);
    this.fairyListM = FairyM.I.getActPets()
      .filter(({ Get_Item }) => !Get_Item?.B || Get_Item.Use)
      .sort((a, b) => groupOf(a) - groupOf(b) || b.Cfg_Item.Quality - a.Cfg_Item.Quality);
    this.ListM.numItems = this.fairyListM.length;
    this.nobody.active = this.fairyListM.length === 0;
  }
}
