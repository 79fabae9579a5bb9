import { Plate, Text, tappable, view } from '#kit';
import { COLUMN, Edge, edge } from '#prefab/m/main/parts';
import { SYMain } from '#s/m/newAct/shenYu/main/v/SYMain';
import type { WIDGETS } from '#s/m/newAct/shenYu/main/widgets';

const DOMAIN = 'i/m/newAct/shenYu/';
const places: Record<keyof typeof WIDGETS, [x: number, y: number]> = {
  menu: [-COLUMN.x, 470],
  notices: [-210, 420],
  season: [158, 330],
  MainTask: [-196, -498],
  buffs: [-40, 500],
};

export default view(SYMain, (self) => (
  <node name="SYMain">
    <node name="places" node={self.places}>
      <node name="menu" x={places.menu[0]} y={places.menu[1]} with={[edge('topLeft')]} />
      <node name="notices" x={places.notices[0]} y={places.notices[1]} with={[edge('topLeft')]} />
      <node name="season" node={self.season} x={places.season[0]} y={places.season[1]} with={[edge('topRight')]} />
      <node
        name="MainTask"
        node={self.MainTask}
        x={places.MainTask[0]}
        y={places.MainTask[1]}
        with={[edge('bottomLeft')]}
      />
      <node name="buffs" node={self.node_buff} x={places.buffs[0]} y={places.buffs[1]} with={[edge('top')]} />
    </node>
    <Edge side="topRight">
      <Plate name="Stage" node={self.stage} size={[236, 128]} x={214} y={424}>
        <sprite name="title" ref={self.title} x={-42} y={34} />
        <Text name="newdesc" ref={self.newdesc} role="count" fontSize={16} lineHeight={21} x={-42} y={-20} />
        <node name="checkmap" node={self.checkmap} size={[84, 96]} x={70}>
          <sprite src={`${DOMAIN}minimap`} size={[74, 74]} y={8} />
          <Text role="count" fontSize={18} text="地图" y={-38} outline={['#2b1408', 3]} />
        </node>
      </Plate>
      <node name="altrinfo" node={self.altrinfo} x={COLUMN.x - 26} y={296}>
        <node name="touchNode" node={self.altrTouch} size={[84, 100]}>
          <sprite src={`${DOMAIN}altars`} size={[74, 74]} y={8} />
          <Text role="count" fontSize={18} text="神坛" y={-30} outline={['#2b1408', 3]} />
          <Text ref={self.altrCount} role="count" fontSize={18} color="#ffd877" y={-52} outline={['#2b1408', 3]} />
        </node>
      </node>
      <node name="backCity" node={self.cityNode} size={[84, 96]} x={COLUMN.x - 26} y={180}>
        <sprite src={`${DOMAIN}home`} size={[74, 74]} y={8} />
        <Text role="count" fontSize={18} text="主城" y={-30} outline={['#2b1408', 3]} />
      </node>
    </Edge>
    <Edge side="bottomLeft">
      <node name="swNode" node={self.swNode} size={[210, 76]} x={-240} y={-498}>
        <Plate solid size={[210, 64]} />
        <sprite src={`${DOMAIN}position`} size={[68, 68]} x={-70} y={4} />
        <Text role="count" fontSize={17} text="神位" align="left" x={-28} y={15} />
        <Text ref={self.swProgress} role="count" fontSize={17} align="right" x={92} y={15} />
        <Text ref={self.swName} role="count" fontSize={24} color="#ffd877" align="left" x={-28} y={-12} />
        <sprite name="hguide" node={self.swHand} src="i/m/guide/hand" scale={0.7} x={110} y={-30} />
      </node>
    </Edge>
    <node name="pointer" node={self.holder} size={[92, 92]} active={false}>
      <node name="head_frame" node={self.head_frame} size={[92, 92]}>
        <sprite src={`${DOMAIN}pointer`} />
      </node>
      <node name="head" node={self.head} scale={0.6} />
    </node>
    {tappable(
      <Plate name="gmTool" node={self.gmTool} solid size={[70, 40]} x={-300} y={-250} active={false}>
        <Text role="count" text="GM" />
      </Plate>,
    )}
  </node>
));
