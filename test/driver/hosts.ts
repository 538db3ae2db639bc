import { build, type Rolldown } from 'vite';

const apps = ['app_pellam', 'app_android', 'app_haiwai', 'app_oppo', 'app_dunst'] as const;

/** Who shows the page, and has logged the player in before. */
export const hostNames = ['qq', 'weixin', 'tt', 'bilibili', 'wanba', 'oppo', 'vivo', 'huawei', ...apps] as const;
export type HostName = (typeof hostNames)[number];

/**
 * What the page's address says about who shows it; apps add who plays. Without a channel the page takes itself for the
 * tester's.
 */
export function addressPart(host: HostName | 'web' | 'test', account: string): string {
  if (host === 'web') return '&channel=banshu';
  return host.startsWith('app_') ? `&channel=${host}&isredpacket=1&openid=${account}` : '';
}

/** Where things are sold; the store takes no money, which only a tester's server accepts. */
export const hasTestStore = (host: string) => host === 'test' || host === 'app_haiwai';

let code: Promise<string> | undefined;

/** A script that makes the page believe that a host shows it. */
export async function hostScript(name: HostName): Promise<string> {
  code ??= bundle('test/driver/hostPages.ts');
  return `${await code}; hostPages.openIn('${name}')`;
}

async function bundle(entry: string): Promise<string> {
  const lib = { entry, name: 'hostPages', formats: ['iife' as const] };
  const built = await build({
    configFile: false,
    publicDir: false,
    logLevel: 'warn',
    build: { lib, write: false, minify: false },
  });
  const [{ output }] = built as Rolldown.RolldownOutput[];
  return output[0].code;
}
