#include "src/features/licence/magazine/UIBeautyMagazineDP.h"

#include <algorithm>
#include <array>

#include "engine/Label.h"
#include "src/app/Text.h"
#include "src/app/paths.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/ui/icons.h"
#include "src/ui/uiutil.h"

UIBeautyMagazineDP::UIBeautyMagazineDP(const LicenseData& licence)
    : licence_(licence), state_(LicenseInven::getInstance()->getLicenseState(&licence)) {
  // Indexed by the licence's grade
  constexpr std::array layoutScripts = {"magazine_boxn", "magazine_boxit", "magazine_boxs", "box_bmlegend_question"};
  if (licence.isLegend()) {
    rewardingSet_ = LicenseSetManager::getInstance()->getItemByRewardLcId(licence.groupOrNumber());
    const bool hasBegunRewardingSet = rewardingSet_ && LicenseSetInven::getInstance()->get(rewardingSet_->SetNum);
    isSecret_ = state_ != LicenseInven::owned && !hasBegunRewardingSet;
  }
  load(std::string("UI_Resources/") + layoutScripts.at(std::clamp<int>(licence.IcType, 0, layoutScripts.size() - 1)) +
       ".xml");
  setScale(1);  // the whole magazine is already scaled
  if (isSecret_) showRewardingSet();
  else showLicence();
}

const char* UIBeautyMagazineDP::buttonCaption() const {
  switch (state_) {
    // isHidden(): the licence screen only lists this licence if the player has it. So no button leads there.
    case LicenseInven::notLearnt: return licence_.isHidden() ? nullptr : "구매";
    case LicenseInven::notUnlocked: return "업그레이드";  // the player gets this licence by levelling up another one
    case LicenseInven::legendNotEarned: return isSecret_ ? nullptr : "세트 완료 보상";
    default: return nullptr;
  }
}

bool UIBeautyMagazineDP::isElementShown(const std::string& element) const {
  // Indexed by the kind of licence
  constexpr std::array kindIcons = {"icon_cut", "icon_perm", "icon_dye", "icon_nail", "icon_makeup"};
  if (const auto kindIcon = std::ranges::find(kindIcons, element); kindIcon != kindIcons.end())
    return !isSecret_ && kindIcon - kindIcons.begin() == licence_.Kind;
  if (element == "item_sale") return state_ == LicenseInven::notLearnt && licence_.sale == 1;
  if (element == "icon_question") return isSecret_;
  return element != "sp_owned" || state_ == LicenseInven::owned;
}

void UIBeautyMagazineDP::createControl(const SpriteResource& element) {
  const bool isButton = element.id == "btn_action" || element.id == "btn_legend";
  if (isButton && buttonCaption()) addButton(element.id, {this, &UIBeautyMagazineDP::onCallFn}, buttonCaption(), 9);
  if (!isButton && isElementShown(element.id)) createSprite(element.id, zAboveScript + 1);
}

void UIBeautyMagazineDP::showLicence() {
  // Only licences that can be learnt are pale. Those that come from levelling up or as a reward aren't.
  constexpr int notLearntOpacity = 100;
  addChild(icons::licence(licence_, {25, 25}, 0.56f, state_ == LicenseInven::notLearnt ? notLearntOpacity : 255), 1);
  uiutil::fitText(addText(licence_.Name, 10, textColors::brown, {52, 36}, {0, 0.5f}), 113);
  addText(MakeStr("Lv.%d", licence_.Level), 9, textColors::brown, {52, 15}, {0, 0.5f});
}

void UIBeautyMagazineDP::showRewardingSet() {
  // A legend that isn't the reward for any set only comes as a bonus: completing a set sometimes brings one.
  const std::string text = rewardingSet_ ? rewardingSet_->SetName + " 세트 완료 보상" : "세트 완성 BONUS";
  constexpr float width = 112;
  auto* label = new Label(text, fontFile, 10, {width, 0}, fonts::Align::left, textColors::brown);
  label->setPosition({52 + width / 2, 26});
  addChild(label, zAboveScript);
}
