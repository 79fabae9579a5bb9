import { type Label, type Node, RichText } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { Pet2, S2CTotemHelpPetChange } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { TmPnSl } from './TmPnSl';
import { ToteHed } from './ToteHed';

const isInUse = ({ Id }: Pet2) =>
  PetM.I.ToteFamData.TotemPets.some(
    ({ UserId, PetId, UseUsers }) => UserId === RoleM.I.userID && PetId === Id && UseUsers.length > 0,
  );

/** The player's lending slots, and what the lent pets are doing. */
export class TmMyPn extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<TmMyPn>({ prefabName: 'p/m/pet/TmMyPn', title: '我的外援' });
  }

  helpNum!: Label;
  m_scroll!: List;

  private _petList: Pet2[] = [];

  override onShow(): void {
    this.addE(EId.On_PetToTeHelpChange, this.onChanged);
    this.addEach([EId.On_FamPetToTeUpd, EId.On_PetToTe_SFamy], this.fill);
    this.fill();
  }

  okEvent(): void {
    this.colse();
  }

  renderRow(row: Node, index: number): void {
    const pet = this._petList.at(index);
    const area = row.need('clk');
    const button = row.need('active/btn');
    row.name = `help${index}`;
    row.need('active').active = Boolean(pet);
    row.need('LabelHelp').active = !pet;
    setTap(area, () => TmPnSl.Show(pet?.Id));
    if (!pet) return;
    row.need('active/head', ToteHed).init(pet, { state: 1 });
    row.need('active/desc', RichText).string = isInUse(pet)
      ? '<color=#8d4a2c>正在帮助家族成员激活图腾</c>'
      : '正在闲逛...';
    setTap(button, () => PetN.I.s_ToteHelpChange(null, pet.Id));
  }

  private onChanged({ UpPetId, DownPetId }: S2CTotemHelpPetChange): void {
    if (UpPetId || DownPetId) MsgToast.ShowWithColor(UpPetId ? '设置外援成功' : '成功移除外援宠物');
    this.fill();
  }

  private fill(): void {
    const { petList, maxLen } = PetM.I.gHelpPets();
    const lent = PetM.I.petLis.filter(({ Id }) => petList.includes(Id));
    this._petList = lent.sort((a, b) => a.Id.localeCompare(b.Id, 'en', { numeric: true }));
    this.helpNum.string = `${lent.length}/${maxLen}`;
    this.m_scroll.numItems = maxLen;
    this.m_scroll.updateAll();
  }
}
