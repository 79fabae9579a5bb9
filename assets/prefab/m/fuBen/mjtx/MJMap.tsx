import { Mask } from '#engine';
import { art, Bar, CloseHint, Plate, place, Text, TitlePlate, tappable, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { COLUMN, Edge, Medallion } from '#prefab/m/main/parts';
import { GRID_ART } from '#s/m/fuBen/mjtx/ids';
import { MJCell } from '#s/m/fuBen/mjtx/v/map/MJCell';
import { MJMap } from '#s/m/fuBen/mjtx/v/map/MJMap';
import { MJMiniMap } from '#s/m/fuBen/mjtx/v/map/MJMiniMap';
import { MJTXBT } from '#s/m/fuBen/mjtx/v/map/MJTXBT';
import { PowerBar } from './power';

const cell = view(MJCell, (self) => (
  <node name="MJCell" size={[80, 44]}>
    <sprite src={`${GRID_ART}tile`} y={-12} />
    <sprite ref={self.iEvent} size={[76, 76]} y={24} active={false} />
    <node node={self.nEvent} y={-6} />
    <sprite node={self.fog} src="i/com/g/bg_yun" color="#c4d2ea" size={[212, 134]} y={6} />
  </node>
));

const miniMap = view(MJMiniMap, (self) => (
  <node name="MJMiniMap">
    <node node={self.nMap}>
      <sprite node={self.nRole} src={art('badge-dot')} zIndex={100} />
    </node>
    <sprite node={self.nPrefab} src={`${GRID_ART}img_ditu1`} active={false}>
      <sprite name="icon" size={[34, 34]} y={8} />
    </sprite>
  </node>
));

const hud = view(MJTXBT, (self) => (
  <node name="MJTXBT">
    <Edge side="top">
      <TitlePlate label={{ ref: self.title }} size={[380, 62]} x={-140} y={560} />
      <Bar ref={self.bar} tone="amber" size={[340, 28]} x={-140} y={504} label={{ ref: self.progress }} />
      {tappable(
        <Plate name="miniMap" solid size={[230, 170]} x={226} y={510}>
          <node size={[218, 158]} with={[use(Mask)]}>
            {place(miniMap, { scale: 0.7, with: [use(MJMiniMap, { ref: self.widget, isWidget: true })] })}
          </node>
          <Text role="count" text="查看地图" y={-66} />
        </Plate>,
        { onTap: self.toggleOverview },
      )}
    </Edge>
    <Edge side="bottom">
      <Text role="light" text="点击格子前进，完成所有事件即可通关" y={-470} />
      <PowerBar x={-70} y={-550} />
      <Medallion name="leave" icon="leave" text="离开" x={COLUMN.x - 30} y={-544} onTap={self.leave} />
    </Edge>
    <node name="overview" node={self.overview} active={false}>
      <Veil name="bClose" with={[use(Tap, { handler: self.toggleOverview })]} />
      <Plate solid size={[690, 460]} />
      <TitlePlate text="秘境地图" y={230} />
      {place(miniMap, { scale: 0.78, with: [use(MJMiniMap, { ref: self.whole })] })}
      <CloseHint y={-280} />
    </node>
  </node>
));

export default view(MJMap, (self) => (
  <node name="MJMap">
    <sprite
      name="ground"
      src="i/com/land/night"
      color="#90a0b8"
      size={[960, 1600]}
      with={[use(Tap, { handler: self.tapGround })]}
    />
    <node name="nMap" node={self.nMap} />
    <node name="nRoleLayer" node={self.nRoleLayer} />
    {place(cell, { node: self.cellTemplate, active: false })}
    {place(hud, { with: [use(MJTXBT, { ref: self.hud })] })}
  </node>
));
