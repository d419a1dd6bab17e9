#include "src/features/commerce/collections/PopupBuyLmtrl.h"

#include "engine/Actions.h"
#include "src/app/Text.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/tables/Furnitures.h"
#include "src/features/commerce/collections/ZupSendDataCollections.h"
#include "src/ui/Screen.h"
#include "src/ui/icons.h"
#include "src/ui/messages/CPopupEffectSprite.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"

void PopupBuyLmtrl::open(const CollectData& collection, size_t rewardIndex, Kind kind) {
  Screen::showPopup(new PopupBuyLmtrl(collection, rewardIndex, kind), inFront::question);
}

PopupBuyLmtrl::PopupBuyLmtrl(const CollectData& collection, size_t rewardIndex, Kind kind)
    : collection_(collection), rewardIndex_(rewardIndex), kind_(kind) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/popup_S2.xml");
  titleLabel_ = addText("수집 아이템을 구매하시겠어요?", 12, {255, 255, 255}, {138, 168});
  addReward();
  addPrice();
}

void PopupBuyLmtrl::createControl(const SpriteResource& element) {
  if (element.id == "btn_yes") yesButton_ = addButton(element.id, {this, &PopupBuyLmtrl::onSelectYes}, "구매");
  else if (element.id == "btn_no") noButton_ = addButton(element.id, {this, &PopupBuyLmtrl::onSelectNo}, "취소");
  else createSprite(element.id);
}

void PopupBuyLmtrl::addReward() {
  rewardPicture_ = new Node;
  rewardPicture_->setPosition({75, 95});
  addChild(rewardPicture_, zAboveScript);
  if (const FurnitureData* piece = FurnituresManager::getInstance()->getItemByID(collection_.reward[rewardIndex_]))
    rewardPicture_->addChild(icons::furniture(*piece, {}, 0.85f));
}

void PopupBuyLmtrl::addPrice() {
  constexpr Point iconPosition{160, 78};
  const bool isExchange = kind_ == exchange;
  priceDisplay_ = new Node;
  addChild(priceDisplay_, zAboveScript);
  uiutil::fitText(
      uiutil::addText(*priceDisplay_, collection_.rewardname[rewardIndex_], 12, textColors::brown, {186, 112}), 120);
  if (isExchange)
    priceDisplay_->addChild(new CDownloadObjIcon({.folder = "/UI_Resources/Image_UI_Collection",
                                                  .file = "icon_" + std::to_string(collection_.num) + ".png",
                                                  .position = iconPosition,
                                                  .scale = 0.7f}));
  else uiutil::addPicture(*priceDisplay_, "cash_m", "UI_Resources/", iconPosition);
  const int cost = isExchange ? collection_.rewardvalue[rewardIndex_] : collection_.cash[rewardIndex_];
  uiutil::addText(*priceDisplay_, IntToStr(cost), 14, textColors::brown, iconPosition + Point{18, 0}, {0, 0.5f});
}

void PopupBuyLmtrl::onSelectYes() {
  const int collectionNumber = collection_.num, furnitureNumber = collection_.reward[rewardIndex_];
  playEffect(ZupSoundManager::click);
  yesButton_->setVisible(false);  // prevents a second request before the reply comes
  if (kind_ == exchange)
    return ZupSendDataSocial::callExchangeCollectItem(collectionNumber, furnitureNumber,
                                                      collection_.rewardvalue[rewardIndex_]);
  popups::close(this);
  ZupSendDataSocial::callBuyCashCollectItem(collectionNumber, furnitureNumber, collection_.cash[rewardIndex_]);
}

void PopupBuyLmtrl::onSelectNo() {
  playEffect(ZupSoundManager::click);
  popups::close(this);
}

void PopupBuyLmtrl::onBuyOk() {
  if (yesButton_->isVisible()) return;  // the reply belongs to an earlier pop-up
  constexpr Color rose{201, 42, 114};
  const float middleX = size().width / 2;
  playEffect(ZupSoundManager::itemReceived);
  CPopupEffectSprite::addRaysBehind(*this);
  titleLabel_->setText("구매가 완료되었습니다.");
  priceDisplay_->setVisible(false);
  rewardPicture_->setPosition({middleX, 104});
  // The final size leaves room for the texts.
  rewardPicture_->run(actions::sequence({uiutil::createSwingAnimation(), actions::scaleTo(0.1f, 1.15f)}));
  addText("구매된 아이템은 상점->내아이템에 보관되어 있습니다.", 8, rose, {middleX, 61});
  yesButton_->setVisible(false);
  noButton_->setLableString("확인");
  noButton_->setPosition({middleX, noButton_->position().y});
}
