import { instantiate, type Label, type Node, type RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { Game } from '#m/sdk/Game';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { gEnoughColor } from '#m/uts/colors';
import { ConvertNum, convertNeed } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { metOrNot } from '#m/uts/tints';
import { BagM } from '#s/m/bag/BagM';
import { opensSocket } from '../equip/equipRows';
import { isUnasked, setUnasked } from '../unasked';
import { setItemIcon } from './itemIcon';

const STONE_LIST = 'p/m/fairy/com/StoneList';
const STONE_LIST_NAME = '__Stone_List__';
const SOCKETS = 5;

/** Jade, ingots and silver, whose amounts the top bar shows. */
export const isCurrency = (itemId: number) => itemId >= 1 && itemId <= 3;

/** A cost: the item's icon, and "owned/needed". */
export function ShowNeedItem(icon: Sprite, text: RichText, itemId: number, need: number): void {
  const owned = BagM.I.getNumByIId(itemId);
  setItemIcon(icon, itemId, true);
  text.string = `${metOrNot(ConvertNum(owned), owned >= need)}/${convertNeed(need)}`;
}

export function ShowNeedItem1(icon: Sprite, label: Label, itemId: number, need: number): void {
  setItemIcon(icon, itemId, true);
  ShowNeedItem2(label, itemId, need);
}

/** The count alone. */
export function ShowNeedItem2(label: Label, itemId: number, need: number): void {
  const owned = BagM.I.getNumByIId(itemId);
  label.string = `${ConvertNum(owned)}/${convertNeed(need)}`;
  label.node.color = gEnoughColor(owned >= need);
}

/** Uses a stamina item after asking, or offers to buy one. */
export function usePower(itemId: number, tip: string, onUse: () => void, noAskKey: string | number): void {
  if (BagM.I.getNumByIId(itemId) <= 0) {
    offerToBuy(itemId, onUse);
  } else if (isUnasked(noAskKey)) {
    onUse();
  } else {
    const noTipCall = (ticked: boolean) => setUnasked(noAskKey, ticked);
    const frame = { prefabName: 'p/m/boss/QukUse', size: { width: 650, height: 380 }, title: '快捷使用' };
    UIMgr.I.showWinFSmall1(frame, '', { itemId, tip, noTipCall, useCall: onUse });
  }
}

function offerToBuy(itemId: number, callBack: () => void): void {
  if (Game.I.paymentsAreOff) {
    MsgToast.ShowWithColor('ios不支持支付');
    return;
  }
  UIMgr.I.showWindowFrameSmall(
    { prefabName: 'p/com/QukBuy', size: { width: 650, height: 500 }, btnType: MsgBoxBtnType.Cancel_Confirm },
    { itemId, itemNum: 1, timeOut: -1, callBack, tipStr: '体力值' },
  );
}

/** A worn piece by its instance id, with the gem (an instance id) in each socket (from 1). */
export interface SocketedPiece {
  ItemId?: string | number;
  MosaicInfo?: readonly { Id: string; Typ: number }[];
}

/** The five gem sockets under a piece: set, free or locked. */
export function ShowStoneInfo({ ItemId, MosaicInfo = [] }: SocketedPiece, parent: Node): void {
  if (!ItemId) return;
  const fill = (list: Node) => {
    const row = BagM.I.getItemDataById(String(ItemId))?.cfg_Item ?? Config.I.GetCfgItem(ItemId);
    list.children.slice(0, SOCKETS).forEach((socket, index) => {
      const sprite = socket.need('gem', Sprite);
      const gem = BagM.I.getItemDataById(MosaicInfo.find(({ Typ }) => Typ === index + 1)?.Id ?? '');
      if (!opensSocket(row, index + 1)) {
        sprite.enabled = true;
        setSprite(sprite, 'i/com/b/img_suo2');
      } else {
        setItemIcon(sprite, gem?.cfg_Item.Id ?? 0, true);
      }
    });
  };
  ResMgr.I.getPrefab(
    STONE_LIST,
    (prefab) => {
      if (!parent.getChildByName(STONE_LIST_NAME)) parent.addChild(instantiate(prefab), 0, STONE_LIST_NAME);
      fill(parent.need(STONE_LIST_NAME));
    },
    parent,
  );
}
