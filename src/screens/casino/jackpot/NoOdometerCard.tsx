import { AppConstants } from '../../../app/constants/AppConstants';
import {
  CardButton,
  CardPicture,
  HeaderPicture,
  type JackpotCardProps,
  picturePathOf,
} from './JackpotPicture';

/** The jackpot's promotion without its amount. */
export function NoOdometerCard(props: JackpotCardProps) {
  const { data, isCard, carouselImage, uri } = props;
  return (
    <CardButton {...props}>
      {isCard ? (
        <CardPicture
          data={data}
          path={picturePathOf(data, carouselImage)}
          siteId={AppConstants.PROPERTY.MCR.ID}
          standInLabel="marivel castamer logo"
        />
      ) : (
        <HeaderPicture uri={uri} />
      )}
    </CardButton>
  );
}
