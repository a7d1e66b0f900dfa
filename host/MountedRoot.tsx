import { type ReactElement, useEffect, useRef } from 'react';
import { AppRegistry, StyleSheet, View } from 'react-native';

type Mounted = { render(element: ReactElement): void; unmount(): void } | undefined;

/**
 * React Native for Web returns the element of a root, which is rendered again to pass new props. On a phone the host
 * passes them to the mounted root.
 */
type Registry = { getApplication(name: string, parameters: object): { element: ReactElement } };

export const isRootKnown = (name: string) => AppRegistry.getAppKeys().includes(name);

/** Mounts a root component of the app by its registered name, in a container of its own, as a native host does. */
export function MountedRoot({ name, props }: { name: string; props?: Record<string, unknown> }) {
  const place = useRef<View>(null);
  const initialProps = useRef(props);
  const root = useRef<Mounted>(undefined);
  const propsText = JSON.stringify(props);
  const lastPropsText = useRef(propsText);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when a value in `props` changes
  useEffect(() => {
    if (propsText === lastPropsText.current) return;
    lastPropsText.current = propsText;
    initialProps.current = props;
    const { element } = (AppRegistry as unknown as Registry).getApplication(name, { initialProps: props });
    root.current?.render(element);
  }, [propsText]);

  useEffect(() => {
    let mounted: Mounted;
    const rootTag = document.createElement('div');
    rootTag.id = `root-${name}`;
    rootTag.style.cssText = 'display:flex;flex:1;min-height:0';
    (place.current as unknown as HTMLElement).append(rootTag);
    // The previous root must be unmounted first, and React cannot unmount it while the host itself is rendering.
    const mounting = setTimeout(() => {
      const parameters = { rootTag, initialProps: initialProps.current } as never;
      mounted = AppRegistry.runApplication(name, parameters) as unknown as Mounted;
      root.current = mounted;
    });
    return () => {
      clearTimeout(mounting);
      setTimeout(() => {
        mounted?.unmount();
        rootTag.remove();
      });
    };
  }, [name]);

  return <View ref={place} style={styles.place} testID={`root-${name}`} />;
}

const styles = StyleSheet.create({ place: { flex: 1 } });
