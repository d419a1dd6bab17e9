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
constexpr int zAboveCard = 2, zAboveGauge = 4, zAboveButton = 60, zAboveAll = 400;

UILicenseDP::LICESNE_DP_STATE stateOf(const LicenseData& licence) {
  const LicenseInven& ownedLicences = *LicenseInven::getInstance();
  if (ownedLicences.isLevelupable(licence)) return UILicenseDP::canLevelUp;
  if (ownedLicences.isOwn(licence)) return UILicenseDP::atMaxLevel;
  return player().getM_level() < licence.Level ? UILicenseDP::locked : UILicenseDP::learnable;
}

/// The layout scripts, indexed by the licence's grade (LicenseData::IcType). The numbers in their names don't follow
/// the order of the grades.
constexpr std::array layoutScripts = {"UI_Resources/license_box1.xml", "UI_Resources/license_box3.xml",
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
  // The next level costs one heart for the lowest grade, and one more for each higher grade.
  return state_ == canLevelUp ? Price{Money::hearts, licence_.IcType + 1} : priceToLearn(licence_);
}

/// Elements of the layout script without a rule are always shown.
bool UILicenseDP::isElementShown(const std::string& element) const {
  const bool isBodyCare = LicenseManager::isBodyCareLicense(licence_.Kind), isNotLearnt = state_ <= learnable;
  const Money money = price().currency;
  const struct {
    const char* element;
    bool isShown;
  } rules[] = {{"bg_box", !isBodyCare},
               {"bg_box_body", isBodyCare},
               {"text_cost", isNotLearnt},
               {"icon_gold", isNotLearnt && money == Money::gold},
               {"icon_cash", isNotLearnt && money == Money::cash},
               {"icon_lock", state_ == locked},
               {"text_level", state_ == canLevelUp},
               {"gage_back_level", state_ == canLevelUp},
               {"gage_level", state_ == canLevelUp},
               {"next_grade", state_ == canLevelUp && licence_.nextGradeLicence > 0},
               {"sp_complete", state_ == atMaxLevel},
               {"level_up", hasAllMaterials_},  // also for a licence that isn't learnt yet
               {"new_lics", licence_.New == 1},
               {"item_special", licence_.Group > 0},
               {"item_sale", state_ == learnable && licence_.sale == 1}};
  const auto* rule = std::ranges::find(rules, element, [](const auto& row) { return std::string(row.element); });
  return rule == std::end(rules) || rule->isShown;
}

void UILicenseDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id.starts_with("bubble_mtrl")) return;  // created when the player touches a material
  if (id == "btn_action") {
    if (state_ == learnable) addButton(id, {this, &UILicenseDP::runCommand}, "배우기");
  } else if (id == "btn_upgrade") {
    if (state_ != canLevelUp) return;
    cUIButtonAction* button = addButton(id, {this, &UILicenseDP::runCommand});
    if (!button) return;
    addText("업그레이드", 10, textColors::caption, button->position() + Point{-20, 1}, {0.5f, 0.5f}, zAboveButton);
    addText("-" + std::to_string(price().amount), 11, textColors::caption, button->position() + Point{36, 1},
            {0.5f, 0.5f}, zAboveButton);
  } else if (id == "sp_social") {
    if (state_ == canLevelUp) createSprite(id, zAboveButton);  // a heart, beside the price
  } else if (id.starts_with("box_mtrl")) {
    if (state_ != atMaxLevel) materialSlots_.at(id.back() - '1') = createSprite(id);
  } else if (isElementShown(id)) {
    cZupSprite* sprite = createSprite(id, id.starts_with("bg_box") ? 0 : zAboveCard);
    if (id == "gage_level") levelGauge_ = sprite;
  }
}

void UILicenseDP::loadSprite() {
  load(layoutScripts[std::clamp<size_t>(licence_.IcType, 0, layoutScripts.size() - 1)]);
  addText(licence_.Name, 10, white, {62, 230.5f}, {0.5f, 0.5f}, zAboveCard);
  addChild(icons::licence(licence_, {62, 175}, 1.25f), 1);
  addEarnings();
  if (state_ <= learnable) addPrice();  // also for `locked`
  if (state_ == canLevelUp) addLevel();
  if (state_ == atMaxLevel) addText("업그레이드 완료", 11, white, {62, 22}, {0.5f, 0.5f}, zAboveCard);
  else addMaterials();
  if (state_ == locked)
    addText(MakeStr("레벨 %d 이상", licence_.Level), 11, pale, {70, 22}, {0.5f, 0.5f}, zAboveCard);
}

void UILicenseDP::addEarnings() {
  addText("서비스 1회당", 8, textColors::brown, {62, 67}, {0.5f, 0.5f}, zAboveCard);
  addText(groupDigits(licence_.Price), 10, textColors::brown, {33, 56}, {0, 0.5f}, zAboveCard);
  addText(groupDigits(licence_.EXP), 10, textColors::brown, {83, 56}, {0, 0.5f}, zAboveCard);
}

void UILicenseDP::addPrice() { addText(groupDigits(price().amount), 11, white, {110, 123}, {1, 0.5f}, zAboveCard); }

void UILicenseDP::addLevel() {
  const int level = LicenseInven::getInstance()->get(licence_.LicenseNum)->level, maxLevel = licence_.IcMaxLicenseNum;
  addText(MakeStr("%d/%d", level, maxLevel), 9, white, {68, 123}, {0.5f, 0.5f}, zAboveGauge);
  if (!levelGauge_) return;
  const Size fullSize = levelGauge_->size();
  levelGauge_->setTextureRect(
      {0, 0, fullSize.width * static_cast<float>(level) / static_cast<float>(maxLevel), fullSize.height});
}

void UILicenseDP::addMaterials() {
  constexpr int missingOpacity = 90;
  for (size_t i = 0; i < materialSlots_.size(); ++i) {
    const int materialId = licence_.mtrl[i];
    const LicenseMtrlData* material = LicenseMtrlManager::getInstance()->getItemByID(materialId);
    if (!material || !materialSlots_[i]) continue;
    const Size slot = materialSlots_[i]->size();
    const bool isOwned = LicenseMtrlInven::getInstance()->get(materialId);
    addChild(new CDownloadObjIcon({.folder = "/UI_Resources/Icon_Lmtrl",
                                   .file = material->mtrlImage,
                                   .position = materialSlots_[i]->position() + Point{slot.width / 2, slot.height / 2},
                                   .scale = 0.8f,
                                   .opacity = isOwned ? 255 : missingOpacity}),
             zAboveCard);
  }
}

void UILicenseDP::showBubble(size_t materialIndex) {
  const LicenseMtrlData* material = LicenseMtrlManager::getInstance()->getItemByID(licence_.mtrl[materialIndex]);
  if (!material) return;
  bubble_ = createSprite("bubble_mtrl" + IntToStr(static_cast<int>(materialIndex) + 1), zAboveAll);
  if (!bubble_) return;
  const InvenLmtrlInfo* owned = LicenseMtrlInven::getInstance()->get(material->mtrlNum);
  const std::string text = material->mtrlName + (owned ? MakeStr(" %d개", owned->amount) : "");
  uiutil::addText(*bubble_, text, 9, textColors::brown, {44, 15.5f});
}

bool UILicenseDP::touchBeganWithLocation(Point point) {
  constexpr float touchMargin = 5;
  touchEndedWithLocation(point);  // hides the bubble of another material
  for (size_t i = 0; i < materialSlots_.size(); ++i) {
    if (!materialSlots_[i]) continue;
    const Size slot = materialSlots_[i]->size();
    const Rect area{-touchMargin, -touchMargin, slot.width + 2 * touchMargin, slot.height + 2 * touchMargin};
    if (area.contains(materialSlots_[i]->fromWindow(point))) showBubble(i);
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
