import type { Children, Element } from '#engine/markup';
import { BIG, Btn, Card, Picture, Plate, Rich, Text, TitlePlate, VirtualList, view } from '#kit';
import { ItemCell, ItemRow } from '#prefab/com/bag/BgItem';
import { Help } from '#prefab/com/widgets';
import { Dot } from '#prefab/m/redDot/RedDot';
import { TOWER_RULES } from '#s/m/fuBen/paTa/towers';
import type { TowerPage } from '#s/m/fuBen/paTa/v/TowerPage';
import { TXBigIt } from '#s/m/fuBen/paTa/v/TXBigIt';

export const ART = 'i/m/fuBen/tower';
const VIEW_HEIGHT = 740;

type Self = Parameters<Parameters<typeof view<TowerPage>>[1]>[0];

interface PageProps {
  self: Self;
  name: string;
  backdrop: string;
  floor: Element;
  /** The list's width and middle. */
  column?: [width: number, x: number];
  badge?: number;
  /** Lie on the picture. */
  children?: Children;
}

/** The floors on a landscape, and under them the next floor's prize, the next milestone and the way in. */
export function Tower({ self, name, backdrop, floor, column = [620, 0], badge, children }: PageProps) {
  return (
    <node name={name} size={[BIG.width, 940]} pin="parent">
      <Picture src={`${ART}/${backdrop}`} size={[BIG.width, VIEW_HEIGHT]} y={100} pin={{ top: 0, bottom: 200 }}>
        <VirtualList
          ref={self.list}
          render={self.renderFloor}
          item={floor}
          gap={0}
          padding={0}
          size={[column[0], VIEW_HEIGHT - 12]}
          x={column[1]}
          pin={{ top: 6, bottom: 6 }}
        />
        <Help msgId={TOWER_RULES} x={-288} pin={{ top: 12 }} />
        {children}
      </Picture>
      <Card size={[452, 190]} x={-100} pin={{ bottom: 0 }}>
        <Text ref={self.Lb_ct} role="heading" align="left" x={-204} y={62} />
        <ItemRow node={self.PS} side={84} gap={10} anchor={[0, 0.5]} x={-206} y={-4} />
        <Text text="推荐战力：" align="left" x={-204} y={-68} />
        <Text ref={self.Lb_Ft} role="number" align="left" x={-94} y={-68} />
        <Btn
          name="challenge"
          node={self.challenge}
          text="挑战"
          form="l"
          width={180}
          x={120}
          y={-4}
          onTap={self.enterSce}
        >
          {badge !== undefined && <Dot id={badge} x={72} y={20} />}
        </Btn>
        <Text ref={self.Tipes} color="#ff3e40" width={170} x={120} />
      </Card>
      <Plate solid size={[192, 186]} x={230} pin={{ bottom: 2 }}>
        <Rich ref={self.Ric_Des} role="light" y={66} />
        <ItemCell ref={self.PrizND} side={88} named onDark y={-18} />
      </Plate>
    </node>
  );
}

/** The next floor's boss on a dais. */
export function Boss({ self, x, y }: { self: Self; x: number; y: number }) {
  return (
    <node name="ani" x={x} y={y}>
      <sprite src="i/com/kit/dais" size={[250, 68]} y={-8} />
      <node name="boss" node={self.AnimNode} scale={0.85} />
    </node>
  );
}

export const storey = (tiles: 'teal' | 'purple') =>
  view(TXBigIt, (self) => (
    <node name="TXBigIt" size={[350, 150]}>
      <sprite node={self.BJ_Ic2} src={`${ART}/wall`} y={-19} />
      <node node={self.BJ_Ic3}>
        <sprite src={`${ART}/wall`} y={-19} />
        <sprite src={`${ART}/steps`} y={-62} />
      </node>
      <sprite node={self.BJ_Ic4} src={`${ART}/eaves-${tiles}`} y={46} />
      <sprite node={self.BJ_Ic1} src="i/com/kit/crest" y={58} scale={0.7} />
      <node node={self.Pass}>
        {[-142, 142].map((x) => (
          <sprite src={`${ART}/lantern`} x={x} y={-6} />
        ))}
      </node>
      <node node={self.Ani} y={-26} />
      <node node={self.labNode} y={-26}>
        <TitlePlate size={[190, 62]} scale={0.8} label={{ ref: self.Name }} />
      </node>
    </node>
  ));
