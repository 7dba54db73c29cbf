/*
 * Draws a row of round-trip-free icon buttons from a small table, with a line between neighbours
 * and one below the row. The caller decides through its handlers which icons appear and keeps the
 * favourite state; nothing is stored here.
 */
import { Fragment } from 'react';
import { Image, TouchableOpacity, View } from 'react-native';
import { chosen, spoken } from '../../../../platform/spoken';
import { images } from '../../../assets/images';
import { BookStyles } from '../../../styles/BookStyles';

type Props = {
  /** The prefix of the test ids. */
  idPrefix: string;
  title: string;
  marginTop: number;
  /** An icon without a handler is left out. */
  onLocator?: () => void;
  /**
   * Called without a number, so the caller binds the one to dial.
   */
  onPhone?: () => void;
  /**
   * Required, unlike the other two handlers, so the row has at least this icon.
   */
  onFavorite: () => void;
  isFavorite: boolean;
};

/** A venue's directions, call and favourite buttons. */
export function IconRow({ idPrefix, title, marginTop, onLocator, onPhone, onFavorite, isFavorite }: Props) {
  const heart = isFavorite ? images.favorite_selected : images.favorite;
  // The order here is the order on screen. Icons without a handler are dropped before the row is
  // drawn, so the index counts visible ones: without a locator the phone has index 0 and gets no
  // line in front of it.
  const icons = [
    { name: 'locator', onPress: onLocator, source: images.footer_icon_locator, label: 'locator' },
    { name: 'phone', onPress: onPhone, source: images.phone, label: 'phone' },
    { name: 'favorite', onPress: onFavorite, source: heart, label: isFavorite ? 'favorite' : 'unfavorite' },
  ].filter(({ onPress }) => onPress);
  // Spoken texts, looked up by the icon's `name`. The type accepts any key, so an icon added above
  // without an entry here would get undefined and no compile error.
  const words: Record<string, string> = {
    locator: `Show ${title} on the map`,
    phone: `Call ${title}`,
    favorite: `Favorite ${title}`,
  };

  return (
    <>
      <View style={[BookStyles.containerBookDetailsMenu, { marginTop }]}>
        {icons.map(({ name, onPress, source, label }, index) => (
          <Fragment key={name}>
            {index > 0 && <View style={BookStyles.borderBookDetailsMenu} />}
            <TouchableOpacity
              testID={`${idPrefix}_${name}_btn`}
              accessibilityRole="button"
              {...spoken(`${name}Icon`, words[name])}
              {...(name === 'favorite' && chosen(isFavorite))}
              style={BookStyles.containerIcon}
              onPress={onPress}
            >
              <Image
                source={source}
                resizeMode="contain"
                style={BookStyles.imageIcon}
                accessibilityLabel={`${title} ${label}`}
              />
            </TouchableOpacity>
          </Fragment>
        ))}
      </View>
      <View style={BookStyles.separatorLine} />
    </>
  );
}
