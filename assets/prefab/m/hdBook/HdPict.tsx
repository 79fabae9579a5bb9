import { BigPage, Card, Heading, Picture, Plate, Tabs, Text, VirtualList, view } from '#kit';
import { CardFace } from '#prefab/com/cards';
import { Help, Power } from '#prefab/com/widgets';
import { CARD_RULES } from '#s/m/hdBook/ids';
import { HdBkIt } from '#s/m/hdBook/v/HdBkIt';
import { HdBkTz } from '#s/m/hdBook/v/HdBkTz';
import { HdPict } from '#s/m/hdBook/v/HdPict';
import { SuitRow } from './pieces';

const card = view(HdBkIt, (self) => <CardFace self={self} name="HdBkIt" />);
const suit = view(HdBkTz, (self) => <SuitRow self={self} />);

export default view(HdPict, (self) => (
  <BigPage name="HdPict" grows="list" gap={8}>
    <Picture src="i/com/vista/autumn" height={96}>
      <Power ref={self.power} x={-150} />
      <Plate solid size={[170, 40]} x={160}>
        <Text name="tally" ref={self.tally} role="light" />
      </Plate>
      <Help msgId={CARD_RULES.handbook} x={286} />
    </Picture>
    <Tabs
      texts={['山野精怪', '八荒妖王']}
      tabWidth={220}
      refs={[self.classTabs[0], self.classTabs[1]]}
      onChange={self.onTab}
    />
    <VirtualList
      ref={self.list}
      render={self.renderCard}
      item={card}
      lanes={3}
      gap={14}
      padding={10}
      size={[652, 632]}
    />
    <Card deep height={194}>
      <Heading text="图鉴套装" y={70} />
      <VirtualList
        name="suits"
        ref={self.suits}
        render={self.renderSuit}
        item={suit}
        gap={6}
        size={[620, 134]}
        y={-17}
      />
    </Card>
  </BigPage>
));
