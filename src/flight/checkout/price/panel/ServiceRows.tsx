import { Text } from 'react-native';
import { CANADIAN_PORTAL } from '../../../../common/tables/portals';
import { withColon } from '../../../../common/text/withColon';
import { useColors } from '../../../../common/ui/colors';
import { PressArea } from '../../../../common/ui/PressArea';
import type { OptionalService } from '../../../store/payment/records';
import { renderTitle } from './extraRowRules';
import { Amount, PriceRow, sheet } from './PriceRow';
import type { PricePanel } from './usePricePanel';

const texts = () => globalThis.iLn.PaymentResources;

type ServiceRowProps = { panel: PricePanel; service: OptionalService };

function AddLink({ panel, service }: ServiceRowProps) {
  const styles = sheet(useColors());
  return (
    <PressArea
      style={styles.press}
      onPress={() => panel.addService(service.ServiceType)}
      accessibilityLabel={`${withColon(texts().AddNow)} ${renderTitle(service.ServiceType)}`}
    >
      <Text style={styles.link}>{texts().AddNow}</Text>
    </PressArea>
  );
}

function countLabel({ travelers, layout }: PricePanel, type: string): string {
  if (!layout.isCompact || !layout.hasUnitColumn) return '';
  const count = travelers.total - (type === 'TravelAssistClassic' ? travelers.lapInfants : 0);
  return `${count === 1 ? '' : `${count} x`} `;
}

/** Row of one service: its price if selected, otherwise the offer to add it. */
function ServiceRow({ panel, service }: ServiceRowProps) {
  const { textFaint } = useColors();
  const { Selected, ServiceType, DisplayAmount, TotalAmount } = service;
  const { isCompact, hasUnitColumn, hasTaxColumn } = panel.layout;
  const label = `${countLabel(panel, ServiceType)}${renderTitle(ServiceType)}`;
  const add = <AddLink panel={panel} service={service} />;
  if (!isCompact) {
    return (
      <PriceRow
        panel={panel}
        label={label}
        unit={Selected ? texts().WellDone : add}
        middle={hasTaxColumn && (Selected ? TotalAmount : '-')}
        total={Selected ? TotalAmount : <Amount value={TotalAmount} color={textFaint} />}
      />
    );
  }
  const isCanadian = globalThis.PORTAL_ID === CANADIAN_PORTAL;
  const perPerson = !isCanadian && !hasUnitColumn && !Selected && (
    <>
      <Amount value={DisplayAmount} color={textFaint} />
      <Text style={{ fontSize: 11, color: textFaint }}>{` ${texts().PerPerson} `}</Text>
    </>
  );
  return (
    <PriceRow
      panel={panel}
      label={label}
      unit={isCanadian && !Selected ? ' - ' : DisplayAmount}
      note={perPerson}
      total={Selected ? TotalAmount : add}
    />
  );
}

/** Provincial taxes of a selected travel protection, shown below its row. */
function ProvincialTaxes({ panel, service }: ServiceRowProps) {
  const styles = sheet(useColors());
  const { hasTaxColumn } = panel.layout;
  const amount = service.TotalProvincialTaxes;
  if (service.ServiceType !== 'Insurance' || !service.Selected || !(amount > 0)) return null;
  return (
    <PriceRow
      panel={panel}
      label={<Text style={styles.smallLabel}>{texts().ProvincialTaxes}</Text>}
      middle={hasTaxColumn && amount / panel.travelers.total}
      total={amount}
    />
  );
}

export const ServiceRows = ({ panel }: { panel: PricePanel }) =>
  panel.services.map((service) => [
    <ServiceRow key={service.ServiceType} panel={panel} service={service} />,
    <ProvincialTaxes key="taxes" panel={panel} service={service} />,
  ]);
