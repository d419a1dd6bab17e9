#include "src/features/licence/learning/UILicenseDP.h"

#include <algorithm>

#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/data/ZupGameData.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/icons.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255}, pale{233, 222, 240};
constexpr int overCard = 2, overAll = 400;

UILicenseDP::LICESNE_DP_STATE stateOf(const LicenseData& licence) {
  const LicenseInven& own = *LicenseInven::getInstance();
  if (own.isLevelupable(licence)) return UILicenseDP::canLevelUp;
  if (own.isOwn(licence)) return UILicenseDP::atMaxLevel;
  return player().getM_level() < licence.Level ? UILicenseDP::locked : UILicenseDP::learnable;
}

/// The layout scripts, indexed by the licence's grade (LicenseData::IcType)
constexpr std::array scripts = {"UI_Resources/license_box1.xml", "UI_Resources/license_box3.xml",
                                "UI_Resources/license_box2.xml", "UI_Resources/license_box4.xml"};

}  // namespace

Price priceToLearn(const LicenseData& licence) {
  switch (static_cast<Money>(licence.LicenseCostType)) {
    case Money::gold: return {Money::gold, licence.LicenseCostGold};
    case Money::cash: return {Money::cash, licence.LicenseCostCash};
    default: return {};
  }
}

UILicenseDP::UILicenseDP(const LicenseData& licence)
    : licence_(licence),
      state_(stateOf(licence)),
      hasAllMaterials_(state_ != atMaxLevel && state_ != locked &&
                       LicenseMtrlInven::getInstance()->missingFor(licence).empty()) {}

Price UILicenseDP::price() const {
  return state_ == canLevelUp ? Price{Money::hearts, licence_.IcType + 1} : priceToLearn(licence_);
}

bool UILicenseDP::isElementShown(const std::string& element) const {
  const bool isBodyCare = LicenseManager::isBodyCareLicense(licence_.Kind), isToLearn = state_ <= learnable;
  const Money money = price().money;
  const struct {
    const char* element;
    bool isShown;
  } rules[] = {{"bg_box", !isBodyCare},
               {"bg_box_body", isBodyCare},
               {"text_cost", isToLearn},
               {"icon_gold", isToLearn && money == Money::gold},
               {"icon_cash", isToLearn && money == Money::cash},
               {"icon_lock", state_ == locked},
               {"text_level", state_ == canLevelUp},
               {"gage_back_level", state_ == canLevelUp},
               {"gage_level", state_ == canLevelUp},
               {"next_grade", state_ == canLevelUp && licence_.NewLicense > 0},
               {"sp_complete", state_ == atMaxLevel},
               {"level_up", hasAllMaterials_},
               {"new_lics", licence_.New == 1},
               {"item_special", licence_.Group > 0},
               {"item_sale", state_ == learnable && licence_.sale == 1}};
  const auto* rule = std::ranges::find(rules, element, [](const auto& row) { return std::string(row.element); });
  return rule == std::end(rules) || rule->isShown;
}

void UILicenseDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id.starts_with("bubble_mtrl")) return;
  if (id == "btn_action") {
    if (state_ == learnable) addButton(id, {this, &UILicenseDP::runCommand}, "배우기");
  } else if (id == "btn_upgrade") {
    if (state_ != canLevelUp) return;
    cUIButtonAction* button = addButton(id, {this, &UILicenseDP::runCommand});
    if (!button) return;
    addText("업그레이드", 10, ink::caption, button->position() + Point{-20, 1}, {0.5f, 0.5f}, 60);
    addText("-" + std::to_string(price().amount), 11, ink::caption, button->position() + Point{36, 1}, {0.5f, 0.5f},
            60);
  } else if (id == "sp_social") {
    if (state_ == canLevelUp) createSprite(id, 60);
  } else if (id.starts_with("box_mtrl")) {
    if (state_ != atMaxLevel) materials_.at(id.back() - '1') = createSprite(id);
  } else if (isElementShown(id)) {
    cZupSprite* sprite = createSprite(id, id.starts_with("bg_box") ? 0 : overCard);
    if (id == "gage_level") gauge_ = sprite;
  }
}

void UILicenseDP::loadSprite() {
  load(scripts[std::clamp<size_t>(licence_.IcType, 0, scripts.size() - 1)]);
  addText(licence_.Name, 10, white, {62, 230.5f}, {0.5f, 0.5f}, overCard);
  addChild(icons::licence(licence_, {62, 175}, 1.25f), 1);
  addEarnings();
  if (state_ <= learnable) addPrice();
  if (state_ == canLevelUp) addLevel();
  if (state_ == atMaxLevel) addText("업그레이드 완료", 11, white, {62, 22}, {0.5f, 0.5f}, overCard);
  else addMaterials();
  if (state_ == locked) addText(MakeStr("레벨 %d 이상", licence_.Level), 11, pale, {70, 22}, {0.5f, 0.5f}, overCard);
}

void UILicenseDP::addEarnings() {
  addText("서비스 1회당", 8, ink::brown, {62, 67}, {0.5f, 0.5f}, overCard);
  addText(groupDigits(licence_.Price), 10, ink::brown, {33, 56}, {0, 0.5f}, overCard);
  addText(groupDigits(licence_.EXP), 10, ink::brown, {83, 56}, {0, 0.5f}, overCard);
}

void UILicenseDP::addPrice() { addText(groupDigits(price().amount), 11, white, {110, 123}, {1, 0.5f}, overCard); }

void UILicenseDP::addLevel() {
  const int level = LicenseInven::getInstance()->get(licence_.LicenseNum)->level, maxLevel = licence_.IcMaxLicenseNum;
  addText(MakeStr("%d/%d", level, maxLevel), 9, white, {68, 123}, {0.5f, 0.5f}, 4);
  if (!gauge_) return;
  const Size fullSize = gauge_->size();
  gauge_->setTextureRect(
      {0, 0, fullSize.width * static_cast<float>(level) / static_cast<float>(maxLevel), fullSize.height});
}

void UILicenseDP::addMaterials() {
  constexpr int missingOpacity = 90;
  for (size_t i = 0; i < materials_.size(); ++i) {
    const int number = licence_.mtrl[i];
    const LicenseMtrlData* material = LicenseMtrlManager::getInstance()->getItemByID(number);
    if (!material || !materials_[i]) continue;
    const Size slot = materials_[i]->size();
    const bool isOwned = LicenseMtrlInven::getInstance()->get(number);
    addChild(new CDownloadObjIcon({.folder = "/UI_Resources/Icon_Lmtrl",
                                   .file = material->mtrlImage,
                                   .position = materials_[i]->position() + Point{slot.width / 2, slot.height / 2},
                                   .scale = 0.8f,
                                   .opacity = isOwned ? 255 : missingOpacity}),
             overCard);
  }
}

void UILicenseDP::showBubble(size_t material) {
  const LicenseMtrlData* row = LicenseMtrlManager::getInstance()->getItemByID(licence_.mtrl[material]);
  if (!row) return;
  bubble_ = createSprite("bubble_mtrl" + IntToStr(static_cast<int>(material) + 1), overAll);
  if (!bubble_) return;
  const InvenLmtrlInfo* owned = LicenseMtrlInven::getInstance()->get(row->mtrlNum);
  const std::string text = row->mtrlName + (owned ? MakeStr(" %d개", owned->amount) : "");
  uiutil::addText(*bubble_, text, 9, ink::brown, {44, 15.5f});
}

bool UILicenseDP::touchBeganWithLocation(Point point) {
  constexpr float touchMargin = 5;
  touchEndedWithLocation(point);
  for (size_t i = 0; i < materials_.size(); ++i) {
    if (!materials_[i]) continue;
    const Size slot = materials_[i]->size();
    const Rect area{-touchMargin, -touchMargin, slot.width + 2 * touchMargin, slot.height + 2 * touchMargin};
    if (area.contains(materials_[i]->fromWindow(point))) showBubble(i);
    if (bubble_) return true;
  }
  return false;
}

bool UILicenseDP::touchEndedWithLocation(Point) {
  const bool wasShown = bubble_;
  removeChild(bubble_);
  bubble_ = nullptr;
  return wasShown;
}
