// A phone without a screen. Runs the app's script in a bare context that has only what the phone's engine has: no
// window, no document, nothing of Node. Whatever the app renders is kept as a tree.
import { readFileSync } from 'node:fs';
import { SourceMap, type SourceMapping } from 'node:module';
import { constants, createContext, runInContext } from 'node:vm';
import { type Native, nativeModules, type Platform, safeArea } from './natives';

/** `instance` is the target that events of this view are sent to. */
export type View = { tag: number; name: string; props: Native; children: View[]; instance: unknown };
export type Phone = ReturnType<typeof startPhone>;

/** Removes what Node has but the phone's engine lacks. */
const removeNodeFeatures = `
  for (const name of ['toSorted', 'toReversed', 'toSpliced', 'with']) delete Array.prototype[name];
  for (const owner of [Object, Map]) delete owner.groupBy;
  delete Promise.withResolvers;
  for (const name of Object.getOwnPropertyNames(Intl))
    if (!/^(Collator|DateTimeFormat|NumberFormat|getCanonicalLocales)$/.test(name)) delete Intl[name];
  for (const name of ['WebAssembly', 'SharedArrayBuffer', 'Atomics']) delete globalThis[name];`;

const expoCore = `({
  EventEmitter: class { addListener() { return { remove() {} } } },
  NativeModule: class {}, SharedObject: class {}, SharedRef: class {},
  getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
})`;

function* within(views: View[]): Generator<View> {
  for (const view of views) {
    yield view;
    yield* within(view.children);
  }
}

/** The interface through which React passes on its views. A view that has been shown is never changed, only cloned. */
const viewManager = {
  createNode: (tag: number, name: string, _root: number, props: Native | null, instance: unknown): View => ({
    tag,
    name,
    props: props ?? {},
    children: [],
    instance,
  }),
  cloneNode: (view: View) => ({ ...view, children: [...view.children] }),
  cloneNodeWithNewChildren: (view: View, children: View[] = []) => ({ ...view, children }),
  cloneNodeWithNewProps: (view: View, props: Native) => ({
    ...view,
    children: [...view.children],
    props: { ...view.props, ...props },
  }),
  cloneNodeWithNewChildrenAndProps: (view: View, ...changes: [Native] | [View[], Native]) => ({
    ...view,
    children: changes.length > 1 ? changes[0] : [],
    props: { ...view.props, ...changes.at(-1) },
  }),
  createChildSet: () => [],
  appendChild(parent: View, child: View) {
    parent.children.push(child);
    return parent;
  },
  appendChildToSet: (views: View[], view: View) => views.push(view),
  measure: (_: View, tell: (...sizes: number[]) => void) => tell(0, 0, safeArea.frame.width, 100, 0, 0),
  measureInWindow: (_: View, tell: (...sizes: number[]) => void) => tell(0, 0, safeArea.frame.width, 100),
  unstable_DefaultEventPriority: 32,
  unstable_DiscreteEventPriority: 2,
  unstable_getCurrentEventPriority: () => 32,
  ...Object.fromEntries(
    [
      'configureNextLayoutAnimation',
      'dispatchCommand',
      'measureLayout',
      'sendAccessibilityEvent',
      'setIsJSResponder',
      'setNativeProps',
      'findShadowNodeByTag_DEPRECATED',
    ].map((name) => [name, () => {}]),
  ),
};

/** Loads the app's script like a host. `host` holds the globals that the host defines. */
export function startPhone(platform: Platform, script: string, host: Native) {
  // Uses an ordinary global object, since that of a normal context is slow to read.
  const context = createContext(constants.DONT_CONTEXTIFY as unknown as object);
  const run = (code: string, filename?: string) => runInContext(code, context, { filename });
  const app: Native = run('globalThis');
  const callable: Record<string, () => Native> = {};
  const faults: string[] = [];
  let drawn: View[] = [];
  let sources: SourceMap | undefined;
  const known = new WeakSet<View>();
  const laidOut = new Set<number>();
  let tell = (_instance: unknown, _event: string, _values: object) => {};

  function emit(name: string, values: unknown[]): void {
    if (name === 'didReceiveNetworkResponse') phone.onAnswer(String(values[3]));
    callable.RCTDeviceEventEmitter!().emit(name, values);
  }
  const moduleOf = nativeModules(platform, emit, ({ message, stack }) => {
    sources ??= new SourceMap(JSON.parse(readFileSync(`${script}.map`, 'utf8')));
    const places = stack.map(({ lineNumber, column }: Native) => {
      const place = sources!.findEntry(lineNumber - 1, column) as Partial<SourceMapping>;
      return `${place.originalSource}:${Number(place.originalLine) + 1}`;
    });
    const appPlaces = places.filter((place: string) => !/metro-require|Renderer/.test(place)).slice(0, 6);
    // The lines after the message name the components, innermost first.
    faults.push([...message.split('\n').slice(0, 6), ...appPlaces].join('\n  '));
  });
  const modules = new Proxy(
    {},
    { get: (_, name) => (typeof name === 'string' ? moduleOf(name) : undefined) },
  );

  /**
   * Returns the new views that have an `onLayout` handler. Unchanged views are the same objects as before and are
   * skipped.
   */
  function layOut(views: View[], found: View[] = []): View[] {
    for (const view of views) {
      if (known.has(view)) continue;
      known.add(view);
      const isNew = !laidOut.has(view.tag);
      if (isNew && view.props.onLayout) found.push(view);
      // This view renders its children only after the event.
      if (isNew && view.name === 'RNCSafeAreaProvider')
        setTimeout(() => tell(view.instance, 'topInsetsChange', safeArea));
      laidOut.add(view.tag);
      layOut(view.children, found);
    }
    return found;
  }

  function completeRoot(_root: number, views: View[]): void {
    drawn = views;
    const { width, height } = safeArea.frame;
    const isScroll = ({ name }: View) => name.includes('ScrollView');
    const added = layOut(views);
    if (added.length) {
      setTimeout(() => {
        for (const view of added) {
          const layout = { x: 0, y: 0, width, height: isScroll(view) ? height : 100 };
          tell(view.instance, 'topLayout', { layout });
        }
      });
    }
    phone.onDraw();
  }

  run(removeNodeFeatures);
  Object.assign(app, {
    global: app,
    console: { ...console, log() {}, info() {}, debug() {} },
    ...{ setTimeout, clearTimeout, setInterval, clearInterval, TextEncoder },
    requestAnimationFrame: (draw: (time: number) => void) => setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook() {},
    nativeModuleProxy: modules,
    nativeFabricUIManager: {
      ...viewManager,
      completeRoot,
      registerEventHandler: (handler: typeof tell) => (tell = handler),
    },
    __nativeComponentRegistry__hasComponent: () => true,
    RN$Bridgeless: true,
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
    RN$registerCallableModule: (name: string, module: () => Native) => (callable[name] = module),
    expo: Object.assign(run(expoCore), { modules }),
    ...host,
  });
  const views = () => [...within(drawn)];
  const phone = {
    app,
    /** Everything that the app threw or logged as an error. */
    faults,
    roots: (): string[] => callable.AppRegistry!().getAppKeys(),
    mount: (name: string, initialProps: object = {}): void =>
      callable.AppRegistry!().runApplication(name, { rootTag: 1, initialProps, fabric: true }),
    unmount: (): void => app.RN$stopSurface(1),
    views,
    text: () =>
      views()
        .map(({ name, props }) => (name === 'RCTRawText' ? props.text : '\n'))
        .join('')
        .replace(/\n+/g, '\n'),
    press: ({ instance }: View) => tell(instance, 'topClick', {}),
    /** `onDraw` is called when the app has rendered, `onAnswer` before the app receives a response. */
    onDraw() {},
    onAnswer(_url: string) {},
  };
  run(readFileSync(script, 'utf8'), script);
  return phone;
}
