/*
 * Builds a numbered message from its row in the MessageKind table and keeps it up until its one
 * button is pressed. The constructor chooses one of three window builders; each opens window_
 * first, because the pictures, labels and button are added to it as children. A timer then polls
 * the button, and close() takes the message away before it runs the row's action. The number must
 * have a row, since find() is dereferenced here without a null check.
 */
#include "src/ui/PopupOneButton.h"

#include <array>

#include "engine/Director.h"
#include "engine/Timers.h"
#include "src/app/Places.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/net/ZupSendData.h"
#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/ui/Ink.h"
#include "src/ui/PopupManager.h"
#include "src/ui/PopupOneButtonKinds.h"
#include "src/ui/popups.h"

namespace {

constexpr Color white;
constexpr Color violet{114, 44, 180};
constexpr Size messageBox{250, 70};
constexpr int front = 440;

Point middleOf(Size size) { return {size.width / 2, size.height / 2}; }

}  // namespace

// The pointer from find() turns into a bool, so a number without a row gives false. Ask this
// before constructing one, as the constructor relies on the row.
bool PopupOneButton::isKind(int kind) { return MessageKind::find(kind); }

PopupOneButton::PopupOneButton(int kind) : kind_(kind) {
  switch (MessageKind::find(kind)->window) {
    case MessageKind::Window::small: initSmall(); break;
    case MessageKind::Window::visitBonus: initVisitBonus(); break;
    case MessageKind::Window::goldenKey: initGoldenKey(); break;
  }
}

// The window sits in the middle of the layer. Everything added afterwards is placed in the
// window's own coordinates, not the layer's.
void PopupOneButton::openWindow(const std::string& image, const std::string& folder) {
  window_ = new cZupSprite(ZupUtility::initTexture(image, folder));
  window_->setPosition(middleOf(size()));
  addChild(window_, front);
}

// The caption comes from the table row, so callers choose only the look and the place. The button
// goes in at front, while pictures and labels are added without an order of their own.
void PopupOneButton::addButton(const std::string& image, int fontSize, Color color, Point at) {
  ok_ = new cUIButtonAction(image, MessageKind::find(kind_)->button, fontSize, color);
  ok_->setPosition(at);
  window_->addChild(ok_, front);
}

Sprite* PopupOneButton::addPicture(const std::string& image, const std::string& folder, Point at) {
  auto* picture = new cZupSprite(ZupUtility::initTexture(image, folder));
  picture->setPosition(at);
  window_->addChild(picture);
  return picture;
}

Label* PopupOneButton::addLabel(const std::string& text, int fontSize, Color color, Point at) {
  auto* label = new Label(text, fontFile, static_cast<float>(fontSize), color);
  label->setPosition(at);
  window_->addChild(label);
  return label;
}

Label* PopupOneButton::addLabel(const std::string& text, Size box, int fontSize, Color color, Point at) {
  auto* label = new Label(text, fontFile, static_cast<float>(fontSize), box, Label::Align::centre, color);
  label->setPosition(at);
  window_->addChild(label);
  return label;
}

void PopupOneButton::initSmall() {
  const MessageKind& kind = *MessageKind::find(kind_);
  openWindow("popup_S", "UI_Resources/");
  // Message 43 has two rows of earnings besides its text, which is why its row in the table moves
  // the text up to y 128.
  if (kind_ == 43) showSales();
  if (kind_ == PopupManager::networkTrouble) {
    addPicture("title_notice-hd", "UI_social/NewImages/", {window_->size().width / 2, 167});
  } else {
    addLabel(kind.title, 12, white, {12, 161})->setAnchor({0, 0});
  }
  // text() is worked out once, here. A number in the message stays as it was when the window was
  // built, even if the player's level changes later.
  message_ = addLabel(kind.text(), messageBox, 11, ink::brown, kind.place);
  addButton("UI_Resources/btn_popup", 11, ink::caption, {135, 28});
}

// Both rows share one set of offsets from the first icon. With x 127 the gold icon is at 127, its
// amount starts at 142, the experience icon is at 184 and its amount starts at 199. Icons and
// amounts lie 8 above the row's y, because the title is anchored at its corner and they are
// anchored at their middle height.
void PopupOneButton::showSales() {
  struct Row {
    const char* title;
    float y;
    float x;  // of the first icon
    int gold, experience;
  };
  // The amounts are only shown here; takeSales() credits them once OK is pressed.
  const auto& away = ZupGameData::sharedData()->away;
  for (const Row& row : {Row{"의상 판매 수익", 95, 127, away.gold, away.experience},
                         Row{"코디 보너스", 69, 112, away.bonusGold, away.bonusExperience}}) {
    addLabel(row.title, 12, ink::brown, {38, row.y})->setAnchor({0, 0});
    addPicture("gold_s", "UI_Resources/", {row.x, row.y + 8});
    addLabel(IntToStr(row.gold), 10, ink::brown, {row.x + 15, row.y + 8})->setAnchor({0, 0.5f});
    addPicture("xp_s", "UI_Resources/", {row.x + 57, row.y + 8});
    addLabel(IntToStr(row.experience), 10, ink::brown, {row.x + 72, row.y + 8})->setAnchor({0, 0.5f});
  }
}

void PopupOneButton::initVisitBonus() {
  openWindow("popup_main", "Image_UI_popup/phone/pop_l/");
  const Size window = window_->size();
  addLabel(MessageKind::find(kind_)->title, 12, white, {12, 250})->setAnchor({0, 0});
  message_ = addLabel(MessageKind::find(kind_)->text(), messageBox, 13, ink::brown, {window.width / 2, 190});
  addPicture("box_3", "Image_UI_popup/phone/pop_l/", {window.width / 2, 110});
  addButton("Image_UI/phone/btn_pink", 13, white, {window.width / 2, 27});
  // The bonus is credited while the window is being built, not on OK, so every construction of
  // this kind gives it once more.
  giveVisitBonus();
}

void PopupOneButton::giveVisitBonus() {
  ZupGameData& player = *ZupGameData::sharedData();
  struct Bonus {
    int actionPoints, experience;
  };
  // By how close the friend is; 0 for somebody who isn't one any more.
  constexpr std::array<Bonus, 5> bonuses{{{0, 0}, {0, 10}, {5, 20}, {10, 50}, {20, 100}}};
  const Friend visited = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player.shownMemberNo);
  const int closeness = visited ? ZupGameData::getViralFriendLevel(visited->nViral) : 0;
  // The closeness is used as an index unchecked, so it has to lie between 0 and 4. A closeness of
  // 3, for example, gives 10 action points and 50 experience.
  const Bonus bonus = bonuses[closeness];

  const auto show = [&](const char* icon, const char* caption, int amount, float x) {
    constexpr char folder[] = "Image_UI/phone/";
    addPicture(icon, folder, {x, 121});
    addLabel(caption, 12, ink::brown, {x, 93});
    // Amounts are drawn as one picture per digit, 12 apart. For 20 action points "ap_2" goes to x
    // + 18 and "ap_0" to x + 30.
    float digitX = x + 18;
    for (const char digit : IntToStr(amount)) {
      addPicture(std::string(icon) + "_" + digit, folder, {digitX, 114});
      digitX += 12;
    }
  };
  const float middle = window_->size().width / 2;
  // Closeness 1 brings no action points, so experience stands alone in the middle. Closeness 0
  // still shows both, each as a 0.
  const bool onlyExperience = closeness == 1;
  if (!onlyExperience) show("ap", "액션포인트", bonus.actionPoints, middle - 60);
  show("xp", "경험치", bonus.experience, onlyExperience ? middle : middle + 60);

  ZupSendData::callSaveVisitBonus(0, bonus.experience);
  player.actionPoints += bonus.actionPoints;
  // The sum is cut to the limit before saveAP(): with a limit of 100, 95 and 20 make 100, not 115.
  // Landing exactly on the limit leaves lastAddAPtime as it was.
  if (player.actionPoints > player.getM_APlimit()) {
    player.actionPoints = player.getM_APlimit();
    player.lastAddAPtime = 0;
  }
  ZupSendData::saveAP();
  player.addAP();
  if (GameScene* play = ZupUtility::getGameScene()) play->getGameUI()->LabelTTF();
}

void PopupOneButton::initGoldenKey() {
  constexpr char folder[] = "UI_Resources/Image_UI_Mysterybox/";
  openWindow("popup_L-hd", "UI_Resources/");
  const Size window = window_->size();
  const float middle = window.width / 2;
  addPicture("mystery_popup_img-hd", folder, {232, 125});
  addPicture("mystery_popup_lion-hd", folder, {76, 115});
  addPicture("title_mysterybox-hd", folder, {middle, window.height - 15});
  message_ = addLabel(MessageKind::find(kind_)->text(), {324, 30}, 12, ink::brown, {middle, 206});
  // The sentence is split over two labels because a label has one colour and the key's name is to
  // stand out in violet. Changing either text means shifting both places by hand.
  addLabel("황금열쇠", {80, 20}, 12, violet, {middle - 35, 221});
  addLabel("를 획득했어요!", {120, 20}, 12, ink::brown, {middle + 27, 221});
  addButton("UI_Resources/btn_large-hd", 11, ink::brown, {middle, 27});
}

void PopupOneButton::setMainText(const std::string& text) { message_->setText(text); }

// The button gets no callback; its state is polled by this timer for as long as the message is up.
void PopupOneButton::onEnter() { timers::every(0, {this, &PopupOneButton::loopCheckTouched}); }

void PopupOneButton::loopCheckTouched() {
  if (ok_->isSelected()) close();
}

void PopupOneButton::close() {
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(ZupSoundManager::click);
  const MessageKind& kind = *MessageKind::find(kind_);
  // A message that ends the game leaves before the pop, so an onOk in such a row would never run.
  if (kind.endsTheGame()) return director::end();
  // What lies beneath has to be asked while this message is still on the stack. The row belongs to
  // the static table, so it can still be used after the pop.
  const int covered = popups::covered(this);
  PopupManager::sharedManager()->pop(this);
  GameScene* play = ZupUtility::getGameScene();
  // The action runs after the pop, so it finds the message gone and can open something else.
  // Without a play scene it is skipped.
  if (kind.onOk && play) kind.onOk(*play, covered);
}
