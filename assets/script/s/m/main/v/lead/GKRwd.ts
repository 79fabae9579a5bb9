import type { Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { ActM } from '#s/m/activy/ActM';
import { iconOf, type LeadRow, partOf } from './leadRows';

function showPicture(sprite: Sprite, name: string): void {
  sprite.node.active = name !== '';
  if (name) setSprite(sprite, `i/m/main/gkRwd/${name}`);
}

/** Pictures a reward that the player is led to, with the way to it. */
export class GKRwd extends CmpBse {
  static Show(row: LeadRow): void {
    UIMgr.I.showPrefab('p/m/main/com/GKRwd', GmMgr.I.defaultUI, (node) => node.need('', GKRwd).init(row));
  }

  sprItem!: Sprite;
  aniNode!: Node;
  titleName!: Sprite;
  desc!: Sprite;
  itemName!: Sprite;
  btnLab!: Sprite;

  ShowData: LeadRow | null = null;

  init(row: LeadRow): void {
    this.ShowData = row;
    if (row.BAnim) ActM.I().setAniByType(row.BAnim, this.aniNode, true);
    else if (row.Icon) setSprite(this.sprItem, iconOf(row));
    showPicture(this.titleName, row.TitResName);
    showPicture(this.desc, row.DescResName);
    showPicture(this.itemName, row.ItemResName);
    showPicture(this.btnLab, partOf(row, row.BtnDesc));
  }

  go(): void {
    const target = this.ShowData && Number(partOf(this.ShowData, this.ShowData.LinkId));
    if (!target) {
      MsgToast.Show('未配置跳转功能id');
      return;
    }
    Link.I.To(target);
    this.colse();
  }
}
