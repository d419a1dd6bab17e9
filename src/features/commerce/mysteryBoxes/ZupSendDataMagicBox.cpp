#include "src/features/commerce/mysteryBoxes/ZupSendDataMagicBox.h"

#include <algorithm>
#include <array>
#include <utility>

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

namespace {

/// The server's numbers for the ways to pay. Cash has two numbers for the same thing. The game sends the first one,
/// 3, and never 2.
constexpr std::array<std::pair<int, Money>, 4> payKinds{
    {{1, Money::goldKeys}, {3, Money::cash}, {2, Money::cash}, {4, Money::gold}}};

}  // namespace

int ZupSendDataMagicBox::payKindOf(Money money) {
  const auto kind = std::ranges::find(payKinds, money, &std::pair<int, Money>::second);
  return kind == payKinds.end() ? 0 : kind->first;
}

Money ZupSendDataMagicBox::moneyOf(int payKind) {
  const auto kind = std::ranges::find(payKinds, payKind, &std::pair<int, Money>::first);
  return kind == payKinds.end() ? Money::nothing : kind->second;
}

void ZupSendDataMagicBox::callGetMagicBox() { Request("getgoldkey").addUserId().send(ServerScript::magicbox); }

void ZupSendDataMagicBox::callBuyMagicBox(int boxId, int payKind, int price) {
  Request("addmagicbox")
      .addUserId()
      .addNumber(boxId)
      .addNumber(payKind)
      .addEcho(payKind, price)
      .sendOnce(ServerScript::magicbox);
}

void ZupSendData::callAddMagicBox(int boxId, Money money) {
  sendNamedValues("addmagicbox",
                  {{"user_id", player().userId()}, {"box_idx", boxId}, {"money_type", static_cast<int>(money)}});
}
