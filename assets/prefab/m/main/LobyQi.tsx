import { art, Column, Plate, Text, tappable, view } from '#kit';
import { LobQi } from '#s/m/main/LobQi';
import { RankFn } from '#s/m/rank/ids';
import { COLUMN, edge, Medallion } from './parts';

const FIERY = ['#fff8c8', '#ffd060', '#f58a2c'];

export default view(LobQi, (self) => (
  <node name="LobyQi" with={[edge('topLeft')]}>
    <Plate name="power" size={[212, 38]} x={-180} y={563}>
      <Plate size={[212, 38]} opacity={120} />
      <sprite src="i/com/attr/power" x={-52} y={1} />
      <Text
        name="zhanLi"
        ref={self.zhanLi}
        role="count"
        fontSize={25}
        gradient={FIERY}
        size={[132, 34]}
        align="left"
        x={-33}
      />
    </Plate>
    <node name="buttons" node={self.buttons}>
      {tappable(
        <node name="btnVip" node={self.btnVip} size={[88, 48]} x={-26} y={563}>
          <sprite src={art('tag')} size={[76, 30]} />
          <Text ref={self.vipTxt} role="count" fontSize={19} color="#ffe9a8" size={[68, 28]} y={1} />
          <node name="glint" node={self.vipGlint} />
        </node>,
      )}
      {tappable(
        <node name="btnBuff" node={self.btnBuff} size={[84, 56]} x={62} y={559}>
          <Plate size={[78, 42]} />
          <Text role="count" fontSize={23} color="#b8f5d8" text="增益" y={1} />
        </node>,
      )}
      {tappable(
        <node name="soundB" node={self.soundB} size={[68, 56]} x={138} y={559}>
          <Plate size={[62, 42]} />
          <sprite name="icon" size={[34, 34]} />
        </node>,
      )}
      {tappable(
        <node name="BT_Open" node={self.BT_Open} size={[68, 56]} x={206} y={559}>
          <Plate size={[62, 42]} />
          <sprite name="SpriteArrow" src={art('arrow')} scale={0.66} angle={90} />
          <node name="img_hongdian" node={self.foldDot} active={false} />
        </node>,
      )}
    </node>
    <Text name="gm" node={self.gmMark} role="count" fontSize={18} color="#ff8a70" text="GM" x={264} y={559} />
    <Plate solid name="svipQPNode" node={self.svipQPNode} size={[200, 40]} x={-26} y={520} active={false}>
      <Text role="light" fontSize={19} text="SVIP特权已开启" />
    </Plate>
    <Column name="cnt" node={self.cnt} anchor={[0.5, 1]} width={88} gap={COLUMN.pitch - 92} x={-COLUMN.x} y={500}>
      <Medallion name="BT_Recharge" node={self.BT_Recharge} icon="recharge" text="充值" />
      <Medallion name="strong" node={self.strong} icon="treasure" text="变强" />
      <Medallion name="rank" node={self.rank} icon="rank" text="排行" functionId={RankFn.rank} />
    </Column>
  </node>
));
