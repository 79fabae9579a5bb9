import { art, Grid, Plate, place, tappable, use, view } from '#kit';
import { AreaCb, SIDE_AREA_X } from '#s/m/activy/AreaCb';
import { Area } from '#s/m/activy/kinds';
import { LobActArea, TOP_AREA_X } from '#s/m/activy/LobActArea';
import { UIAct } from '#s/m/activy/UIAct';
import { ENTRANCE, EntranceFace } from './parts';

const PER_ROW = 5;
const LEFT = -266;

function area(name: string, areaId: Area, restX: number) {
  const isCaptioned = areaId === Area.second;
  return view(
    LobActArea,
    (self) => (
      <node name={name} y={496}>
        <node name="row" node={self.row} x={restX}>
          <Grid
            name="content"
            node={self.content}
            anchor={[0, 1]}
            width={PER_ROW * ENTRANCE[0]}
            gap={0}
            justify="start"
            x={LEFT - restX}
          />
        </node>
        {tappable(
          <node
            name="btnOC"
            node={self.btnOC}
            size={[44, 64]}
            x={LEFT + PER_ROW * ENTRANCE[0] + 18}
            y={-36}
            active={false}
          >
            <Plate size={[34, 56]} />
            <sprite name="Sprite" src={art('arrow')} angle={180} scale={0.5} y={isCaptioned ? 9 : 0} />
            {isCaptioned && <sprite name="SpriteState" src="i/m/main/city/font_shouqi" scale={0.85} y={-18} />}
            <node name="NoInput" active={false} />
          </node>,
          { onTap: self.onFoldTap },
        )}
      </node>
    ),
    { areaId },
  );
}

/** The slots stand at the left, below the rows of entrances: in the middle and at the right the hero fights. */
const side = view(AreaCb, (self) => (
  <node name="AreaCb" x={SIDE_AREA_X} y={-4}>
    <node name="act1" node={self.act1} x={-290 - SIDE_AREA_X} active={false} />
    <node name="act2" node={self.act2} x={-150 - SIDE_AREA_X} active={false} />
  </node>
));

export default view(
  UIAct,
  (self) => (
    <node name="UIAct">
      {place(area('TopActNode', Area.top, TOP_AREA_X), { with: [use(LobActArea, { ref: self.top })] })}
      {place(area('SecondActNode', Area.second, 0), { with: [use(LobActArea, { ref: self.second })] })}
      {place(side, { with: [use(AreaCb, { ref: self.side })] })}
      {tappable(<EntranceFace name="template" node={self.template} active={false} />)}
    </node>
  ),
  { list: 'activityEntries' },
);
