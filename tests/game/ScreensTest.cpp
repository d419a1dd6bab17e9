#include <random>
#include <set>

#include "engine/Chance.h"
#include "src/play/ActivitySave.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupTwoButton.h"
#include "src/ui/messages/popups.h"
#include "tests/SampleShop.h"
#include "tests/game/SandboxShop.h"

namespace {

/// Opens and closes random screens and messages. In the game, the player, the HUD, quests and late replies can do
/// this in any order.
class Screens : public SandboxShop, public testing::WithParamInterface<int> {
 protected:
  void SetUp() override {
    constexpr int level = 30;
    chance::setSeed(static_cast<uint32_t>(GetParam()));
    enterWithResources(level);
  }

  int randomNumber(int below) { return static_cast<int>(random_() % static_cast<unsigned>(below)); }
  template <class List>
  const auto& randomItem(const List& list) {
    return list[static_cast<size_t>(randomNumber(static_cast<int>(std::size(list))))];
  }
  Screen::Arguments randomArguments() { return {randomNumber(8), randomNumber(4), randomNumber(3), randomNumber(3)}; }
  void logAction(const char* what, int which) { actionLog_ += what + std::to_string(which); }

  /// Returns the screens that a player who has a character can open at home.
  static std::vector<int> openableStates() {
    std::vector<int> states;
    for (int state = inFront::nothing; state <= inFront::newJobs; ++state)
      if (Screen::definitionOf(state).open && state != inFront::newCharacter && state != inFront::friendShop)
        states.push_back(state);
    return states;
  }
  void open() {
    const int state = randomItem(openableStates());
    logAction(" open ", state);
    Screen::open(state, state == inFront::monthSale ? Screen::Arguments{randomNumber(2)} : randomArguments());
  }
  void openAfterSave() {
    ZupSendDataUser::callSaveActivityArray(1, 0, 0, 0, false);
    open();
  }
  void openMessage() {
    const NumberedMessage& message = randomItem(NumberedMessages::all());
    if (message.endsTheGame) return;
    logAction(" message ", message.kind);
    PopupManager::sharedManager()->pushPopupOneButton(message.kind);
  }
  void openQuestion() {
    logAction(" question ", 0);
    PopupTwoButton::open({.kind = 0, .title = "?", .message = "?"});
  }
  void close() {
    const int state = PlayState::current().screenInFront;
    logAction(" close ", state);
    if (auto* screen = play->childByTag<ZupBaseLayer>(state)) screen->BackToGamePlay();
    else popups::closeAll();
  }
  void takeRandomAction() {
    using Action = void (Screens::*)();
    constexpr Action actions[] = {&Screens::open,         &Screens::open,          &Screens::open,
                                  &Screens::open,         &Screens::openAfterSave, &Screens::openMessage,
                                  &Screens::openQuestion, &Screens::close,         &Screens::close};
    (this->*randomItem(actions))();
    for (int frames = randomNumber(4); frames > 0; --frames) stage.frame();
    if (!randomNumber(15)) waitForReplies();
  }

  /// Returns the screens over the shop, without the parts of the HUD and without pop-ups.
  std::vector<int> openScreens() const {
    static const std::set<int> partsOfHud{inFront::licenceNotice, inFront::friendListScreen, inFront::neighbours,
                                          inFront::visitAlarm, inFront::visitIcon};
    std::vector<int> found;
    for (const auto& child : play->children())
      if (dynamic_cast<ZupBaseLayer*>(child.get()) && child->z() == stageOrder::screens &&
          child->tag() > inFront::shop && child->tag() <= inFront::newJobs && !partsOfHud.contains(child->tag()))
        found.push_back(child->tag());
    return found;
  }

  std::string actionLog_;

 private:
  std::mt19937 random_{static_cast<uint32_t>(GetParam())};
};

TEST_P(Screens, OnlyOneIsOpenAfterRandomActions) {
  constexpr int steps = 150;
  for (int i = 0; i < steps && !HasFailure(); ++i) {
    takeRandomAction();
    const int state = popups::stateBehindAllPopups();
    const bool isShop = state == inFront::shop || state == inFront::licenceNotice;
    EXPECT_EQ(openScreens(), isShop ? std::vector<int>{} : std::vector{state}) << actionLog_;
  }
}

INSTANTIATE_TEST_SUITE_P(Seeds, Screens, testing::Range(1, 4));

}  // namespace
