import { ToggleContainer } from '#engine';
import type { TextProps, ToggleProps } from '#kit';
import { art, Card, DialogPage, place, Row, Text, toggling, use, view } from '#kit';
import { WBuyTp } from '#s/m/match/king/v/WBuyTp';

const choice = (name: string, item: number, ref: ToggleProps['ref'], text: TextProps['ref']) =>
  toggling(
    <Card name={name} size={[280, 84]}>
      <sprite name="off" src={art('check-box')} x={-106} />
      <sprite name="on" src={art('check-box')} x={-106}>
        <sprite src={art('check-mark')} />
      </sprite>
      <sprite src={`i/m/bag/itIcon/${item}`} size={[48, 48]} x={-54} />
      <Text ref={text} align="left" x={-24} />
    </Card>,
    { ref, checked: name === 'ingots' },
  );

export default view(WBuyTp, (self) => (
  <DialogPage name="WBuyTp" size={[650, 414]} buttons gap={16}>
    <Text fontSize={24} text="购买1次匹配次数" />
    {place(
      <Row gap={16}>
        {choice('jade', 1, self.jade, self.jadeText)}
        {choice('ingots', 2, self.ingots, self.ingotText)}
      </Row>,
      { with: [use(ToggleContainer)] },
    )}
  </DialogPage>
));
