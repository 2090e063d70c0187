import { picture, say } from '#framework/media';

export default {
  bg: { image: picture('beachBg', 800, 600) },
  sentences: [
    {
      text: escape('<p x="120" y="150">Look at the big wave!</p>'),
      x: 120,
      y: 150,
      sound: say('Look at the big wave!'),
      shapeConfig: [
        { x: 250, y: 168, type: 0, width: 300, height: 56, color: '#ffffff', alpha: 1 },
        {
          x: 330,
          y: 205,
          type: 3,
          width: 32,
          height: 28,
          color: '#ffffff',
          alpha: 1,
          rotation: 180,
          rotateValue: 180,
        },
      ],
    },
    { text: escape('<p>Let us swim.</p>'), x: 0, y: 0, sound: say('Let us swim.') },
  ],
};
