export type Wayfinding = {
  /**
   * Shows the way to a point of interest. Takes the JSON text of {position, siteId, poiIdentifier, baseUrl,
   * locationName, buildingId}, where the position is JSON text itself.
   */
  toggleWayfinding: (request: string) => void;
};
