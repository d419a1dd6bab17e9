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

struct Situation {
  bool isOwnShopShown;
  bool isShopUncovered;           // the player's own shop is in front, and neither a menu nor the friend list is open
  bool isUncoveredAfterTutorial;  // like `isShopUncovered`, but false during the tutorial
};

struct Rule {
  HudParts::Part part;
  bool (*isShown)(const Situation&);
  Point slideStart = {};  // where the part starts to slide in; zero if it doesn't slide
};

constexpr Point aboveWindow{0, 60}, belowWindow{0, -71};
constexpr int firstLevelOfMysteryBoxes = 5;

// In drawing order: the first part is drawn first, so that the others cover it
constexpr Rule rules[] = {
    {HudParts::temporaryButtons, [](auto& situation) { return situation.isShopUncovered; }},
    {HudParts::specialClerksButton,
     [](auto& situation) { return situation.isShopUncovered && !QuestBook::getInstance()->IsTutorialQuest(); }},
    // `isNoticeShownAtStart`: there are notices. Without them, the button would have nothing to open.
    {HudParts::noticeButton,
     [](auto& situation) { return situation.isUncoveredAfterTutorial && player().isNoticeShownAtStart; },
     belowWindow},
    {HudParts::eventButton,
     [](auto& situation) { return situation.isUncoveredAfterTutorial && player().isEventButtonShown; }, belowWindow},
    {HudParts::guestBookNews,
     [](auto& situation) { return situation.isUncoveredAfterTutorial && platform().m_guestBookNew; }, belowWindow},
    {HudParts::friendNews,
     [](auto& situation) { return situation.isUncoveredAfterTutorial && platform().m_addedFriendsNew; }, belowWindow},
    {HudParts::menuButtons, [](auto& situation) { return situation.isShopUncovered; }, belowWindow},
    {HudParts::mysteryButton,
     [](auto& situation) { return situation.isShopUncovered && player().level >= firstLevelOfMysteryBoxes; }},
    // `earlierPurchaseState` is 0 if the player has never bought cash.
    {HudParts::firstPurchaseButton,
     [](auto& situation) {
       return situation.isUncoveredAfterTutorial && player().earlierPurchaseState == 0 &&
              !firstPurchaseOffer::isHiddenToday();
     },
     aboveWindow},
    {HudParts::topPanels, [](auto& situation) { return situation.isShopUncovered; }},
    {HudParts::topBar, [](auto& situation) { return situation.isOwnShopShown; }, aboveWindow},
};

}  // namespace

bool isHudMenuOpen() {
  const PlayState& playState = PlayState::current();
  return playState.menu != PlayState::noMenu || playState.isFriendListOpen;
}

bool isFriendShopUncovered() {
  return !PlayState::current().isFriendListOpen && popups::stateBehindAllPopups() == inFront::friendShop;
}

HudParts::HudParts() {
  for (const Rule& rule : rules) addChild(parts_[rule.part] = new Node);
}

void HudParts::update() {
  const PlayState& playState = PlayState::current();
  const int stateBehindPopups = popups::stateBehindAllPopups();
  // A screen with `asBefore` leaves the HUD as it was when the screen opened. So the state before that screen still
  // decides.
  if (Screen::definitionOf(stateBehindPopups).hud != Screen::asBefore) stateWithHudRule_ = stateBehindPopups;

  const bool isShopOpen = playState.gameState == PlayState::playing && !playState.isFurnishingShop;
  isOwnShopShown_ =
      isShopOpen && !playState.isVisitingFriend && Screen::definitionOf(stateWithHudRule_).hud != Screen::nothing;
  isShopUncovered_ = isOwnShopShown_ && !isHudMenuOpen();
  const Situation situation{isOwnShopShown_, isShopUncovered_,
                            isShopUncovered_ && !QuestBook::getInstance()->isTutorialRunning()};
  for (const Rule& rule : rules) parts_[rule.part]->setVisible(rule.isShown(situation));
}

void HudParts::slideIn(float seconds) {
  for (const auto& [part, isShown, slideStart] : rules) {
    if (slideStart == Point{}) continue;
    parts_[part]->stopActions();  // an earlier slide may still be running
    parts_[part]->setPosition(slideStart);
    parts_[part]->run(actions::moveTo(seconds, {}));
  }
}
