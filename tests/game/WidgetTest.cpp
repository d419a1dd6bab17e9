#include "engine/Files.h"
#include "engine/TextEntry.h"
#include "host/robot/finger.h"
#include "src/app/paths.h"
#include "src/data/PlayState.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/SpriteNumberFont.h"
#include "src/ui/TextEntryBar.h"
#include "src/ui/UIBase.h"
#include "src/ui/UITabControl.h"
#include "src/ui/messages/PopupTwoButton.h"
#include "src/ui/messages/popups.h"
#include "tests/SampleShop.h"
#include "tests/game/EmptyShop.h"

namespace {

constexpr Point middle{240, 160};

class Widgets : public EmptyShop {
 protected:
  /// Writes a picture of 100 x 100 points in one colour.
  static void writePicture(const std::string& name) {
    const std::string file = std::string(PATH_ANDROID_RESOURCE) + name;
    files::makeFolderFor(file);
    Pixels(200, 200, {200, 80, 120}).savePng(files::toDiskPath(file));
  }

  Widgets() { writePicture("box.png"); }

  template <class Button>
  Button* add(Button* button) {
    button->setPosition(middle);
    play->addChild(button);
    return button;
  }
};

TEST_F(Widgets, TapIsReportedOnce) {
  auto* button = add(new cUIButton("box"));
  stage.tap(middle);
  stage.tap(middle);
  EXPECT_TRUE(button->isSelected());
  EXPECT_FALSE(button->isSelected());
  stage.drag(middle, {10, 10}, 0.1);
  EXPECT_FALSE(button->isSelected());
}

TEST_F(Widgets, EachFingerTapsItsOwnButton) {
  cUIButton* buttons[] = {add(new cUIButton("box")), add(new cUIButton("box"))};
  buttons[1]->setPosition({400, 160});
  for (const int first : {0, 1}) {
    for (const int i : {first, 1 - first}) touches::began({{i, buttons[i]->position()}});
    for (const int i : {first, 1 - first}) {
      touches::ended({{i, buttons[i]->position()}});
      EXPECT_TRUE(buttons[i]->isSelected()) << i << " of " << first;
    }
  }
}

TEST_F(Widgets, HiddenAndBlockedButtonsIgnoreTaps) {
  auto* holder = new Node;
  play->addChild(holder);
  auto* plain = new cUIButton("box");
  auto* action = new cUIButtonAction("box");
  holder->addChild(plain);
  holder->addChild(action);
  plain->setPosition({100, 160});
  action->setPosition({300, 160});
  const auto taps = [&] {
    stage.run(0.4);  // otherwise it would be a double tap
    stage.tap({100, 160});
    stage.tap({300, 160});
    return std::pair(plain->isSelected(), action->isSelected());
  };
  EXPECT_EQ(taps(), std::pair(true, true));
  holder->setVisible(false);
  EXPECT_EQ(taps(), std::pair(false, false));
  action->setForceTouch();
  EXPECT_EQ(taps(), std::pair(false, true));
  holder->setVisible(true);
  PlayState::current().isLoadingShown = true;
  EXPECT_EQ(taps(), std::pair(false, false));
  PlayState::current().isPopupOverLoading = true;
  EXPECT_EQ(taps(), std::pair(true, true));
  PlayState::current().areTouchesLocked = true;
  EXPECT_EQ(taps(), std::pair(false, false));
  PlayState::current().areTouchesLocked = false;
  PlayState::current().isRequestPending = true;
  EXPECT_EQ(taps(), std::pair(true, true))
      << "the shop's buttons must react while a request is open, because they only open screens";
  play->setGamePopupState(inFront::options);
  EXPECT_EQ(taps(), std::pair(false, false))
      << "a screen's buttons must not react while a request is open, otherwise the player could buy twice";
}

TEST_F(Widgets, ButtonLooksPressedOnlyWhileAFingerHoldsIt) {
  auto* button = add(new cUIButtonAction("box"));
  touches::began({{0, middle}});
  EXPECT_FLOAT_EQ(button->scaleX(), 1.1f);
  PlayState::current().isLoadingShown = true;
  touches::ended({{0, middle}});
  EXPECT_FLOAT_EQ(button->scaleX(), 1);
  EXPECT_FALSE(button->isSelected());
}

struct ScreenCloser : Ref {
  Ptr<Node> screen;
  void close(ZupSpriteTouch*) {
    screen->removeFromParent();
    screen = nullptr;
  }
};

TEST_F(Widgets, ButtonCanCloseItsOwnScreen) {
  const Ptr<ScreenCloser> closer = new ScreenCloser;
  closer->screen = new Node;
  play->addChild(closer->screen);
  auto* button = new cUIButton("box");
  button->setPosition(middle);
  button->setCallback({closer.get(), &ScreenCloser::close});
  closer->screen->addChild(button);
  stage.tap(middle);
  EXPECT_TRUE(button->isSelected());
}

struct TabListener : Ref {
  int chosen = 0;
  void onChosen() { ++chosen; }
};

TEST_F(Widgets, OnlyOneTabIsSelected) {
  const Ptr<TabListener> listener = new TabListener;
  const Ptr<UITabControl> tabs = new UITabControl;
  cUIButtonTab* first = new cUIButtonTab("box");
  cUIButtonTab* second = new cUIButtonTab("box");
  for (cUIButtonTab* tab : {first, second}) {
    play->addChild(tab);
    tabs->addTab(tab, {listener.get(), &TabListener::onChosen});
  }
  second->setPosition({200, 0});
  tabs->initTab(0);
  EXPECT_FALSE(tabs->isSelected()) << "the first tab must not count as tapped";
  EXPECT_EQ(listener->chosen, 0);
  EXPECT_TRUE(first->isVisible() && !second->isVisible());

  stage.tap({250, 50});
  EXPECT_TRUE(tabs->isSelected());
  EXPECT_FALSE(tabs->isSelected());
  EXPECT_TRUE(second->isVisible() && !first->isVisible());
  EXPECT_EQ(listener->chosen, 1);
  EXPECT_EQ(tabs->currentIndex(), 1);

  tabs->setTab(7);
  tabs->setTab(-1);
  EXPECT_EQ(tabs->currentIndex(), 1);
}

TEST_F(Widgets, ScreenReturnsAfterPopupsCloseInAnyOrder) {
  play->setGamePopupState(inFront::furnitureShop);
  for (const bool isLowerClosedFirst : {false, true}) {
    const Ptr<Node> lower = new Node;
    const Ptr<Node> upper = new Node;
    popups::open(lower, inFront::message, 99, inFront::message);
    popups::open(upper, inFront::question, 99, inFront::question);
    EXPECT_EQ(popups::stateBehind(upper), inFront::message);
    popups::close(isLowerClosedFirst ? lower : upper);
    EXPECT_EQ(play->getGamePopupState(), isLowerClosedFirst ? inFront::question : inFront::message);
    popups::close(isLowerClosedFirst ? upper : lower);
    EXPECT_EQ(play->getGamePopupState(), inFront::furnitureShop);
  }
}

TEST_F(Widgets, ButtonsUnderAPopupIgnoreTaps) {
  auto* button = add(new cUIButtonAction("box"));
  const Ptr<Node> popup = new Node;
  popups::open(popup, inFront::message, 99, inFront::message);
  stage.tap(middle);
  popups::close(popup);
  EXPECT_FALSE(button->isSelected());
  stage.run(0.6);
  stage.tap(middle);
  EXPECT_TRUE(button->isSelected());
}

/// Two taps may arrive in one slow frame. The second one isn't meant for what the first one opens.
TEST_F(Widgets, TapIsDiscardedWhenSomethingCoversTheButton) {
  auto* button = add(new cUIButtonAction("box"));
  stage.tap(middle);
  const Ptr<Node> popup = new Node;
  popups::open(popup, inFront::message, 99, inFront::message);
  popups::close(popup);
  EXPECT_FALSE(button->isSelected());

  stage.run(1);  // otherwise the next touch would be ignored as the second one of a double tap
  touches::began({{0, middle}});
  EXPECT_GT(button->scaleX(), 1);
  play->setGamePopupState(inFront::options);
  EXPECT_FLOAT_EQ(button->scaleX(), 1);
  touches::ended({{0, middle}});
  play->setGamePopupState(inFront::shop);
  EXPECT_FALSE(button->isSelected());
}

TEST_F(Widgets, NumbersAreAlignedAndHaveCommas) {
  for (char digit = '0'; digit <= '9'; ++digit) writePicture(std::string("UI_Resources/gold_") + digit + ".png");
  writePicture("UI_Resources/gold_comma.png");
  const Ptr<SpriteNumberFont> number =
      new SpriteNumberFont(105, SpriteNumberFont::gold, 0, SpriteNumberFont::rightAligned);
  ASSERT_EQ(number->children().size(), 3u);
  EXPECT_EQ(number->children()[0]->position(), (Point{-300, 0}));
  EXPECT_EQ(number->getNumberWidth(), -300);
  // A comma makes the number wider by a quarter of a digit.
  number->setNumber(1234567);
  EXPECT_EQ(number->children().size(), 9u);
  EXPECT_EQ(number->getNumberWidth(), -750);
  number->setNumber(0);
  EXPECT_EQ(number->children().size(), 1u);
  number->setNumber(-1);
  EXPECT_TRUE(number->children().empty());
  files::write(std::string(PATH_ANDROID_RESOURCE) + "UI_Resources/cash_0.png", "no picture");
  const Ptr<Node> withoutPictures = new SpriteNumberFont(7, SpriteNumberFont::cash, 0, SpriteNumberFont::leftAligned);
  EXPECT_TRUE(withoutPictures->children().empty());
}

class SampleScreen : public UIBase {
 public:
  SampleScreen() { loaded = load("sample.xml"); }
  void createControl(const SpriteResource& element) override {
    asked += element.id + " ";
    if (element.id == "btn_ok") ok = createSpriteButtonAction(element.id, "확인", 11);
  }
  using UIBase::pollButtons;

  bool loaded;
  std::string asked;
  cUIButtonAction* ok = nullptr;
};

TEST_F(Widgets, LayoutScriptCreatesAScreen) {
  files::write(std::string(PATH_ANDROID_RESOURCE) + "sample.xml", R"(<scene height="400">
    <a openglX="10" openglY="20" img="box"/> <!-- drawn by itself -->
    <b id="btn_ok" openglX="200" openglY="100" img="box"/>
    <c id="skipped" type="1" openglX="0" openglY="0" img="box"/>
    <d id="btn_ok" openglX="0" openglY="0"/>
    <e openglX="0" openglY="0" img="missing"/>
  </scene>)");
  auto* sample = new SampleScreen;
  play->addChild(sample);
  EXPECT_TRUE(sample->loaded);
  EXPECT_EQ(sample->size(), (Size{480, 200}));
  EXPECT_EQ(sample->asked, "btn_ok btn_ok ");
  EXPECT_EQ(sample->children().size(), 3u);
  EXPECT_EQ(sample->children()[0]->position(), (Point{5, 10}));
  EXPECT_EQ(sample->ok->position(), (Point{100, 50}));
  stage.tap({150, 100});
  EXPECT_TRUE(sample->pollButtons());
}

TEST_F(Widgets, BrokenLayoutScriptIsReadAgain) {
  const std::string file = std::string(PATH_ANDROID_RESOURCE) + "sample.xml";
  for (const char* text : {"", "<scene><a", "<other/>"}) {
    files::write(file, text);
    EXPECT_FALSE(Ptr<SampleScreen>(new SampleScreen)->loaded) << text;
  }
  files::write(file, "<scene/>");
  EXPECT_TRUE(Ptr<SampleScreen>(new SampleScreen)->loaded);
}

TEST_F(Widgets, RapidTapsDoNotAnswerAPhoneQuestion) {
  installResources(stage);
  director::setOverlay(new TextEntryBar);
  std::string answer;
  const auto ask = [&] {
    textEntry::open([&](const std::string& text) { answer = text; },
                    {.title = "구매할까요?", .staysOpenOnTouch = true, .choices = {"예", "아니오"}});
    stage.colorAt({});  // draws the field
  };
  const auto middleOf = [](const std::string& choice) {
    return finger::findLabel(*director::overlay(), choice)->middleInWindow();
  };
  ask();
  const Point yes = middleOf("예"), no = middleOf("아니오");
  textEntry::close();

  stage.tap(yes);
  ask();
  for (int i = 0; i < 6; ++i) {
    stage.run(0.4);
    stage.tap(yes);
  }
  EXPECT_EQ(answer, "");
  stage.run(0.7);
  stage.tap(yes);
  EXPECT_EQ(answer, "예");

  ask();
  stage.tap(no);
  EXPECT_EQ(answer, "아니오") << "a tap at another place must count at once";
}

TEST_F(Widgets, PhoneQuestionIsAsLargeAsItsAnswers) {
  installResources(stage);
  director::setOverlay(new TextEntryBar);
  textEntry::open([](const std::string&) {}, {.title = "정말 탈퇴할까요?", .choices = {"예", "아니오"}});
  stage.colorAt({});  // draws the field
  const auto heightOf = [](const std::string& text) {
    return finger::findLabel(*director::overlay(), text)->size().height;
  };
  EXPECT_EQ(heightOf("정말 탈퇴할까요?"), heightOf("예"));
}

TEST_F(Widgets, TextFieldIgnoresTapsWhileItsPopupIsCovered) {
  installResources(stage);
  auto* field = new TextEntryBar;
  director::setOverlay(field);
  const auto takesTaps = [&] {
    stage.colorAt({});  // draws the field
    return field->touchBegan({0, field->middleInWindow()});
  };
  TextEntryBar::attachToPopup(*PopupTwoButton::open({.kind = 0}), middle);
  textEntry::open([](const std::string&) {}, {.staysOpenOnTouch = true});
  EXPECT_TRUE(takesTaps());
  PopupTwoButton* message = PopupTwoButton::open({.kind = 0});
  EXPECT_FALSE(takesTaps());
  popups::close(message);
  EXPECT_TRUE(takesTaps());
  PopupTwoButton::open({.kind = 0});
  textEntry::open([](const std::string&) {}, {.staysOpenOnTouch = true, .choices = {"예"}});
  EXPECT_TRUE(takesTaps()) << "the field must accept taps, because the phone is waiting for the answer";
}

}  // namespace
