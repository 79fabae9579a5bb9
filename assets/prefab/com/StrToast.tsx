import { Plate, Text, view } from '#kit';
import { StrToast1 } from '#m/ui/StrToast1';

export default view(StrToast1, () => (
  <Plate>
    <Text name="rt_info" role="count" fontSize={24} color="#9dff9a" />
  </Plate>
));
