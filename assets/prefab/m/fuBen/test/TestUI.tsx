import {
  Badge,
  BIG,
  BigPage,
  Btn,
  Card,
  COLOR,
  Picture,
  Plate,
  place,
  RoundBtn,
  Text,
  TitlePlate,
  use,
  view,
} from '#kit';
import { Help } from '#prefab/com/widgets';
import { TrialKind } from '#s/m/fuBen/ids';
import { TestCard } from '#s/m/fuBen/test/v/TestCard';
import { TestUI } from '#s/m/fuBen/test/v/TestUI';

const RULES = 10303;

const card = (kind: TrialKind, word: string, itemId: number) =>
  view(
    TestCard,
    (self) => (
      <Card name={`trial${kind}`} size={[BIG.width, 488]}>
        <Picture src={`i/m/fuBen/test/top_${kind}`} size={[BIG.width, 380]} pin={{ top: 0 }}>
          <TitlePlate text={`${word}试炼`} tone={kind === TrialKind.gold ? 'red' : 'teal'} x={-170} pin={{ top: 17 }} />
          {kind === TrialKind.experience && <Help msgId={RULES} x={284} pin={{ top: 22 }} />}
          <Plate solid size={[290, 48]} x={-166} pin={{ bottom: 16 }}>
            <Text role="light" text="最高收益" align="left" x={-128} />
            <sprite src={`i/m/bag/itIcon/${itemId}_h`} x={-12} />
            <Text ref={self.gain} role="count" fontSize={22} color={COLOR.gold} align="left" x={12} />
          </Plate>
          <Plate node={self.bestGroup} solid size={[210, 48]} x={206} pin={{ bottom: 16 }}>
            <Text role="light" text="最佳记录" align="left" x={-88} />
            <Text ref={self.best} role="count" fontSize={22} color={COLOR.gold} align="right" x={88} />
          </Plate>
        </Picture>
        <node pin={{ bottom: 56 }}>
          <Text text="剩余次数" align="left" x={-300} />
          <Text ref={self.times} role="number" fontSize={25} x={-186} />
          <RoundBtn name="buy" kind="plus" x={-132} onTap={self.buy} />
          <Btn name="sweep" node={self.sweepBtn} text="扫荡" tone="jade" x={28} onTap={self.sweep}>
            <Badge name="img_hongdian" node={self.sweepDot} x={78} y={24} />
          </Btn>
          <Btn name="challenge" node={self.challengeBtn} text="挑战" x={220} onTap={self.challenge}>
            <Badge name="img_hongdian" node={self.challengeDot} x={78} y={24} />
          </Btn>
        </node>
      </Card>
    ),
    { kind },
  );

export default view(TestUI, (self) => (
  <BigPage name="TestUI" gap={16} grows="trial1/picture trial2/picture">
    {[card(TrialKind.experience, '经验', 4), card(TrialKind.gold, '银两', 3)].map((each, at) =>
      place(each, { with: [use(TestCard, { ref: self.cards[at] })] }),
    )}
  </BigPage>
));
