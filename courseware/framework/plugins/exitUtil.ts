import { device } from '#device';
import type { Courseware } from '../core/Courseware';
import { toast } from '../util/toast';

/** The two ways out of an activity. */
export const exitUtil = {
  /** Sends the result to the page that started the activity. The activity itself goes on until that page ends it. */
  gameOver(courseware: Courseware) {
    const { buriedPointData } = courseware;
    if (!buriedPointData) return; // still loading

    buriedPointData.gameEndTime = new Date();
    courseware.isletsGo = true;
    const { gameStartTime, gameEndTime, qusitionList } = buriedPointData;
    const result = {
      CurrentTimeSpans: gameEndTime.getTime() - gameStartTime.getTime(),
      CorrectPoints: qusitionList.filter(({ errCount }) => errCount === 0).length,
      AudioRecords: qusitionList.map(({ recordInfo }) => recordInfo),
      SubCorrectPoints: qusitionList.filter(({ errCount }) => errCount === 1).length,
      SumPoints: qusitionList.length,
    };
    const message = `getnextcourse ${JSON.stringify(result)}`;

    courseware.destroyPlusSound();
    const socket = window.nowSocket ?? socketOf(window.parent);
    if (socket) socket.send(message);
    else device.webview.reload();
    console.log(message);
  },

  /** For a lesson that can't be played. */
  refuse() {
    toast('课程数据有误');
    exitUtil.exitGame();
  },

  /** Leaves without a result. */
  exitGame() {
    window.plusVPlayers?.forEach((player) => player.close());
    if (window.exitCourse) window.exitCourse.exit();
    else device.webview.reload();
  },
};

function socketOf(frame: Window) {
  try {
    return frame.nowSocket;
  } catch {
    return undefined; // the frame belongs to another site
  }
}
