/*
 * Lets the player back one contestant: who it is, the amount, what is held and what may be gained,
 * then the confirming button.
 */
import { Btn, DialogPage, Picture, Row, Text, view } from '#kit';
import { Amount } from '#prefab/com/widgets';
import { part } from '#prefab/m/arena/parts';
import { ZSYZ } from '#s/m/newAct/zszz/v/bet/ZSYZ';
import { ZSTopIt } from '#s/m/newAct/zszz/v/ZSTopIt';
import top from './com/ZSTopIt';

/**
 * The stake is entered in amount, and bet runs on the tap, so held and gain are only displays.
 */
export default view(ZSYZ, (self) => (
  <DialogPage name="ZSYZ" size={[650, 560]} gap={14}>
    <Picture src="i/com/vista/ember" size={[590, 240]}>
      {part(top, ZSTopIt, self.top)}
    </Picture>
    <Amount ref={self.amount} bare />
    <Row gap={8} height={34}>
      <Text text="拥有" />
      <sprite src="i/m/bag/itIcon/88_h" />
      <Text ref={self.held} role="number" />
      <Text ref={self.gain} role="number" />
    </Row>
    <Btn name="BtnBetOn" form="l" text="确认支持" onTap={self.bet} />
  </DialogPage>
));
