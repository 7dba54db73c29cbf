import { act, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { sendHttp } from '../../platform/http';
import { createAppStore } from '../app/store/store';
import { images } from '../assets/images';
import { HomeBanner } from './HomeBanner';

jest.mock('../../platform/http');
jest.mock('expo-video', () => ({ useVideoPlayer: (source: string) => source, VideoView: 'VideoView' }));

const picture = { content: { uri: 'https://assets.example.com/pool.jpg' } };
const video = (name: string) => ({ content: { uri: `https://video.example.com/${name}` }, is_video: true });
const files = () =>
  screen
    .queryAllByTestId('videoplayer_container')
    .map(({ children: [view] }) => typeof view === 'object' && view.props.player);
const show = (banner: ReactElement) => render(<Provider store={createAppStore()}>{banner}</Provider>);

it('shows its videos when all their files are known and leaves the records as they were', async () => {
  const answers: (() => void)[] = [];
  jest.mocked(sendHttp).mockImplementation(
    ({ url }) =>
      new Promise((resolve, reject) => {
        const file = `https://files.example.com/${url.includes('111') ? 111 : 222}.mp4`;
        const body = JSON.stringify({
          request: { files: { progressive: [{ quality: '360p', url: file }] } },
        });
        answers.push(() =>
          url.includes('222') ? reject(new Error('offline')) : resolve({ status: 200, body }),
        );
      }),
  );
  const banners = [picture, video('111'), video('222')];
  const before = structuredClone(banners);
  await show(<HomeBanner banners={banners} />);
  await act(answers[0]);
  expect(files()).toEqual([]);
  expect(screen.getAllByTestId(/home_banner_dots_\d/)).toHaveLength(3);
  await act(answers[1]);
  expect(files()).toEqual(['https://files.example.com/111.mp4', 'https://video.example.com/222']);
  expect(banners).toEqual(before);
});

it('draws the first property for a room without a picture', async () => {
  const rooms = [{ mobile_image_source: 'https://assets.example.com/suite' }, { mobile_image_source: '' }];
  await show(<HomeBanner isDigitalKey banners={rooms} />);
  const sources = [0, 1].map((index) => {
    const [image] = screen.getByTestId(`home_banner_${index}`).children;
    return typeof image === 'object' && image.props.source;
  });
  expect(sources).toEqual([{ uri: 'https://assets.example.com/suite.jpeg' }, images.default_image_svr]);
});
