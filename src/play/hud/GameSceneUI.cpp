#include "src/play/hud/GameSceneUI.h"

#include "engine/Director.h"
#include "engine/Timers.h"
#include "src/app/Places.h"
#include "src/app/ZupUtility.h"
#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/ui/Screen.h"

namespace {

/// Whether the label says something else than `now`; it will say that.
template <class T>
bool changes(std::optional<T>& shown, const T& now) {
  if (shown == now) return false;
  shown = now;
  return true;
}

}  // namespace

void GameSceneUI::onEnter() {
  timers::every(0, {this, &GameSceneUI::update});
  if (options_) return;
  options_ = new cUIButton("UI_Resources/btn_popup-hd", "옵션", 11, {255, 255, 255});
  options_->setPosition({430, director::windowSize().height - 20});
  options_->setCallback({this, &GameSceneUI::onBtnOptions});
  addChild(options_);
  updateLabels();
  setVisibleAllUI(false);  // until there is a shop
}

void GameSceneUI::startAction() {
  notBuilt("GameSceneUI::startAction");
  showTopUI();
}

void GameSceneUI::update() {
  updateLabels();
  options_->isSelected();
}

void GameSceneUI::onBtnOptions() {
  const PlayState& now = PlayState::current();
  if (now.gameState == PlayState::playing) Screen::open(inFront::options);
}

void GameSceneUI::updateLabels() {
  const ZupGameData& now = player();
  if (changes(shown_.name, Account::current().nickname)) LabelTTF();
  if (changes(shown_.gold, now.getM_gold())) LabelTTFWithGold();
  if (changes(shown_.cash, now.getM_cash())) LabelTTFWithCash();
  if (changes(shown_.hearts, now.hearts)) LabelTTFWithSocial();
  if (changes(shown_.level, now.getM_level())) LabelTTFWithLevel();
  if (changes(shown_.experience, now.getM_Exp())) LabelTTFWithExp();
  const bool isBmpNew = changes(shown_.beautyProducts, now.beautyProducts);
  if (changes(shown_.beautyProductLimit, now.getM_BMPlimit()) || isBmpNew) LabelTTFWithBmp();
  if (changes(shown_.popularity, now.getM_Popularity())) LabelTTFWithPopul();
  if (changes(shown_.star, now.shopStar)) SetWithStar();
}

void GameSceneUI::LabelTTF() {
  const std::string& name = Account::current().nickname;
  const std::string text = (name.empty() ? "" : name + "  ") + "LV. " + std::to_string(player().getM_level()) +
                           "   골드 " + std::to_string(player().getM_gold()) + "   캐시 " +
                           std::to_string(player().getM_cash()) + "   하트 " + std::to_string(player().hearts);
  if (line_) {
    line_->setText(text);
  } else {
    line_ = new Label(text, fontFile, 11);
    line_->setAnchor({0, 1});
    line_->setColor({94, 48, 118});
    line_->setPosition({12, director::windowSize().height - 8});
    addChild(line_, 1);
  }
  // Walls can be as dark as the text.
  if (lineGlow_) lineGlow_->removeFromParent();
  lineGlow_ = ZupUtility::createStroke(line_, 1, {255, 255, 255}, 255);
  lineGlow_->setPosition(lineGlow_->position() + Point{1, 1});
  lineGlow_->setVisible(line_->isVisible());
  addChild(lineGlow_);
}

void GameSceneUI::setVisibleAllUI(bool visible) {
  if (line_) line_->setVisible(visible);
  if (lineGlow_) lineGlow_->setVisible(visible);
  if (options_) options_->setVisible(visible);
}
