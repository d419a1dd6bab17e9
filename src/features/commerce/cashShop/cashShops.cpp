#include "src/features/commerce/cashShop/cashShops.h"

#include <algorithm>

#include "src/app/Text.h"
#include "src/app/groupDigits.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/data/tables/Offers.h"
#include "src/features/commerce/cashShop/ZupSendDataUserMoney.h"
#include "src/features/commerce/cashShop/storePurchase.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/PopupXmlTwoButton.h"
#include "src/ui/uiutil.h"

namespace {

/// Writes into a question what the player gets and what it costs, so that nobody spends money by mistake. Each
/// function adds one line.
class DealSummary {
 public:
  /// `lines` is the number of lines that will be added.
  DealSummary(PopupXmlTwoButton& popup, int lines = 2)
      : popup_(popup), lineY_(lines > 2 ? 102 : 91), lineHeight_(lines > 2 ? 19 : 24) {}

  /// Adds the friend who gets it, if it is a present.
  DealSummary& addReceiver(const std::string& name) { return addLine("받는 친구", nullptr, name); }
  DealSummary& addGain(const char* icon, int amount) { return addLine("받는 것", icon, groupDigits(amount)); }
  DealSummary& addCost(int won) { return addLine("내는 돈", nullptr, groupDigits(won) + "원"); }
  DealSummary& addCost(const char* icon, int amount) { return addLine("내는 것", icon, groupDigits(amount)); }

 private:
  DealSummary& addLine(const char* caption, const char* icon, const std::string& text) {
    constexpr float captionX = 76, iconX = 134, textX = 152, rightEdge = 252, iconHeight = 18;
    popup_.addText(caption, 11, textColors::brown, {captionX, lineY_}, {0, 0.5f});
    if (Sprite* picture = icon ? popup_.addPicture(icon, "UI_Resources/", {iconX, lineY_}) : nullptr)
      picture->setScale(iconHeight / std::max(picture->size().height, 1.f));
    // Without an icon, the text begins at the icon's left edge.
    const Point textPosition{icon ? textX : iconX - 9, lineY_};
    uiutil::fitText(popup_.addText(text, 13, textColors::brown, textPosition, {0, 0.5f}), rightEdge - textPosition.x);
    lineY_ -= lineHeight_;
    return *this;
  }

  PopupXmlTwoButton& popup_;
  float lineY_, lineHeight_;
};

/// The `kind` of each question. Other features use the other numbers.
enum Question { buyGold = 3, buyCash = 4, giveCash = 5, buySale = 7, extendJobRequests = 27 };

constexpr TextPlace questionPlace{.position = {138, 122}};

/// Asks before the player spends real money. `kind` is a Question. `receiverName` is the name of the friend who gets
/// the cash, if it is a present.
void askToPayWon(int kind, const char* title, const std::string& message, const CashData& pack,
                 const std::function<void()>& onAccepted, const std::string& receiverName = "") {
  const auto showDeal = [=, cash = pack.cashAmount, won = static_cast<int>(pack.Won)](PopupXmlTwoButton& popup) {
    DealSummary deal(popup, receiverName.empty() ? 2 : 3);
    if (!receiverName.empty()) deal.addReceiver(receiverName);
    deal.addGain("cash_m", cash).addCost(won);
  };
  PopupXmlTwoButton::open({.kind = kind,
                           .title = {plainQuestion::title, title, 13},
                           .message = {questionPlace, message, 12},
                           .addContent = showDeal,
                           .ok = {"구입", onAccepted}});
}

/// Returns the place and the look of a text that is still empty. openWithText() fills it in when it opens the
/// message.
MessageText emptyTextAt(Point textPosition) { return {{.position = textPosition, .anchor = {0.5f, 0}}, "", 12}; }

const XmlMessages notices(
    {{.kind = cashShops::purchaseResult,
      .script = smallMessage::scriptWithHeart,
      .title = {smallMessage::firstLine},
      .message = {smallMessage::secondLine}},
     {.kind = cashShops::rewardBought,
      .script = smallMessage::script,
      .title = {smallMessage::firstLine},
      .message = {{.position = {138, 90}, .color = {255, 0, 0}}, "", 8}},
     {.kind = cashShops::extensionLimitReached,
      .script = smallMessage::script,
      .title = emptyTextAt({137, 110}),
      .message = emptyTextAt({137, 85})},
     {.kind = cashShops::jobRequestsExtended,
      .script = smallMessage::script,
      .title = emptyTextAt({137, 78}),
      .message = {{.position = {137, 63}, .anchor = {0.5f, 0}}},
      .addContent =
          [](PopupXmlOneButton& popup) {
            popup.addPicture("alba_cash_icon_pop-hd", "UI_Resources/Image_UI_CashGold/", {137, 119});
          }},
     {.kind = cashShops::tooLittleCashAtFriends,
      .script = smallMessage::script,
      .title = {{.position = {137, 105}, .anchor = {0.5f, 0}}, "캐시가 부족합니다.", 12},
      .message = {{.position = {137, 85}, .anchor = {0.5f, 0}}, "충전 후 구입해주세요.", 12}}});

}  // namespace

std::string cashShops::defaultAdvice() { return "구매하실 상품을 선택해주세요."; }

std::string cashShops::friendName(int64_t memberNo) {
  const Friend friendInfo = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(memberNo);
  return friendInfo ? friendInfo->strNickName : "친구";
}

bool cashShops::hasFirstPurchasePresents(int packIndex) {
  // earlierPurchaseState is 0 if the player has never bought cash.
  return player().earlierPurchaseState == 0 && packIndex == packForFirstPurchase;
}

bool cashShops::isMonthSaleOn() {
  return player().getMonthSaleState() == monthSaleOn && player().getM_level() >= firstLevelWithSales;
}

void cashShops::askToBuy(const GoldData& pack) {
  const auto showDeal = [gold = pack.goldAmount, cash = pack.cashPrice](PopupXmlTwoButton& popup) {
    DealSummary(popup).addGain("gold_m", gold).addCost("cash_m", cash);
  };
  const auto buy = [number = pack.index + 1] {
    player().setM_selectGold(number);
    ZupSendDataUser::callBuyGold();
  };
  PopupXmlTwoButton::open({.kind = buyGold,
                           .title = {plainQuestion::title, "BUY GOLD", 13},
                           .message = {questionPlace, "골드를 구매 하시겠습니까?", 12},
                           .addContent = showDeal,
                           .ok = {"구입", buy}});
}

void cashShops::askToBuy(const CashData& pack) {
  askToPayWon(buyCash, "BUY CASH", "캐시를 구매 하시겠습니까?", pack,
              [pack] { storePurchase::start(pack, {.isFirstPurchase = hasFirstPurchasePresents(pack.index)}); });
}

void cashShops::askToGiveCash(const CashData& pack) {
  const auto give = [pack] {
    storePurchase::start(pack, {.receiverMemberNo = std::to_string(player().shownOwnerMemberNo)});
  };
  askToPayWon(giveCash, "BUY CASH", "캐시를 구매 하시겠습니까?", pack, give, friendName(player().shownOwnerMemberNo));
}

void cashShops::askToBuySale(const CashData& pack, const std::function<void()>& onAccepted) {
  askToPayWon(buySale, "BUY SPECIAL CASH", "스페셜 캐시를 구매 하시겠습니까?", pack, onAccepted);
}

void cashShops::askToExtendJobRequests(const AlbaReqExtendData& extension) {
  if (player().get_TrainingRequestMax() >= maxJobRequests) {
    PopupXmlOneButton::openWithText(extensionLimitReached, extension.name + "을 더 이상 구매할 수 없습니다.",
                                    "<알바 확장 현황> 최대치 30");
    return;
  }
  PopupXmlTwoButton::open({.kind = extendJobRequests,
                           .script = "UI_Resources/alba_expand_pop1.xml",
                           .message = {{.position = {125, 82}}, "COST", 11},
                           .addContent =
                               [name = extension.name, cost = extension.cost](PopupXmlTwoButton& popup) {
                                 popup.addText(name + "을 구매하시겠습니까?", 11, textColors::brown, {139, 62});
                                 popup.addPicture("cash", "UI_Resources/Image_FurnitureShop/", {153, 82});
                                 popup.addText(IntToStr(cost), 12, textColors::brown, {165, 82}, {0, 0.5f});
                               },
                           .ok = {"확인", ZupSendDataTraining::callDataTrainingOrderExpand}});
}
