const blank = () => new Promise(() => {});
const allBlank = new Proxy({}, { get: () => blank });

/** Stands in for the list of screens where the navigators are tried alone: no screen ever arrives. */
export const blankScreens = {
  screens: allBlank,
  overlays: allBlank,
  fetchRewardsImagesFromContentful: async () => ({}),
};
