import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { BstLndM } from '../../bstLnd/BstLndM';
import { BstLndN } from '../../bstLnd/BstLndN';
import { Island } from '../../bstLnd/ids';
import { showHead } from '../field/showHead';
import { BstLand } from './BstLand';

export interface BtLdItHead {
  DaoId: Island;
  Id: number;
  /** The monster. */
  IId: number;
  /** 1 alive, 0 dead, -1 unknown to the server. */
  State: number;
  TimeStamp: number;
  /** Only a collectable has one. */
  Name: string;
}

const GREEN = '#46ff69';
const ORANGE = '#ff933d';
const YELLOW = '#F3F049';
/** The cell is too narrow for this tip on one line. */
const BEFORE_A_NAME = '需解锁凶兽';

/** A boss or collectable in the row of beast land's page. */
export class BtLdIt extends CmpBse {
  bossSp!: Sprite;
  stateLab!: Label;
  sltMark!: Node;
  RD!: Node;
  nameLab!: Label;

  dt: BtLdItHead | null = null;
  /** A count-down runs. */
  DJS = false;

  upt(head: BtLdItHead): void {
    const { DaoId, Id, IId, State, TimeStamp, Name } = head;
    const { lock, tip } = BstLndM.I.limitCheck(DaoId, Id);
    const isClosed = State < 0 || (lock && DaoId !== Island.spirits);
    this.dt = head;
    this.DJS = !isClosed && State === 0 && TimeStamp >= Now();
    this.nameLab.string = Name;
    this.bossSp.grey = isClosed || this.DJS;
    showHead(this.bossSp, IId);
    if (isClosed) this.say(tip.replace(BEFORE_A_NAME, '$&\n') || '未激活', YELLOW);
    else if (this.DJS) this.leftTms();
    else if (State === 0) this.say('已刷新', GREEN);
    else this.say(Name ? '可采集' : '可挑战', GREEN);
    this.uptRD();
  }

  override uptPerS(): void {
    if (!this.DJS || !this.dt) return;
    if (this.dt.TimeStamp >= Now()) {
      this.leftTms();
      return;
    }
    this.DJS = this.bossSp.grey = false;
    this.say('已刷新', ORANGE);
    if (this.dt.DaoId === Island.spirits) BstLndN.I.c_XLDBossList();
  }

  clk(): void {
    if (this.dt) BstLand.I?.bosSlt(this.dt);
  }

  check(): void {
    this.sltMark.active = true;
  }

  unCheck(): void {
    this.sltMark.active = false;
  }

  uptRD(): void {
    this.RD.active = this.dt !== null && BstLndM.I.redDotState(this.dt.DaoId, this.dt.Id);
  }

  private leftTms(): void {
    this.say(toDateFormat(this.dt?.TimeStamp ?? 0, 'H:i:s'), ORANGE);
  }

  private say(text: string, color: string): void {
    this.stateLab.string = text;
    this.stateLab.node.color = color;
  }
}
