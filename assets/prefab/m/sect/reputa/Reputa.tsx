/*
 * Draws the sect reputation page: the reputation held, today's progress with its reward boxes,
 * shortcuts to ways of earning more, and a list of members. Numbers and the bar are set through
 * refs, while the shortcuts call navigation handlers on the controller. The list makes its rows
 * from the view defined first and fills them through `renderRow`.
 */
import { art, Bar, BigPage, Btn, Card, COLOR, Picture, Plate, Row, Text, tappable, VirtualList, view } from '#kit';
import { Dot } from '#prefab/m/redDot/RedDot';
import { BOX_BADGES } from '#s/m/sect/badges';
import { Reputa } from '#s/m/sect/reputa/v/Reputa';
import { SPerIt } from '#s/m/sect/reputa/v/SPerIt';
import { PersonRow } from '../com/sectRow';

/**
 * The row's look comes from the shared `PersonRow`; this wrapper binds it to SPerIt so the list
 * has a controller to fill.
 */
const row = view(SPerIt, (self) => <PersonRow self={self} name="SPerIt" />);

/**
 * Boxes stand at thirds of the bar, which is 450 wide around x 30 and so runs from -195 to 255.
 * Index 0 gives -45, index 1 gives 105 and index 2 gives 255, the bar's end; a fourth badge would
 * land beyond it at 405. `BOX_BADGES` sets how many boxes are built, so `self.boxes` needs a ref
 * for each badge, in the same order.
 */
export default view(Reputa, (self) => (
  <BigPage name="Reputa" grows="list">
    <Picture src="i/m/sect/top_reputation" size={[652, 240]}>
      <Plate solid size={[190, 38]} x={218} y={-90}>
        <Text ref={self.held} role="light" color={COLOR.gold} size={[174, 30]} />
      </Plate>
    </Picture>
    <Card size={[652, 136]}>
      <Text role="caption" fontSize={20} text="今日声望" x={-258} y={22} />
      <Text ref={self.today} role="number" fontSize={34} size={[100, 42]} x={-258} y={-16} />
      <Bar ref={self.bar} tone="amber" size={[450, 18]} x={30} />
      {BOX_BADGES.map((badge, at) =>
        tappable(
          <node name={`box${at + 1}`} node={self.boxes[at]} size={[90, 110]} x={-45 + 150 * at}>
            <sprite src="i/m/sect/box" y={12} />
            <sprite name="claimed" src={art('seal-claimed')} scale={0.8} y={12} />
            <Text name="need" role="number" y={-44} />
            <Dot id={badge} x={34} y={42} />
          </node>,
        ),
      )}
    </Card>
    <Row gap={14}>
      <Text text="获取声望" />
      <Btn name="goWorship" form="s" tone="jade" width={160} text="膜拜宗主" onTap={self.goWorship} />
      <Btn name="goBounties" form="s" tone="jade" width={160} text="完成悬赏" onTap={self.goBounties} />
      <Btn name="goMountains" form="s" tone="jade" width={160} text="驻守仙山" onTap={self.goMountains} />
    </Row>
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={row}
      size={[652, 540]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    />
  </BigPage>
));
