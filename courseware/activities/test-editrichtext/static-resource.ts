/*
 * Names the background picture that play shows as bg.
 */
import { picture } from '#framework/media';

export default { imageObj: { bg: picture('classroomBg', 800, 600, '50d319fb06bea5b812d0f0d82ba083f9') } };
