#include "engine/Touches.h"
#include "src/features/social/PopupVisit.h"
#include "src/features/social/UIFriendList.h"
#include "src/features/social/UIFriendQuick.h"
#include "src/features/social/recommending/PopupRecommendInput.h"
#include "src/play/callIfOpen.h"
#include "src/ui/PlayStage.h"
#include "src/ui/Screen.h"

namespace {

/// Adds a window in front of the shop, which the player can still use. `state` is the window's inFront::State.
void addOverShop(ZupBaseLayer* window, int state) {
  if (window) PlayStage::current()->addChild(window, stageOrder::screens, state);
}

template <class Window>
void slideIn() {
  Window* window = Window::create();
  if (!window) return;
  window->MoveUiAnimation(ZupBaseLayer::Side::below, {});
  addOverShop(window, Window::screenState);
  // Ignores quick taps at first, because they were meant for the shop and not for the new window.
  touches::ignoreHastyTaps(*window);
}

void openNeighbours() {
  UIFriendQuick* window = findScreen<UIFriendQuick>();
  if (!window) return slideIn<UIFriendQuick>();
  window->showNeighbours();
  touches::ignoreHastyTaps(*window);
}

void openFriendList(const Screen::Arguments& arguments) {
  if (!findScreen<UIFriendList>()) slideIn<UIFriendList>();
  if (arguments[0]) callIfOpen(&UIFriendList::showRequests);
}

const Screen screens[] = {
    // This state is reserved, but nothing opens it. The list of friends has the state `friendListScreen`.
    Screen({.state = inFront::friendList, .hud = Screen::everything}),
    Screen({.state = inFront::friendListScreen, .open = openFriendList}),
    Screen({.state = inFront::neighbours, .open = [](auto&) { openNeighbours(); }}),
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
