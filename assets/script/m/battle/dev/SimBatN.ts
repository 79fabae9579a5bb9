import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CGMFightTools } from '#types/proto';
import { SimBatM } from './SimBatM';

/** The functions of the server's fight tool. */
export const FIGHT_TOOL = { list: 'TemplateModifyCfgList', load: 'TemplateModifyCfgLoad', fight: 'TestFight' } as const;

/** Asks the server's fight tool, and keeps its replies in the step debugger's model. */
export class SimBatN extends NetBse {
  static get I(): SimBatN {
    return single(SimBatN);
  }

  override init(): void {
    this.hear(ProtoId.S2CGMFightTools_ID, this.onReply);
  }

  askServer(Fun: (typeof FIGHT_TOOL)[keyof typeof FIGHT_TOOL], Data = ''): void {
    this.send(ProtoId.C2SGMFightTools_ID, { Fun, Data });
  }

  private onReply({ Fun, Data }: S2CGMFightTools): void {
    const model = SimBatM.I;
    try {
      if (Fun === FIGHT_TOOL.list) model.GMToolsDataList = JSON.parse(Data);
      if (Fun === FIGHT_TOOL.load) model.GMToolsCfgData = JSON.parse(Data);
    } catch (error) {
      console.error(`the fight tool's reply to ${Fun}:`, error);
    }
    E.I.onE(EId.On_TestBat_GMFight, Fun);
  }
}
