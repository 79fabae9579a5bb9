import {
  art,
  BigPage,
  Btn,
  Card,
  COLOR,
  Gap,
  Line,
  Picture,
  place,
  Rich,
  Row,
  Text,
  tappable,
  turning,
  use,
  view,
} from '#kit';
import { Attrs, Cost } from '#prefab/com/growth';
import { Power } from '#prefab/com/widgets';
import { SkilIm } from '#s/m/skill/v/pages/SkilIm';
import { Skill } from '#s/m/skill/v/pages/Skill';
import { TAB_ROOM } from '../parts';

/** Down the two sides of the figure in turn, the outer rows drawn in. */
const PLACES = [214, 76, -62, -200].flatMap((y, row) =>
  [-1, 1].map((side) => ({ x: side * (row % 3 ? 254 : 232), y: y + 20 })),
);

const cell = view(SkilIm, (self) =>
  tappable(
    <node size={[92, 92]}>
      <sprite src={art('cell-6')} size={[90, 90]} />
      <sprite name="icon" ref={self.iconNd} size={[76, 76]} />
      <sprite name="chosen" node={self.selNd} src={art('cell-chosen')} size={[90, 90]} />
      <sprite name="plate" ref={self.nameBg} src={art('frame-card')} size={[122, 32]} y={-58}>
        <Rich name="name" ref={self.nameLb} fontSize={20} />
      </sprite>
      <sprite name="target" ref={self.markSp} x={-34} y={34} />
      <sprite name="element" ref={self.hsSpr} x={-34} y={-22} />
      <sprite name="level" node={self.cbanSp} src={art('tag')} size={[46, 26]} x={26} y={-27}>
        <Text ref={self.levlLb} role="count" fontSize={18} />
      </sprite>
      <node name="flash" node={self.aniNd} />
    </node>,
  ),
);

export default view(Skill, (self) => (
  <BigPage name="Skill" grows="picture" gap={10}>
    <Gap size={TAB_ROOM} />
    <Picture src="i/m/skill/skill/top" height={596}>
      <sprite src="i/m/role/role/wheel" y={30} scale={0.82} opacity={210} with={[turning(90)]} />
      <sprite src={art('pedestal')} y={-160} scale={0.8} />
      <node name="figure" node={self.figure} y={-148} scale={1.15} />
      {PLACES.map((where, index) =>
        place(cell, { name: `skill${index}`, ...where, with: [use(SkilIm, { ref: self.cells[index] })] }),
      )}
      <Power ref={self.power} y={-252} scale={0.9} />
    </Picture>
    <Card height={178}>
      <Text
        name="name"
        ref={self.skillName}
        role="heading"
        fontFamily="serif"
        fontSize={28}
        align="left"
        x={-302}
        y={56}
      />
      <Attrs ref={self.attrs} columns={1} width={290} x={158} y={56} />
      <Line width={604} y={28} />
      <Rich name="now" ref={self.now} width={604} align="left" x={-302} y={-2} />
      <Rich name="next" ref={self.next} role="caption" fontSize={20} width={604} align="left" x={-302} y={-52} />
    </Card>
    <node name="price" size={[652, 48]}>
      <Cost ref={self.cost} />
      <Text name="reason" ref={self.reason} color={COLOR.red} />
    </node>
    <Row gap={48}>
      <Btn name="raise" form="l" tone="jade" text="升级" onTap={self.raise} />
      <Btn name="raiseAll" form="l" text="一键升级" onTap={self.raiseAll} />
    </Row>
  </BigPage>
));
