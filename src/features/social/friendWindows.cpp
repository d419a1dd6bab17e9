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

/// Adds a window over the shop. The shop stays active.
void addOverShop(ZupBaseLayer* window, int state) {
  if (window) PlayStage::current()->addChild(window, stageOrder::screens, state);
}

template <class Strip>
void slideIn() {
  Strip* strip = Strip::create();
  if (!strip) return;
  strip->MoveUiAnimation(ZupBaseLayer::Side::below, {});
  addOverShop(strip, Strip::sceneTag);
  touches::mustBeRead(*strip);
}

void openNeighbours() {
  UIFriendQuick* strip = findScreen<UIFriendQuick>();
  if (!strip) return slideIn<UIFriendQuick>();
  strip->showNeighbours();
  touches::mustBeRead(*strip);
}

/// If the first argument isn't 0, the list opens with the people who want to become friends.
void openFriendList(const Screen::Arguments& arguments) {
  if (!findScreen<UIFriendList>()) slideIn<UIFriendList>();
  if (arguments[0]) callIfOpen(&UIFriendList::showRequests);
}

const Screen screens[] = {
    Screen({.state = inFront::friendList, .hud = Screen::everything}),
    Screen({.state = inFront::friendListScreen, .open = openFriendList}),
    Screen({.state = inFront::friendStrip, .open = [](auto&) { openNeighbours(); }}),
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
