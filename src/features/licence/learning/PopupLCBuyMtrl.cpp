#include "src/features/licence/learning/PopupLCBuyMtrl.h"

#include <numeric>

#include "src/data/ZupSoundManager.h"
#include "src/ui/CDownloadObjIcon.h"
#include "src/ui/Screen.h"
#include "src/ui/messages/popups.h"

namespace {

constexpr Color priceColor{140, 39, 63};

Price totalOf(const LicenseMtrlManager::List& materials) {
  return {Money::cash, std::accumulate(materials.begin(), materials.end(), 0,
                                       [](int sum, const auto* material) { return sum + material->mtrlCash; })};
}

}  // namespace

void PopupLCBuyMtrl::open(const LicenseMtrlManager::List& materials, const std::function<void()>& onAccepted) {
  Screen::showPopup(new PopupLCBuyMtrl(materials, onAccepted), inFront::question);
}

PopupLCBuyMtrl::PopupLCBuyMtrl(const LicenseMtrlManager::List& materials, const std::function<void()>& onAccepted)
    : totalPrice_(totalOf(materials)), onAccepted_(onAccepted) {
  constexpr float materialDistance = 84;
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_Resources/popup_L2.xml");
  addText("재료가 부족해요.", 13, {255, 255, 255}, {size().width / 2, size().height - 15});
  addText("업그레이드에 필요한 재료를 구매하시겠어요?", 11, textColors::brown, {size().width / 2, 187});
  for (size_t i = 0; i < materials.size(); ++i) {
    const LicenseMtrlData& material = *materials[i];
    const float middleX =
        size().width / 2 + materialDistance * (static_cast<float>(i) - static_cast<float>(materials.size() - 1) / 2);
    addPicture("slot", "UI_Resources/Image_UI_License/", {middleX, 128}, 1);
    addText(material.mtrlName, 9, priceColor, {middleX, 161.5f});
    addChild(new CDownloadObjIcon(
                 {.folder = "/UI_Resources/Icon_Lmtrl", .file = material.mtrlImage, .position = {middleX, 133}}),
             2);
    addPicture("cash", "UI_Resources/Image_FurnitureShop/", {middleX - 11, 100}, 2);
    addText(std::to_string(material.mtrlCash), 11, priceColor, {middleX + 2, 101}, {0, 0.5f});
  }
  addText("쓰레기를 치우다 보면 나오기도 해요. 친구 샵에서도요!", 9, textColors::brown, {size().width / 2, 47});
  addText("총 캐시 금액", 12, {255, 255, 255}, {120, 70});
  addText(std::to_string(totalPrice_.amount), 14, {255, 255, 255}, {192, 70}, {0, 0.5f});
}

void PopupLCBuyMtrl::createControl(const SpriteResource& element) {
  if (element.id == "btn_yes") addButton(element.id, {this, &PopupLCBuyMtrl::onSelectYes}, "구매");
  else if (element.id == "btn_no") addButton(element.id, {this, &PopupLCBuyMtrl::onSelectNo}, "취소");
  else createSprite(element.id);
}

void PopupLCBuyMtrl::onSelectYes() {
  onSelectNo();  // closes the pop-up
  if (totalPrice_.canPay()) onAccepted_();
  else totalPrice_.offerMoreMoney();
}

void PopupLCBuyMtrl::onSelectNo() {
  playEffect(ZupSoundManager::click);
  popups::close(this);
}
