import {useCatalogue} from '../useCatalogue';

/** The lists that contain the logos of banks and schemes. */
export const useCatalogueLogos = () => ({
  banks: useCatalogue('bankList'),
  schemes: useCatalogue('governmentSchemesList'),
});

export type CatalogueLogos = ReturnType<typeof useCatalogueLogos>;
