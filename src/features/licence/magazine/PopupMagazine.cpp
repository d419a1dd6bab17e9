#include "src/features/licence/magazine/PopupMagazine.h"

#include "engine/Actions.h"
#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Licences.h"
#include "src/features/licence/magazine/PopupMagazineDP.h"
#include "src/ui/ClippedNode.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/icons.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255}, titleColor{255, 226, 138};
constexpr int zAboveTexts = 500;

const char* layoutScriptFor(LicenceSetReward::Kind kind) {
  switch (kind) {
    case LicenceSetReward::legend: return "UI_Resources/legend_reward_popup_hair.xml";
    case LicenceSetReward::furnitureForLegendSet: return "UI_Resources/legend_reward_popup_furniture.xml";
    default: return "UI_Resources/normal_reward_popup_furniture.xml";
  }
}

}  // namespace

PopupMagazine* PopupMagazine::create(const LicenseSetData& set, bool isComplete) {
  const LicenceSetReward reward(set);
  return reward ? new PopupMagazine(set, reward, isComplete) : nullptr;
}

PopupMagazine::PopupMagazine(const LicenseSetData& set, const LicenceSetReward& reward, bool isComplete)
    : set_(set), reward_(reward), isComplete_(isComplete) {
  playEffect(ZupSoundManager::openedOrClosed);
  load(layoutScriptFor(reward.kind));
  const Point middle{size().width / 2, size().height / 2};
  // A small dark picture, enlarged to cover the whole screen.
  addPicture("veil", "UI_Resources/Magazine/", middle, /*z=*/-1)->setScale(400);
  uiutil::fitText(addText(set.SetName, 12, titleColor, {middle.x, size().height - 19}), 175);
  addText("세트 완료 보상", 10, white, {middle.x, size().height - 35});
  if (reward.pieceOfFurniture) showFurniture(*reward.pieceOfFurniture);
  else showLicence(*reward.licence);
}

void PopupMagazine::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "btn_close") addButton(id, {this, &PopupMagazine::BackToGamePlay});
  else if (id == "btn_question") addHelpButton(id, {this, &PopupMagazine::onQuestion});
  else if (id == "btn_ok_on" && isComplete_) addButton(id, {this, &PopupMagazine::onBuyYes}, "보상받기");
  else if (id == "btn_ok_off" && !isComplete_) addButton(id, {this, &PopupMagazine::BackToGamePlay}, "닫기");
  else if (id.starts_with("sp_")) createSprite(id);
}

void PopupMagazine::showFurniture(const FurnitureData& piece) {
  const Point iconPosition{size().width / 2, 138};
  if (isComplete_) {
    using namespace actions;
    auto* picture = new ClippedNode({221, 111});
    const Point middle{picture->size().width / 2, picture->size().height / 2};
    picture->setPosition(iconPosition - middle);
    addChild(picture);
    Sprite* light = uiutil::addPicture(*picture, "allclean_light", "UI_Resources/Image_UI_Clean/", middle);
    light->run(
        repeat(sequence({uiutil::createSwingAnimation(), scaleTo(0.1f, 1), rotateTo(0.1f, 0), delay(0.3f)}), 5));
  }
  addChild(icons::furniture(piece, iconPosition, 1.5f), zAboveScript);
  uiutil::fitText(addText(piece.Name, 11, textColors::brown, {iconPosition.x, 66}), 158);
  if (reward_.kind == LicenceSetReward::furnitureForLegendSet)
    addText(MakeStr("+%d", /*popularity*/ piece.POP), 11, textColors::brown, {iconPosition.x + 64, 95}, {0, 0.5f});
}

void PopupMagazine::showLicence(const LicenseData& licence) {
  constexpr float iconX = 74, earningsX = 252;
  addChild(icons::licence(licence, {iconX, 116}, 1.25f), zAboveScript);
  uiutil::fitText(addText(licence.Name, 11, textColors::brown, {size().width / 2, 190}), 175);
  addText("1회 판매당", 10, textColors::brown, {205, 154});
  addText(groupDigits(licence.Price), 12, white, {earningsX, 123}, {1, 0.5f});
  addText(groupDigits(licence.EXP), 12, white, {earningsX, 91}, {1, 0.5f});
  legendList_ = new PopupMagazineDP(licence);
  legendList_->setPosition({(size().width - legendList_->size().width) / 2, 56});
  legendList_->setVisible(false);
  addChild(legendList_, zAboveTexts);
}

void PopupMagazine::onQuestion() {
  playEffect(ZupSoundManager::click);
  legendList_->setVisible(!legendList_->isVisible());
}

void PopupMagazine::onBuyYes() {
  BackToGamePlay();
  claimSetReward(set_);
}

void PopupMagazine::BackToGamePlay() {
  ZupBaseLayer::BackToGamePlay();  // only shows the shop again, if the pop-up has hidden it
  popups::close(this);
  playEffect(ZupSoundManager::openedOrClosed);
}
