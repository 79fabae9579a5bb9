import type { NodeProps, Settings } from '#engine/markup';
import { art, Badge, BIG, Btn, Plate, place, Row, Text, use, view } from '#kit';
import { DrawButton } from '#s/m/newAct/fndBao/v/bar/DrawButton';
import { FdXBtn } from '#s/m/newAct/fndBao/v/bar/FdXBtn';

const NAMES = ['btnXB1', 'btnXB10', 'btnXB50'];

function drawButton(name: string, index: number) {
  return view(DrawButton, (self) => (
    <node name={`draw${index + 1}`} x={(index - 1) * 216}>
      <Plate solid name="cost" node={self.cost} size={[196, 38]} y={44}>
        <Row gap={3} height={30}>
          <sprite ref={self.itemIcon} size={[28, 28]} />
          <Text ref={self.itemCount} role="count" fontSize={18} />
          <sprite ref={self.moneyIcon} size={[28, 28]} />
          <Text ref={self.moneyCount} role="count" fontSize={18} />
        </Row>
      </Plate>
      <Btn
        name={name}
        ref={self.button}
        tone={index === 1 ? 'amber' : 'jade'}
        width={190}
        y={-10}
        label={{ ref: self.caption }}
      >
        <Badge name="RedDot" node={self.dot} x={82} y={22} active={false} />
        <sprite name="sale" node={self.sale} src={art('tag')} size={[56, 28]} x={-104} y={54} active={false}>
          <Text ref={self.saleText} role="count" fontSize={17} />
        </sprite>
      </Btn>
      <Text ref={self.desc} role="caption" y={-54} />
    </node>
  ));
}

/** The draw bar inside a page's own layout. */
export function DrawBar({ ref, ...props }: NodeProps & Pick<Settings<FdXBtn>, 'ref'>) {
  const bar = view(
    FdXBtn,
    (self) => (
      <node name="FdXBtn" size={[BIG.width, 132]}>
        {NAMES.map((name, index) =>
          place(drawButton(name, index), { with: [use(DrawButton, { ref: self.buttons[index] })] }),
        )}
      </node>
    ),
    { ref },
  );
  return place(bar, props);
}

export default <DrawBar />;
