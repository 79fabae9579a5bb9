import { escapeRichText, type Label, type Node, type RichText, type Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { dateFormat } from '#m/uts/calendar';
import { setSprite } from '#m/uts/sprites';
import { CCType } from '#s/m/newCht/kinds';
import { QieCuoM } from '#s/m/qiecuo/QieCuoM';
import type { QieCuoLog } from '#types/proto';

const SHARE_BELOW = 110;

/** A row of the sparring records, with replay and sharing. */
export class MalQIt extends CmpBse {
  sprWin!: Sprite;
  lblTime!: Label;
  rtDesc!: RichText;
  btnShare!: Node;

  curdata: QieCuoLog | null = null;

  setdat(record: QieCuoLog | null): void {
    this.curdata = record;
    if (!record) {
      this.colse();
      return;
    }
    const other = escapeRichText(record.User2Nick);
    const outcome = record.Win ? '您获胜了' : '您输了';
    this.lblTime.string = dateFormat(record.FightTimestamp, 'Y-m-d   H:i');
    this.rtDesc.string = `<color=#8d4a2c><color=#0295e9>您</color>向<color=#0295e9>${other}</color>发起切磋，${outcome}！</color>`;
    setSprite(this.sprWin, record.Win ? 'i/m/mail/img_shengli' : 'i/m/mail/img_shibai');
  }

  playBack(): void {
    const record = this.curdata;
    if (record) QieCuoM.I.PlayBack(record.UserId1, record.UserId2, record.FightTimestamp);
  }

  share(): void {
    const { curdata: record, btnShare } = this;
    const at = btnShare.toNode(GmMgr.I.topUI, { x: 0, y: -btnShare.height / 2 - SHARE_BELOW });
    const send = (channel: CCType) => record && QieCuoM.I.Shout(channel, record);
    Views.PrbShw.choose({ at, send, title: '分享到', without: [CCType.CCT_MiYu] });
  }
}
