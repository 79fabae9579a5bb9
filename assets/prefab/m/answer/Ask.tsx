import { art, Bar, Btn, Card, Text, tappable, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { Ask } from '#s/m/answer/v/Ask';
import { INNER } from '../pt/poster';

export default view(Ask, (self) => (
  <Popup self={self} name="Ask" size={[660, 760]} title="问卷">
    <Bar ref={self.bar} size={[560, 28]} label={{ ref: self.step }} />
    <Card deep size={[INNER, 120]}>
      <Text ref={self.question} role="heading" fontSize={32} size={[560, 100]} wrap />
    </Card>
    {[0, 1, 2, 3, 4].map((index) =>
      tappable(
        <Card name={`option${index + 1}`} node={self.options[index]} size={[INNER, 72]}>
          <sprite src={art('check-box')} x={-256} />
          <sprite name="mark" src={art('check-mark')} x={-256} />
          <Text fontSize={25} align="left" size={[480, 40]} x={-220} />
        </Card>,
      ),
    )}
    <Btn name="next" form="l" label={{ ref: self.nextLb }} onTap={self.next} />
  </Popup>
));
