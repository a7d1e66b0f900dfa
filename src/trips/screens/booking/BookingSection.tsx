import { type ComponentType, memo, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { useRefresh } from '../../../common/ui/mountedRoots';
import { normalizeHeight } from '../../../common/ui/normalize';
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

/** Renders the content once everything above it has been rendered. */
function DeferredContent({ view, given }: ContentProps) {
  // Must be null: React treats `undefined` as no initial value, and would render the content at once.
  const deferredProps = useDeferredValue<object | null>(given, null);
  return deferredProps && <Content view={view} given={deferredProps} />;
}

/**
 * Throws the error that occurred while the section's props were created, to handle it like an error of the section
 * itself.
 */
function Failed({ failure }: { failure: unknown }): never {
  throw failure;
}

type FrameProps = {
  section: Section<object>;
  /** True for sections below the first screen, which are rendered later. */
  isBelowFold: boolean;
  given: object;
  failure?: unknown;
  places: SectionPlaces;
  /** Record of the booking. When it changes, a failed section tries again. */
  record: unknown;
  onReload: () => void;
};

const isSame = ({ given: before, ...one }: FrameProps, { given: after, ...other }: FrameProps) =>
  shallowEqual(before, after) && shallowEqual(one, other);

/** Only renders again if the section's props or the host's settings have changed. */
const Frame = memo(function Frame({ section, isBelowFold, given, failure, ...props }: FrameProps) {
  const { id, view, place } = section;
  const Part = isBelowFold ? DeferredContent : Content;
  return (
    <View
      onLayout={({ nativeEvent }) => {
        if (place) props.places[place] = nativeEvent.layout.y;
      }}
    >
      {place && <View style={styles.spacer} />}
      <ProfilerMonitor id={id}>
        <ErrorBoundaryWrapper isPagePart shown={props.record} onReload={props.onReload}>
          {failure ? <Failed failure={failure} /> : <Part view={view} given={given} />}
        </ErrorBoundaryWrapper>
      </ProfilerMonitor>
    </View>
  );
}, isSame);

type BookingSectionProps = Pick<FrameProps, 'section' | 'isBelowFold'> & { input: SectionInput };

/** One section of the page, under its name in the profiler. If the section fails, the others remain. */
export function BookingSection({ section, isBelowFold, input }: BookingSectionProps) {
  const { page, handlers, dataSourceCords } = input;
  let given = {};
  let failure: unknown;
  try {
    given = section.props(input);
  } catch (error) {
    failure = error;
  }
  return (
    <Frame
      {...{ section, isBelowFold, given, failure }}
      places={dataSourceCords}
      record={page.confirmationTrip}
      onReload={handlers.onReloadTrip}
    />
  );
}

const styles = StyleSheet.create({ spacer: { height: normalizeHeight(10) } });
