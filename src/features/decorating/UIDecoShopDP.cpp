#include "src/features/decorating/UIDecoShopDP.h"

#include <algorithm>
#include <iterator>

#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/app/groupDigits.h"
#include "src/data/ZupGameData.h"
#include "src/features/decorating/GameSceneDeco.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/icons.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color pale{213, 213, 213}, white{255, 255, 255};

/// How the card shows a price in one of the currencies.
struct PriceTag {
  Money money;
  const char* iconId;  // its name in the layout script
  int FurnitureData::*amount;
  Point amountPosition;
};
constexpr PriceTag priceTags[] = {{Money::gold, "icon_gold", &FurnitureData::goldPrice, {105, 14}},
                                  {Money::cash, "icon_cash", &FurnitureData::cashPrice, {125, 14}},
                                  {Money::hearts, "icon_heart", &FurnitureData::heartPrice, {125, 14}}};

const PriceTag* priceTagOf(const FurnitureData& piece) {
  const auto* tag = std::ranges::find(priceTags, piece.currency, &PriceTag::money);
  return tag == std::end(priceTags) ? nullptr : tag;
}

}  // namespace

bool UIDecoShopDP::isLocked() const { return !isInStorage() && player().getM_level() < piece_.requiredLevel; }
bool UIDecoShopDP::canPlayerSell() const { return isInStorage() && piece_.goldPrice > 0 && piece_.cashPrice == 0; }
bool UIDecoShopDP::givesPopularity() const { return piece_.POP > 0; }
bool UIDecoShopDP::givesExperience() const { return !isInStorage() && piece_.purchaseExperience > 0; }

/// Whether this card shows an element of the layout script. The script is the same for pieces that are for sale, not
/// yet available, or in storage, so each card only needs some of its elements.
bool UIDecoShopDP::isElementShown(const std::string& element) const {
  if (element == "bg_box") return true;
  if (element == "sp_earn") return isInStorage() || givesPopularity() || givesExperience();
  if (element == "icon_deco") return givesPopularity();
  if (element == "icon_sell") return canPlayerSell();
  if (isInStorage()) return false;
  if (element == "sp_xp") return givesExperience();
  // A background for the experience, if the popularity stands beside it.
  if (element == "icon_earns") return givesPopularity() && givesExperience();
  if (element == "icon_lock") return isLocked();
  if (element == "new_fur") return piece_.newFlag == 1;
  // `discountTens` is the discount in steps of ten percent.
  if (element.starts_with("fsale_")) return element == "fsale_" + std::to_string(piece_.discountTens * 10);
  // Of the icons for gold, cash and hearts, the card shows the one for its price. A locked card shows no price.
  const PriceTag* tag = priceTagOf(piece_);
  const bool isCurrencyIcon =
      std::ranges::any_of(priceTags, [&](const PriceTag& other) { return element == other.iconId; });
  return !isCurrencyIcon || (tag && element == tag->iconId && !isLocked());
}

void UIDecoShopDP::createControl(const SpriteResource& element) {
  if (!isElementShown(element.id)) return;
  constexpr int zAbovePiece = 2;
  const bool isSticker = element.id == "icon_sell" || element.id == "new_fur" || element.id.starts_with("fsale_");
  cZupSprite* sprite = createSprite(element.id, isSticker ? zAbovePiece : 0);
  if (!sprite) return;
  if (element.id == "icon_sell") sellButton_ = sprite;
  // The card shows the popularity and the experience that the piece gives. If there is only one of them, it is
  // centred.
  if (element.id == "icon_deco" && !givesExperience()) sprite->setPosition(sprite->position() + Point{25, 0});
  if (element.id == "sp_xp" && !givesPopularity()) sprite->setPosition(sprite->position() - Point{18.5f, 0});
}

void UIDecoShopDP::loadSprite() {
  load("UI_Resources/store_box.xml");
  // The positions of texts are in pixels, two for each point.
  createDefaultTTF(piece_.Name, {123, 12}, fonts::Align::centre, {0, 332}, 10, pale);
  addChild(icons::furniture(piece_, {size().width / 2, size().height / 2 + 8}, 1.5f), 1);
  addPopularityAndExperience();
  addPrice();
  addAbilities();
}

void UIDecoShopDP::addPopularityAndExperience() {
  constexpr float centredX = 115;
  const auto addGain = [this](int gain, float x) {
    createDefaultTTF(MakeStr("+ %d", gain), {80, 9}, fonts::Align::left, {x, 54}, 10, pale);
  };
  if (givesPopularity()) addGain(piece_.POP, givesExperience() ? 65 : centredX);
  if (givesExperience()) addGain(piece_.purchaseExperience, givesPopularity() ? 150 : centredX);
}

void UIDecoShopDP::addPrice() {
  using fonts::Align;
  if (isInStorage()) {
    createDefaultTTF(MakeStr("%d개", storedCount_), {80, 9}, Align::left, {115, 20}, 10, pale);
  } else if (isLocked()) {
    createDefaultTTF(MakeStr("%d레벨 사용가능", piece_.requiredLevel), {110, 9}, Align::left, {60, 15}, 10, pale);
  } else if (const PriceTag* tag = priceTagOf(piece_)) {
    createDefaultTTF(groupDigits(piece_.*tag->amount), {160, 9}, Align::left, tag->amountPosition, 12, white);
  }
}

void UIDecoShopDP::addAbilities() {
  const bool isStand = piece_.kind == furniture::salesStand;
  if (!isStand && piece_.kind != furniture::cabinet) return;
  constexpr int secondsPerHour = 3600, zAboveStickers = 3;
  uiutil::addPicture(*this, "abilities", "UI_Resources/Image_FurnitureShop/", {61.5f, 50}, zAboveStickers);
  const auto addAbility = [this](const char* icon, Point position, const std::string& text) {
    uiutil::addPicture(*this, icon, "UI_Resources/", position, zAboveStickers);
    addText(text, 9, textColors::brown, position + Point{9, 0}, {0, 0.5f}, zAboveStickers);
  };
  if (isStand) {
    addAbility("time-hd", {23, 50}, MakeStr("%d시간", piece_.Time / secondsPerHour));
    addAbility("gold_s-hd", {65, 50}, groupDigits(piece_.Award));
  } else {
    addAbility("material_s-hd", {33, 50}, MakeStr("%d 보관 가능", piece_.productCapacity));
  }
}

bool UIDecoShopDP::touchEndedWithLocation(Point point) {
  if (!containsWindowPoint(point)) return false;
  GameSceneDeco* deco = GameSceneDeco::current();
  if (sellButton_ && deco && ZupUtility::PtInRectToSpace(sellButton_, point)) deco->askAndSell(piece_);
  else onCallFn();  // tells the screen that the player has chosen this card
  return true;
}
