import type { EditBox, Node, Sprite } from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { HtpReq } from '#m/net/HtpReq';
import { encoded, parseAnswer } from '#m/net/webText';
import type { ServerInfo } from '#m/sdk/servers';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { retryPause } from '#m/uts/retry';
import { setSprite } from '#m/uts/sprites';
// biome-ignore lint/style/noRestrictedImports: what the page has stored of its server.
import { storage } from '#m/uts/storage';
import { GuideM } from '#s/m/guide/GuideM';
import { SetN } from '../../SetN';
import { tick } from '../ticks';

const MALE = 1;
const FEMALE = 2;
const MOST_REPEATS = 20;
const NAMING_GUIDE = 10;

/** The naming step of a role that has no name yet. */
export class ChaRol extends CmpBse<() => void> {
  /** `then` runs when the player is through with it. */
  static Show(then?: () => void): void {
    UIMgr.I.openPanel('p/m/set/ChaRol', GmMgr.I.topUI, { createData: then });
  }

  roleSp!: Sprite;
  btnNan!: Node;
  btnNv!: Node;
  edit!: EditBox;

  selSex = MALE;
  NameTimes = 0;

  override start(): void {
    this.showImg(MALE);
    this.addE(EId.On_CreateRole_Suc, this.onNamed);
  }

  override colse(): void {
    const then = this.createData;
    GuideM.I.GuideDestroy([NAMING_GUIDE]);
    super.colse();
    then?.();
  }

  chooseMale(): void {
    this.showImg(MALE);
  }

  chooseFemale(): void {
    this.showImg(FEMALE);
  }

  getRandomNick(): void {
    const areaid = storage.get('area_id') || storage.getJson<ServerInfo>('maxInfo')?.area_id || 0;
    const onAnswer = (text: string) => {
      if (!this.isValid) return;
      const answer = parseAnswer<{ code: number; data?: { nick?: string } }>(text);
      if (!answer) console.warn('get nick error, res:', text);
      if (answer?.code === 1) this.edit.string = answer.data?.nick || 'lala';
      else if (this.NameTimes < MOST_REPEATS) this.after(retryPause(++this.NameTimes, 0), this.getRandomNick);
    };
    const query = encoded({ areaid, cpsid: storage.get('cps_id') || 0 });
    HtpReq.I.post(`${GmCfg.I.httpUri}/api/getNick`, query, onAnswer, null, true);
  }

  submit(): void {
    const name = this.edit.string;
    if (name) SetN.I.C2SCreateRoleTask(name, this.selSex);
    else MsgToast.Show('角色名不能为空!');
  }

  private showImg(sex: number): void {
    this.selSex = sex;
    tick(this.btnNan, sex === MALE);
    tick(this.btnNv, sex === FEMALE);
    setSprite(this.roleSp, sex === MALE ? 'i/m/set/lihui_nan' : 'i/m/set/lihui_nv');
  }

  private onNamed(): void {
    MsgToast.Show('修改成功');
    E.I.onE(EId.On_Change_NameAndeSex);
    this.colse();
  }
}
