import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapID } from '#m/cfg/mapKinds';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { gEnoughColor } from '#m/uts/colors';
import { gtVpNl } from '#m/uts/gameTexts';
import { ConvertNum } from '#m/uts/numbers';
import { SetGrey } from '#m/uts/sprites';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { BuyTmsTip } from '#s/com/item/BuyTmsTip';
import { SceQut } from '#s/com/SceQut';
import { ChallengeBox, challengeTerms } from '#s/m/boss/v/com/ChallengeBox';
import type { InstanceSLInfo } from '#types/proto';
import { FULL_RUN, TrialKind, trialAttrs } from '../../ids';
import { TestM } from '../TestM';
import { TestN } from '../TestN';

const toast = (text: string) => MsgToast.ShowWithColor(text);

/** One instance on the page of the trial. */
export class TestCard extends CmpBse {
  kind = TrialKind.experience;
  bestGroup!: Node;
  best!: Label;
  gain!: Label;
  times!: Label;
  challengeBtn!: Node;
  challengeDot!: Node;
  sweepBtn!: Node;
  sweepDot!: Node;

  private readonly box = new ChallengeBox();

  override start(): void {
    this.addE(EId.On_TEST_ALL_DATA, this.follow);
    this.addE(EId.On_RoleAttr_Change, this.redraw);
    this.redraw();
  }

  buy(): void {
    const entry = TestM.I.entryOf(this.kind);
    if (entry?.LB === 0) toast(`已到达当前${gtVpNl(RoleM.I.d.VipLevel).N}可购买上限`);
    else if (entry) this.offer();
  }

  sweep(): void {
    const entry = this.openEntry();
    if (entry) TestN.I.fstKil(entry);
  }

  challenge(): void {
    const entry = this.openEntry();
    if (!entry || isKeptByFight('正在战斗中...')) return;
    // Without a challenge there is no reason to leave the present scene.
    if (entry.L < 1) TestN.I.challenge(entry);
    else SceQut.Show(MapID.FuBenFJ, () => TestN.I.challenge(entry));
  }

  /** Tells why, when the instance is closed to the role. */
  private openEntry(): InstanceSLInfo | undefined {
    const level = TestM.I.getMinLevel(this.kind);
    if (!TestM.I.limtOpen(this.kind)) return undefined;
    if (RoleM.I.getSLevel() >= level) return TestM.I.entryOf(this.kind);
    toast(`等级达到${level}级方可进入副本`);
    return undefined;
  }

  private offer(): void {
    const { kind } = this;
    const limitId = TestM.I.limitIdOf(kind);
    const most = BuyTmsTip.allowed(limitId);
    const left = TestM.I.entryOf(kind)?.LB ?? 0;
    const { itemType, itemNum } = Config.I.getBuyTmsCfg(limitId, most - left + 1);
    if (left < 1) this.box.show(challengeTerms(0, '', 0, most));
    else if (itemType)
      this.box.show(challengeTerms(itemNum, Config.I.GetCfgItemName(itemType), left, most), () => TestN.I.buyNum(kind));
  }

  private follow(): void {
    this.redraw();
    if (this.box.isOpen) this.offer();
  }

  private redraw(): void {
    const entry = TestM.I.entryOf(this.kind);
    const kills = RoleM.I.d[trialAttrs(this.kind).best];
    this.bestGroup.active = kills > 0;
    this.best.string = kills ? `${Math.floor((100 * kills) / FULL_RUN)}%` : '';
    this.gain.string = ConvertNum(TestM.I.getExpNum(this.kind));
    this.times.string = entry ? String(entry.L) : '';
    this.challengeDot.active = entry !== undefined && entry.L > 0;
    this.sweepDot.active = entry !== undefined && TestN.I.canSweep(entry);
    if (!entry) return;
    const hasChallenge = TestM.I.hasChallenge(entry);
    this.times.node.color = gEnoughColor(hasChallenge);
    SetGrey(this.challengeBtn, !hasChallenge);
    SetGrey(this.sweepBtn, !hasChallenge || !TestN.I.canSweep(entry));
  }
}
