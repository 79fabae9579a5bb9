/*
 * Lists treasures in a grid of three lanes, with a shorter list of suits below and a title and
 * total power on top. Each treasure cell reuses the common treasure icon and lays its state over
 * it: veil, effect, activation label, level, stars and upgrade bar. MlTrLt fills the two lists
 * through separate render methods, while taps on a treasure go to its own cell class.
 */
import {
  art,
  Badge,
  Bar,
  BigPage,
  Card,
  COLOR,
  Heading,
  Picture,
  Plate,
  place,
  Row,
  Text,
  tappable,
  use,
  VirtualList,
  view,
} from '#kit';
import { Power } from '#prefab/com/widgets';
import { SuitRow } from '#prefab/m/hdBook/pieces';
import { MlTItm } from '#s/m/mulTre/v/MlTItm';
import { MlTrLt } from '#s/m/mulTre/v/MlTrLt';
import { MltCmb } from '#s/m/mulTre/v/MltCmb';
import { TreIcn } from '#s/m/mulTre/v/TreIcn';
import icon from './com/TreIcn';

/**
 * The inner node is raised by 17 to make room for the bar: the 264 high icon then ends at -115 and
 * the bar starts at -122. The veil has the size of the icon's picture, 186 by 250, and comes
 * before the label and level so that these stay bright. The placed icon's TreIcn is bound to
 * nodPrp, through which the cell fills it.
 */
const treasure = view(MlTItm, (self) =>
  tappable(
    <node name="MlTItm" size={[200, 298]}>
      <node y={17}>
        {place(icon, { with: [use(TreIcn, { ref: self.nodPrp })] })}
        <sprite name="mask" node={self.mask} src={art('white')} color={COLOR.veil} size={[186, 250]} opacity={120} />
        <node name="nodAni" node={self.nodAni} scale={2} />
        <Plate name="nodAtv" node={self.nodAtv} solid size={[110, 38]} y={-56}>
          <Text role="light" color="#46ff69" text="可激活" />
        </Plate>
        <Text name="lvLbl" ref={self.lvLbl} role="count" fontSize={22} align="right" x={84} y={104} />
        <Row name="nodSta" node={self.nodSta} gap={2} y={-104}>
          <sprite size={[28, 28]} />
        </Row>
        <Badge node={self.redDot} x={92} y={124} />
      </node>
      <Bar ref={self.bar} size={[190, 24]} y={-134} label={{ ref: self.barLbl }} />
    </node>,
    { onTap: self.onTap },
  ),
);

/**
 * SuitRow does the whole layout, so MltCmb has to offer the bindings that it expects.
 */
const suit = view(MltCmb, (self) => <SuitRow self={self} />);

/**
 * Three cells of 200 with two gaps of 14 take 628 of the 652 width, so a wider cell or gap would
 * soon need fewer lanes.
 */
export default view(
  MlTrLt,
  (self) => (
    <BigPage name="MlTrLt" grows="list" gap={8}>
      <Picture src="i/com/vista/festival" height={96}>
        <Text name="titLbl" ref={self.titLbl} role="title" x={-190} />
        <Power ref={self.nodBat} x={140} />
      </Picture>
      <VirtualList
        ref={self.laylst}
        render={self.OnRenderList1}
        item={treasure}
        lanes={3}
        gap={14}
        padding={10}
        size={[652, 692]}
      />
      <Card deep height={194}>
        <Heading text="宝阁套装" y={70} />
        <VirtualList
          name="suits"
          ref={self.prylst}
          render={self.OnRenderList2}
          item={suit}
          gap={6}
          size={[620, 134]}
          y={-17}
        />
      </Card>
    </BigPage>
  ),
  { BtnStrs: '宝物', defultTitle: '多宝阁', dontChangeTitleByBtn: true },
);
