import { Card, Rich } from '#kit';

export default (
  <Card name="GdPTIt" size={[570, 78]}>
    <Rich
      name="RichDetail"
      align="left"
      x={-270}
      fontSize={20}
      lineHeight={28}
      width={540}
      imageFolder="i/com/quality/"
    />
  </Card>
);
