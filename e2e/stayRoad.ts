import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { prepareZXingModule, readBarcodes, writeBarcode } from 'zxing-wasm/full';

const wasmBinary = new Uint8Array(
  readFileSync(new URL(import.meta.resolve('zxing-wasm/full/zxing_full.wasm'))),
).buffer;
prepareZXingModule({ overrides: { wasmBinary } });

const zones = { SVR: 'America/Los_Angeles', MCR: 'America/New_York' };

/** Sets the phone's clock to this hour of today at the property and lets it run. Call it before `enter`. */
export async function setResortHour(page: Page, hour: number, siteCode: keyof typeof zones = 'SVR') {
  const clock = new Intl.DateTimeFormat('en-GB', { timeZone: zones[siteCode], hour: 'numeric' });
  await page.clock.install({ time: Date.now() + (hour - Number(clock.format())) * 3_600_000 });
}

/** Opens the list of reservations from the menu, and returns its cards by their confirmation numbers. */
export async function openReservations(page: Page) {
  await page.getByTestId('toggle_drawer_button').click();
  await page.getByText('Itinerary', { exact: true }).click();
  await page.getByTestId('mobile_itinerary_landing_container').waitFor();
  return (number: string) => page.getByTestId(/^mobile_itinerary_carditem_/).filter({ hasText: number });
}

/** Gives the phone a fake camera that shows this text as a Code 128 barcode. Call it before `enter`. */
export async function holdBarcodeToCamera(page: Page, text: string) {
  const { svg } = await writeBarcode(text, { format: 'Code128', scale: 4 });
  await page.context().grantPermissions(['camera']);
  await page.addInitScript((drawing) => {
    navigator.mediaDevices.enumerateDevices = async () => [
      { kind: 'videoinput', label: '' } as MediaDeviceInfo,
    ];
    navigator.mediaDevices.getUserMedia = async () => {
      const picture = Object.assign(new Image(), {
        src: `data:image/svg+xml,${encodeURIComponent(drawing)}`,
      });
      await picture.decode();
      const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 480 });
      const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
      pen.fillStyle = 'white';
      setInterval(() => {
        pen.fillRect(0, 0, 640, 480);
        pen.drawImage(picture, (640 - picture.width) / 2, (480 - picture.height) / 2);
      }, 100);
      return canvas.captureStream();
    };
  }, svg);
}

/** What a kiosk reads from the QR code on the screen. Like a kiosk, it looks until it finds one. */
export async function readQrCode(page: Page): Promise<string> {
  const picture = await page.getByTestId('qrcode_modal_code').screenshot();
  const [code] = await readBarcodes(picture, { formats: ['QRCode'] });
  return code?.text ?? readQrCode(page);
}
