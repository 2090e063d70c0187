/*
 * Extends the table of the daily conversation activity with what recording needs: more pictures,
 * spoken prompts and the looks of the buttons. Films and places come over unchanged through the
 * first spread.
 */
import { looks, picture, say } from '#framework/media';
import table from '../daily-conversation/static-resource';

/**
 * imgObj and soundObj are spread again inside, because a plain object here would replace the whole
 * inherited group, with bg, dark and light in it.
 */
export default {
  ...table,
  imgObj: {
    ...table.imgObj,
    recordBg: picture('studioBg', 800, 600),
    purpleHightLight: picture('purplePoint', 100, 100),
  },
  soundObj: {
    ...table.soundObj,
    itsYourTurn: say('Your turn!'),
    clickHereToStartRecord: say('Click this to speak,'),
    clickHereToStopReocrd: say('and this to stop.'),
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
