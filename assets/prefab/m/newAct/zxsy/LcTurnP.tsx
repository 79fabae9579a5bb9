/*
 * Lays out the page of a ten-wedge prize wheel and binds it to `LcTurnP`. The script gets the
 * head, the wheel, the count in the hub and the progress text to fill, and taps come back to it
 * through `turn` and `showOdds`. The wheel is given no slots here, only a face, a slot size and a
 * hub.
 */
import { Badge, BIG, BigPage, Btn, Card, Plate, Rich, Row, Text, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { LcTurnP } from '#s/m/newAct/zxsy/v/lucky/LcTurnP';
import { SkipCheck } from '../fndBao/com/hunt';
import { PrizeWheel } from './com/wheel';

/**
 * With 10 wedges the face is turned by 180 / 10 = 18 degrees, half a wedge. The badge on the turn
 * button starts hidden, and `SkipCheck` takes nothing from `self`.
 */
export default view(LcTurnP, (self) => (
  <BigPage name="LcTurnP" grows="head" gap={10}>
    <ActivityHead ref={self.head} src="i/com/vista/moon" size={[BIG.width, 760]}>
      <PrizeWheel
        ref={self.wheel}
        face="i/m/newAct/zxsy/lucky"
        wedges={10}
        side={88}
        y={-14}
        scale={1.08}
        hub={
          <node name="hub">
            <Plate solid size={[150, 90]}>
              <Text role="light" text="转动机会" y={20} />
              <Text name="left" ref={self.left} role="count" fontSize={28} color="#ffd877" y={-16} />
            </Plate>
          </node>
        }
      />
      <Btn
        name="odds"
        form="s"
        tone="jade"
        text="概率"
        width={96}
        pin={{ right: 12, bottom: 12 }}
        onTap={self.showOdds}
      />
      <SkipCheck pin={{ left: 12, bottom: 12 }} />
    </ActivityHead>
    <Plate solid size={[BIG.width, 54]}>
      <Rich name="progress" ref={self.progress} color="#fef4df" fontSize={22} />
    </Plate>
    <Card size={[BIG.width, 140]}>
      <Row height={34} y={38}>
        <Text role="caption" text="每个奖励只能获得一次，自选奖励可随时更换" />
      </Row>
      <Btn name="turn" form="l" text="开始转动" y={-20} onTap={self.turn}>
        <Badge name="dot" node={self.dot} x={100} y={28} active={false} />
      </Btn>
    </Card>
  </BigPage>
));
