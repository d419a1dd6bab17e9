#include "src/features/staff/dressing/dressMessages.h"

#include "src/app/groupDigits.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/PopupXmlTwoButton.h"

namespace {

constexpr TextPlace questionPlace{.position = {138, 110}};

const XmlMessages messages({{.kind = dressMessages::clothesNotChanged,
                             .script = smallMessage::script,
                             .title = {smallMessage::largeFirstLine, "옷을 갈아입지 못했습니다.", 14},
                             .message = {smallMessage::largeSecondLine, "다시 시도해 주세요.", 14}}});

/// Asks whether to buy the clothes, and shows their price and how much they add to the shop's popularity.
void askWithPrice(const char* question, const OutfitChange& purchase, int popularity) {
  const auto showPrice = [=](PopupXmlTwoButton& popup) {
    constexpr float y = 77;
    const auto addNumber = [&](int64_t number, float x) {
      popup.addText(groupDigits(number), 11, textColors::brown, {x, y}, {0, 0.5f});
    };
    addNumber(purchase.price(Money::gold).amount, 51);
    addNumber(purchase.price(Money::cash).amount, 140);
    addNumber(popularity, 213);
  };
  PopupXmlTwoButton::open({.script = "UI_Resources/popup_S21.xml",
                           .message = {{.position = {138, 113}}, question, 12},
                           .addContent = showPrice,
                           .ok = {"구매", [=] { purchase.send(); }}});
}

}  // namespace

void dressMessages::askToBuy(const OutfitChange& purchase, int popularity) {
  askWithPrice("이 아이템을 구매 하시겠어요?", purchase, popularity);
}

void dressMessages::askToBuyAll(const OutfitChange& purchase, int popularity) {
  askWithPrice("착용 아이템을 모두 구매 하시겠어요?", purchase, popularity);
}

void dressMessages::askToFinishCharacter(const std::function<void()>& onOk) {
  PopupXmlTwoButton::open({.script = "UI_Resources/popup_S20.xml",
                           .message = {questionPlace, "캐릭터 만들기를 완료하시겠습니까?", 14},
                           .ok = {"확인", onOk}});
}
