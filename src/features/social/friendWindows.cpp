#include "engine/Touches.h"
#include "src/features/social/PopupVisit.h"
#include "src/features/social/UIFriendList.h"
#include "src/features/social/UIFriendQuick.h"
#include "src/features/social/recommending/PopupRecommendInput.h"
#include "src/play/callIfOpen.h"
#include "src/ui/PlayStage.h"
#include "src/ui/Screen.h"

// The windows about friends, which the HUD opens

namespace {

/// Adds a window over the shop. The player can still use the shop. `state` is the window's inFront::State.
void addOverShop(ZupBaseLayer* window, int state) {
  if (window) PlayStage::current()->addChild(window, stageOrder::screens, state);
}

/// Opens a window, which slides in from below.
template <class Window>
void slideIn() {
  Window* window = Window::create();
  if (!window) return;
  window->MoveUiAnimation(ZupBaseLayer::Side::below, {});
  addOverShop(window, Window::screenState);
  // Ignores quick taps at first, because they were meant for the shop and not for the new window.
  touches::protectUntilRead(*window);
}

/// Shows the friends next to the owner of the visited shop, or updates them if they are already shown.
void openFriendStrip() {
  UIFriendQuick* strip = findScreen<UIFriendQuick>();
  if (!strip) return slideIn<UIFriendQuick>();
  strip->showNeighbours();
  touches::protectUntilRead(*strip);
}

/// If the first argument isn't 0, the list opens with the people who want to become friends.
void openFriendList(const Screen::Arguments& arguments) {
  if (!findScreen<UIFriendList>()) slideIn<UIFriendList>();
  if (arguments[0]) callIfOpen(&UIFriendList::showRequests);
}

const Screen screens[] = {
    // Nothing opens the state `friendList` any more. The list of friends has the state `friendListScreen`.
    Screen({.state = inFront::friendList, .hud = Screen::everything}),
    Screen({.state = inFront::friendListScreen, .open = openFriendList}),
    Screen({.state = inFront::friendStrip, .open = [](auto&) { openFriendStrip(); }}),
    Screen({.state = inFront::visitAlarm,
            .open = [](auto&) { addOverShop(PopupVisitAlarm::create(), inFront::visitAlarm); }}),
    Screen({.state = inFront::visitIcon,
            .open = [](auto&) { addOverShop(PopupVisitIcon::create(), inFront::visitIcon); }}),
    Screen({.state = inFront::visitors,
            .open = [](auto&) { Screen::showPopup(PopupVisitPopup::create(), inFront::visitors); }}),
    Screen({.state = inFront::recommender,
            .open = [](auto&) { Screen::showPopup(new PopupRecommendInput, inFront::recommender); }}),
};

}  // namespace
