/*
 * Lays out a result dialog with a row of reward cells and a caption that the script reaches as
 * `countdown`.
 */
import { SampleResult } from '#dev/SampleResult';
import { Card, Cell, DialogPage, Heading, Row, Text, view } from '#kit';
import { MsgBoxBtnType } from '#m/ui/MbBtn';

/**
 * Quality falls as the count rises: the cells get 6, 5, 4, 3 and counts 6, 18, 30, 42.
 */
export default view(
  SampleResult,
  (self) => (
    <DialogPage size={[720, 440]} buttons>
      <Heading text="获得奖励" />
      <Card deep size={[580, 132]}>
        <Row gap={36}>
          {[1, 2, 3, 4].map((icon, index) => (
            <Cell quality={6 - index} icon={`i/m/bag/itIcon/${icon}`} count={String(12 * index + 6)} />
          ))}
        </Row>
      </Card>
      <Text ref={self.countdown} role="caption" />
    </DialogPage>
  ),
  { btnType: MsgBoxBtnType.Confirm },
);
