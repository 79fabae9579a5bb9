import { ToggleContainer } from '#engine';
import { BIG, Column, Heading, place, Tabs, Text, use, view } from '#kit';
import { AssSet } from '#m/battle/dev/AssSet';

const KINDS = ['角色', '宠物', '天仙', '战神'];

export default view(AssSet, (self) => (
  <Column name="AssSet" size={[BIG.width, BIG.height]} gap={20}>
    <Heading text="我方" />
    {place(<Tabs name="togCon1" texts={KINDS} />, { with: [use(ToggleContainer, { ref: self.togCon1 })] })}
    <Heading text="敌方" />
    {place(<Tabs name="togCon2" texts={KINDS} />, { with: [use(ToggleContainer, { ref: self.togCon2 })] })}
    <Text role="caption" text="此处的选择不会保存，也不影响战斗" />
  </Column>
));
