import { type EditBox, type Label, type Node, type Toggle, v2 } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { CTeamM } from '../CTeamM';
import { CTeamN } from '../CTeamN';
import type { TeamTarget } from '../ids';
import { CTBuff } from './CTBuff';
import type { CTRole } from './CTRole';

const AUTO_START = '满员后自动开启';
const NOT_FULL = '队员未满，是否进入战斗？';

/** The player's own team: members, power limit, shout, family bonus, and the start of the fight. */
export class CTMyTm extends CmpBse {
  members: CTRole[] = [];
  limit!: EditBox;
  /** What only the leader sees. */
  leaderOnly: Node[] = [];
  fightBtn!: Node;
  waitBtn!: Node;
  exitText!: Label;
  autoRow!: Node;
  auto!: Toggle;
  autoText!: Label;
  family!: Label;

  private target: TeamTarget = [0, 0, 0];
  private teamId = 0;
  private isLeader = false;
  private editFv = 0;
  /** When the page has begun the countdown to the automatic start; 0 while none runs. */
  private armedAt = 0;

  private get functionId(): number {
    return this.target[0];
  }

  override onLoad(): void {
    this.limit.node.on('editing-did-began', this.beginLimit, this);
    this.limit.node.on('editing-did-ended', this.endLimit, this);
    this.addE(EId.On_S2CLeaveTeamOut, () => CTeamM.I.haveTm(this.functionId) || this.colse());
    this.addE(EId.On_S2CTeamInfo, ({ FuncId }) => FuncId === this.functionId && this.follow());
  }

  refresh(...target: TeamTarget): void {
    this.target = target;
    this.follow();
  }

  setAutoFgt(on: boolean): void {
    this.auto.setSilently(on);
    this.onAutoToggle();
  }

  onAutoToggle(): void {
    const { functionId } = this;
    const model = CTeamM.I;
    model.fullAutoFgt[functionId] = this.auto.isChecked;
    if (!this.auto.isChecked) {
      this.disarm();
    } else if (!this.armedAt && this.isLeader && model.isFull(functionId)) {
      this.armedAt = Now();
      model.setFgtLeftT(functionId, this.armedAt);
    }
    this.showCountdown();
  }

  override uptPerS(): void {
    if (this.armedAt && this.secondsLeft() <= 0) {
      this.armedAt = 0;
      this.fight();
    }
    this.showCountdown();
  }

  fight(): void {
    const { functionId } = this;
    const model = CTeamM.I;
    const start = () => {
      this.disarm();
      E.I.onE(EId.On_CTeamFgt, functionId);
    };
    const remind = (never: boolean) => (model.fullRemind = never);
    const forget = () => remind(false);
    if (!this.isLeader) MsgToast.ShowWithColor('等待队长开始战斗');
    else if (model.isFull(functionId) || (model.isZZJZ(functionId) && model.fullRemind)) start();
    else if (model.isZZJZ(functionId)) Views.RcdTip.Show({ str: NOT_FULL, togCall: remind }, start, forget, forget);
    else MsgBox.Ask(NOT_FULL, start);
  }

  exit(): void {
    CTeamM.I.exitTm(this.teamId, this.isLeader);
  }

  beginLimit(): void {
    this.limit.string = String(this.editFv);
  }

  endLimit(): void {
    this.editFv = Math.max(0, Number.parseInt(this.limit.string, 10) || 0);
    this.limit.string = ConvertNum(this.editFv);
  }

  saveLimit(): void {
    CTeamN.I.c_SetTeamFv(this.teamId, this.editFv);
  }

  chooseChannel(): void {
    Views.PrbShw.choose({ at: v2(-237, 133), send: (channel) => this.shout(channel), title: '发送到' });
  }

  showBonus(): void {
    CTBuff.Show(this.functionId);
  }

  private shout(channel: number): void {
    const [functionId, key1, key2, key3 = 0, isCross = 0, key4 = 0] = this.target;
    const model = CTeamM.I;
    const times = model.shoutTime[functionId] ?? {};
    const key = functionId + key1 + key2 + key3 + channel;
    const wait = model.setting('HJ_ShoutCD') - (Now() - (times[key] ?? 0));
    if (wait > 0) {
      MsgToast.ShowWithColor(`${wait}秒后可喊话`);
      return;
    }
    model.shoutTime[functionId] = { ...times, [key]: Now() };
    E.I.onE(EId.On_CTeamShout, functionId, key1, key2, isCross, this.teamId, channel, key4);
  }

  private disarm(): void {
    this.armedAt = 0;
    CTeamM.I.setFgtLeftT(this.functionId, 0);
  }

  private secondsLeft(): number {
    return CTeamM.I.setting('HJ_FgtCD') - (Now() - this.armedAt);
  }

  private showCountdown(): void {
    this.autoText.string = this.armedAt ? `${AUTO_START}(${this.secondsLeft()})` : AUTO_START;
  }

  private follow(): void {
    this.redraw();
    this.onAutoToggle();
  }

  private redraw(): void {
    const [functionId, key1, key2, key3] = this.target;
    const model = CTeamM.I;
    const own = model.FBMyTeam[functionId];
    if (own) {
      const { team, players } = own;
      // A member who joins must not wipe out the number that the leader is about to save.
      if (team.TeamId !== this.teamId || !this.isLeader) {
        this.editFv = team.FightLimit;
        this.limit.string = ConvertNum(team.FightLimit);
      }
      this.teamId = team.TeamId;
      this.isLeader = model.isCaptain(team);
      for (const [seat, slot] of this.members.entries())
        slot.uptDt(functionId, key1, key2, this.isLeader, team, players[seat] ?? null, key3);
    }
    this.limit.enabled = this.isLeader;
    for (const node of this.leaderOnly) node.active = this.isLeader;
    this.fightBtn.active = this.isLeader && !model.hideFgtBtn[functionId];
    this.autoRow.active = !model.hideAutoFgt[functionId];
    this.waitBtn.active = !this.isLeader;
    this.exitText.string = this.isLeader ? '解散队伍' : '退出队伍';
    this.family.string = `${model.getFamilyNum(functionId)}/3`;
    this.auto.setSilently(Boolean(model.fullAutoFgt[functionId]));
  }
}
