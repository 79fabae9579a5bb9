import { ProgressBar, Sprite } from '#engine';
import type { NodeProps } from '#engine/markup';
import { art, at, COLOR, Column, Plate, Row, Text, use } from '#kit';

const BAR_Y = 136;
const BAR_WIDTH = 76;
const MARK_Y = BAR_Y + 34;
/** For the marks of players, who may wear a title. */
const OVER_TITLE_Y = BAR_Y + 68;

const picture = (name: string) => `i/m/player/${name}`;
/** Heavy enough for pale paving. */
const NAME_OUTLINE = [COLOR.lacquerInk, 3.2] as const;
const lettering = { role: 'light', fontSize: 18, outline: NAME_OUTLINE, active: false } as const;

function Gauge({ tint, ...props }: NodeProps & { tint: string }) {
  const length = BAR_WIDTH - 4;
  const bar = use(ProgressBar, { barSprite: at('fill', Sprite), totalLength: length, progress: 1 });
  return (
    <sprite src={picture('health-track')} size={[BAR_WIDTH, 12]} active={false} with={[bar]} {...props}>
      <sprite
        name="fill"
        src={picture('health-fill')}
        color={tint}
        size={[length, 8]}
        anchor={[0, 0.5]}
        x={-length / 2}
      />
    </sprite>
  );
}

/** The head-up node of a figure: names under its feet, all else over its head. Its box is what a tap can hit. */
export default (
  <node name="player" size={[96, 160]} anchor={[0.5, 0.12]}>
    <sprite name="shadow" src={picture('shadow_1')} />
    <sprite name="roleShadow" src={picture('silhouette')} y={58} opacity={190} active={false} />
    <node name="shield" />
    <Column name="nickBox" gap={0} anchor={[0.5, 1]} y={-10}>
      <Row name="layout" gap={4} height={26} active={false}>
        <sprite name="realmImg" active={false} />
        <Text name="txtName" role="light" fontSize={21} outline={NAME_OUTLINE}>
          <Row name="follower" gap={2} padding={[4, 0]} anchor={[0, 0.5]}>
            <sprite name="ipeIcon" size={[26, 26]} active={false} />
            <sprite name="chouIcon" src={picture('foe')} active={false} />
          </Row>
        </Text>
      </Row>
      <Text name="LabelFam" {...lettering} color="#8fe3ff" />
      <Text name="LabelPart" {...lettering} color="#ffb3d4" />
    </Column>
    <Text name="gang" {...lettering} color={COLOR.gold} />
    <node name="imageTitle" y={BAR_Y + 24} scale={0.75} active={false} />
    <node name="vipTitle" y={BAR_Y + 30} />
    <Gauge name="healthBar" tint="#f0402c" y={BAR_Y} />
    <Gauge name="MonsHltBar" tint="#ff9a2c" y={BAR_Y} />
    <node name="buff" y={BAR_Y}>
      <Gauge name="starBar" tint="#6fc8ff" y={12} />
      <node name="sheild" y={-11} active={false}>
        <sprite name="SheildBar" src={art('white')} color={COLOR.ink} size={[BAR_WIDTH - 4, 8]} />
        <node name="Sheild" x={2 - BAR_WIDTH / 2}>
          <sprite
            name="bar"
            src={picture('health-fill')}
            color="#ffc83c"
            size={[12, 6]}
            anchor={[0, 0.5]}
            scaleX={0.85}
          />
        </node>
      </node>
      <Row name="fightBuff" gap={2} y={32} active={false} />
      <Column name="SprTun" gap={2} anchor={[0.5, 0]} y={48} active={false} />
      <node name="xiuxi" y={60} active={false} />
      <node name="baozou" y={-BAR_Y} active={false} />
      <node name="yishang" x={66} active={false} />
    </node>
    <Plate name="hsTunShi" size={[130, 28]} active={false}>
      <Text role="light" fontSize={17} size={[120, 24]} />
    </Plate>
    <node name="DBTX" x={-66} y={BAR_Y} active={false} />
    <Plate name="imageChat" size={[64, 36]} x={60} y={MARK_Y} active={false}>
      <Text role="light" text="……" />
    </Plate>
    <node name="fightNow" y={OVER_TITLE_Y} active={false} />
    <node name="fightNewAni" y={MARK_Y} active={false} />
    <node name="TreaNow" y={OVER_TITLE_Y} active={false} />
    <sprite name="keyNow" y={MARK_Y} active={false} />
    <sprite name="ghost" src={picture('ghost')} y={OVER_TITLE_Y} active={false} />
    <sprite name="ArrowNow" src={art('arrow')} angle={-90} y={MARK_Y} active={false} />
    <node name="TipsNode" y={MARK_Y + 40} active={false} />
    <sprite name="ssThunder" src={picture('thunder')} y={MARK_Y} active={false} />
  </node>
);
