import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { retryAsync } from '#m/uts/retry';
import { download } from '#page/download';
import { ResMD5 } from '#page/ResMD5';
import { acceptDescriptor, type Descriptor, ProtoJSON } from './proto';

const FIRST_RETRY_MS = 100;
const FAILURES_PER_COMPLAINT = 10;

let loading: Promise<Descriptor> | undefined;

/**
 * The protocol descriptor, with `ProtoId` filled. The first call starts the one load, which is tried until it
 * succeeds: in a browser the boot makes that call, on the WeChat mini-game the login sequence does.
 */
export function loadDescriptor(): Promise<Descriptor> {
  loading ??= ProtoJSON ? Promise.resolve(ProtoJSON) : retryAsync(FIRST_RETRY_MS, fetchDescriptor, complain);
  return loading;
}

async function fetchDescriptor(): Promise<Descriptor> {
  const address = ResMD5.rename(`${ResMD5.turnSSL(GlobalConfig.projectResURL)}/msg1.json`);
  const descriptor: Descriptor = await download(address, (reply) => reply.json());
  acceptDescriptor(descriptor);
  return descriptor;
}

function complain(error: unknown, failures: number): void {
  if (failures % FAILURES_PER_COMPLAINT === 0) console.error('加载msg.json错误', String(error));
  else if (error instanceof SyntaxError) console.warn('msg1.json is no JSON');
}
