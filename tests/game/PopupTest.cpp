#include <set>

#include "engine/Label.h"
#include "src/data/PlayState.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/PopupManager.h"
#include "src/ui/PopupOneButton.h"
#include "src/ui/PopupTwoButton.h"
#include "src/ui/PopupXmlOneButton.h"
#include "src/ui/PopupXmlTwoButton.h"
#include "src/ui/Typewriter.h"
#include "src/ui/UserPhotoSprite.h"
#include "src/ui/popups.h"
#include "tests/game/EmptyShop.h"

namespace {

class Popups : public EmptyShop {
 protected:
  Popups() { play->setGamePopupState(beneath, false, false, false); }

  /// From the last one on: the answers come after what only changes something.
  static std::vector<Ptr<cUIButtonAction>> buttons(const Node& node) {
    std::vector<Ptr<cUIButtonAction>> found;
    for (const auto& child : node.children()) {
      if (auto* button = dynamic_cast<cUIButtonAction*>(child.get())) found.push_back(button);
      const auto inside = buttons(*child);
      found.insert(found.begin(), inside.begin(), inside.end());
    }
    return found;
  }
  bool isOpenToAnswers() { return stage.find<cUIButtonAction>()->isVisible(); }

  void press(cUIButtonAction* button) {
    if (!button->isOnStage()) return;
    stage.press(*button);
    stage.frame();
  }

  static constexpr int beneath = 200;  // a screen that no popup knows
};

TEST_F(Popups, WhateverIsAnsweredTheScreenBeneathComesBack) {
  struct Family {
    const char* name;
    int kinds;
    std::function<void(int)> open;
    std::set<int> lastOnes;  // the game ends with these
  };
  const std::vector<Family> families = {
      {"message",
       86,
       [](int kind) { PopupManager::sharedManager()->pushPopupOneButton(kind); },
       {18, 19, 20, 22, 23, 52, 55, 56}},
      {"confirmation", 43, [](int kind) { PopupTwoButton::open(kind); }, {}},
      {"script message", 54, [](int kind) { PopupXmlOneButton::open(kind); }, {42, 46}},
      {"script question", 28, [](int kind) { PopupXmlTwoButton::open(kind); }, {}}};
  for (const auto& [name, kinds, open, lastOnes] : families) {
    int opened = 0;
    for (int kind = 0; kind < kinds; ++kind) {
      if (lastOnes.contains(kind)) continue;
      const size_t children = stage.scene().children().size() + play->children().size();
      open(kind);
      if (play->getGamePopupState() == beneath) continue;  // there is no such kind
      ++opened;
      stage.run(0.5);  // it has popped up
      // These wait: for a present to be unwrapped, a text to be read, a payment.
      if (stage.find<Typewriter>() || !isOpenToAnswers()) stage.run(5);
      for (const auto& button : buttons(stage.scene())) press(button);
      if (auto* payment = stage.find<PopupXmlOneButton>()) payment->removeBuyWaitPopup();
      play->setNetworkLock(false);  // what the answer asked of the server has come
      stage.run(0.2);
      constexpr int shop = 1;  // where some lead to
      EXPECT_TRUE(play->getGamePopupState() == beneath || play->getGamePopupState() == shop) << name << ' ' << kind;
      play->setGamePopupState(beneath, false, false, false);
      EXPECT_EQ(stage.scene().children().size() + play->children().size(), children) << name << ' ' << kind;
    }
    EXPECT_GT(opened, 15) << name;
  }
}

TEST_F(Popups, AMessageOnAnotherIsAnsweredAlone) {
  PopupManager& manager = *PopupManager::sharedManager();
  manager.pushPopupOneButton(4);
  manager.pushPopupOneButton(54);
  EXPECT_EQ(manager.getCurrentPopupKind(), 54);
  manager.pop(manager.getOneButtonType(4));
  EXPECT_EQ(play->getGamePopupState(), 64);
  manager.popPopup();
  EXPECT_EQ(play->getGamePopupState(), beneath);
  EXPECT_EQ(manager.getCurrentPopupKind(), -1);
  manager.popPopup();
  EXPECT_EQ(play->getGamePopupState(), beneath);
}

TEST_F(Popups, WhatWasThrownAwayCoversNothing) {
  PopupManager& manager = *PopupManager::sharedManager();
  for (const int later : {0, 1}) {
    PopupXmlOneButton* thrownAway = PopupXmlOneButton::open(4);
    manager.pushPopupOneButton(4);
    thrownAway->removeFromParent();
    if (later) manager.pushPopupOneButton(54);
    for (int i = 0; i <= later; ++i) manager.popPopup();
    EXPECT_EQ(play->getGamePopupState(), beneath) << later << " opened since";
  }
}

TEST_F(Popups, OnlyWhatEndsLoadingIsAnsweredMeanwhile) {
  PopupManager& manager = *PopupManager::sharedManager();
  PlayState::current().isLoadingShown = true;
  constexpr int sessionGone = 56;
  for (const int kind : {+PopupManager::networkTrouble, +PopupManager::shopClosed, sessionGone}) {
    manager.pushPopupOneButton(kind);
    EXPECT_TRUE(manager.isEnableTouch()) << kind;
  }
  manager.pushPopupOneButton(46);
  EXPECT_FALSE(manager.isEnableTouch());
  manager.removeAllPopupWindow();
  EXPECT_EQ(play->getGamePopupState(), beneath);
}

TEST_F(Popups, APaymentsAnswerClosesNothingButItsMessage) {
  for (const int kind : {45, 47}) {
    PopupXmlOneButton* popup = PopupXmlOneButton::open(kind);
    popup->removeBuyWaitPopup();
    EXPECT_EQ(popup->isOnStage(), kind == 45);
  }
}

TEST_F(Popups, WhatCannotGoOnEndsTheGame) {
  PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  stage.frame();
  press(stage.find<cUIButtonAction>());
  EXPECT_TRUE(director::hasEnded());
}

TEST_F(Popups, APhotoThatCannotBeReadLeavesTheOneBefore) {
  constexpr int photo = 33;
  PopupXmlOneButton* popup = PopupXmlOneButton::open(photo);
  const auto* shown = stage.find<UserPhotoSprite>();
  ASSERT_TRUE(shown);
  const Size before = shown->size();
  popup->resetMyProfilePic(nullptr);
  EXPECT_EQ(shown->size(), before);
  EXPECT_FALSE(popup->isPhotoChanged());
}

TEST_F(Popups, TextIsTypedBySyllables) {
  auto* typewriter = new Typewriter("샵. a\n😀!");
  play->addChild(typewriter);
  stage.run(0.1);
  EXPECT_EQ(typewriter->children().size(), 1u);
  EXPECT_FALSE(typewriter->press());  // the rest comes at once
  stage.run(0.1);
  std::vector<std::pair<std::string, Point>> letters;
  for (const auto& child : typewriter->children())
    letters.emplace_back(dynamic_cast<Label&>(*child).text(), child->position());
  const std::vector<std::pair<std::string, Point>> expected = {
      {"샵", {0, 0}}, {".", {10, 0}}, {"a", {22, 0}}, {"😀", {0, -19}}, {"!", {10, -19}}};
  EXPECT_EQ(letters, expected);
  EXPECT_FALSE(typewriter->press());
  stage.run(0.9);
  EXPECT_TRUE(typewriter->press());
}

}  // namespace
