import { firstFonts, laterFonts } from '#app/language/fontFiles';
import { LanguageCode, LanguagePath } from '#app/language/LanguagePath';
import { fileAddress, useBasePath, useVersionMap } from '#app/resource/versionMap';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { engineHooks, loadFonts, stage, textures } from '#engine';
import { sheets } from './sheets';

/** Shows one sheet of the catalogue, chosen by the address: `?buttons`. */
engineHooks.path = (path) => (path === '' || path.startsWith('res/') ? path : `res/atlas/${path}`);
engineHooks.url = fileAddress;
useBasePath('/');
LanguagePath.lan = LanguageCode.lan_cn;
await stage.open({ parent: document.getElementById('game') ?? undefined, background: '#9CC9BE' });
ScreenAdapter.ins.init();
useVersionMap(await (await fetch('/version.json')).json());
await Promise.all([
  loadFonts([...firstFonts(), ...laterFonts()]),
  textures.acquire(['preLoading.json', 'icon.json', 'home.json']),
]);
const name = location.search.slice(1) as keyof typeof sheets;
stage.root.addChild(sheets[name].build());
document.title = 'ready';
