import { BlockTouches } from '#engine';
import type { NodeProps } from '#engine/markup';
import { art, Bar, Grid, Plate, place, Text, tappable, use, view } from '#kit';
import { LockMark } from '#s/com/LockMark';
import { ForgeFn } from '#s/m/eqpDev/ids';
import { Bottom1 } from '#s/m/main/Bottom1';
import { FUNCTION, LobbySlot } from '#s/m/main/functionIds';
import { MrePan } from '#s/m/main/MrePan';
import { RoleFn } from '#s/m/role/ids';
import { Caption, Edge, inSlot, Lock, MENU_TOP } from './parts';

const PITCH = 102;
const MORE_X = 2 * PITCH;
const WIDEST = 960;

type MenuButtonProps = NodeProps & { icon: string; text: string; slot: LobbySlot; functionId?: number; at: number };

function MenuButton({ icon, text, slot, functionId, at, children, ...props }: MenuButtonProps) {
  const lock = functionId ? use(LockMark, { functionId }) : undefined;
  const button = (
    <node size={[PITCH, 132]} anchor={[0.5, 0.3]} x={at * PITCH} y={MENU_TOP - 96} with={[...inSlot(slot), lock]}>
      <sprite name="glow" src={art('glow')} color="#a0f0dc" opacity={110} size={[124, 124]} y={44} />
      <sprite name="icon" src={`i/com/fn/${icon}`} size={[78, 78]} y={44} />
      <node name="ani" />
      <Text role="title" text={text} fontSize={32} y={-16} />
      <Lock x={-30} y={70} />
      {children}
    </node>
  );
  return tappable(place(button, props));
}

const panel = view(MrePan, (self) => (
  <node name="MrePan" x={-MORE_X}>
    <Plate solid name="ground" node={self.ground} anchor={[0.5, 0]} size={[612, 280]} with={[use(BlockTouches)]}>
      <sprite name="rim" src={art('frame-art')} pin="parent" />
    </Plate>
    <Grid name="content" node={self.content} anchor={[0.5, 0]} width={612} gap={14} padding={[28, 22]} />
    <node name="template" node={self.template} size={[100, 111]} active={false}>
      <sprite name="glow" src={art('glow')} color="#a0f0dc" opacity={90} size={[116, 116]} y={2} />
      {tappable(<sprite name="icon" anchor={[0.5, 0]} y={-36} />)}
      <Caption y={-48} />
      <Lock x={-32} y={30} />
    </node>
  </node>
));

export default view(Bottom1, (self) => (
  <node name="Bottom1">
    <Edge side="bottom" name="bottomNode" node={self.bottomNode}>
      <node name="zhuZhanMore" node={self.zhuZhanMore} x={MORE_X} y={MENU_TOP + 26} active={false}>
        <node name="nodeClose" node={self.nodeClose} size={[2 * WIDEST, 3200]} />
        {place(panel, { with: [use(MrePan, { ref: self.morePanel })] })}
      </node>
      <node name="bottom" node={self.bottom}>
        <sprite
          src={art('lacquer-bar')}
          size={[WIDEST, 160]}
          y={MENU_TOP - 239}
          scaleY={-1}
          with={[use(BlockTouches)]}
        />
        <sprite src={art('lacquer-bar')} size={[WIDEST, 160]} y={MENU_TOP - 80} with={[use(BlockTouches)]} />
        <sprite name="rail" src={art('rail')} size={[WIDEST + 80, 6]} y={MENU_TOP} />
        <sprite name="crest" src={art('crest')} y={MENU_TOP + 5} />
        {[-2.5, -1.5, -0.5, 0.5, 1.5, 2.5].map((at) => (
          <sprite src={art('line-upright')} size={[2, 112]} x={at * PITCH} y={MENU_TOP - 72} />
        ))}
        <MenuButton
          name="btn_XiuXian"
          node={self.btn_XiuXian}
          at={-3}
          icon="realm"
          text="修仙"
          slot={LobbySlot.realm}
          functionId={FUNCTION.realm}
        />
        <MenuButton
          name="btn_MainRole"
          node={self.btn_MainRole}
          at={-2}
          icon="role"
          text="角色"
          slot={LobbySlot.role}
          functionId={RoleFn.window}
        />
        <MenuButton
          name="btn_Pet"
          node={self.btn_Pet}
          at={-1}
          icon="pet"
          text="灵宠"
          slot={LobbySlot.pet}
          functionId={FUNCTION.pet}
        />
        <MenuButton
          name="btn_Grade"
          node={self.btn_Grade}
          at={0}
          icon="grade"
          text="进阶"
          slot={LobbySlot.grade}
          functionId={FUNCTION.grade}
        />
        <MenuButton
          name="btn_Forge"
          node={self.btn_Forge}
          at={1}
          icon="forge"
          text="锻造"
          slot={LobbySlot.forge}
          functionId={ForgeFn.forge}
        />
        <MenuButton name="btn_more" node={self.btn_more} at={2} icon="ally" text="更多" slot={LobbySlot.more}>
          <sprite name="s" src={art('arrow')} scale={0.42} x={36} y={16} />
        </MenuButton>
        <MenuButton
          name="btn_Sect"
          node={self.btn_Sect}
          at={3}
          icon="sect"
          text="仙宗"
          slot={LobbySlot.sect}
          functionId={FUNCTION.sect}
        />
        <Bar name="expBar" ref={self.expBar} tone="amber" size={[704, 18]} y={-627} label={{ ref: self.explbl }} />
      </node>
    </Edge>
  </node>
));
