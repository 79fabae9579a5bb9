import { art, Plate, Rich, Text, view } from '#kit';
import { LobbySlot } from '#s/m/main/functionIds';
import { LobyCt } from '#s/m/main/LobyCt';
import { COLUMN, Edge, inSlot, MENU_TOP, Medallion, STAGE_Y } from './parts';

const BAG_Y = STAGE_Y - 16;

export default view(LobyCt, (self) => (
  <node name="LobyCt">
    <Edge side="bottom">
      <Plate name="ChatP" node={self.ChatP} size={[700, 42]} y={MENU_TOP + 42}>
        <Plate size={[700, 42]} opacity={140} />
        <sprite src={art('tag')} size={[52, 26]} x={-313}>
          <Text ref={self.channel} role="count" fontSize={17} size={[46, 24]} />
        </sprite>
        <Rich name="Ric_1" ref={self.Ric_1} role="light" fontSize={20} align="left" x={-278} />
        <sprite src="i/com/fn/chat" size={[32, 32]} x={322} />
        <node name="mailDot" node={self.mailDot} x={318} y={-4} />
      </Plate>
    </Edge>
    <Edge side="bottomRight">
      <Medallion name="ShopP" node={self.ShopP} icon="shop" text="商城" x={COLUMN.x} y={BAG_Y + COLUMN.pitch} />
      <Medallion
        name="btn_pkg"
        node={self.btn_pkg}
        icon="bag"
        text="背包"
        x={COLUMN.x}
        y={BAG_Y}
        with={inSlot(LobbySlot.bag)}
      >
        <node name="pkgDot" node={self.pkgDot} x={7} y={9} />
      </Medallion>
    </Edge>
  </node>
));
