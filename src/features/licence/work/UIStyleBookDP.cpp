#include "src/features/licence/work/UIStyleBookDP.h"

#include <algorithm>
#include <iterator>

#include "engine/Actions.h"
#include "engine/Clock.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/app/groupDigits.h"
#include "src/data/Price.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseMtrlInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/features/licence/work/workLimits.h"
#include "src/features/licence/work/workTimeText.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/icons.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color pale{245, 236, 240}, white{255, 255, 255}, red{255, 160, 150}, brown{88, 68, 49};

const char* layoutScriptFor(int grade) {
  static constexpr const char* layouts[] = {"UI_Resources/stylebook_box1.xml", "UI_Resources/stylebook_boxit.xml",
                                            "UI_Resources/stylebook_boxsecrect.xml",
                                            "UI_Resources/stylebook_legend.xml"};
  return layouts[std::clamp<int>(grade, 0, std::size(layouts) - 1)];
}

constexpr float fallStepSeconds = 0.0556f;
/// How far the button is above its place after each step of the fall, in points.
constexpr float fallHeights[] = {145, 66, -12.5f, -3.5f, 5, 2.5f, 0};
constexpr int stepsUntilArrival = 4;  // then the button has reached its place, and the other steps are small bounces

void dropIntoPlace(Node& button) {
  const Point finalPosition = button.position();
  Action* fall = nullptr;
  for (const float height : fallHeights) {
    Action* next = actions::moveTo(fallStepSeconds, finalPosition + Point{0, height});
    fall = fall ? actions::sequence({fall, next}) : next;
  }
  constexpr float startHeight = 208.5f;
  button.setPosition(finalPosition + Point{0, startHeight});
  button.run(fall);
}

}  // namespace

bool UIStyleBookDP::isLevelUpReady() const {
  return LicenseInven::getInstance()->isLevelupable(licence_) &&
         LicenseMtrlInven::getInstance()->missingFor(licence_).empty();
}

void UIStyleBookDP::loadSprite() {
  face_ = new Node;
  load(layoutScriptFor(licence_.IcType));
  addChild(face_, 1);
  // The positions of texts are in pixels, two for each point.
  createDefaultTTF(licence_.Name, {123, 12}, fonts::Align::centre, {0, 452}, 10, pale);
  const std::string missingFurniture = workLimits::missingFurnitureText(licence_.Kind, workLimits::Counts::ofShop());
  addIcon(/*isAvailable=*/missingFurniture.empty());
  addCaption(missingFurniture);
  addEarnings();
  face_->setVisible(!areChoicesShown_);
  for (const auto& choice : choices_) choice->setVisible(areChoicesShown_);
  addLevel();
  updatePriceColors();
}

void UIStyleBookDP::removeSprites() {
  removeAllChildren();
  choices_.clear();
  prices_.clear();
  face_ = nullptr;
  levelUpButton_ = nullptr;
}

void UIStyleBookDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == (isForBodyCare_ ? "bg_box" : "bg_box_body")) return;  // body care has a background of its own
  if (id == "bg_box" || id == "bg_box_body") {
    createSprite(id);
  } else if (id.starts_with("bg_box")) {
    addChoice(element);
  } else {
    addToFace(element);
  }
}

void UIStyleBookDP::addToFace(const SpriteResource& element) {
  const bool isLevelUp = element.id == "level_up", isSpecial = element.id == "item_special";
  // Special licences are those that belong to a group.
  if ((isLevelUp && !isLevelUpReady()) || (isSpecial && licence_.Group < 1)) return;
  cZupSprite* part = uiutil::SpriteZupWithResource(&element);
  if (!part) return;
  face_->addChild(part, isLevelUp || isSpecial ? 2 : 0);
  if (isLevelUp) levelUpButton_ = part;
}

void UIStyleBookDP::addIcon(bool isAvailable) {
  constexpr int unavailableOpacity = 110;
  face_->addChild(icons::licence(licence_, iconPosition, 1.25f, isAvailable ? 255 : unavailableOpacity), 1);
}

void UIStyleBookDP::addCaption(const std::string& missingFurniture) {
  constexpr float maxWidth = 112;
  uiutil::fitText(addText(missingFurniture.empty() ? "1회 판매수익" : missingFurniture, 10, white, {62, 44}),
                  maxWidth);
}

/// Adds a button for a number of customers. It shows how long the work takes, and how many beauty products it costs.
void UIStyleBookDP::addChoice(const SpriteResource& element) {
  const size_t choice = choices_.size();
  if (choice >= licence_.ServiceArray.size() || choice >= licence_.SupplyArray.size()) return;
  cZupSprite* button = uiutil::SpriteZupWithResource(&element);
  if (!button) return;
  addChild(button, 2);
  choices_.push_back(button);
  const int customers = licence_.ServiceArray[choice];
  uiutil::addText(*button, MakeStr("%d회", customers), 12, brown, {27, 37});
  // All clerks at work share the customers. So the time for each customer also depends on this new work.
  const int64_t secondsPerCustomer = WorkInven::getInstance()->getUnitTime(/*additionalWorkCount=*/1);
  uiutil::addText(*button, workTimeText(secondsPerCustomer * customers), 7, brown, {27, 24});
  uiutil::addPicture(*button, "material_s-hd", "UI_Resources/", {14, 10});
  prices_.push_back(
      uiutil::addText(*button, MakeStr("-%d", licence_.SupplyArray[choice]), 10, white, {24, 10}, {0, 0.5f}));
}

void UIStyleBookDP::updatePriceColors() {
  for (size_t i = 0; i < prices_.size(); ++i)
    prices_[i]->setColor(Price{Money::beautyProducts, licence_.SupplyArray[i]}.canPay() ? white : red);
}

/// Shows the licence's level as stars. They are left out if the button for the next level is shown.
void UIStyleBookDP::addLevel() {
  const InvenLicenseInfo* owned = LicenseInven::getInstance()->findOwned(licence_);
  if (!owned || levelUpButton_) return;
  constexpr float starDistance = 15;
  const auto starCount = static_cast<float>(licence_.IcMaxLicenseNum);  // one star for each level
  // Licences without a next level, such as legends, show all their stars.
  const int filledStars =
      LicenseInven::getInstance()->isLevelupable(licence_) ? owned->level : licence_.IcMaxLicenseNum;
  for (int i = 0; i < licence_.IcMaxLicenseNum; ++i)
    uiutil::addPicture(*face_, i < filledStars ? "level" : "level_off", "UI_Resources/StyleBook/",
                       {iconPosition.x + starDistance * (static_cast<float>(i) - (starCount - 1) / 2), 72}, 1);
}

void UIStyleBookDP::addEarnings() {
  addText(groupDigits(licence_.Price), 11, white, {33, 21}, {0, 0.5f});
  addText(groupDigits(licence_.EXP), 11, white, {86, 21}, {0, 0.5f});
}

void UIStyleBookDP::showChoices() {
  areChoicesShown_ = true;
  choicesReadyAt_ = gameClock::now() + double{fallStepSeconds} * stepsUntilArrival;
  updatePriceColors();
  if (face_) face_->setVisible(false);
  for (const auto& choice : choices_) {
    choice->setVisible(true);
    dropIntoPlace(*choice);
  }
}

void UIStyleBookDP::hideChoices() {
  areChoicesShown_ = false;
  if (face_) face_->setVisible(true);
  for (const auto& choice : choices_) choice->setVisible(false);
}

bool UIStyleBookDP::touchEndedWithLocation(Point point) {
  if (!containsWindowPoint(point)) return false;
  // Ignores taps while the choices are still falling, because the player can't aim at them yet.
  if (areChoicesShown_ && gameClock::now() < choicesReadyAt_) return true;
  const auto isTapped = [&](const Ptr<Sprite>& part) {
    return part && part->isVisibleWithParents() && ZupUtility::PtInRectToSpace(part, point);
  };
  const auto choice = std::ranges::find_if(choices_, isTapped);
  tappedPart_ = choice != choices_.end()   ? static_cast<int>(choice - choices_.begin())
                : isTapped(levelUpButton_) ? levelUp
                                           : face;
  onCallFn();  // the style book reads tappedPart()
  return true;
}
