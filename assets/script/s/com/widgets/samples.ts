/*
 * Opens shared widgets with fixed data, so that they can be looked at without playing up to them.
 * Some go through the window manager, others through their own `Show`, and `showSharedRows` builds
 * a sheet for pieces that have no window of their own.
 */
import { Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { StrToast } from '#m/ui/StrToast';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { showAttrAdd, showIconAttr } from '#s/com/attr/attrRows';
import { ShowStoneInfo } from '#s/com/item/itemNeeds';
import { QukBuy } from '#s/com/v/QukBuy';
import { Resume } from '#s/com/v/Resume';
import { gearId, ITEM } from '#table/items';

/**
 * Joined by a backslash and an n as two characters. The third rule holds a link with payload 45.
 */
const RULES = [
  '1. 每日可挑战<color=#12a710>三次</c>，次数于每日五点重置。',
  '2. 伤害越高，排名越靠前；首领被击败后按排名发放奖励。',
  "3. 奖励会放入<color=#12a710 click='|45|'><u>背包</u></c>，请留出空位。",
].join('\\n');

function offerPill(): void {
  // `timeOut` is a moment in seconds, not a length: the offer ends thirty seconds from now.
  QukBuy.Show({ itemId: ITEM.gourd, itemNum: 1, timeOut: Now() + 30, tipStr: '体力值' });
}

/** The pieces that features put into holders of their own. */
function showSharedRows(): void {
  const sheet = new Node('sharedRows');
  // The custom size mode keeps the picture from imposing its own size on the 560 by 560 sheet.
  setSprite(Object.assign(sheet.addComponent(Sprite), { sizeMode: 'custom' }), 'i/com/kit/frame-window-paper');
  sheet.setContentSize(560, 560);
  GmMgr.I.topUI.addChild(sheet);
  const holder = (y: number) => {
    const node = new Node('holder');
    node.y = y;
    sheet.addChild(node);
    return node;
  };
  const attack = (value: number) => ({ attrs: [{ key: 'Atk', name: '攻击', value }] });
  // From 1200 to 1350 is a gain of 150, the number the toast below repeats.
  showAttrAdd(attack(1200), attack(1350), holder(200));
  showIconAttr(attack(1200), holder(120));
  ShowStoneInfo({ ItemId: gearId(0, 1, 3) }, holder(20));
  StrToast.Show(holder(-160), '攻击 +150');
}

export default {
  widgets: {
    needs: 'game',
    open: () => UIMgr.I.showWindowFrameBig({ prefabName: 'p/dev/WidgetSheet' }),
    except: [{ kind: 'dead', at: '领取', because: 'it only carries the badge' }],
  },
  sharedRows: { needs: 'game', open: showSharedRows },
  rules: { open: (times = 1) => Resume.Show(Array(times).fill(RULES).join('\\n')) },
  quickBuy: { needs: 'game', open: offerPill },
  leaveScene: { open: () => UIMgr.I.showWinFSmall1({ prefabName: 'p/m/com/SceQut' }, '九重云台', () => {}) },
} satisfies Samples;
