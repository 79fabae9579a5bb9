import { Mask, TiledMap } from '#engine';
import { art, BIG, BigPage, Btn, Plate, place, Text, use, view } from '#kit';
import { SMNMap } from '#s/m/newAct/shenYu/main/v/SMNMap';
import { SYMini } from '#s/m/newAct/shenYu/main/v/SYMini';

const INFO = [640, 176] as const;

const map = view(SMNMap, (self) => (
  <node name="tiledmap">
    <sprite src="i/m/fuBen/map/1_1" size={[1200, 1200]} />
    <node name="map" node={self.mapNode} with={[use(TiledMap)]}>
      <node name="user" node={self.userNode} />
    </node>
    <node name="map_model" node={self.map_model} />
  </node>
));

const row = (
  <node name="row" active={false}>
    <node name="labels">
      <Text name="LabelLv" role="count" fontSize={17} align="left" />
      <Text name="LabelNum" role="count" fontSize={17} color="#ffd877" align="right" x={180} />
    </node>
  </node>
);

const power = (
  <node name="power" size={[104, 60]} active={false}>
    <sprite name="icon" size={[44, 40]} y={12} />
    <node name="mask" scale={0.34} y={16} />
    <Text name="name" role="count" fontSize={16} y={-20} />
  </node>
);

export default view(SYMini, (self) => (
  <BigPage grows="window" most={400}>
    <node name="window" size={[BIG.width, 900]}>
      {place(map, { pin: 'parent', with: [use(SMNMap, { ref: self.tiledmap }), use(Mask)] })}
      <sprite name="rim" src={art('frame-art')} pin="parent" />
      <node pin={{ top: 40, right: 90 }}>
        <Btn name="btn_show" node={self.btn_show} form="s" tone="jade" text="显示等级" />
        <Btn name="btn_hide" node={self.btn_hide} form="s" tone="red" text="隐藏等级" />
      </node>
      <node name="mapinfo" pin={{ bottom: 104 }}>
        <Plate name="expansion" node={self.expansion} solid size={INFO}>
          <Text name="camp" ref={self.campName} role="count" fontSize={24} align="left" x={-300} y={66} />
          <Text role="count" fontSize={18} text="阵营领地" align="left" x={-180} y={66} />
          <Text
            name="count"
            ref={self.landCount}
            role="count"
            fontSize={20}
            color="#ffd877"
            align="left"
            x={-96}
            y={66}
          />
          <Text role="count" fontSize={16} text="点击收起" align="right" x={306} y={66} />
          <node name="Layout" node={self.layout} x={-300} y={36} />
        </Plate>
        <Plate name="shrink" node={self.shrink} solid size={[200, 44]} y={-64}>
          <Text role="count" fontSize={18} text="展开领地信息" />
        </Plate>
      </node>
      {place(row, { node: self.rowTemplate })}
      {place(power, { node: self.powerTemplate })}
    </node>
    <node name="powers" node={self.powers} size={[BIG.width, 70]} />
  </BigPage>
));
