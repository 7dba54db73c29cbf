import { render, screen, userEvent } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '../app/store/store';
import { RoomMasking } from './RoomMasking';

const texts = () => screen.getAllByTestId('room_masking_text').map((text) => text.children.join(''));

it('hides the first number of each room until one of them is asked for', async () => {
  const rooms = ['Room 1234', 'Room 7', 'Room 12 of 34', 'Room A'];
  await render(
    <Provider store={createAppStore()}>
      {rooms.map((room) => (
        <RoomMasking key={room} RoomNumber={room} />
      ))}
    </Provider>,
  );
  const hidden = ['Room  • • • •', 'Room  •', 'Room  of 34 • •', 'Room A'];
  expect(texts()).toEqual(hidden);
  const buttons = screen.getAllByLabelText('ShowRoomNumber');
  await userEvent.press(buttons[1]);
  expect(texts()).toEqual(rooms);
  await userEvent.press(buttons[0]);
  expect(texts()).toEqual(hidden);
});
