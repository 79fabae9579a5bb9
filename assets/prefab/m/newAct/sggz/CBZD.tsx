import { art, BIG, BigPage, Btn, Card, Check, COLOR, Picture, Plate, Row, Text, tappable, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { SkipCheck } from '#prefab/m/newAct/fndBao/com/hunt';
import { CBZD } from '#s/m/newAct/sggz/v/CBZD';

const SIDE = 84;
const STEP = 102;
const EDGE = 6;

/** Clockwise round a square, from its lower left corner. */
const LOOP = Array.from({ length: 4 * (EDGE - 1) }, (_, at) => {
  const along = (at % (EDGE - 1)) - (EDGE - 1) / 2;
  const far = (EDGE - 1) / 2;
  const [x, y] = [
    [-far, along],
    [along, far],
    [far, -along],
    [-along, -far],
  ][Math.floor(at / (EDGE - 1))];
  return { x: x * STEP, y: y * STEP };
});

export default view(CBZD, (self) => (
  <BigPage name="CBZD" grows="board" gap={8} over={<node name="topUi" node={self.topUi} zIndex={9} />}>
    <ActivityHead ref={self.head} src="i/com/vista/spring" size={[BIG.width, 196]}>
      <Plate solid size={[150, 46]} y={-56}>
        <Text name="layer" ref={self.layer} role="title" fontSize={28} />
      </Plate>
      <Btn
        form="s"
        tone="paper"
        width={126}
        name="bigRwd"
        text="大奖预览"
        x={-232}
        y={-56}
        onTap={self.previewRewards}
      />
      <Btn
        form="s"
        tone="jade"
        width={126}
        name="QMJL"
        node={self.serverRewards}
        text="全民奖励"
        x={232}
        y={-56}
        onTap={self.openServerRewards}
      />
    </ActivityHead>
    <Picture name="board" src="i/m/newAct/sggz/board" size={[BIG.width, 660]}>
      {LOOP.map((place, at) => (
        <node name={`cell${at}`} node={self.rwdItemBox[at]} size={[SIDE, SIDE]} {...place}>
          <sprite src={art('glow')} color="#fff3c4" size={[120, 120]} opacity={130} />
          <ItemRow name="prize" side={SIDE} size={[SIDE, SIDE]} />
        </node>
      ))}
      <Plate solid size={[372, 96]} y={138}>
        <Text role="light" fontSize={19} text="集齐四枚印记，领取本层大奖" y={-32} />
        {[0, 1, 2, 3].map((at) => (
          <sprite ref={self.layerRwd[at]} size={[62, 62]} x={(at - 1.5) * 86} y={14} />
        ))}
      </Plate>
      {tappable(
        <node name="die" size={[130, 130]} y={14}>
          <sprite src={art('glow')} color={COLOR.gold} size={[220, 220]} opacity={140} />
          <sprite ref={self.die} src="i/m/newAct/sggz/die-6" size={[110, 110]} />
        </node>,
        { onTap: self.throwPlain },
      )}
      {tappable(
        <node name="bagNd" node={self.bagNd} size={[80, 80]} x={146} y={-140}>
          <sprite src="i/m/bag/itIcon/501" size={[68, 68]} />
          <Text role="light" text="背包" y={-44} />
        </node>,
        { onTap: self.openBag },
      )}
      <SkipCheck ref={self.skip} x={-106} y={-152} />
      <node name="figures" node={self.figureBox} />
    </Picture>
    <Card size={[BIG.width, 128]}>
      <Row gap={4} height={34} x={-206} y={40}>
        <sprite src="i/m/bag/itIcon/120102_h" size={[32, 32]} />
        <Text name="dice" ref={self.dieCounts[0]} role="number" />
      </Row>
      <Btn name="throw" text="投掷" width={190} x={-206} y={-16} onTap={self.throwPlain} />
      <Row gap={4} height={34} y={40}>
        <sprite src="i/m/bag/itIcon/120103_h" size={[32, 32]} />
        <Text name="choiceDice" ref={self.dieCounts[1]} role="number" />
      </Row>
      <Btn name="choosePoint" tone="jade" text="指定点数" width={190} y={-16} onTap={self.choosePoint} />
      <Check
        name="auto"
        ref={self.autoTog}
        text="自动投掷"
        color={COLOR.text}
        x={206}
        y={-12}
        onChange={self.flipAuto}
      />
    </Card>
  </BigPage>
));
