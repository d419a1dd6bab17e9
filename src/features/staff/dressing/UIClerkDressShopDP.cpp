#include "src/features/staff/dressing/UIClerkDressShopDP.h"

#include "engine/Actions.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/icons.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255};
constexpr char folder[] = "UI_Resources/Image_DressShop/";
constexpr int zAbovePicture = 2;  // for what lies over the picture of the garment
constexpr char takeOffCaption[] = "벗기";

}  // namespace

UIClerkDressShopDP::UIClerkDressShopDP(const CharacItemsData& garment, Offer offer, int unwornCount)
    : garment_(garment), offer_(offer), unwornCount_(unwornCount) {
  setScale(1);  // the whole screen is already scaled
  setSize({width, height});
}

bool UIClerkDressShopDP::isLocked() const {
  return offer_ == forSale && player().getM_level() < garment_.requiredLevel;
}

void UIClerkDressShopDP::createControl(const SpriteResource& element) {
  if (garment_.isTakeOffOption() && element.id != "bg_box") return;
  const bool costsCash = garment_.cost().currency == Money::cash;
  // "gold" and "cash" are the icons next to the price. Free clothes have the icon for gold, too.
  if (element.id == "gold" && (offer_ == own || isLocked() || (costsCash && offer_ == forSale))) return;
  // Only clothes for sale have a layout with this icon, so `offer_` needn't be tested.
  if (element.id == "cash" && (isLocked() || !costsCash)) return;
  createSprite(element.id, element.id == "bg_box" ? 0 : zAbovePicture);
}

void UIClerkDressShopDP::loadSprite() {
  load(offer_ == forSale ? "UI_Resources/character_box02.xml" : "UI_Resources/character_box01.xml");
  // The middle of the text at the bottom. It depends on what is next to the text: the icon for the money, nothing, or
  // a lock.
  constexpr Point pricePosition{44, 13.5f}, textPosition{38.5f, 13.5f}, levelPosition{48, 13.5f};
  addChild(icons::garment(garment_, {width / 2, 57}), 1);
  if (!garment_.isTakeOffOption())
    addText(MakeStr("%d", garment_.popularity), 9, textColors::brown, {27, 90}, {0.5f, 0.5f}, zAbovePicture);
  if (garment_.isTakeOffOption()) {
    addText(takeOffCaption, 11, white, textPosition);
  } else if (isLocked()) {
    uiutil::addPicture(*this, "lock", folder, {width / 2, height / 2}, 1);
    levelNeededLabel_ = addText(MakeStr("레벨 %d 이상", garment_.requiredLevel), 9, white, levelPosition);
  } else if (offer_ == own) {
    addText(MakeStr("%d개", unwornCount_), 10, white, textPosition);
  } else {
    addText((offer_ == free ? Price{} : garment_.cost()).text(), 11, white, pricePosition);
  }
  if (isWorn_) uiutil::addPicture(*this, "worn", folder, {64, 88}, zAbovePicture);
  updateChosenFrame();
}

void UIClerkDressShopDP::setChosen(bool isChosen) {
  isChosen_ = isChosen;
  if (isLoaded) updateChosenFrame();
}

void UIClerkDressShopDP::updateChosenFrame() {
  removeChild(chosenFrame_);
  chosenFrame_ = buyButton_ = nullptr;
  if (!isChosen_) return;
  chosenFrame_ = uiutil::addPicture(*this, "card_chosen", folder, {width / 2, height / 2 - 0.5f}, zAbovePicture + 1);
  if (offer_ != forSale) return;
  buyButton_ = uiutil::addPicture(*chosenFrame_, "buy", folder, {width / 2, 36});
  // The shop also has a card for taking something off. The button then does that, and nothing is bought.
  uiutil::addText(*buyButton_, garment_.isTakeOffOption() ? takeOffCaption : "구매", 11, white, {26, 12});
}

bool UIClerkDressShopDP::touchEndedWithLocation(Point point) {
  if (!containsWindowPoint(point)) return false;
  wasBuyTapped_ = buyButton_ && ZupUtility::PtInRectToSpace(buyButton_, point);
  using namespace actions;
  if (!isLocked()) onCallFn();  // tells the screen that this card was tapped
  else if (levelNeededLabel_) levelNeededLabel_->run(sequence({scaleTo(0.08f, 1.1f), scaleTo(0.16f, 1)}));
  return true;
}
