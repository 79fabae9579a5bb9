/*
 * Shows the player's arena team of three, with the score and a button that starts matching.
 */
import { Btn, DialogPage, Picture, Row, Text, view } from '#kit';
import { FamTem } from '#s/m/sect/famCpt/v/FamTem';
import { MemberCard } from './com/memberCard';

/**
 * `roleArr[0]` is the middle card, 1 the left and 2 the right. Cards are 190 wide, so steps of 200
 * leave a gap of 10.
 */
export default view(FamTem, (self) => (
  <DialogPage name="FamTem" size={[680, 680]}>
    <Picture src="i/m/sect/fam/top_arena" size={[620, 460]}>
      {[0, -200, 200].map((x, at) => (
        <MemberCard ref={self.roleArr[at]} x={x} y={10} />
      ))}
    </Picture>
    <Row>
      <Text text="我的积分：" />
      <Text ref={self.score} role="number" />
    </Row>
    <Btn name="btnMatch" form="l" text="开始匹配" onTap={self.match} />
  </DialogPage>
));
