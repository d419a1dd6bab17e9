#include "src/ui/PopupXmlTwoButton.h"

#include <array>

#include "engine/Actions.h"
#include "engine/Director.h"
#include "engine/Timers.h"
#include "src/app/Places.h"
#include "src/app/Text.h"
#include "src/app/ZupSoundManager.h"
#include "src/app/ZupUtility.h"
#include "src/ui/GuideFace.h"
#include "src/ui/PopupProfile.h"
#include "src/ui/SpriteNumberFont.h"
#include "src/ui/XmlQuestion.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/popups.h"

namespace {

constexpr int popupSound = 34;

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
  PopupXmlTwoButton* popup = PopupProfile::isProfile(kind) ? new PopupProfile(*question, subject)
                                                           : new PopupXmlTwoButton(*question, subject);
  popup->init();
  popup->setPopupAnimation();
  popups::open(popup, question->state, 99, question->state);
  return popup;
}

void PopupXmlTwoButton::init() {
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(popupSound);
  load(question_.script);
  showTexts();
  if (question_.show) question_.show(*this);
}

void PopupXmlTwoButton::showTexts() {
  const auto place = [&](const std::string& text, int fontSize, const TextPlace& place) {
    const Size window = director::windowSize();
    const Point origin = place.from == TextPlace::corner ? Point{} : Point{window.width / 2, window.height / 2};
    addText(text, fontSize, place.color, origin + place.at);
  };
  place(question_.title, question_.titleSize, question_.titlePlace);
  place(question_.message, question_.messageSize, question_.messagePlace);
}

void PopupXmlTwoButton::createControl(const SpriteResource& element) {
  if (element.id == "btn_ok") addButton(element.id, question_.ok, 11, {this, &PopupXmlTwoButton::onBuyYes});
  else if (element.id == "btn_cancel")
    addButton(element.id, question_.cancel, 11, {this, &PopupXmlTwoButton::onClose});
  else if (element.id != "sp_blue" && element.id != "sp_yell") createSprite(element.id);
}

cUIButtonAction* PopupXmlTwoButton::addButton(const std::string& id, const std::string& caption, int fontSize,
                                              const ZupSpriteTouch::Tapped& pressed) {
  cUIButtonAction* button = createSpriteButtonAction(id, caption, fontSize, captionBrown, 50);
  button->setCenterAnchorPoint();
  button->setCallback(pressed);
  return button;
}

Sprite* PopupXmlTwoButton::addPicture(const std::string& image, const std::string& folder, Point at) {
  auto* picture = new cZupSprite(ZupUtility::initTexture(image, folder));
  picture->setPosition(at);
  addChild(picture, 100);
  return picture;
}

Label* PopupXmlTwoButton::addText(const std::string& text, int fontSize, Color color, Point at) {
  auto* label = new Label(text, fontFile, static_cast<float>(fontSize), color);
  label->setPosition(at);
  addChild(label, 100);
  return label;
}

void PopupXmlTwoButton::addPrice(int price, const std::string& icon, Point at) {
  addPicture(icon, "UI_Resources/", at);
  addText(IntToStr(price), 13, brown, at + Point{18, 0})->setAnchor({0, 0.5f});
}

void PopupXmlTwoButton::showDailyBonus() {
  const int day = subject_.value;
  const bool isKnown = day >= 1 && day <= static_cast<int>(dailyBonuses.size());
  const DailyBonus bonus = isKnown ? dailyBonuses[day - 1] : DailyBonus{};
  const bool isCash = day >= firstDayWithCash;

  constexpr Point left{68, 133};
  constexpr Point right{168, 133};
  if (cZupSprite* glow = createSprite(isCash ? "sp_blue" : "sp_yell")) {
    glow->setPosition(glow->position() + Point{glow->size().width / 2, glow->size().height / 2 + 20});
    glow->setAnchor({0.5f, 0.5f});
    glow->run(actions::repeat(actions::sequence({actions::rotateTo(2, 90), actions::rotateTo(2, 180),
                                                 actions::rotateTo(2, 270), actions::rotateTo(2, 360)}),
                              14));
  }
  const auto show = [&](const char* icon, int amount, SpriteNumberFont::eNUMBER_FONT font, Point at) {
    addPicture(icon, "UI_Resources/", at + Point{-22, 0});
    if (Node* number = SpriteNumberFont::createNumberSprite(amount, font, -1.5f, SpriteNumberFont::begins)) {
      number->setPosition(at + Point{-4, -8});
      addChild(number, 100);
    }
  };
  show(isCash ? "cash_m_new" : "gold_new", bonus.money, isCash ? SpriteNumberFont::cash : SpriteNumberFont::gold,
       left);
  show("material_L", bonus.materials, SpriteNumberFont::gold, right);
}

void PopupXmlTwoButton::showGuide() { addChild(new GuideFace({135, 235}, {130, 215}), 100); }

void PopupXmlTwoButton::onEnter() { timers::every(0, {this, &PopupXmlTwoButton::loopCheckTouched}); }

void PopupXmlTwoButton::onBuyYes() {
  close();
  if (GameScene* play = ZupUtility::getGameScene(); play && question_.onOk) question_.onOk(*play, subject_);
}

void PopupXmlTwoButton::onClose() {
  close();
  if (GameScene* play = ZupUtility::getGameScene(); play && question_.onCancel) question_.onCancel(*play, subject_);
}

void PopupXmlTwoButton::close() {
  BackToGamePlay();
  popups::close(this);
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(ZupSoundManager::click);
}
