#include <filesystem>
#include <regex>
#include <set>

#include "engine/Actions.h"
#include "engine/Files.h"
#include "engine/Label.h"
#include "engine/MainThread.h"
#include "src/app/paths.h"
#include "src/data/PlayState.h"
#include "src/features/social/profile/PhotoFrame.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/Typewriter.h"
#include "src/ui/faces/UserPhotoSprite.h"
#include "src/ui/messages/Confirmation.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupOneButton.h"
#include "src/ui/messages/XmlMessage.h"
#include "src/ui/messages/XmlQuestion.h"
#include "src/ui/messages/popups.h"
#include "tests/everyMessage.h"
#include "tests/game/EmptyShop.h"
#include "tests/net/sendReply.h"

namespace {

class Popups : public EmptyShop {
 protected:
  Popups() { play->setGamePopupState(screenBelow); }

  /// Returns all buttons on a node and its children. The buttons of later children come first, because they are the
  /// answers. Earlier buttons may only change something.
  static std::vector<Ptr<cUIButtonAction>> buttons(const Node& node) {
    std::vector<Ptr<cUIButtonAction>> found;
    for (const auto& child : node.children()) {
      if (auto* button = dynamic_cast<cUIButtonAction*>(child.get())) found.push_back(button);
      const auto inside = buttons(*child);
      found.insert(found.begin(), inside.begin(), inside.end());
    }
    return found;
  }
  bool canBeAnswered() { return stage.find<cUIButtonAction>()->isVisible(); }

  void press(cUIButtonAction* button) {
    if (!button->isOnStage()) return;
    stage.press(*button);
    stage.frame();
  }

  static constexpr int screenBelow = 200;  // the state of a screen that doesn't exist in the game
};

TEST_F(Popups, ScreenBelowReturnsAfterAnyAnswer) {
  for (const auto& [name, open, endsTheGame] : everyMessage()) {
    if (endsTheGame) continue;
    const size_t children = stage.scene().children().size() + play->children().size();
    open();
    EXPECT_NE(play->getGamePopupState(), screenBelow) << name;
    stage.run(0.5);  // until the pop-up has opened completely
    // Some messages need more time: a present is unwrapped, a text appears, or a payment is made.
    if (stage.find<Typewriter>() || !canBeAnswered()) stage.run(5);
    for (const auto& button : buttons(stage.scene())) press(button);
    paymentWait::close();
    allowTouches();
    for (const int screen : {inFront::cashShop, inFront::guestBook})
      if (auto* opened = play->childByTag<ZupBaseLayer>(screen)) opened->BackToGamePlay();
    if (const Node* messenger = play->childByTag(inFront::messengerText)) {
      stage.run(0.5);
      press(buttons(*messenger).back());
    }
    const bool hasLedToTheShop = play->getGamePopupState() == inFront::shop;  // as some messages do
    EXPECT_TRUE(hasLedToTheShop || play->getGamePopupState() == screenBelow) << name;
    play->setGamePopupState(screenBelow);
    EXPECT_EQ(stage.scene().children().size() + play->children().size(), children) << name;
  }
}

TEST_F(Popups, OpenEvenIfTheirScriptsLackPicturesOrButtons) {
  const std::regex removedParts(R"re(img="[^"]*"|id="btn_ok")re");
  for (const auto& entry : std::filesystem::recursive_directory_iterator(CONTENT_FILES)) {
    if (entry.path().extension() != ".xml") continue;
    const std::string name = entry.path().lexically_relative(CONTENT_FILES);
    files::write(PATH_ANDROID_RESOURCE + name, std::regex_replace(files::read(name).value(), removedParts, ""));
  }
  for (const auto& [name, open, endsTheGame] : everyMessage()) {
    open();
    stage.run(0.1);
    EXPECT_NE(play->getGamePopupState(), screenBelow) << name;
    PopupManager::sharedManager()->removeAllPopupWindow();
    play->setGamePopupState(screenBelow);
  }
}

TEST_F(Popups, ScreenOpenedBelowThemIsInFrontAfterTheLastCloses) {
  PopupManager& manager = *PopupManager::sharedManager();
  manager.pushPopupOneButton(4);
  PopupXmlTwoButton* question = PopupXmlTwoButton::open(socialMessages::keepAccountQuestion);
  play->setGamePopupState(inFront::friendShop);
  EXPECT_EQ(play->getGamePopupState(), inFront::question);
  popups::close(question);
  EXPECT_EQ(play->getGamePopupState(), inFront::message);
  manager.popPopup();
  EXPECT_EQ(play->getGamePopupState(), inFront::friendShop);
}

TEST_F(Popups, ClosingOneMessageLeavesTheOthersOpen) {
  PopupManager& manager = *PopupManager::sharedManager();
  manager.pushPopupOneButton(4);
  manager.pushPopupOneButton(54);
  EXPECT_EQ(manager.getCurrentPopupKind(), 54);
  manager.pop(manager.getOneButtonType(4));
  EXPECT_EQ(play->getGamePopupState(), inFront::message);
  manager.popPopup();
  EXPECT_EQ(play->getGamePopupState(), screenBelow);
  EXPECT_EQ(manager.getCurrentPopupKind(), -1);
  manager.popPopup();
  EXPECT_EQ(play->getGamePopupState(), screenBelow);
}

TEST_F(Popups, NewestIsDrawnOnTop) {
  const std::pair<const char*, std::function<void()>> kinds[] = {
      {"a numbered message", [] { PopupManager::sharedManager()->pushPopupOneButton(4); }},
      {"a message with a script", [] { PopupXmlOneButton::open(licenceMessages::cabinetFull); }},
      {"a question with a script", [] { PopupXmlTwoButton::open(socialMessages::keepAccountQuestion); }},
      {"a numbered question", [] {
         decoratingMessages::askToExtendShop({Money::cash, 30});
       }}};
  for (const auto& [lower, openLower] : kinds)
    for (const auto& [upper, openUpper] : kinds) {
      openLower();
      const auto before = play->children();
      openUpper();
      EXPECT_EQ(std::ranges::count(before, play->children().back()), 0) << upper << " over " << lower;
    }
}

/// If two messages had the same number, the second one could never be opened.
template <class... Lists>
void expectEachNumberOnce() {
  std::set<int> numbers;
  const auto check = [&](const auto& rows) {
    for (const auto& row : rows) EXPECT_TRUE(numbers.insert(row.kind).second) << row.kind << " is used twice";
  };
  (check(Lists::all()), ...);
}

TEST_F(Popups, EachNumberBelongsToOneMessage) {
  expectEachNumberOnce<NumberedMessages, NumberedPanels>();  // the PopupManager opens both
  expectEachNumberOnce<XmlMessages>();
  expectEachNumberOnce<XmlQuestions>();
  expectEachNumberOnce<Confirmations>();
}

TEST_F(Popups, RemovedMessageDoesNotBlockTheScreenBelow) {
  PopupManager& manager = *PopupManager::sharedManager();
  for (const int later : {0, 1}) {
    PopupXmlOneButton* removed = PopupXmlOneButton::open(licenceMessages::cabinetFull);
    manager.pushPopupOneButton(4);
    removed->removeFromParent();
    if (later) manager.pushPopupOneButton(54);
    for (int i = 0; i <= later; ++i) manager.popPopup();
    EXPECT_EQ(play->getGamePopupState(), screenBelow) << later << " opened afterwards";
  }
}

TEST_F(Popups, MessageIsForgottenWhenItsSceneIsReplaced) {
  PopupManager& manager = *PopupManager::sharedManager();
  manager.pushPopupOneButton(PopupManager::friendShopUnavailable);
  director::changeSceneTo(new Scene);
  stage.frame();
  EXPECT_EQ(manager.getCurrentPopupKind(), -1);
  EXPECT_EQ(manager.getCurrentPopupLayer(), nullptr);
}

TEST_F(Popups, BlankLineKeepsItsHeight) {
  auto* popup = PopupXmlOneButton::open(licenceMessages::cabinetFull);
  popup->addLines("first\n\nthird", 30, {100, 200}, {}, 10);
  const auto third = std::ranges::find_if(popup->children(), [](const auto& child) {
    const auto* line = dynamic_cast<Label*>(child.get());
    return line && line->text() == "third";
  });
  ASSERT_NE(third, popup->children().end());
  EXPECT_FLOAT_EQ((*third)->position().y, (200 - 2 * 30 + 10) / 2.f);
}

TEST_F(Popups, DuringLoadingOnlyMessagesThatEndItAcceptTaps) {
  PopupManager& manager = *PopupManager::sharedManager();
  PlayState::current().isLoadingShown = true;
  constexpr int sessionExpired = 56;
  for (const int kind : {+PopupManager::networkTrouble, +PopupManager::friendShopUnavailable, sessionExpired}) {
    manager.pushPopupOneButton(kind);
    EXPECT_TRUE(manager.isEnableTouch()) << kind;
  }
  manager.pushPopupOneButton(46);
  EXPECT_FALSE(manager.isEnableTouch());
  manager.removeAllPopupWindow();
  EXPECT_EQ(play->getGamePopupState(), screenBelow);
}

TEST_F(Popups, PaymentMessageClosesEvenBelowAnotherMessage) {
  const Ptr<Node> messageBelow(PopupXmlOneButton::open(licenceMessages::cabinetFull));
  paymentWait::show("", "");
  const Ptr<Node> messageAbove(PopupXmlOneButton::openWithText(socialMessages::friendNotice, "", ""));
  const size_t children = play->children().size();
  ZMPManagerAndroid::getInstance()->reqBuyCashItem("item.1", [](bool) { paymentWait::close(); });
  sendReply("getpaymentkey", "{}", 1);
  EXPECT_EQ(play->children().size(), children - 1);
  EXPECT_TRUE(messageBelow->isOnStage() && messageAbove->isOnStage());
}

TEST_F(Popups, GameEndsAfterTheMessageAboutNetworkTrouble) {
  PopupManager::sharedManager()->pushPopupOneButton(PopupManager::networkTrouble);
  stage.frame();
  press(stage.find<cUIButtonAction>());
  EXPECT_TRUE(director::hasEnded());
}

TEST_F(Popups, UnreadablePhotoKeepsThePreviousOne) {
  PopupXmlOneButton::open(socialMessages::profilePhotoMessage);
  auto* frame = stage.find<PhotoFrame>();
  const auto* shown = stage.find<UserPhotoSprite>();
  ASSERT_TRUE(frame && shown);
  const Size before = shown->size();
  const std::string photo = files::writablePath() + "picked.jpg";
  for (const bool isReadable : {false, true}) {
    frame->openAlbum();
    if (isReadable) files::write(photo, *files::read("UI_Resources/popup_S.png"));
    ZMPManagerAndroid::getInstance()->SendPhotoAlbum(photo);
    EXPECT_EQ(shown->size() == before, !isReadable);
    EXPECT_EQ(frame->hasNewPhoto(), isReadable);
  }
}

TEST_F(Popups, PhotoThatTheLastTapHasChosenIsSent) {
  const std::string photo = std::string(userPhotoFolder) + "myPic.jpg";
  files::write(photo, *files::read("UI_Resources/popup_S.png"));
  PopupXmlOneButton::open(socialMessages::profilePhotoMessage);
  stage.run(1);
  stage.find<PhotoFrame>()->openAlbum();
  // The tap on OK also ends the typing of the photo's path. The photo arrives in the next frame.
  play->run(actions::call([=](Node&) { runOnMain([=] { platform().SendPhotoAlbum(photo); }); }));
  press(buttons(*stage.find<PopupXmlOneButton>()).back());
  std::string post;
  do post = posts.next(stage);
  while (!post.empty() && post.find("saveuserphoto") == std::string::npos);
  EXPECT_NE(post, "");
}

TEST_F(Popups, TextAppearsCharacterByCharacter) {
  auto* typewriter = new Typewriter("샵. a\n😀!");
  play->addChild(typewriter);
  stage.run(0.1);
  EXPECT_EQ(typewriter->children().size(), 1u);
  EXPECT_FALSE(typewriter->tryToContinue());  // shows the rest at once
  stage.run(0.1);
  std::string letters;
  Point pen;
  for (const auto& child : typewriter->children()) {
    const auto& letter = dynamic_cast<Label&>(*child);
    letters += letter.text() + (letter.position().y < 0 ? "2" : "1");
    EXPECT_GE(letter.position().x, letter.text() == "😀" ? 0 : pen.x) << letter.text();
    pen = letter.position() + Point{letter.size().width, 0};
  }
  EXPECT_EQ(letters, "샵1.1a1😀2!2");
  EXPECT_FALSE(typewriter->tryToContinue());
  stage.run(0.9);
  EXPECT_TRUE(typewriter->tryToContinue());
}

}  // namespace
