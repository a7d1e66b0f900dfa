import { StyleSheet, Text, View } from 'react-native';
import { withColon } from '../../common/text/withColon';
import { themed, useColors } from '../../common/ui/colors';
import { arrowsBetween } from '../../common/ui/keys';
import { PressArea } from '../../common/ui/PressArea';
import { useAppDispatch } from '../store/hooks';
import { FilterOptionItemView } from './FilterOptionItemView';
import type { FilterDataInfo } from './filterChoices';
import { ALL, type ListFilter } from './filterTables';
import { toggleOption } from './sendFilter';

type SectionProps = {
  title: string;
  kind: ListFilter;
  options: FilterDataInfo[];
  canReset: boolean;
  onReset?: () => void;
  hidePrice?: boolean;
  testIDOf?: (option: FilterDataInfo, index: number) => string | undefined;
};

/** Each tick filters the results at once. */
export function OptionSection({ title, kind, options, canReset, hidePrice, ...more }: SectionProps) {
  const dispatch = useAppDispatch();
  const { testIDOf, onReset = () => dispatch(toggleOption(kind, ALL)) } = more;
  const styles = sheet(useColors());
  const { Reset } = globalThis.iLn.PaymentResources;
  return (
    <View>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {canReset && (
          <PressArea
            onPress={onReset}
            accessibilityLabel={`${withColon(Reset)} ${title}`}
            style={styles.reset}
          >
            <Text style={styles.resetText}>{Reset}</Text>
          </PressArea>
        )}
      </View>
      <View role="group" aria-label={title} {...arrowsBetween(['checkbox'])}>
        {options.map((option, index) => (
          <FilterOptionItemView
            key={option.code}
            title={option.text}
            price={hidePrice ? undefined : option.price}
            isChecked={option.isChecked}
            onCheck={() => dispatch(toggleOption(kind, option.code))}
            isTabStop={index === 0}
            testID={testIDOf?.(option, index)}
          />
        ))}
      </View>
    </View>
  );
}

const sheet = themed((colors) =>
  StyleSheet.create({
    head: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 12 },
    title: { flex: 1, fontSize: 16, fontWeight: 'bold', color: colors.text },
    reset: { minHeight: 44, minWidth: 44, justifyContent: 'center', alignItems: 'flex-end' },
    resetText: { fontSize: 15, color: colors.link },
  }),
);
