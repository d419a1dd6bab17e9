#include "src/features/staff/dressing/dressMessages.h"

#include "src/app/groupDigits.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/PopupXmlTwoButton.h"

namespace {

constexpr TextPlace middle{.at = {138, 110}};

const XmlMessages messages({{.kind = dressMessages::refused,
                             .script = smallMessage::script,
                             .title = {smallMessage::largeUpperLine, "옷을 갈아입지 못했습니다.", 14},
                             .message = {smallMessage::largeLowerLine, "다시 시도해 주세요.", 14}}});

void ask(const char* question, const DressPurchase& purchase, int popularity) {
  const auto showPrice = [=](PopupXmlTwoButton& popup) {
    constexpr float y = 77;
    const auto write = [&](int64_t number, float x) {
      popup.addText(groupDigits(number), 11, ink::brown, {x, y}, {0, 0.5f});
    };
    write(purchase.price(Money::gold).amount, 51);
    write(purchase.price(Money::cash).amount, 140);
    write(popularity, 213);
  };
  PopupXmlTwoButton::open({.kind = 61,
                           .script = "UI_Resources/popup_S21.xml",
                           .message = {{.at = {138, 113}}, question, 12},
                           .addContent = showPrice,
                           .ok = {"구매", [=] { purchase.send(); }}});
}

}  // namespace

void dressMessages::askToBuy(const DressPurchase& purchase, int popularity) {
  ask("이 아이템을 구매 하시겠어요?", purchase, popularity);
}

void dressMessages::askToBuyAll(const DressPurchase& purchase, int popularity) {
  ask("착용 아이템을 모두 구매 하시겠어요?", purchase, popularity);
}

void dressMessages::askToFinish(const std::function<void()>& onOk) {
  PopupXmlTwoButton::open({.kind = 62,
                           .script = "UI_Resources/popup_S20.xml",
                           .message = {middle, "캐릭터 만들기를 완료하시겠습니까?", 14},
                           .ok = {"확인", onOk}});
}
