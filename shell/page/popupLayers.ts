import { type ComponentInternalInstance, getCurrentInstance, type Plugin } from 'vue';
import { useLayer } from './hooks.ts';

/** What a user does with a tap beside the popup, by the way in which its page wants to hear of it. */
function cancel({ vnode, emit }: ComponentInternalInstance) {
  const hears = (listener: string) => vnode.props?.[listener] !== undefined;
  if (hears('onUpdate:show')) emit('update:show', false);
  else if (hears('onClickOverlay')) emit('clickOverlay');
  else emit('close');
}

/** Lets the back key cancel every popup of Vant, and the sheets and menus that are made of one. */
export const popupLayers: Plugin = (app) =>
  app.mixin({
    created() {
      const popup = getCurrentInstance();
      if (popup?.type.name === 'van-popup')
        useLayer(
          () => popup.props.show === true,
          () => cancel(popup),
        );
    },
  });
