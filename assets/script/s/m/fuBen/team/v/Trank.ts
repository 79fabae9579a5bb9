import type { Label } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { rankEntries } from '#s/com/rankEntries';
import type { RankList } from '#s/com/v/RankList';
import { RankN, RankType } from '#s/m/rank/RankN';
import type { S2CAllRank } from '#types/proto';
import { TeamM } from '../TeamM';

const PLACES = Array.from({ length: 20 }, (_, index) => index + 1);

/** The best twenty of one kind of team instance. */
export class Trank extends WinMi {
  static Show(): void {
    UIMgr.I.showWindowFrameMiddle<Trank>({ prefabName: 'p/m/fuBen/team/TRank', title: '排行' });
  }

  places!: RankList;
  ownPlace!: Label;
  ownRecord!: Label;

  override onShow(): void {
    const kind = TeamM.I.rankType;
    const param = Config.I.Cfg_Instance_Team_Cfg_Data[kind]?.RankAttr ?? 0;
    this.ownRecord.string = TeamM.I.ownRecord(kind);
    this.addE(EId.On_TeamInstanceRank, (reply) => reply.Param === param && this.showPlaces(reply));
    RankN.I.C2SAllRank(RankType.Attr, param, [], PLACES);
  }

  private showPlaces(reply: S2CAllRank): void {
    const entries = rankEntries(
      reply,
      ({ SortValue, SortValue1 }) => `${SortValue1 ? `${SortValue1}回合` : '无'} ${SortValue}关`,
    );
    const own = entries.find(({ userId }) => userId === RoleM.I.userID);
    this.places.show(entries, { upTo: PLACES.length });
    this.ownPlace.string = own ? `第${own.place}名` : '未上榜';
  }
}
