import type { SignInPage } from './types';

export const returnAddress: SignInPage['returnAddress'] = () => `${location.origin}/signed-in.html`;

export const openSignInPage: SignInPage['openSignInPage'] = async (address) => {
  // Opened blank: by the time the URL is known, the browser would block a popup as not caused by the click.
  const page = window.open('', '_blank', 'popup,width=480,height=720');
  if (!page) throw new Error('The browser did not let the sign-in window open');
  try {
    page.location.href = await address;
  } catch (failure) {
    page.close();
    throw failure;
  }
  return new Promise((resolve) => {
    const finish = (result: string | null) => {
      window.removeEventListener('message', listen);
      clearInterval(watch);
      page.close();
      resolve(result);
    };
    const listen = ({ source, origin, data }: MessageEvent) => {
      if (source === page && origin === location.origin && typeof data === 'string') finish(data);
    };
    const watch = setInterval(() => page.closed && finish(null), 300);
    window.addEventListener('message', listen);
  });
};
