#include "src/features/commerce/mysteryBoxes/ZupSendDataMagicBox.h"

#include <algorithm>
#include <array>
#include <utility>

#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"

namespace {

/// The server's numbers for the ways to pay. For cash, the first one is sent, and both are understood.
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

void ZupSendDataMagicBox::callGetMagicBox() { Request("getgoldkey").userId().send(Procedure::magicbox); }

void ZupSendDataMagicBox::callBuyMagicBox(int box, int payKind, int price) {
  Request("addmagicbox").userId().number(box).number(payKind).echo(payKind, price).sendOnce(Procedure::magicbox);
}

void ZupSendData::callAddMagicBox(int box, Money money) {
  sendNamedValues("addmagicbox",
                  {{"user_id", player().userId()}, {"box_idx", box}, {"money_type", static_cast<int>(money)}});
}
