import { MapType } from '#m/cfg/mapKinds';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { gtVpNl } from '#m/uts/gameTexts';
import { single } from '#m/uts/single';
import { SetN } from '#s/m/set/SetN';
import { GameRunTime } from '#s/reg/GameRunTime';
import type * as msg from '#types/proto';
import { ProtoId } from '#types/proto';
import { showPrizes } from '../showPrizes';
import { TestM } from './TestM';

const NO_TIMES = '挑战次数不足';

function sweepRefusal({ L, Max }: msg.InstanceSLInfo): string {
  const { VIP } = TestM.I.getBuff();
  const needed = gtVpNl(VIP);
  if (VIP > RoleM.I.d.VipLevel) return `未达到${needed.N}${needed.L}，无法快速扫荡`;
  if (L < 1) return NO_TIMES;
  return Max < 1 ? '无杀怪记录，无法快速扫荡' : '';
}

/** The messages of the trial. */
export class TestN extends NetBse {
  static get I(): TestN {
    return single(TestN);
  }

  override init(): void {
    this.hear(ProtoId.S2CInstanceSLInfo_ID, this.onEntries);
    this.hear(ProtoId.S2CInsSLInspire_ID, this.onInspire);
    this.hear(ProtoId.S2CInstanceSLRun_ID, this.onRun);
    this.hear(ProtoId.S2CInstanceSLOver_ID, this.onOver);
    this.addE(EId.On_ExitCurrScene, (type) => type === MapType.SLFB && this.exit(TestM.I.FBID));
  }

  getTD(): void {
    this.send(ProtoId.C2SInstanceSLInfo_ID);
  }

  challenge({ Id, L }: Pick<msg.InstanceSLInfo, 'Id' | 'L'>): void {
    if (L < 1) {
      MsgToast.ShowWithColor(NO_TIMES);
      return;
    }
    TestM.I.FBID = Id;
    const request = { Id };
    this.ask(ProtoId.C2SEnterSLFB_ID, request, {
      alsoBy: [ProtoId.S2CChangeMap_ID],
      done: () => GameRunTime.I.ClearAll(),
      refused: () => SetN.I.s_helpNext(),
    });
    E.I.onE(EId.On_STOP_FIGHT);
  }

  canSweep(entry: msg.InstanceSLInfo): boolean {
    return !sweepRefusal(entry);
  }

  fstKil(entry: msg.InstanceSLInfo): void {
    const refusal = sweepRefusal(entry);
    const done = ({ Items }: msg.S2CInstanceSLSweep) => showPrizes(Items);
    if (refusal) MsgToast.ShowRaw(refusal);
    else this.ask(ProtoId.C2SInstanceSLSweep_ID, { Id: entry.Id }, { done, repeats: true });
  }

  buyNum(Id: number): void {
    this.ask(ProtoId.C2SInsSLPurchase_ID, { Id });
  }

  cheer(Id: number, IsCoin3: number, Coin3Auto: number, IsCoin4: number, Coin4Auto: number): void {
    this.ask(ProtoId.C2SInsSLInspire_ID, { Id, IsCoin3, IsCoin4, Coin3Auto, Coin4Auto });
  }

  C2SInstanceSLAutoFight(Id: number, Auto: number): void {
    this.send(ProtoId.C2SInstanceSLAutoFight_ID, { Id, Auto });
  }

  /** `left` hears whether there is a result: a run in which no blow was struck has none. */
  exit(Id: number, left?: (hasResult: boolean) => void): void {
    const done = () => {
      const hasResult = !TestM.I.run;
      TestM.I.endRun();
      left?.(hasResult);
    };
    this.ask(ProtoId.C2SLeaveSLFB_ID, { Id }, { done, alsoBy: [ProtoId.S2CChangeMap_ID] });
  }

  private onEntries(reply: msg.S2CInstanceSLInfo): void {
    const others = TestM.I.entries.filter(({ Id }) => !reply.Items.some((entry) => entry.Id === Id));
    TestM.I.entries = [...others, ...reply.Items];
    E.I.onE(EId.On_TEST_ALL_DATA, reply);
  }

  private onRun(run: msg.S2CInstanceSLRun): void {
    const model = TestM.I;
    const added = run.Kills - (model.run?.Kills ?? 0);
    model.FBID = run.Id;
    model.run = run;
    if (added > 0) E.I.onE(EId.On_KILL_DATA, added);
    E.I.onE(EId.On_Test_Run);
  }

  private onOver(result: msg.S2CInstanceSLOver): void {
    TestM.I.endRun();
    Views.TstRst.Show(result);
  }

  private onInspire(reply: msg.S2CInsSLInspire): void {
    const model = TestM.I;
    if (!reply.Tag) {
      const byIngots = Math.max(0, reply.Coin4Times - model.counted.Coin4);
      const byJade = Math.max(0, reply.Coin3Times - model.counted.Coin3);
      for (let told = 0; told < byIngots + byJade; told++)
        MsgToast.ShowWithColor(`加成成功，伤害加成提升${model.getBuff().Rate}%`);
      E.I.onE(EId.On_ADD_Cont1, byIngots);
      E.I.onE(EId.On_ADD_Cont2, byJade);
      model.counted = { Coin3: reply.Coin3Times, Coin4: reply.Coin4Times };
    }
    E.I.onE(EId.On_CHEER_DATA, reply);
  }
}
