import type { SRKItemData } from './sceneRanks';

declare module '#m/net/EId' {
  interface Events {
    On_Scene_ClickRankItem: [entry: SRKItemData];
    /** False: the role has risen, and has no target. */
    On_BossChangeTarget: [hasTarget: boolean];
    On_GmTools_CloseGmTool: [];
  }
}
