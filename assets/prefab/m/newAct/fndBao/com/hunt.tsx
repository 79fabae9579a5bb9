/** The pieces that the pages of hunts share. */
import type { NodeProps, Settings } from '#engine/markup';
import { art, Badge, Bar, Check, COLOR, Plate, place, RoundBtn, Row, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SkipDraws } from '#s/com/v/SkipDraws';
import { FirstPrize } from '#s/m/newAct/fndBao/v/score/FirstPrize';
import { ScoreGifts } from '#s/m/newAct/fndBao/v/score/ScoreGifts';

type Piece<View> = NodeProps & Pick<Settings<View>, 'ref'>;

/** The setting "skip the animation". It needs no code in the page. */
export function SkipCheck({ ref, ...props }: Piece<SkipDraws>) {
  const check = view(
    SkipDraws,
    (self) => (
      <Plate name="skip" size={[160, 46]}>
        <Check name="skipTog" ref={self.toggle} text="跳过动画" color={COLOR.light} onChange={self.flip} />
      </Plate>
    ),
    { ref },
  );
  return place(check, props);
}

/** The medal that opens the rank board; the bubble of the first prize hangs below it. */
export function FirstPrizeBubble({ ref, ...props }: Piece<FirstPrize>) {
  const bubble = view(
    FirstPrize,
    (self) => (
      <node name="firstPrize" size={[150, 150]}>
        {tappable(
          <node name="bubble" node={self.bubble} size={[136, 136]} active={false}>
            <sprite src={art('glow')} color={COLOR.gold} size={[170, 170]} opacity={130} />
            <node y={8}>
              <ItemCell node={self.icon} side={72} />
            </node>
            <node node={self.figure} y={-44} />
            <Plate solid size={[136, 34]} y={-50}>
              <Text ref={self.itemName} role="light" fontSize={17} size={[124, 26]} color={COLOR.gold} />
            </Plate>
            <RoundBtn kind="close" name="rwdClose" scale={0.6} x={56} y={58} onTap={self.close} />
          </node>,
          { onTap: self.openBoard },
        )}
        {tappable(
          <Plate solid name="rkOpenBtn" size={[136, 40]} y={-92}>
            <Row gap={4} height={32}>
              <sprite src="i/com/rank/1" size={[30, 30]} />
              <Text role="light" text="排行榜" />
            </Row>
          </Plate>,
          { onTap: self.openBoard },
        )}
      </node>
    ),
    { ref },
  );
  return place(bubble, props);
}

export function ScoreBar({ ref, width = 600, ...props }: Piece<ScoreGifts> & { width?: number }) {
  const gifts = view(
    ScoreGifts,
    (self) => (
      <node name="scoreGifts" size={[width, 72]}>
        <Text text="当前积分" align="left" x={-width / 2} />
        <Bar ref={self.bar} tone="amber" width={width - 190} x={10} label={{ ref: self.figures, name: 'score' }} />
        {tappable(
          <node name="scoreRwdNd" size={[76, 72]} x={width / 2 - 38}>
            <sprite
              name="glow"
              node={self.glow}
              src={art('glow')}
              color={COLOR.gold}
              size={[120, 120]}
              active={false}
            />
            <sprite src="i/m/bag/itIcon/503" size={[64, 64]} />
            <Badge node={self.dot} x={28} y={26} active={false} />
          </node>,
          { onTap: self.open },
        )}
      </node>
    ),
    { ref },
  );
  return place(gifts, props);
}
