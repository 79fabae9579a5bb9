import type { Label, Node, ProgressBar } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { GradeM } from '#s/m/grade/GradeM';
import { GridType, SearchTaskType } from '../../SYConfig';
import type { PartnerWish } from '../partnerWishes';
import { SYSearchConfig } from '../SYSearchConfig';
import { SYSearchM } from '../SYSearchM';
import { SYSearchN } from '../SYSearchN';
import { SealField } from './SealField';

/** A soul well: who seals it, and the fields that are free. */
export class SYSoulWell extends WinMi {
  static Show(block: number): void {
    UIMgr.I.showWindowFrameMiddle<SYSoulWell>(
      { prefabName: 'p/m/newAct/shenYu/search/SYSoulWell', title: '灵魂井' },
      block,
    );
  }

  figure!: Node;
  bar!: ProgressBar;
  progress!: Label;
  wanted!: Label;
  fields!: List;

  private block = 0;
  private shownEffect = '';
  /** The field for which somebody is being chosen; 0 for none. */
  private pos = 0;

  override onShow([block]: [block: number]): void {
    this.block = block;
    this.addEach([EId.On_SYSearch_UpdateSealTaskInfo, EId.On_SYSearch_UpdateProgress], this.draw);
    this.addE(EId.On_PartnerChoose_Select, this.seal);
    const hasGone = (type: GridType | 0, place: number) => type === GridType.SearchSoulWell && place === this.block;
    this.addE(EId.On_SYMap_DelBuild, (type, place) => hasGone(type, place) && this.vanish());
    this.addEach([EId.On_SYMap_MoveToGridPos, EId.On_SYMap_Exit, EId.On_SY_LoadingBegin], this.colse);
    SYSearchN.I.c_C2JSZExploreTaskInfo(SearchTaskType.SoulWell, block);
    this.draw();
  }

  private get well() {
    return SYSearchM.I.getTaskMapInfoByBlock(SearchTaskType.SoulWell, this.block);
  }

  private get row() {
    return Config.I.Cfg_SYExploreSoulWell[this.well?.ModelId ?? 0];
  }

  private vanish(): void {
    MsgToast.Show('灵魂井已消失');
    this.colse();
  }

  private draw(): void {
    const { well, row } = this;
    if (!well || !row) return;
    this.setTitle(row.SoulWellName);
    this.bar.progress = well.Progress / (row.SoulWellNum || 1);
    this.progress.string = `封印进度(${well.Progress}/${row.SoulWellNum})`;
    const own = SYSearchM.I.ownSeals(this.block);
    const kind = GradeM.I.getPartnerName(SYSearchM.I.partnerTypeToFuncType(row.PartnerType));
    this.wanted.string = `可派出【${kind}】参与封印 (${own}/${SYSearchConfig.I.getLimitSoulWellPartnerCount()})`;
    const effect = SYSearchM.I.getSoulWellBuildPath(this.block);
    if (effect !== this.shownEffect) {
      this.figure.clearChildren();
      AiaCfg.I.showEffect(effect, this.figure, 'loop');
      this.shownEffect = effect;
    }
    this.fields.numItems = SYSearchM.I.getSoulWellTaskInfo(this.block)?.SealFieldInfo.length ?? 0;
  }

  renderField(node: Node, index: number): void {
    const field = SYSearchM.I.getSoulWellTaskInfo(this.block)?.SealFieldInfo[index];
    node.need('', SealField).show(field, () => this.choose(index + 1));
  }

  private choose(place: number): void {
    const { row } = this;
    if (!row) return;
    if (SYSearchM.I.ownSeals(this.block) >= SYSearchConfig.I.getLimitSoulWellPartnerCount()) {
      MsgToast.Show('参与封印的伙伴已达上限');
      return;
    }
    this.pos = place;
    const sealed = SYSearchM.I.getAlreadyInBattleIdsByTaskType(SearchTaskType.SoulWell);
    SYSearchM.I.showPartnerChoose(row.PartnerType, sealed);
  }

  private seal(_wishes: readonly PartnerWish[], funcType?: number, PartnerId = 0, Power = 0, PetId = ''): void {
    const Pos = this.pos;
    this.pos = 0;
    if (!Pos || !funcType) return;
    const PartnerType = SYSearchM.I.funcTypeToPartnerType(funcType);
    SYSearchN.I.c_C2SSZExploreTaskEnlist({
      Block: this.block,
      TaskType: SearchTaskType.SoulWell,
      Pos,
      PartnerType,
      PartnerId,
      PetId,
      Power,
    });
  }
}
