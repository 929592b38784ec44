import { Image, type ImageProps } from './Image';

/** The app's own drawings that the next step shows. A browser would fetch them only then, and the step begin with a hole. */
export const PicturesAhead = ({ sources }: { sources: ImageProps['source'][] }) =>
  sources.map((source, place) => (
    <Image key={place} source={source} style={{ position: 'absolute', width: 0, height: 0 }} />
  ));
