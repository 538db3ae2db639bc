import { createHash } from 'node:crypto';
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.zip': 'application/zip',
};
/** The others are compressed already. */
const COMPRESSIBLE = /^text|json|svg|wasm/;
const WORTH_COMPRESSING_BYTES = 1000;
const PICTURES = 'res/atlas/';

interface StoredFile {
  modified: number;
  etag: string;
  plain: Buffer;
  compressed?: Buffer;
}

const compress = promisify(brotliCompress);

/** Serves the built game. A file is read and compressed once and again when it has changed. */
export class StaticFiles {
  private readonly files = new Map<string, Promise<StoredFile | undefined>>();

  constructor(
    private readonly root: string,
    private readonly drawNext?: (picture: string) => boolean,
  ) {}

  async answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    // Whatever a client writes here needn't be an address that `URL` could read.
    const [name = '/', query = ''] = (request.url ?? '/').split('?');
    const path = this.pathOf(name);
    const file = path && ((await this.find(path)) ?? (await this.drawn(path, response)));
    if (!path || !file) {
      response.writeHead(404, { 'Content-Type': 'text/plain' }).end('Not found');
      return;
    }
    const headers: Record<string, string | number> = {
      'Content-Type': TYPES[extname(path)] ?? 'application/octet-stream',
      'Cache-Control': (await this.isFinal(name, query)) ? 'public, max-age=31536000, immutable' : 'no-cache',
      ETag: file.etag,
      'X-Content-Type-Options': 'nosniff',
    };
    if (request.headers['if-none-match'] === file.etag) {
      response.writeHead(304, headers).end();
      return;
    }
    const acceptsBrotli = /\bbr\b/.test(String(request.headers['accept-encoding']));
    if (file.compressed) headers.Vary = 'Accept-Encoding';
    if (file.compressed && acceptsBrotli) headers['Content-Encoding'] = 'br';
    const body = file.compressed && acceptsBrotli ? file.compressed : file.plain;
    response.writeHead(200, { ...headers, 'Content-Length': body.length });
    response.end(request.method === 'HEAD' ? undefined : body);
  }

  /**
   * Will this address always have the content that it has now? The build has put a fingerprint into the file's name, or
   * the address names the version that is here. A page from before an update still names the old one: kept under that
   * address, the new file would come back with the old version.
   */
  private async isFinal(name: string, query: string): Promise<boolean> {
    const version = new URLSearchParams(query).get('v');
    if (!version) return /^\/assets\/.+-[\w-]{8}\./.test(name);
    const versions = await this.find(join(this.root, 'version.json'));
    return versions?.plain.includes(`"${name.slice(1)}":"${version}"`) ?? false;
  }

  /** Nothing outside the root has a path. */
  private pathOf(name: string): string | undefined {
    let decoded: string;
    try {
      decoded = decodeURIComponent(name);
    } catch {
      return undefined;
    }
    const path = join(this.root, normalize(decoded.endsWith('/') ? `${decoded}index.html` : decoded));
    return path.startsWith(join(this.root, sep)) && !path.includes('\0') ? path : undefined;
  }

  /** Pictures may still be drawn while the game runs: the answer waits for this one, as long as somebody wants it. */
  private async drawn(path: string, response: ServerResponse): Promise<StoredFile | undefined> {
    const folder = join(this.root, PICTURES);
    if (!path.startsWith(folder)) return undefined;
    const picture = path.slice(folder.length).replaceAll(sep, '/');
    while (!response.closed && this.drawNext?.(picture)) {
      await setTimeout(100);
      const file = await this.find(path);
      if (file) return file;
    }
    return this.find(path);
  }

  private async find(path: string): Promise<StoredFile | undefined> {
    const found = await stat(path).catch(() => undefined);
    if (!found?.isFile()) return undefined;
    const known = await this.files.get(path);
    if (known?.modified === found.mtimeMs) return known;
    // A build may take the file away at this very moment.
    const reading = readStored(path, found.mtimeMs).catch(() => undefined);
    this.files.set(path, reading);
    return reading;
  }
}

async function readStored(path: string, modified: number): Promise<StoredFile> {
  const plain = await readFile(path);
  const etag = `"${createHash('sha1').update(plain).digest('base64url')}"`;
  const isWorthIt = plain.length >= WORTH_COMPRESSING_BYTES && COMPRESSIBLE.test(TYPES[extname(path)] ?? '');
  const compressed = isWorthIt ? await compress(plain, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }) : undefined;
  return { modified, etag, plain, compressed };
}
