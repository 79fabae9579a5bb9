/*
 * Finds a file of the built site by its request path and sends it with its type, cache rule and,
 * for texts, compression. Compressed bytes are kept per file, so the work is done once for each
 * encoding.
 */
import { extname } from 'node:path';
import { brotliCompressSync, constants, gzipSync } from 'node:zlib';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { RESOURCE_FOLDER } from '#page/hashedNames';
import { bytesOf, type Site, type SiteFile } from '#tools/build/buildSite';

const TEXT_TYPES: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.txt': 'text/plain',
  '.tmx': 'text/plain',
  '.atlas': 'text/plain',
};
const BINARY_TYPES: Record<string, string> = {
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.mp3': 'audio/mpeg',
  '.woff2': 'font/woff2',
};
/** The test roots of a real resource host; here they all hold the same files. */
const TEST_ROOT = /^\/(Res[1-6]|Resmd5|VRLN_ResMD5)(?=\/)/;

const COMPRESSORS = {
  br: (bytes: Uint8Array) => brotliCompressSync(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: (bytes: Uint8Array) => gzipSync(bytes),
};
/**
 * Keyed weakly by the file object, so an entry can go when its file does.
 */
const compressed = { br: new WeakMap<SiteFile, Uint8Array>(), gzip: new WeakMap<SiteFile, Uint8Array>() };

export function findFile(site: Site, path: string): SiteFile | undefined {
  // With the lookahead the slash stays: "/Res3/a.png" becomes the resource folder plus "/a.png",
  // while "/Res30/a.png" is left alone.
  return site.files.get(path.replace(TEST_ROOT, RESOURCE_FOLDER));
}

/** Answers as a good host would: texts compressed, and files with a version in their name kept for good. */
export function sendFile(request: FastifyRequest, reply: FastifyReply, path: string, file: SiteFile): FastifyReply {
  const textType = TEXT_TYPES[extname(path)];
  reply.type(textType ? `${textType}; charset=utf-8` : (BINARY_TYPES[extname(path)] ?? 'application/octet-stream'));
  // 31536000 seconds are 365 days. Files without a hash may be stored but must be revalidated
  // before reuse.
  reply.header('Cache-Control', file.hash ? 'public, max-age=31536000, immutable' : 'no-cache');

  // Brotli wins whenever it is offered, so "gzip, deflate, br" gives br.
  const encoding = (['br', 'gzip'] as const).find((name) => request.headers['accept-encoding']?.includes(name));
  if (!textType || !encoding) return reply.send(bytesOf(file));
  // Brotli bytes that the file already carries spare compressing it here.
  const ready = encoding === 'br' ? file.brotli : undefined;
  const bytes = ready ?? compressed[encoding].get(file) ?? COMPRESSORS[encoding](bytesOf(file));
  compressed[encoding].set(file, bytes);
  return reply.header('Content-Encoding', encoding).header('Vary', 'Accept-Encoding').send(bytes);
}
