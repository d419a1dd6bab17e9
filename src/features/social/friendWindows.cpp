#include "engine/Touches.h"
#include "src/features/social/PopupVisit.h"
#include "src/features/social/UIFriendList.h"
#include "src/features/social/UIFriendQuick.h"
#include "src/features/social/recommending/PopupRecommendInput.h"
#include "src/play/tellScreen.h"
#include "src/ui/PlayStage.h"
#include "src/ui/Screen.h"

// The windows about friends, which the HUD opens

namespace {

/// Adds a window over the shop. The shop stays active.
void lay(ZupBaseLayer* part, int state) {
  if (part) PlayStage::current()->addChild(part, stageOrder::screens, state);
}

template <class Strip>
void slideIn() {
  Strip* strip = Strip::create();
  if (!strip) return;
  strip->MoveUiAnimation(ZupBaseLayer::Side::below, {});
  lay(strip, Strip::sceneTag);
  touches::mustBeRead(*strip);
}

void showStrip() {
  UIFriendQuick* strip = findScreen<UIFriendQuick>();
  if (!strip) return slideIn<UIFriendQuick>();
  strip->showNeighbours();
  touches::mustBeRead(*strip);
}

/// If the first argument isn't 0, the list opens with the people who want to become friends.
void showList(const Screen::Arguments& arguments) {
  if (!findScreen<UIFriendList>()) slideIn<UIFriendList>();
  if (arguments[0]) tellScreen(&UIFriendList::showRequests);
}

const Screen screens[] = {
    Screen({.state = inFront::friendList, .hud = Screen::everything}),
    Screen({.state = inFront::friendListScreen, .open = showList}),
    Screen({.state = inFront::friendStrip, .open = [](auto&) { showStrip(); }}),
    Screen(
        {.state = inFront::visitAlarm, .open = [](auto&) { lay(PopupVisitAlarm::create(), inFront::visitAlarm); }}),
    Screen({.state = inFront::visitIcon, .open = [](auto&) { lay(PopupVisitIcon::create(), inFront::visitIcon); }}),
    Screen({.state = inFront::visitors,
            .open = [](auto&) { Screen::popUp(PopupVisitPopup::create(), inFront::visitors); }}),
    Screen({.state = inFront::recommender,
            .open = [](auto&) { Screen::popUp(new PopupRecommendInput, inFront::recommender); }}),
};

}  // namespace
