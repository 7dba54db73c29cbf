/**
 * The browser requests an image by its plain name, so an image that exists in one density only is given that name on
 * every platform. Its size in points does not change.
 */
module.exports = (asset) => (asset.scales.length === 1 ? { ...asset, scales: [1] } : asset);
