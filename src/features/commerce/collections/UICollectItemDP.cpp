#include "src/features/commerce/collections/UICollectItemDP.h"

#include "src/app/Text.h"
#include "src/app/koreanParticle.h"
#include "src/data/Price.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/commerce/collections/PopupBuyLmtrl.h"
#include "src/ui/icons.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color brown{78, 55, 27}, grey{135, 135, 135};
constexpr Point iconPosition{13, 14.5f};  // where a button shows what the player pays with

/// Writes the price to the right of the icon at `iconPosition`.
void writePrice(Node& button, const std::string& caption, Color color) {
  constexpr float left = 21, margin = 5;
  const Size size = button.size();
  const float maxWidth = size.width - left - margin;
  Label* price = uiutil::addText(button, caption, 8, color, {left + maxWidth / 2, size.height / 2 + 1});
  // A long price gets smaller, so that it isn't cut off.
  price->setScale(maxWidth / std::max(price->size().width, maxWidth));
}

}  // namespace

UICollectItemDP::UICollectItemDP(const CollectData& collection, int slot, bool canExchange)
    : collection_(collection), slot_(static_cast<size_t>(slot)), canExchange_(canExchange) {
  setScale(1);  // the screen around it is already scaled
  load("UI_Resources/collection_thumbnail.xml");
  addReward();
}

void UICollectItemDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  // Some elements are only for players who can exchange enough things, others only for those who can't yet.
  const bool isForOtherCase = id == (canExchange_ ? "btn_unable" : "btn_action") || (id == "ready" && !canExchange_);
  const bool isNotForSale = id == "btn_action1" && collection_.cash[slot_] <= 0;
  if (isForOtherCase || isNotForSale) return;
  if (id == "btn_action") addExchange(*addButton(id, {this, &UICollectItemDP::onExchange}), brown);
  else if (id == "btn_action1") addPurchase(*addButton(id, {this, &UICollectItemDP::onBuy}));
  else if (Node* picture = createSprite(id); picture && id == "btn_unable") addExchange(*picture, grey);
}

void UICollectItemDP::addExchange(Node& button, Color textColor) {
  button.addChild(new CDownloadObjIcon({.folder = "/UI_Resources/Image_UI_Collection",
                                        .file = "icon_" + std::to_string(collection_.num) + ".png",
                                        .position = iconPosition,
                                        .scale = 0.36f,
                                        .opacity = canExchange_ ? 255 : 130}));
  writePrice(button, MakeStr("-%d 교환", collection_.rewardvalue[slot_]), textColor);
}

void UICollectItemDP::addPurchase(Node& button) {
  uiutil::addPicture(button, "cash", "UI_Resources/Image_FurnitureShop/", iconPosition)->setScale(0.75f);
  const std::string price = std::to_string(collection_.cash[slot_]);
  writePrice(button, price + koreanParticle(price, "으로", "로") + " 구입", brown);
}

void UICollectItemDP::addReward() {
  constexpr Color white{255, 255, 255}, rose{201, 42, 114};
  uiutil::fitText(addText(collection_.rewardname[slot_], 9, white, {59.5f, 102}), 104);
  addText(MakeStr("+%d", collection_.pop[slot_]), 9, rose, {101.5f, 39.5f});
  if (const FurnitureData* piece = FurnituresManager::getInstance()->getItemByID(collection_.reward[slot_]))
    addChild(icons::furniture(*piece, {59.5f, 62}, 0.85f), 1);
}

void UICollectItemDP::onExchange() { PopupBuyLmtrl::open(collection_, slot_, PopupBuyLmtrl::exchange); }

void UICollectItemDP::onBuy() {
  const Price price{Money::cash, collection_.cash[slot_]};
  if (price.canPay()) PopupBuyLmtrl::open(collection_, slot_, PopupBuyLmtrl::purchase);
  else price.offerMissingMoney();
}
