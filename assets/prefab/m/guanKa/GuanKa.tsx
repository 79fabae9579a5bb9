/*
 * Builds the stage page: scenery with the boss and both powers, a row of boss slots, rewards, idle
 * income, the top three ranks and a foot with the actions. GuanKa binds most of it, while the boss
 * row, the rank rows and the world map entry have components of their own. Those rows are reached
 * through refs, but the world map entry is placed without one and handles its own tap and mark.
 */
import type { Label } from '#engine';
import { type NodeProps, prefab, type Settings } from '#engine/markup';
import {
  art,
  Badge,
  BigPage,
  Btn,
  Card,
  Column,
  Heading,
  Picture,
  Plate,
  place,
  Row,
  Strip,
  type Tappable,
  Text,
  tappable,
  use,
  view,
} from '#kit';
import type { MedalIcon } from '#look/icons/functions.list';
import { BossRow } from '#s/m/stage/v/BossRow';
import { CustomInfoView } from '#s/m/stage/v/CustomInfoView';
import { GuanKa } from '#s/m/stage/v/GuanKa';
import { PasRnk } from '#s/m/stage/v/PasRnk';
import rankRow from './com/PasRnk';

/**
 * The type of a label's ref, so Power and Income can take a binding from the page and attach it to
 * their own text.
 */
type LabelRef = Settings<Label>['ref'];

/** A function's medallion with its name under it. */
export function Medal({
  icon,
  text,
  onTap,
  children,
  ...props
}: NodeProps & Tappable & { icon: MedalIcon; text: string }) {
  // Props after size let the caller override the 104 by 108 default, and the children are drawn
  // over the icon, as badges need.
  return tappable(
    <node size={[104, 108]} {...props}>
      <sprite src={`i/com/medal/${icon}`} y={14} />
      <Text role="heading" text={text} fontSize={23} y={-38} />
      {children}
    </node>,
    { onTap },
  );
}

/**
 * The plate is 236 wide, so text anchored at -104 and 104 keeps a margin of 14 at either end, and
 * a longer value grows towards the caption.
 */
function Power({ text, value, y }: { text: string; value: LabelRef; y: number }) {
  return (
    <Plate size={[236, 40]} x={-192} y={y}>
      <Text role="light" text={text} align="left" x={-104} />
      <Text ref={value} role="count" fontSize={22} align="right" x={104} />
    </Plate>
  );
}

/**
 * item picks the icon by number, so 3 loads i/m/bag/itIcon/3_h. rate is aligned left beside the
 * icon and rise right at the far end, so long values of both can meet in the middle.
 */
function Income({ item, rate, rise }: { item: number; rate: LabelRef; rise: LabelRef }) {
  return (
    <Strip size={[322, 40]}>
      <Text text="挂机" align="left" x={-148} />
      <sprite src={`i/m/bag/itIcon/${item}_h`} x={-76} />
      <Text ref={rate} role="number" color="#8d4a2c" align="left" x={-54} />
      <Text ref={rise} role="number" fontSize={19} align="right" x={150} />
    </Strip>
  );
}

/**
 * Distance between boss slots. The bar's length is four steps, so it follows this value.
 */
const SLOT_STEP = 124;

/**
 * The first four slots stand at x -256, -132, -8 and 116, and the fifth at 244. The bar, 496 long
 * and centred at -8, runs from -256 to 240, from the first centre almost to the last. The fifth
 * slot is larger in content and its children have names but no refs, so look for lookups by name
 * before renaming them.
 */
const bossRow = view(
  BossRow,
  (self) => (
    <Card name="BossLevNode" deep height={150}>
      <sprite src={art('bar-track')} size={[4 * SLOT_STEP, 14]} y={14} x={-8} />
      {[0, 1, 2, 3].map((index) => (
        <node name={`slot${index}`} node={self.slots[index]} x={(index - 2) * SLOT_STEP - 8} y={14} />
      ))}
      <node name="slot4" node={self.slots[4]} x={2 * SLOT_STEP - 4} y={14}>
        <node name="figure" y={-40} scale={0.52} />
        <node name="SpriteBg2" />
        <node name="NodeBatAni" x={44} y={30} scale={0.8} />
        <Text name="LabelGuan" role="heading" fontFamily="serif" fontSize={20} color="#c0281c" y={-61} />
      </node>
    </Card>
  ),
  { cell: prefab('p/m/guanKa/com/GuanIt') },
);

/**
 * CustomInfoView is its own component, so openWorldMap and mark belong to it and not to GuanKa.
 * The badge starts hidden.
 */
const worldEntry = view(CustomInfoView, (self) => (
  <node name="world" x={250}>
    <Medal name="customInfo" icon="map" text="世界地图" onTap={self.openWorldMap}>
      <Badge node={self.mark} x={28} y={42} active={false} />
    </Medal>
  </node>
));

/**
 * btnGo and condNd stand at the same centre of the foot, so showing both makes them overlap. The
 * condition lines pair condDs and condPr by index, and the rank rows take ranks[0] to ranks[2]
 * from left to right, so the order of these arrays is the order on screen. propNd is laid out
 * empty, and dropCell hands GuanKa a prefab as a setting.
 */
export default view(
  GuanKa,
  (self) => (
    <node name="GuanKa">
      <BigPage node={self.content} gap={10} grows="picture">
        <Picture ref={self.scenery} height={310}>
          <node name="ground" height={310} pin={{ bottom: 0 }}>
            <sprite src={art('dais')} x={130} y={-96} scale={0.75} />
            <node name="boss" node={self.boss} x={130} y={-88} scale={1.15} />
            <Text ref={self.opens} role="light" align="left" x={-304} y={-28} />
            <Power text="首领战力" value={self.bossPower} y={-72} />
            <Power text="我的战力" value={self.ownPower} y={-118} />
          </node>
          <node name="sky" height={310} pin={{ top: 0 }}>
            <Text ref={self.mapName} role="title" fontSize={46} align="left" x={-306} y={110} />
            <Text ref={self.stageName} role="title" fontFamily="serif" fontSize={30} align="left" x={-304} y={58} />
          </node>
        </Picture>
        {place(bossRow, { with: [use(BossRow, { ref: self.BossLevNode })] })}
        <Heading text="通关奖励" />
        <Row name="propNd" node={self.propNd} height={90} gap={16} />
        <Row>
          <Income item={3} rate={self.goldLb} rise={self.gdUpLb} />
          <Income item={4} rate={self.expLb} rise={self.epUpLb} />
        </Row>
        <Heading text="闯关排行" />
        <Row>{[0, 1, 2].map((index) => place(rankRow, { with: [use(PasRnk, { ref: self.ranks[index] })] }))}</Row>
        <node name="foot" size={[652, 170]}>
          <Medal name="GKRun" node={self.GKRun} icon="wheel" text="闯关转盘" x={-250} onTap={self.openWheel}>
            <node name="ani" y={14} />
            <Badge node={self.redDot} x={28} y={42} />
          </Medal>
          <Btn name="btnGo" node={self.btnGo} form="l" text="挑战首领" onTap={self.fight} />
          <Column name="condNd" node={self.condNd}>
            {[0, 1, 2].map((line) => (
              <Row>
                <Text ref={self.condDs[line]} fontSize={26} />
                <Text ref={self.condPr[line]} fontSize={26} />
              </Row>
            ))}
          </Column>
          {worldEntry}
        </node>
      </BigPage>
    </node>
  ),
  { dropCell: prefab('p/com/prop/BosRwd') },
);
