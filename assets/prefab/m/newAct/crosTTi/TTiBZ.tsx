import { BigPage, Card, Picture, Tabs, Text, VirtualList, view } from '#kit';
import { WarPlace } from '#prefab/m/com/ladder/place';
import cell from '#prefab/m/com/ladder/WarBstIm';
import { WAR_TABS } from '#s/m/newAct/crosTTi/teams';
import { TTiBZ } from '#s/m/newAct/crosTTi/v/lineUp/TTiBZ';
import { WarUnitType } from '#s/m/player/info/ids';

const { Pet, Fairy, Mars, FyBoy, YanJia, Rchi, Hero, Drgon } = WarUnitType;
const BACK = 118;
const MIDDLE = -64;
const FRONT = -240;

const PLACES = [
  { text: '战神', kind: Mars, x: -240, y: BACK },
  { text: '天仙', kind: Fairy, x: -80, y: BACK },
  { text: '英雄', kind: Hero, x: 80, y: BACK },
  { text: '神龙', kind: Drgon, x: 240, y: BACK },
  { text: '偃甲', kind: YanJia, x: -240, y: MIDDLE },
  { text: '主角', kind: 0, x: -80, y: MIDDLE },
  { text: '仙童', kind: FyBoy, x: 80, y: MIDDLE },
  { text: '异兽', kind: Rchi, x: 240, y: MIDDLE },
  ...[1, 2, 3].map((position) => ({ text: `${position}号位`, kind: Pet, position, x: 180 * (position - 2), y: FRONT })),
];

export default view(
  TTiBZ,
  (self) => (
    <BigPage name="TTiBZ" grows="list" gap={10}>
      <Picture src="i/m/newAct/crosTTi/stage" height={600}>
        {PLACES.map((place, at) => (
          <WarPlace
            name={`place_${place.kind}_${'position' in place ? place.position : 0}`}
            ref={self.places[at]}
            {...place}
          />
        ))}
      </Picture>
      <Tabs texts={WAR_TABS.map(({ name }) => name)} refs={self.toggles} onChange={self.onTab} tabWidth={71} gap={1} />
      <VirtualList
        name="list"
        ref={self.list}
        render={self.renderUnit}
        item={cell}
        lanes={4}
        gap={8}
        inset={10}
        size={[652, 326]}
        ground={<Card deep />}
      >
        <Text node={self.empty} role="heading" text="暂无可上阵的单位" active={false} />
      </VirtualList>
    </BigPage>
  ),
  { BtnStrs: '一队,二队', defultTitle: '天梯布阵', dontChangeTitleByBtn: true },
);
