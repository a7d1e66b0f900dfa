/** Products that the cross-sell service can be asked for. Other services use numbers for them. */
export const FlowType = { CAR: 'CAR', HOTEL: 'HOTEL' } as const;

export const Mileage = {
  get 'N/A'() {
    return globalThis.iLn.SelfServeResources.CarMileageNA;
  },
  get UNL() {
    return globalThis.iLn.SelfServeResources.CarMileageUNL;
  },
};

export const AirConditioning = { ANY: 0, AIR_CONDITIONED: 1, NON_AIR_CONDITIONED: 2 } as const;
export const Transmission = { ANY: 0, AUTOMATIC: 1, MANUAL: 2 } as const;
