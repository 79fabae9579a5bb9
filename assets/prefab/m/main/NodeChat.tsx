import { art, Badge, Btn, Plate, Rich, Text, tappable, use, view } from '#kit';
import { SmlPop } from '#s/m/bag/SmlPop';
import { LobbySlot } from '#s/m/main/functionIds';
import { LobyCt } from '#s/m/main/LobyCt';
import { COLUMN, Edge, inSlot, MENU_TOP, Medallion, STAGE_Y } from './parts';

const BAG_Y = STAGE_Y - 16;

export default view(LobyCt, (self) => (
  <node name="LobyCt">
    <Edge side="bottom">
      <Plate name="ChatP" node={self.ChatP} size={[700, 62]} y={MENU_TOP + 42} with={inSlot(LobbySlot.chat)}>
        <Plate size={[700, 62]} opacity={140} />
        {[0, 1].map((line) => (
          <node name={`msg${line + 1}`} node={self.lines[line]}>
            <sprite src={art('tag')} size={[52, 24]} x={-313}>
              <Text ref={self.channels[line]} role="count" fontSize={17} size={[46, 24]} />
            </sprite>
            <Rich name={`Ric_${line + 1}`} ref={self.texts[line]} role="light" fontSize={19} align="left" x={-278} />
          </node>
        ))}
        {tappable(
          <node name="mailDot" node={self.mailDot} size={[52, 62]} x={322}>
            <sprite src="i/com/fn/mail" size={[34, 34]} />
          </node>,
          { onTap: self.openMail },
        )}
      </Plate>
      <Btn
        name="At_Chat"
        node={self.At_Chat}
        form="s"
        width={130}
        text="有人@我"
        x={226}
        y={MENU_TOP + 42}
        active={false}
      />
    </Edge>
    <node name="nde_FlyCnt" node={self.nde_FlyCnt} />
    <Edge side="bottomRight">
      <node name="domain" node={self.domain} x={COLUMN.x} y={BAG_Y} active={false}>
        <Medallion name="btn_pkg_sy" icon="bag" text="背包" onTap={self.openDomainBag} />
        <Medallion
          name="btn_my_pos"
          node={self.btn_my_pos}
          icon="chat"
          text="分享"
          y={COLUMN.pitch}
          onTap={self.postPosition}
        />
        <Medallion name="btn_exit" icon="leave" text="离开" y={2 * COLUMN.pitch} onTap={self.leaveScene} />
      </node>
      <Medallion name="ShopP" node={self.ShopP} icon="shop" text="商城" x={COLUMN.x} y={BAG_Y + COLUMN.pitch}>
        <Badge x={26} y={28} />
      </Medallion>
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
        <sprite name="nearlyFull" src={art('tag')} size={[56, 28]} x={-46} y={26} with={[use(SmlPop)]}>
          <Text role="count" fontSize={18} text="将满" />
        </sprite>
      </Medallion>
    </Edge>
  </node>
));
