import type { Label } from '#engine';
import type { NodeProps, Settings } from '#engine/markup';
import { art, Column, type FlowProps, Grid, Heading, Picture, Row, Strip, Text, view } from '#kit';
import { TitleSheet } from '#s/m/role/title/v/TitleSheet';

export function StarRow({ side, ...props }: FlowProps & { side: number }) {
  return (
    <Row name="stars" gap={2} {...props}>
      {[0, 1, 2, 3, 4].map(() => (
        <sprite size={[side, side]} />
      ))}
    </Row>
  );
}

type BonusProps = { icon: string; text: string; value: Settings<Label>['ref']; width: number };

function Bonus({ icon, text, value, width }: BonusProps) {
  return (
    <Strip size={[width, 38]}>
      <sprite src={`i/com/attr/${icon}`} x={22 - width / 2} />
      <Text text={text} align="left" x={42 - width / 2} />
      <Text ref={value} role="number" align="right" x={width / 2 - 12} />
    </Strip>
  );
}

type SheetProps = Pick<Settings<TitleSheet>, 'ref'> & Pick<NodeProps, 'children'> & { width: number; stage: number };

/** `stage` is the height of the picture, on which the children lie. */
export function Sheet({ ref, width, stage, children }: SheetProps) {
  const half = (width - 8) / 2;
  const feet = 96 - stage / 2;
  return view(
    TitleSheet,
    (self) => (
      <Column name="sheet" width={width} gap={10}>
        <Picture src="i/m/title/stage" size={[width, stage]}>
          <sprite src={art('dais')} y={feet - 8} scale={0.74} />
          <node name="figure" node={self.img_role} y={feet} scale={1.25} />
          <sprite src={art('glow')} size={[400, 170]} color="#fff3c8" opacity={190} y={feet + 356} />
          <node name="title" node={self.sp_title} y={feet + 356} scale={1.35} />
          <sprite name="quality" ref={self.sp_qua} x={44 - width / 2} y={feet + 130} />
          <StarRow node={self.nde_sCnt} side={36} y={feet - 62} />
          {children}
        </Picture>
        <Heading text="称号属性" line={Math.min(190, half - 72)} />
        <Grid width={width}>
          <Bonus icon="power" text="战力" value={self.lbl_srcFv} width={half} />
          <Bonus icon="hp" text="生命" value={self.lbl_hp} width={half} />
          <Bonus icon="atk" text="攻击" value={self.lbl_att} width={half} />
          <Bonus icon="def" text="防御" value={self.lbl_def} width={half} />
        </Grid>
        <Text name="source" ref={self.lbl_src} size={[width, 32]} />
      </Column>
    ),
    { ref },
  );
}
