#include "src/play/hud/GameSceneUI.h"

#include "engine/Director.h"
#include "src/app/Places.h"
#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/platform/ZMPManagerAndroid.h"

void GameSceneUI::LabelTTF() {
  const ZupGameData& player = *ZupGameData::sharedData();
  const std::string& name = Account::current().nickname;
  const std::string text = name + "  LV. " + std::to_string(player.getM_level()) + "   골드 " +
                           std::to_string(player.getM_gold()) + "   캐시 " + std::to_string(player.getM_cash()) +
                           "   하트 " + std::to_string(player.hearts);
  if (line_) return line_->setText(text);
  line_ = new Label(text, fontFile, 11);
  line_->setAnchor({0, 1});
  line_->setPosition({12, director::windowSize().height - 8});
  addChild(line_);
}

void GameSceneUI::setVisibleAllUI(bool visible) {
  if (line_) line_->setVisible(visible);
}
