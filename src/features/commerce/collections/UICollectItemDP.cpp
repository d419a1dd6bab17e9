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
constexpr Point iconPosition{13, 14.5f};  // the icon of a collected thing or of cash, on a button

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

UICollectItemDP::UICollectItemDP(const CollectData& collection, int rewardIndex, bool canExchange)
    : collection_(collection), rewardIndex_(static_cast<size_t>(rewardIndex)), canExchange_(canExchange) {
  setScale(1);  // the screen around it is already scaled
  load("UI_Resources/collection_thumbnail.xml");
  showReward();
}

void UICollectItemDP::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  // If the player has collected enough things, "btn_action" and "ready" are shown, otherwise "btn_unable".
  const bool isHidden = id == (canExchange_ ? "btn_unable" : "btn_action") || (id == "ready" && !canExchange_);
  const bool isNotForSale = id == "btn_action1" && collection_.cash[rewardIndex_] <= 0;
  if (isHidden || isNotForSale) return;
  if (id == "btn_action") fillExchangeButton(*addButton(id, {this, &UICollectItemDP::onExchange}), brown);
  else if (id == "btn_action1") fillPurchaseButton(*addButton(id, {this, &UICollectItemDP::onBuy}));
  else if (Node* picture = createSprite(id); picture && id == "btn_unable") fillExchangeButton(*picture, grey);
}

void UICollectItemDP::fillExchangeButton(Node& button, Color textColor) {
  button.addChild(new CDownloadObjIcon({.folder = "/UI_Resources/Image_UI_Collection",
                                        .file = "icon_" + std::to_string(collection_.num) + ".png",
                                        .position = iconPosition,
                                        .scale = 0.36f,
                                        .opacity = canExchange_ ? 255 : 130}));
  writePrice(button, MakeStr("-%d 교환", collection_.rewardvalue[rewardIndex_]), textColor);
}

void UICollectItemDP::fillPurchaseButton(Node& button) {
  uiutil::addPicture(button, "cash", "UI_Resources/Image_FurnitureShop/", iconPosition)->setScale(0.75f);
  const std::string price = std::to_string(collection_.cash[rewardIndex_]);
  writePrice(button, price + koreanParticle(price, "으로", "로") + " 구입", brown);
}

void UICollectItemDP::showReward() {
  constexpr Color white{255, 255, 255}, rose{201, 42, 114};
  uiutil::fitText(addText(collection_.rewardname[rewardIndex_], 9, white, {59.5f, 102}), 104);
  addText(MakeStr("+%d", collection_.pop[rewardIndex_]), 9, rose, {101.5f, 39.5f});  // the popularity that it gives
  if (const FurnitureData* piece = FurnituresManager::getInstance()->getItemByID(collection_.reward[rewardIndex_]))
    addChild(icons::furniture(*piece, {59.5f, 62}, 0.85f), 1);
}

/// PopupBuyLmtrl asks whether the player really wants the reward.
void UICollectItemDP::onExchange() { PopupBuyLmtrl::open(collection_, rewardIndex_, PopupBuyLmtrl::exchange); }

void UICollectItemDP::onBuy() {
  const Price price{Money::cash, collection_.cash[rewardIndex_]};
  if (price.canPay()) PopupBuyLmtrl::open(collection_, rewardIndex_, PopupBuyLmtrl::purchase);
  else price.offerMoreMoney();
}
