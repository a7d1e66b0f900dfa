import { type ComponentType, memo, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { useRefresh } from '../../../common/mountedRoots';
import { normalizeHeight } from '../../../common/normalize';
import { ErrorBoundaryWrapper } from '../../shell/app/ErrorBoundaryWrapper';
import { ProfilerMonitor } from './ProfilerMonitor';
import type { Section, SectionInput } from './sections';
import type { SectionPlaces } from './useScrollToSection';

type ContentProps = { view: () => ComponentType<object>; given: object };

const Content = memo(function Content({ view, given }: ContentProps) {
  useRefresh();
  const View = view();
  return <View {...given} />;
});

/** Drawn when nothing above it waits to be drawn. */
function ContentLater({ view, given }: ContentProps) {
  // React takes "undefined" for no first value, and would draw at once.
  const later = useDeferredValue<object | null>(given, null);
  return later && <Content view={view} given={later} />;
}

/** It could not be told what the section is given: it fails where it stands, as if it had failed by itself. */
function Failed({ failure }: { failure: unknown }): never {
  throw failure;
}

type FrameProps = {
  section: Section<object>;
  /** It stands below the first screen. */
  isBelow: boolean;
  given: object;
  failure?: unknown;
  places: SectionPlaces;
  /** With another record a section that failed gets a new try. */
  record: unknown;
  onReload: () => void;
};

const isSame = ({ given: before, ...one }: FrameProps, { given: after, ...other }: FrameProps) =>
  shallowEqual(before, after) && shallowEqual(one, other);

/** Draws anew only when something that the section is given has changed, or the host's settings. */
const Frame = memo(function Frame({ section, isBelow, given, failure, ...props }: FrameProps) {
  const { id, view, place } = section;
  const Part = isBelow ? ContentLater : Content;
  return (
    <View
      onLayout={({ nativeEvent }) => {
        if (place) props.places[place] = nativeEvent.layout.y;
      }}
    >
      {place && <View style={styles.spacer} />}
      <ProfilerMonitor id={id}>
        <ErrorBoundaryWrapper isPart shown={props.record} onReload={props.onReload}>
          {failure ? <Failed failure={failure} /> : <Part view={view} given={given} />}
        </ErrorBoundaryWrapper>
      </ProfilerMonitor>
    </View>
  );
}, isSame);

type BookingSectionProps = Pick<FrameProps, 'section' | 'isBelow'> & { input: SectionInput };

/** One section of the page, under the name that it has in the profiler. When it fails, the others stay. */
export function BookingSection({ section, isBelow, input }: BookingSectionProps) {
  const { page, does, dataSourceCords } = input;
  let given = {};
  let failure: unknown;
  try {
    given = section.props(input);
  } catch (error) {
    failure = error;
  }
  return (
    <Frame
      {...{ section, isBelow, given, failure }}
      places={dataSourceCords}
      record={page.confirmationTrip}
      onReload={does.onReloadTrip}
    />
  );
}

const styles = StyleSheet.create({ spacer: { height: normalizeHeight(10) } });
