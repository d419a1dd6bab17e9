#include "src/features/licence/licenceMessages.h"

#include <algorithm>

#include "src/data/Price.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/WorkInven.h"
#include "src/features/licence/beautyProducts/ZupSendDataBeautyProducts.h"
#include "src/features/licence/work/ZupSendDataStyleBook.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/PopupXmlTwoButton.h"

namespace {

const NumberedMessages messages({{.kind = licenceMessages::tooFewProducts, .message = "미용 재료가 부족합니다!"}});

const XmlMessages cabinetMessages(
    {{.kind = licenceMessages::cabinetFullForOrder,
      .script = smallMessage::script,
      .title = {smallMessage::largeFirstLine, "미용 재료 진열장이 가득 차서", 14},
      .message = {smallMessage::largeSecondLine, "더 이상 주문할 수 없어요.", 14}},
     {.kind = licenceMessages::cabinetFull,
      .script = smallMessage::script,
      .title = {{.position = {0, 20}, .origin = TextPlace::middle},
                "미용 재료 진열장이 가득 차서, 더 이상 미용재료를\n보관할 수 없습니다."},
      .message = {{.position = {0, -15}, .origin = TextPlace::middle},
                  "점원에게 일을 시켜 미용 재료를 소모한 후 보관하세요"}}});

}  // namespace

void licenceMessages::showSavedDeliveries(int64_t friendMemberNo, const std::vector<SavedDelivery>& deliveries) {
  PopupXmlOneButton::open(
      {.kind = savedDeliveries,
       .script = "UI_Resources/pirko_friend_popup_1.xml",
       .title = {{.position = {138, 70}, .color = textColors::caption},
                 "반품 예정이던 미용재료를 대신 받아 주셨어요!"},
       .addContent =
           [=](PopupXmlOneButton& popup) {
             addMemberPhoto(popup, {114, 91}, friendMemberNo, UserPhotoSprite::width50, "", /*z=*/100);
           },
       .onOk =
           [=] {
             // Puts the deliveries back into the cabinets.
             for (const auto& [cabinetKey, furnitureId] : deliveries)
               ZupSendDataBeautyProducts::callDataSetReviveMtrlShelf(cabinetKey, furnitureId);
           }});
}

void licenceMessages::askToFinishWork(int workId, const Price& price) {
  const int cash = static_cast<int>(price.amount);
  PopupXmlTwoButton::open(
      {.kind = finishWorkQuestion,
       .title = {plainQuestion::title, "즉시 완료", 13},
       .message = {plainQuestion::upperLine, "즉시완료시 캐시가 소모 됩니다.", 13},
       .addContent = [=](PopupXmlTwoButton& popup) { popup.addPrice(price, plainQuestion::priceIconPosition); },
       .ok = {"확인", [=] {
                // The clerk may have finished while the question was open. Nothing else updates the list of running
                // work in that time. `seconds` only has to be 1 for an update to happen; the work itself goes by the
                // server's clock.
                WorkInven::getInstance()->work_update(/*seconds=*/1);
                if (std::ranges::count(WorkInven::getInstance()->work_get_LicenseList(), workId, &WorkData::nWorkID))
                  ZupSendDataStyleBook::callWorkDoneInstant(workId, cash);
              }}});
}

void licenceMessages::showRequiredLevel(const LicenseData& licence) {
  PopupXmlOneButton::open(
      {.kind = levelTooLow,
       .script = smallMessage::script,
       .title = {smallMessage::largeFirstLine, licence.Name, 14},
       .message = {smallMessage::largeSecondLine, MakeStr("레벨 %d부터 배울 수 있어요.", licence.Level), 14}});
}
