import { looks, picture, say } from '#framework/media';
import table from '../daily-conversation/static-resource';

export default {
  ...table,
  imgObj: {
    ...table.imgObj,
    recordBg: picture('studioBg', 800, 600),
    purpleHightLight: picture('purplePoint', 100, 100),
  },
  soundObj: {
    ...table.soundObj,
    itsYourTurn: say("It's your turn!"),
    clickHereToStartRecord: say('Click here to start recording.'),
    clickHereToStopReocrd: say('Click here to stop.'),
    clickTheRecordBy: say('Click the record button'),
    listenToWhatYouSay: say('Listen to what you said.'),
  },
  sils: {
    circleBtn: looks(['recordBtn', 'recordBtnDim', 'recordBtnLight'], 62, 62),
    squareBtn: looks(['stopBtn', 'stopBtnDim', 'stopBtnLight'], 62, 62),
    mikeStop: looks(['transparent', 'transparent', 'transparent'], 62, 62),
    record: looks(['microphone', 'yellow microphone'], 90, 90),
  },
};
