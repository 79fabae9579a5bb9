/** Two lobby icons that belong to the platform and to no activity. */
import { Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { Game } from '#m/sdk/Game';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { page } from '#page/page';
import { ButtonStyle } from '#s/com/ButtonStyle';

const SIDE = 80;
const WEB_ADDRESS = /^(https?:)?\/\//i;

function addIcon(parent: Node, name: string, onTap: () => void): Sprite {
  const node = new Node(name);
  parent.addChild(node);
  UIMgr.I.clk(node, onTap, node);
  return node.addComponent(Sprite);
}

function reportRole(): void {
  const { LoginAreaId, CreateTime, UserId, Nick, VipLevel, Coin1 } = RoleM.I.d;
  page.KQSDK?.reportRoleInfo?.({
    server_id: LoginAreaId,
    server_name: '',
    create_role_time: CreateTime,
    role_id: UserId,
    role_nick: Nick,
    level: RoleM.I.getLevel(),
    vip_level: VipLevel,
    has_gold: Coin1,
    is_reg: 2,
  });
}

export function addTopActIcon(parent: Node, address: string, name: string): void {
  if (parent.getChildByName(name) || !WEB_ADDRESS.test(address)) return;
  const sprite = addIcon(parent, name, reportRole);
  sprite.sizeMode = 'custom';
  sprite.node.width = SIDE;
  sprite.node.height = SIDE;
  setSprite(sprite, address, null, 'png', () => {
    console.log('平台图标加载失败', address);
    sprite.node.destroy();
  });
}

export function addCustomerIcon(parent: Node): void {
  if (parent.getChildByName('customer')) return;
  const sprite = addIcon(parent, 'customer', () => Game.I.openCustomerService(RoleM.I.d.UserId, RoleM.I.d.Nick));
  sprite.node.getOrAddComponent(ButtonStyle);
  setSprite(sprite, 'i/m/actIcn/11400');
}
