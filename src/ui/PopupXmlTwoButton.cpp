/*
 * Opens a question with two buttons, described by a row that XmlQuestion::find returns for its
 * kind. open creates the popup, init loads the script and adds the texts and extras, and
 * createControl turns the script's elements into buttons and sprites. Either button closes the
 * popup first and then runs the row's action with the subject the popup was opened for.
 */
#include "src/ui/PopupXmlTwoButton.h"

#include <array>

#include "engine/Actions.h"
#include "src/app/Places.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/social/PopupProfile.h"
#include "src/play/GameScene.h"
#include "src/ui/GuideFace.h"
#include "src/ui/SpriteNumberFont.h"
#include "src/ui/XmlQuestion.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/popups.h"

namespace {

// One day's bonus. Money is gold on the first five days and cash from firstDayWithCash on, which
// is why the amounts drop from 5000 to 1.
struct DailyBonus {
  int money;
  int materials;
};
constexpr std::array<DailyBonus, 7> dailyBonuses{
    {{100, 10}, {500, 20}, {1500, 30}, {3000, 40}, {5000, 50}, {1, 100}, {3, 200}}};
constexpr int firstDayWithCash = 6;

}  // namespace

PopupXmlTwoButton* PopupXmlTwoButton::open(int kind, const Subject& subject) {
  const XmlQuestion* question = XmlQuestion::find(kind);
  if (!question) return nullptr;
  // Profile kinds get their own class. init runs after construction because virtual calls made
  // from a base constructor don't reach a derived class.
  PopupXmlTwoButton* popup = PopupProfile::isProfile(kind) ? new PopupProfile(*question, subject)
                                                           : new PopupXmlTwoButton(*question, subject);
  popup->init();
  popup->setPopupAnimation();
  popups::open(popup, question->state, 99, question->state);
  return popup;
}

// The script is loaded first, as the row's show function may create sprites from its elements, as
// showDailyBonus does.
void PopupXmlTwoButton::init() {
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(ZupSoundManager::popup);
  load(question_.script);
  showTexts();
  if (question_.show) question_.show(*this);
}

void PopupXmlTwoButton::showTexts() {
  for (const MessageText& text : {question_.title, question_.message})
    addText(text.text, text.size, text.place.color, text.place.at);
}

// The two glows are held back here; showDailyBonus creates just the one that suits the day.
void PopupXmlTwoButton::createControl(const SpriteResource& element) {
  if (element.id == "btn_ok") addButton(element.id, {this, &PopupXmlTwoButton::onBuyYes}, question_.ok.caption);
  else if (element.id == "btn_cancel")
    addButton(element.id, {this, &PopupXmlTwoButton::onClose}, question_.cancel.caption);
  else if (element.id != "sp_blue" && element.id != "sp_yell") createSprite(element.id);
}

void PopupXmlTwoButton::addPrice(int price, const std::string& icon, Point at) {
  addPicture(icon, "UI_Resources/", at);
  addText(IntToStr(price), 13, ink::brown, at + Point{18, 0}, {0, 0.5f});
}

void PopupXmlTwoButton::showDailyBonus() {
  const int day = subject_.value;
  // Days count from 1. Any other day, such as 0 or 8, shows zero amounts instead of reading
  // outside the table.
  const bool isKnown = day >= 1 && day <= static_cast<int>(dailyBonuses.size());
  const DailyBonus bonus = isKnown ? dailyBonuses[day - 1] : DailyBonus{};
  const bool isCash = day >= firstDayWithCash;

  constexpr Point left{68, 133};
  constexpr Point right{168, 133};
  if (cZupSprite* glow = createSprite(isCash ? "sp_blue" : "sp_yell")) {
    // Moves the glow by half its size before centring its anchor, so that it turns about its own
    // middle, and lifts it by 20. A glow of 60 by 40 moves by 30 and 40.
    glow->setPosition(glow->position() + Point{glow->size().width / 2, glow->size().height / 2 + 20});
    glow->setAnchor({0.5f, 0.5f});
    // Four quarter turns of 2 seconds make 8 seconds a round; after 14 rounds, 112 seconds, it
    // stops.
    glow->run(actions::repeat(actions::sequence({actions::rotateTo(2, 90), actions::rotateTo(2, 180),
                                                 actions::rotateTo(2, 270), actions::rotateTo(2, 360)}),
                              14));
  }
  // Places icon and number around one point: for left the icon is at 46, 133 and the number at 64,
  // 125.
  const auto show = [&](const char* icon, int amount, SpriteNumberFont::eNUMBER_FONT font, Point at) {
    addPicture(icon, "UI_Resources/", at + Point{-22, 0});
    if (Node* number = SpriteNumberFont::createNumberSprite(amount, font, -1.5f, SpriteNumberFont::begins)) {
      number->setPosition(at + Point{-4, -8});
      addChild(number, overScript);
    }
  };
  show(isCash ? "cash_m_new" : "gold_new", bonus.money, isCash ? SpriteNumberFont::cash : SpriteNumberFont::gold,
       left);
  show("material_L", bonus.materials, SpriteNumberFont::gold, right);
}

void PopupXmlTwoButton::showGuide() { addChild(new GuideFace({135, 235}, {130, 215}), 100); }

void PopupXmlTwoButton::onBuyYes() {
  // Closing comes first, so whatever the action opens isn't affected by it. The question and
  // subject are still read afterwards, so the popup must outlive close().
  close();
  if (GameScene* play = ZupUtility::getGameScene(); play && question_.ok.act) question_.ok.act(*play, subject_);
}

void PopupXmlTwoButton::onClose() {
  close();
  if (GameScene* play = ZupUtility::getGameScene(); play && question_.cancel.act)
    question_.cancel.act(*play, subject_);
}

void PopupXmlTwoButton::close() {
  BackToGamePlay();
  popups::close(this);
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(ZupSoundManager::click);
}
