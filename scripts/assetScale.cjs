/**
 * In a browser a picture is asked for by its plain name. One that there is for a single density only goes by that
 * name everywhere; its size in points stays.
 */
module.exports = (asset) => (asset.scales.length === 1 ? { ...asset, scales: [1] } : asset);
