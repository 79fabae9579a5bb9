import type { EditBox, Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { LAST_PLAIN_VIP } from '#m/uts/numbers';
import type { FTSummary, S2CGetFTSearch } from '#types/proto';
import { ClaM } from '../ClaM';
import { ClaN } from '../ClaN';
import { ClCrTm } from './ClCrTm';
import { ClWLIt } from './ClWLIt';

/** Empty for a player who may create a team. */
function creationLimit(): string {
  const needed = Number(ClaM.I.gCfg('FTCreateVIP'));
  if (RoleM.I.d.VipLevel >= needed) return '';
  return needed > LAST_PLAIN_VIP ? `SVIP${needed - LAST_PLAIN_VIP}可创建` : `VIP${needed}可创建`;
}

/** The list of clan teams, with search and creation. */
export class ClWrLt extends CmpBse {
  list!: List;
  noDataTip!: Node;
  searchBox!: EditBox;
  clearBtn!: Node;
  limitLab!: Label;
  createBtn!: Node;

  private rows: readonly FTSummary[] = [];
  private searched = '';

  override onLoad(): void {
    this.addE(EId.On_GetAllFTList, this.showAll);
    this.addE(EId.On_S2CGetFTSearch, this.showFound);
    this.addE(EId.On_S2CGetFTApply, () => (this.searched ? ClaN.I.GetFTSearch(this.searched) : ClaN.I.gFtList()));
    this.searchBox.node.on('text-changed', () => (this.clearBtn.active = this.searchBox.string !== ''), this);
    this.limitLab.string = creationLimit();
    ClaN.I.gFtList();
  }

  override onDestroy(): void {
    ClaM.I.clearData();
  }

  search(): void {
    this.searched = this.searchBox.string;
    if (this.searched) ClaN.I.GetFTSearch(this.searched);
    else MsgToast.ShowWithColor('请输入战队名称');
  }

  clear(): void {
    this.searchBox.string = '';
    this.clearBtn.active = false;
    ClaN.I.gFtList();
  }

  create(): void {
    const limit = creationLimit();
    if (limit) MsgToast.ShowWithColor(`${limit}战队`);
    else ClCrTm.Show();
  }

  renderRow(item: Node, index: number): void {
    item.need('', ClWLIt).init(this.rows[index]);
  }

  private showAll(): void {
    this.searched = '';
    this.show(ClaM.I.gFTListInfo());
  }

  private showFound({ FTListInfo }: S2CGetFTSearch): void {
    if (FTListInfo.length) {
      this.show(FTListInfo);
      return;
    }
    this.searched = '';
    MsgToast.ShowWithColor('没有搜索到对应的战队');
  }

  private show(rows: readonly FTSummary[]): void {
    this.rows = rows;
    this.list.numItems = rows.length;
    this.noDataTip.active = rows.length === 0;
  }
}
