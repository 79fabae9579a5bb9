import { Btn, COLOR, Heading, Ribbon, RoundBtn, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { Answer } from '#s/m/answer/v/Answer';
import { Answer_FZP } from '#s/m/answer/v/Answer_FZP';
import { INNER, Poster, Prizes } from '../pt/poster';

const entry = view(Answer_FZP, (self) => (
  <node name="Answer_FZP" size={[INNER, 120]}>
    <Btn name="ask" node={self.ask} text="开始答题" form="l" onTap={self.begin} />
    <Ribbon name="finish" tone="teal" text="问卷已完成" y={16} active={false} />
    <Text name="tiplabel" text="奖励已通过邮件发放，请查收" color={COLOR.greenInk} y={-42} active={false} />
    <RoundBtn kind="help" node={self.helpBtn} onTap={self.showRules} x={260} />
  </node>
));

export default view(Answer, (self) => (
  <Popup self={self} name="Answer" size={[660, 700]} title="有奖问卷">
    <Poster vista="jade" title="仙友之声" line="说说心里话，好礼送到家" icon={505} />
    <Heading text="答完即得" line={180} />
    <Prizes node={self.prizes} />
    {entry}
  </Popup>
));
