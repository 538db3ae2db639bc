import { type Answers, ask, type Question } from './HostApi';

export interface HostFileSystem {
  rmdirSync(path: string, isRecursive: boolean): void;
  unzip(request: { zipFilePath: string; targetPath: string } & Answers<unknown>): void;
  readdir(request: { dirPath: string } & Answers<{ data?: string[]; files?: string[] }>): void;
  readFile(request: { filePath: string; encoding: 'utf8' } & Answers<{ data: string }>): void;
}

export interface FilesApi {
  env?: { USER_DATA_PATH: string };
  downloadFile?: Question<{ url: string }, { tempFilePath: string }>;
  getFileSystemManager?(): HostFileSystem;
}

/** Archives in a folder that the host keeps for the game. */
export class HostFiles {
  constructor(private readonly api: FilesApi) {}

  private get folder(): string {
    return this.api.env?.USER_DATA_PATH ?? '';
  }

  private get system(): HostFileSystem {
    const system = this.api.getFileSystemManager?.();
    if (!system) throw new Error('The host keeps no files.');
    return system;
  }

  /** Downloads a file and gives its place on the device. The host doesn't know the page that an address may start from. */
  async download(address: string): Promise<string> {
    const url = new URL(address, location.href).href;
    return (await ask(this.api, 'downloadFile', { url })).tempFilePath;
  }

  /** Puts what an archive holds in place of everything that was there. */
  async unpack(url: string): Promise<void> {
    const { system, folder: targetPath } = this;
    const zipFilePath = await this.download(url);
    try {
      system.rmdirSync(targetPath, true);
    } catch {
      // The first time there is nothing to remove.
    }
    await ask(system, 'unzip', { zipFilePath, targetPath });
  }

  async names(): Promise<string[]> {
    const { data, files = [] } = await ask(this.system, 'readdir', { dirPath: this.folder });
    return data ?? files;
  }

  async read(name: string): Promise<string> {
    const filePath = `${this.folder}/${name}`;
    return (await ask(this.system, 'readFile', { filePath, encoding: 'utf8' })).data;
  }
}
