// A phone's files, and the place where its member keeps pictures.
import { basename } from 'node:path/posix';

import type { Module } from './native.ts';

type SharedObject = new () => object;

/** `download` gets the bytes behind an address, and refuses those of other machines. */
export function fileModules(
  Shared: SharedObject,
  files: Map<string, Uint8Array>,
  download: (url: string) => Promise<Uint8Array>,
): Record<string, Module> {
  class Entry extends Shared {
    uri: string;
    constructor(uri: string) {
      super();
      this.uri = uri;
    }
    validatePath() {}
    create() {}
  }
  class FileSystemFile extends Entry {
    get exists() {
      return files.has(this.uri);
    }
    get size() {
      return files.get(this.uri)?.length ?? 0;
    }
    delete = () => void files.delete(this.uri);
    write = (text: string, { encoding }: { encoding?: BufferEncoding } = {}) =>
      void files.set(this.uri, Buffer.from(text, encoding));
    copy = (to: Entry) => {
      const place =
        to instanceof FileSystemFile ? to.uri : `${to.uri.replace(/\/$/, '')}/${basename(this.uri)}`;
      files.set(place, files.get(this.uri)!);
      return Promise.resolve();
    };
    open = () => {
      if (!this.exists) throw new Error(`There is no file at ${this.uri}.`);
      return { close() {} };
    };
    base64 = () => Promise.resolve(Buffer.from(files.get(this.uri)!).toString('base64'));
  }
  class FileSystemDirectory extends Entry {
    inside = () => [...files.keys()].filter((uri) => uri.startsWith(`${this.uri.replace(/\/$/, '')}/`));
    get exists() {
      return this.inside().length > 0;
    }
    delete = () => this.inside().forEach((uri) => files.delete(uri));
  }
  class Asset extends Shared {
    id: string;
    constructor(id: string) {
      super();
      this.id = id;
    }
    static create(uri: string) {
      if (files.get(uri)?.length) return Promise.resolve(new Asset(uri));
      return Promise.reject(new Error(`There is no picture at ${uri}.`));
    }
  }
  return {
    FileSystem: {
      cacheDirectory: 'file:///cache/',
      documentDirectory: 'file:///documents/',
      FileSystemFile,
      FileSystemDirectory,
      downloadFileAsync: async (url: string, to: Entry) => {
        files.set(to.uri, await download(url));
        return to.uri;
      },
    },
    ExpoMediaLibraryNext: { Asset },
  };
}
