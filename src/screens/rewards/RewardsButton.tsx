import { Button, type ButtonProps } from '../../widgets/Button';
import { CreditText } from './CreditText';

/** A button in whose title the names of the two rewards may occur. */
export const RewardsButton = ({ title, ...button }: ButtonProps & { title: string }) => (
  <Button titleTestID={`${button.testID}_text`} {...button} title={<CreditText text={title} />} />
);
