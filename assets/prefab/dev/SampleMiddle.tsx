/*
 * Lays out a log dialog with tabs and a list that gets its lines from `renderLine`.
 */
import { SampleMiddle } from '#dev/SampleMiddle';
import { Card, Column, DialogPage, dialogArea, Line, MultList, Rich, Tabs, view } from '#kit';

const SIZE = [640, 840] as const;
/**
 * The list takes the full inner width and leaves 64 of the height for the tabs.
 */
const { width, height } = dialogArea(SIZE);

/**
 * The `line` column starts inactive, so it does not show as a line itself.
 */
export default view(
  SampleMiddle,
  (self) => (
    <DialogPage size={SIZE}>
      <Tabs texts={['全部', '成员', '秘境']} />
      <MultList ref={self.log} render={self.renderLine} size={[width, height - 64]} ground={<Card deep />} inset={8} />
      <Column node={self.line} width={width - 48} active={false}>
        <Rich name="text" align="left" width={width - 48} />
        <Line width={width - 48} />
      </Column>
    </DialogPage>
  ),
  { title: '仙盟日志' },
);
