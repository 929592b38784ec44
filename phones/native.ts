// Which native modules and views a build of this app has. Autolinking names the packages, their sources the rest.
import { execFileSync } from 'node:child_process';
import { globSync, readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';

export type System = 'android' | 'ios';
export type Module = Record<string, unknown>;

interface Type {
  type: string;
  name?: string;
  elementType?: Type;
  returnTypeAnnotation?: Type;
  typeAnnotation?: Type;
  properties?: { name: string; optional: boolean; typeAnnotation: Type }[];
}
type Aliases = Record<string, Type>;

/** A module as React Native's code generator describes it to the compilers of both systems. */
interface Spec {
  type: 'NativeModule';
  moduleName: string;
  aliasMap: Aliases;
  spec: { methods: { name: string; typeAnnotation: Type }[]; eventEmitters: { name: string }[] };
}
interface Views {
  type: 'Component';
  components: Record<string, unknown>;
}

const require = createRequire(import.meta.url);
const { combineSchemasInFileList } =
  require('@react-native/codegen/lib/cli/combine/combine-js-to-schema.js') as {
    combineSchemasInFileList: (
      folders: string[],
      system: System,
      exclude: null,
    ) => { modules: Record<string, Spec | Views> };
  };

function autolinking(command: string, system: string) {
  const tool = join(
    require.resolve('expo-modules-autolinking/package.json'),
    '../bin/expo-modules-autolinking.js',
  );
  return JSON.parse(
    execFileSync(process.execPath, [tool, command, '--json', '--platform', system], { encoding: 'utf8' }),
  );
}

const readSources = (folder: string, system: System) =>
  globSync(system === 'android' ? '**/*.{kt,java}' : '**/*.{swift,m,mm}', {
    cwd: folder,
    exclude: (name) => /^(node_modules|build|Pods|Tests|test|androidTest|__tests__)$/.test(name),
  })
    .map((name) => readFileSync(join(folder, name), 'utf8'))
    .join('\n');

/** What a method answers while nobody says better: the emptiest value of its type. */
function emptyOf(type: Type | undefined, aliases: Aliases): unknown {
  switch (type?.type) {
    case 'FunctionTypeAnnotation':
      return emptyOf(type.returnTypeAnnotation, aliases);
    case 'PromiseTypeAnnotation':
      return Promise.resolve(emptyOf(type.elementType, aliases));
    case 'TypeAliasTypeAnnotation':
      return emptyOf(aliases[type.name!], aliases);
    case 'ObjectTypeAnnotation': {
      const needed = type.properties!.filter(({ optional }) => !optional);
      return Object.fromEntries(needed.map((one) => [one.name, emptyOf(one.typeAnnotation, aliases)]));
    }
    case 'GenericObjectTypeAnnotation':
      return {};
    case 'ArrayTypeAnnotation':
      return [];
    case 'StringTypeAnnotation':
      return '';
    case 'BooleanTypeAnnotation':
      return false;
    case 'NullableTypeAnnotation':
      return null;
    default:
      return /^(Number|Double|Float|Int32)/.test(type?.type ?? '') ? 0 : undefined;
  }
}

/** Members are made when somebody asks for them. */
const growing = <Target extends object>(target: Target, make: (name: string) => unknown) =>
  new Proxy(target, {
    get(own, name, self) {
      if (typeof name === 'symbol' || name === 'then' || name in own) return Reflect.get(own, name, self);
      const made = make(name);
      Reflect.set(own, name, made);
      return made;
    },
  });

export function readNative(system: System) {
  const specs = new Map<string, Spec>();
  const views = new Set<string>();
  const sources: string[] = [];
  const readSpecs = (folder: string) => {
    for (const found of Object.values(combineSchemasInFileList([folder], system, null).modules)) {
      if (found.type === 'NativeModule') specs.set(found.moduleName, found);
      else for (const name of Object.keys(found.components)) views.add(name);
    }
  };

  const { reactNativePath, dependencies } = autolinking('react-native-config', system);
  readSpecs(join(reactNativePath, 'src/private'));
  specs.get('NativeReactNativeFeatureFlagsCxx')!.spec.methods = []; // each flag as React Native sets it itself
  for (const { root, platforms } of Object.values<any>(dependencies)) {
    if (!platforms[system]) continue;
    const { codegenConfig } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
    if (codegenConfig?.jsSrcsDir) readSpecs(join(root, codegenConfig.jsSrcsDir));
    sources.push(readSources(platforms[system].sourceDir ?? root, system));
  }
  const linked = new Set<string>();
  for (const { packageName, projects, pods } of autolinking('resolve', system === 'ios' ? 'apple' : system)
    .modules) {
    linked.add(packageName);
    for (const { sourceDir, podspecDir } of projects ?? pods)
      sources.push(readSources(sourceDir ?? podspecDir, system));
  }
  // The app goes on without some of its own modules, and a build leaves out one without sources.
  for (const name of readdirSync('modules')) {
    const { platforms } = JSON.parse(readFileSync(`modules/${name}/expo-module.config.json`, 'utf8'));
    if (platforms.includes(system === 'ios' ? 'apple' : system) && !linked.has(name)) {
      throw new Error(`modules/${name} has no native sources for ${system}.`);
    }
  }

  /** The views of iOS that lay one of their own above what React puts into them. */
  const covering = new Set(
    sources
      .flatMap((source) => source.split('@implementation ').slice(1))
      .filter((view) => view.includes('self.contentView = '))
      .filter((view) => !/mountChildComponentView|userInteractionEnabled = NO/.test(view))
      .map((view) => /^\w+/.exec(view)![0]),
  );

  const sourceByName = new Map<string, string | undefined>();
  /** The native code of the package that defines something of this name. */
  const sourceOf = (name: string) => {
    if (!sourceByName.has(name)) sourceByName.set(name, findSource(name));
    return sourceByName.get(name);
  };
  const findSource = (name: string) => {
    const definition = new RegExp(
      system === 'android'
        ? `(\\bName\\(|@ExpoModule\\(|@ReactModule\\(.*|getName\\(\\)[^"]*|\\bname\\b[^"\\n]*= *|\\w+Name = |NAME\\b[^"\\n]*= *|REACT_CLASS = )"${name}"`
        : `(\\bName\\(|@ExpoModule\\()"${name}"|RCT_EX\\w+_MODULE\\((\\w+, *)?${name}\\b|@(implementation |objc\\()(RCT)?${name}\\b`,
    );
    return sources.find((source) => definition.test(source));
  };

  /** A module without a spec: it has what its source names. */
  function fromSource(name: string, { NativeModule, SharedObject }: Record<string, new () => object>) {
    const source = sourceOf(name);
    if (source === undefined) return undefined;
    const make = (member: string): unknown => {
      const says = (pattern: string) => new RegExp(pattern.replaceAll('NAME', member)).test(source);
      if (!says('\\bNAME\\b')) return undefined;
      if (says('\\b(Constant|Property)\\("NAME"|@(Constant|JS)\\s+va[lr] NAME\\b')) return null;
      if (says('\\bClass\\(("NAME"|NAME(::class|\\.self))')) {
        return class extends SharedObject! {
          constructor() {
            super();
            return growing(this, make);
          }
        };
      }
      return says('\\bFunction\\("NAME"') ? () => null : () => Promise.resolve(null);
    };
    const inherited = { getConstants: () => ({}), removeListeners() {} };
    return growing(Object.assign(new NativeModule!(), inherited), make);
  }

  return {
    /** A stand-in for a module that answers with empty values; nothing when no package brings the module. */
    module(name: string, expo: Record<string, new () => object>): Module | undefined {
      const found = specs.get(name);
      if (!found) return fromSource(name, expo);
      const { spec, aliasMap } = found;
      return Object.fromEntries([
        ...spec.methods.map((one) => [one.name, () => emptyOf(one.typeAnnotation, aliasMap)]),
        ...spec.eventEmitters.map((one) => [one.name, () => ({ remove() {} })]),
      ]);
    },
    /** What the views of an Expo module tell the app, without the "on". */
    eventsOf: (name: string) => [
      ...new Set([...(sourceOf(name) ?? '').matchAll(/"on([A-Z]\w+)"/g)].map(([, event]) => event!)),
    ],
    hasView: (name: string) => {
      if (/^(RCT|Android)/.test(name) || views.has(name)) return true; // React Native's own
      const [, module = name] = /^ViewManagerAdapter_([^_]+)/.exec(name) ?? [];
      return sourceOf(module) !== undefined;
    },
    coversChildren: (name: string) => covering.has(name),
  };
}
export type Native = ReturnType<typeof readNative>;
