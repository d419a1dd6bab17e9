#include "src/play/hud/HudParts.h"

#include "engine/Actions.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/firstPurchaseOffer.h"
#include "src/data/quests/QuestBook.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"

namespace {

/// What the rules depend on.
struct Situation {
  bool ownShop;
  bool free;               // see isShopFree
  bool freeWithoutLesson;  // free, and no lesson is running, in which more buttons would be in the way
};

struct Rule {
  HudParts::Part part;
  bool (*isShown)(const Situation&);
  Point from = {};  // where the group starts to slide in; zero if it doesn't slide
};

constexpr Point above{0, 60}, below{0, -71};
constexpr int firstLevelOfMysteryBoxes = 5;

// In drawing order.
constexpr Rule rules[] = {
    {HudParts::collections, [](auto& now) { return now.free; }},
    {HudParts::sideButton, [](auto& now) { return now.free && !QuestBook::getInstance()->IsTutorialQuest(); }},
    {HudParts::noticeButton, [](auto& now) { return now.freeWithoutLesson && player().isNoticeShownAtStart; }, below},
    {HudParts::eventButton, [](auto& now) { return now.freeWithoutLesson && player().isShowEventBtn; }, below},
    {HudParts::guestBookNews, [](auto& now) { return now.freeWithoutLesson && platform().m_guestBookNew; }, below},
    {HudParts::friendNews, [](auto& now) { return now.freeWithoutLesson && platform().m_addedFriendsNew; }, below},
    {HudParts::menuButtons, [](auto& now) { return now.free; }, below},
    {HudParts::mysteryButton, [](auto& now) { return now.free && player().level >= firstLevelOfMysteryBoxes; }},
    {HudParts::firstPurchase,
     [](auto& now) {
       return now.freeWithoutLesson && player().firstBuyFlag == 0 && !firstPurchaseOffer::isHiddenToday();
     },
     above},
    {HudParts::panels, [](auto& now) { return now.free; }},
    {HudParts::money, [](auto& now) { return now.ownShop; }, above},
};

}  // namespace

bool isHudMenuOpen() {
  const PlayState& now = PlayState::current();
  return now.menu != PlayState::noMenu || now.isFriendListOpen;
}

bool isFriendShopUncovered() {
  return !PlayState::current().isFriendListOpen && popups::stateBehindAll() == inFront::friendShop;
}

HudParts::HudParts() {
  for (const Rule& rule : rules) addChild(parts_[rule.part] = new Node);
}

void HudParts::update() {
  const PlayState& now = PlayState::current();
  const int front = popups::stateBehindAll();
  if (Screen::rowFor(front).hud != Screen::asBefore) stateWithHudRule_ = front;

  const bool isShopOpen = now.gameState == PlayState::playing && !now.isInteriorMode;
  isOwnShop_ = isShopOpen && !now.isVisitingFriend && Screen::rowFor(stateWithHudRule_).hud != Screen::nothing;
  isShopUncovered_ = isOwnShop_ && !isHudMenuOpen();
  const Situation sight{isOwnShop_, isShopUncovered_,
                        isShopUncovered_ && !QuestBook::getInstance()->isTutorialRunning()};
  for (const Rule& rule : rules) parts_[rule.part]->setVisible(rule.isShown(sight));
}

void HudParts::slideIn(float seconds) {
  for (const auto& [part, isShown, from] : rules) {
    if (from == Point{}) continue;
    parts_[part]->stopActions();  // an earlier slide may still be running
    parts_[part]->setPosition(from);
    parts_[part]->run(actions::moveTo(seconds, {}));
  }
}
