import { BlockTouches } from '#engine';
import type { Bindings, Children } from '#engine/markup';
import { Btn, Column, Plate, RoundBtn, Row, type Tappable, Text, use } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { edge } from '#prefab/m/main/parts';
import type { QuickTip } from '#s/m/ameTip/v/QuickTip';

type TipProps = Tappable & {
  self: Bindings<QuickTip>;
  name: string;
  title: string;
  /** Beside the button. */
  children?: Children;
};

const SIZE = [236, 156] as const;

/** The card of both quick tips: above the stage button, below the notice of a rising power, clear of the lobby's right column. */
export function Tip({ self, name, title, onTap, children }: TipProps) {
  return (
    <node name={name} with={[edge('bottomRight')]}>
      <Plate solid name="card" size={SIZE} x={138} y={-146} with={[use(BlockTouches)]}>
        <Column gap={8}>
          <Row gap={8}>
            <ItemCell ref={self.nItem} side={80} />
            <Column width={132} gap={8}>
              <Text role="title" fontSize={25} text={title} size={[132, 34]} />
              <Text ref={self.tName} role="name" fontSize={21} size={[132, 30]} />
            </Column>
          </Row>
          <Row gap={4}>
            {children}
            <Btn
              name="btnUse"
              form="s"
              width={children ? 84 : 156}
              text="使用"
              label={{ ref: self.tUse }}
              onTap={onTap}
            />
          </Row>
        </Column>
        <RoundBtn name="bClose" kind="close" scale={0.72} x={115} y={77} onTap={self.skip} />
      </Plate>
    </node>
  );
}
