import { art, Btn, Card, Row, Text, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { XlFix } from '#s/m/newAct/fndBao/xldx/v/XlFix';

const cell = (
  <node name="target" size={[116, 144]}>
    <sprite src="i/m/daily/xldx/tile" y={8} />
    <node name="model" y={16} />
    <ItemCell name="item" side={58} y={26} />
    <sprite name="chosen" src={art('cell-chosen')} size={[112, 112]} y={14} active={false} />
    <Text name="steps" y={-58} />
  </node>
);

export default view(XlFix, (self) => (
  <Popup self={self} name="XlFix" size={[600, 580]} title="分金定穴" gap={12}>
    <Text role="caption" text="选择前方八步之内的穴位" />
    <VirtualList
      ref={self.list}
      render={self.renderCell}
      item={cell}
      lanes={4}
      gap={6}
      inset={14}
      ground={<Card deep />}
      size={[530, 320]}
    />
    <Row height={70} gap={10}>
      <sprite ref={self.costIcon} size={[34, 34]} />
      <Text ref={self.costNum} role="number" />
      <node size={[30, 1]} />
      <Btn name="go" text="前往" onTap={self.confirm} />
    </Row>
  </Popup>
));
