export type FlightTerminals = {
  AdvancedFlightInfoDetails?: {
    DepartureAirport?: string;
    ArrivalAirport?: string;
    DepartureTerminal?: string | null;
    DepartureGate?: string | null;
    ArrivalTerminal?: string | null;
    ArrivalGate?: string | null;
  }[];
};
