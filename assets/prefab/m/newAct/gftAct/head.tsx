import { art, COLOR, Plate, Text } from '#kit';
import { ActivityHead, type HeadParts } from '#prefab/com/activity';

interface Billing {
  title: string;
  line: string;
  /** The item whose icon shines beside the title. */
  icon: number;
}

/** What makes a banner of a landscape that stands already. */
export function Billboard({ title, line, icon }: Billing) {
  return (
    <node name="billboard" y={-16}>
      <sprite src={art('rays')} color={COLOR.gold} size={[200, 200]} x={184} />
      <sprite src={`i/m/bag/itIcon/${icon}`} size={[132, 132]} x={184} />
      <Text role="title" text={title} fontSize={72} x={-124} y={14} />
      <Plate size={[300, 40]} x={-124} y={-58}>
        <Text role="light" text={line} />
      </Plate>
    </node>
  );
}

export function OfferHead({ vista, title, line, icon, ...parts }: Billing & HeadParts & { vista: string }) {
  return (
    <ActivityHead src={`i/com/top/${vista}`} {...parts}>
      <Billboard title={title} line={line} icon={icon} />
    </ActivityHead>
  );
}
