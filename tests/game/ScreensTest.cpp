#include <random>
#include <set>

#include "engine/Chance.h"
#include "src/play/ActivitySave.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/MessageKind.h"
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
    constexpr int experienced = 30;
    chance::seed(static_cast<uint32_t>(GetParam()));
    moveIn(experienced);
  }

  int number(int below) { return static_cast<int>(dice_() % static_cast<unsigned>(below)); }
  template <class List>
  const auto& anyOf(const List& list) {
    return list[static_cast<size_t>(number(static_cast<int>(std::size(list))))];
  }
  Screen::Arguments numbers() { return {number(8), number(4), number(3), number(3)}; }
  void note(const char* what, int which) { done_ += what + std::to_string(which); }

  /// Returns the screens that a player who has a character can open at home.
  static std::vector<int> openable() {
    std::vector<int> states;
    for (int state = inFront::nothing; state <= inFront::newJobs; ++state)
      if (Screen::rowFor(state).open && state != inFront::newCharacter && state != inFront::friendShop)
        states.push_back(state);
    return states;
  }
  void open() {
    const int state = anyOf(openable());
    note(" open ", state);
    Screen::open(state, state == inFront::monthSale ? Screen::Arguments{number(2)} : numbers());
  }
  void openAfterSave() {
    ZupSendDataUser::callSaveActivityArray(1, 0, 0, 0, false);
    open();
  }
  void tell() {
    const MessageKind& message = anyOf(Messages::all());
    if (message.endsTheGame) return;
    note(" message ", message.kind);
    PopupManager::sharedManager()->pushPopupOneButton(message.kind);
  }
  void ask() {
    note(" question ", 0);
    PopupTwoButton::open({.kind = 0, .title = "?", .message = "?"});
  }
  void close() {
    const int state = PlayState::current().popupState;
    note(" close ", state);
    if (auto* screen = play->childByTag<ZupBaseLayer>(state)) screen->BackToGamePlay();
    else popups::closeAll();
  }
  void act() {
    using Act = void (Screens::*)();
    constexpr Act acts[] = {&Screens::open, &Screens::open, &Screens::open,  &Screens::open, &Screens::openAfterSave,
                            &Screens::tell, &Screens::ask,  &Screens::close, &Screens::close};
    (this->*anyOf(acts))();
    for (int frames = number(4); frames > 0; --frames) stage.frame();
    if (!number(15)) settle();
  }

  /// Returns the screens over the shop, without the parts of the HUD and without pop-ups.
  std::vector<int> screens() const {
    static const std::set<int> partsOfHud{inFront::licenceNotice, inFront::friendListScreen, inFront::friendStrip,
                                          inFront::visitAlarm, inFront::visitIcon};
    std::vector<int> found;
    for (const auto& child : play->children())
      if (dynamic_cast<ZupBaseLayer*>(child.get()) && child->z() == stageOrder::screens &&
          child->tag() > inFront::shop && child->tag() <= inFront::newJobs && !partsOfHud.contains(child->tag()))
        found.push_back(child->tag());
    return found;
  }

  std::string done_;

 private:
  std::mt19937 dice_{static_cast<uint32_t>(GetParam())};
};

TEST_P(Screens, OneIsOpenAtATimeAndNoneIsLeftBehind) {
  constexpr int steps = 150;
  for (int i = 0; i < steps && !HasFailure(); ++i) {
    act();
    const int state = popups::stateBehindAll();
    const bool isShop = state == inFront::shop || state == inFront::licenceNotice;
    EXPECT_EQ(screens(), isShop ? std::vector<int>{} : std::vector{state}) << done_;
  }
}

INSTANTIATE_TEST_SUITE_P(Seeds, Screens, testing::Range(1, 4));

}  // namespace
