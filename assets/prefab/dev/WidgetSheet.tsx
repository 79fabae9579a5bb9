/*
 * Puts the shared widgets on one page, so that WidgetSheet can drive them through refs. Widgets
 * with changing content are bound to a field or an array slot, while the plain ones, such as the
 * hint and the help, take their text from the markup.
 */
import { WidgetSheet } from '#dev/WidgetSheet';
import { BigPage, Btn, place, Row, use, view } from '#kit';
import ShareButtons from '#prefab/com/SSLBBtn';
import * as W from '#prefab/com/widgets';
import { Dot } from '#prefab/m/redDot/RedDot';
import { SSLBBtn } from '#s/com/SSLBBtn';
import { RId } from '#s/m/redDot/RId';

/**
 * The title and glowing nodes are bound as plain nodes, and the titles are empty until the script
 * fills them. Track marks are fractions of the length: 0.2 of 582 is 116.4. `place` adds the
 * SSLBBtn component to the imported prefab from outside, so `share` is bound without touching that
 * prefab.
 */
export default view(
  WidgetSheet,
  (self) => (
    <BigPage gap={16}>
      <W.Power ref={self.power} />
      <Row gap={24}>
        <W.Head ref={self.heads[0]} />
        <W.Head ref={self.heads[1]} />
        <W.Head ref={self.heads[2]} side={80} />
        <sprite ref={self.skill} size={[80, 80]} />
        <node node={self.glowing} size={[86, 86]}>
          <sprite src="i/com/fn/bag" />
        </node>
      </Row>
      <Row>
        <node node={self.titles[0]} size={[260, 64]} />
        <node node={self.titles[1]} size={[260, 64]} />
      </Row>
      <W.Ornamented text="进度" />
      <W.CountBar ref={self.bar} size={[582, 26]} />
      <W.TrackBar ref={self.track} size={[582, 20]} marks={[0, 0.2, 0.4, 0.6, 1]} />
      <W.SmoothBar ref={self.smooth} size={[582, 26]} tone="blue" />
      <W.CompareRow ref={self.compare} />
      <W.Amount ref={self.amount} />
      <Row gap={20}>
        <W.Countdown ref={self.countdown} prefix="剩余 " />
        <W.Help text="点击问号即可查看玩法。" />
        <Btn text="领取">
          <Dot id={RId.True} x={78} y={22} />
        </Btn>
      </Row>
      <W.LinkText ref={self.links} />
      {place(ShareButtons, { with: [use(SSLBBtn, { ref: self.share })] })}
      <W.Hint text="每日五点重置次数" />
    </BigPage>
  ),
  { BtnStrs: '控件' },
);
