import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import Fastify, { type FastifyInstance } from 'fastify';
import type { Site, SiteFile } from '#tools/build/buildSite';
import { listServerFeatures, messageOf, ROOT } from '#tools/lib/files';
import { readSchema } from '#tools/schema/readSchema';
import { acceptDescriptor, initProto } from '#types/proto';
import { serveGame } from './core/gameServer';
import { findFile, sendFile } from './core/serveSite';
import { World } from './core/World';
import { serveWeb } from './core/webService';
import type { Feature } from './feature';
import { visitsOf, visitsPage } from './services/visits';

export interface SandboxOptions {
  /** Asked at every visit of the page, so that it may build anew. */
  site: () => Site | Promise<Site>;
  /** Any free one when absent. */
  port?: number;
  /** Those of `sandbox/features` when absent. */
  features?: Feature[];
}

export interface Sandbox {
  /** Of the hosting page, without a closing "/". */
  address: string;
  world: World;
  /** The feature files that did not load. */
  problems: string[];
  close(): Promise<void>;
}

const LOW_END_PROCESSORS = 'MT6735|MT6750|MSM8917';

/** Starts everything that surrounds the client, on one loopback port. */
export async function startSandbox(options: SandboxOptions): Promise<Sandbox> {
  const { descriptor } = readSchema();
  acceptDescriptor(descriptor);
  const problems: string[] = [];
  const world = new World(initProto(descriptor), options.features ?? (await loadFeatures(problems)));

  const app = Fastify({ forceCloseConnections: true });
  servePage(app, world, options.site);
  serveWeb(app, world);
  serveGame(app.server, world);
  const address = await app.listen({ host: '127.0.0.1', port: options.port ?? 0 });

  const close = async () => {
    for (const player of world.players.values()) player.drop();
    await app.close();
  };
  return { address, world, problems, close };
}

export async function loadFeatures(problems: string[] = []): Promise<Feature[]> {
  const features: Feature[] = [];
  for (const file of listServerFeatures()) {
    try {
      const module: { default?: Feature } = await import(pathToFileURL(join(ROOT, file)).href);
      if (module.default) features.push(module.default);
    } catch (error) {
      problems.push(`${file}: ${messageOf(error)}`);
    }
  }
  return features;
}

/** What a careful host lets the page do. Everything is played under it, so that nothing comes to need more. */
export function policyFor(gameServer: string): string {
  return `default-src 'self'; connect-src 'self' ${gameServer}; img-src 'self' data: blob:; object-src 'none'; base-uri 'none'`;
}

/** Whatever the build has left out is told first: it is the cause of most errors that follow. */
function settingsOf({ scripts, problems }: Site): string {
  const told = problems.map((problem) => `console.error(${JSON.stringify(`left out: ${problem}`)});\n`);
  return told.join('') + scripts.standins;
}

function servePage(app: FastifyInstance, world: World, build: SandboxOptions['site']): void {
  let site: ReturnType<typeof build> | undefined;
  const plain = (text: string): SiteFile => ({ source: { bytes: Buffer.from(text) } });

  app.get<{ Querystring: Record<string, string> }>('/', async (request, reply) => {
    try {
      world.visit(request.query);
    } catch (error) {
      if (error instanceof RangeError) return reply.code(400).send(error.message);
      throw error;
    }
    site = build();
    reply.header('Content-Security-Policy', policyFor(`ws://${request.headers.host}`));
    return sendFile(request, reply, '/index.html', findFile(await site, '/index.html')!);
  });

  app.get('/visits', (_request, reply) => reply.type('text/html').send(visitsPage(visitsOf(world.features))));

  // For developers: they read the source, which takes a second or two.
  app.get('/features', async (_request, reply) =>
    reply.type('text/html').send(await (await import('#tools/features')).featuresPage()),
  );
  app.get('/names', async (_request, reply) =>
    reply.type('text/html').send((await import('#tools/names')).namesPage()),
  );

  app.get('/cpu_name.txt', () => LOW_END_PROCESSORS);

  app.get<{ Params: { '*': string } }>('/*', async (request, reply) => {
    const path = `/${request.params['*']}`;
    site ??= build();
    const built = await site;
    // The sandbox's settings are made by its stand-ins, because they differ from player to player.
    const file = path === '/settings.js' ? plain(settingsOf(built)) : findFile(built, path);
    return file ? sendFile(request, reply, path, file) : reply.code(404).send(`${path} is not in the build`);
  });
}
