/** A pet's figures, as pieces of a layout. */
import type { Element, NodeProps, Settings } from '#engine/markup';
import { art, COLOR, Grid, Heading, place, Scroll, Strip, Tabs, Text, view } from '#kit';
import { getQualityName } from '#m/uts/colors';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { CountBar } from '#prefab/com/widgets';
import { TALENT_NAMES } from '#s/m/pet/kinds';
import { PetChange } from '#s/m/pet/v/com/PetChange';
import { QualityTabs } from '#s/m/pet/v/com/QualityTabs';
import { TalentBars } from '#s/m/pet/v/com/TalentBars';
import { PetHead } from './parts';

type Piece<Widget> = NodeProps & Pick<Settings<Widget>, 'ref'>;

const QUALITIES = [0, 1, 2, 3, 4, 5, 6, 7];

export function QualityFilter({ ref }: Piece<QualityTabs>) {
  const tabs = (self: Parameters<Parameters<typeof view<QualityTabs>>[1]>[0]): Element => (
    <Tabs
      name="qualities"
      texts={QUALITIES.map((quality) => (quality ? getQualityName(quality) : '全部'))}
      tabWidth={78}
      gap={4}
      refs={QUALITIES.map((quality) => self.toggles[quality])}
      onChange={self.onTab}
    />
  );
  return view(QualityTabs, tabs, { ref });
}

/** In one column there is room for the gains behind the bars. */
export function Talents({ ref, columns = 1, width = 652, ...props }: Piece<TalentBars> & { columns?: number }) {
  const side = (width - 6 * (columns - 1)) / columns;
  const left = -side / 2;
  const behind = columns > 1 ? 34 : 120;
  const bar = side - 108 - behind;
  const bars = view(
    TalentBars,
    (self) => (
      <Grid name="talents" width={width} gap={6}>
        {TALENT_NAMES.map((name, at) => (
          <Strip name={`talent${at}`} size={[side, 42]}>
            <Text text={name} fontSize={21} align="left" x={left + 12} />
            <CountBar ref={self.bars[at]} tone={at < 3 ? 'jade' : 'amber'} size={[bar, 24]} x={left + 104 + bar / 2} />
            <node name="effect" node={self.effects[at]} x={left + 104 + bar / 2} />
            <Text name="gain" ref={self.gains[at]} role="number" align="left" x={side / 2 - behind + 6} />
            <Text
              name="full"
              node={self.fullMarks[at]}
              role="heading"
              fontSize={24}
              color={COLOR.red}
              text="满"
              x={side / 2 - behind + 14}
              active={false}
            />
          </Strip>
        ))}
      </Grid>
    ),
    { ref },
  );
  return place(bars, props);
}

/** 540 wide and 320 high. */
export function Change({ ref, ...props }: Piece<PetChange>) {
  const change = view(
    PetChange,
    (self) => (
      <node name="change" size={[540, 320]}>
        <PetHead ref={self.heads[0]} x={-110} y={86} />
        <sprite src={art('arrow')} y={100} />
        <PetHead ref={self.heads[1]} x={110} y={86} />
        {TALENT_NAMES.map((name, at) => (
          <Strip size={[540, 36]} y={-16 - 41 * at}>
            <Text text={`${name}上限`} align="left" x={-240} />
            <Text ref={self.capsBefore[at]} role="number" color={COLOR.text} x={0} />
            <sprite src={art('arrow')} scale={0.5} x={84} />
            <Text ref={self.capsAfter[at]} role="number" x={168} />
          </Strip>
        ))}
      </node>
    ),
    { ref },
  );
  return place(change, props);
}

/** A heading over a row of items that scrolls sideways; `node` is the row. 130 high. */
export function Returns({ node, width = 620, text = '返还预览', ...props }: NodeProps & { text?: string }) {
  return (
    <node name="returns" size={[width, 130]} {...props}>
      <Heading text={text} line={170} y={48} />
      <Scroll horizontal size={[width, 92]} y={-18}>
        <ItemRow node={node} side={84} />
      </Scroll>
      {props.children}
    </node>
  );
}
