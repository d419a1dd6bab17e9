#include "src/net/ZupSendData.h"

#include <algorithm>
#include <charconv>
#include <iterator>

#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/net/Request.h"

namespace {

void writeText(std::string& json, const std::string& text) {
  constexpr std::string_view escaped = "\"\\\b\f\n\r\t";
  constexpr std::string_view letters = "\"\\bfnrt";
  constexpr std::string_view digits = "0123456789abcdef";
  json += '"';
  for (const char c : text) {
    if (const size_t found = escaped.find(c); found != std::string_view::npos) (json += '\\') += letters[found];
    else if (static_cast<unsigned char>(c) < ' ') ((json += "\\u00") += digits[c >> 4]) += digits[c & 15];
    else json += c;
  }
  json += '"';
}

void write(std::string& json, const Value& value) {
  const size_t start = json.size();
  if (value.isInteger()) json += std::to_string(value.integer());
  if (value.isText()) writeText(json, value.text());
  for (const Value& element : value.list()) {
    json += json.size() == start ? '[' : ',';
    write(json, element);
  }
  for (const auto& [key, member] : value.map()) {
    json += json.size() == start ? '{' : ',';
    writeText(json, key);
    json += ':';
    write(json, member);
  }
  if (json.size() == start) json += "null";
  else if (value.isList()) json += ']';
  else if (value.isMap()) json += '}';
}

}  // namespace

std::recursive_mutex& ZupSendData::buildMutex() {
  static std::recursive_mutex mutex;
  return mutex;
}

bool ZupSendData::isNeedSesskeyDB(const std::string& mode) {
  constexpr std::string_view without[] = {"init", "addaccount", "delaccount", "getguestid", "rejoingame"};
  return std::ranges::find(without, mode) == std::end(without);
}

std::string ZupSendData::getJsonString(const Value& value) {
  std::string json;
  write(json, value);
  return json;
}

Value ZupSendData::numbers(std::initializer_list<int> list) { return Value::List(list.begin(), list.end()); }

int ZupSendData::visitedFriend() {
  const ZupGameData& player = *ZupGameData::sharedData();
  // The owner of a shop found through a guest book or a search is no friend.
  const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player.shownMemberNo);
  return owner ? owner->nUserID : static_cast<int>(Value(player.shownUserId).integer());
}

void ZupSendData::callEventReward(int number, const std::string& coupon) {
  Request request("geteventreward");
  request.id().text(std::to_string(number));
  if (!coupon.empty()) request.text(coupon);
  request.send(Procedure::event);
}

void ZupSendData::callEventRewardList() { Request("geteventrewardlist").id().send(Procedure::event); }

void ZupSendData::callGetPaymentKey(const std::string& product, float price) {
  // With a point and six decimals, in any language of the machine.
  std::array<char, 64> digits;
  char* const end = std::to_chars(digits.begin(), digits.end(), price, std::chars_format::fixed, 6).ptr;
  const std::string priceText(digits.data(), end);
  Request("getpaymentkey")
      .id()
      .text(product)
      .text(priceText)
      .echo(ZupGameData::sharedData()->userId(), product, priceText, "AOS")
      .send(Procedure::user);
}

void ZupSendData::callPurchaseDone(const std::string& paymentKey, const std::array<std::string, 5>& answer) {
  const ZupGameData& player = *ZupGameData::sharedData();
  Request request(player.get_SelectFirstBuy() ? "checkitemf" : "checkitem");
  request.id()
      .text(player.purchase.product)
      .text(paymentKey)
      .text(player.getGiftFriend())
      .num(player.getDailyCash())
      .num(player.getDailyItem());
  for (const std::string& text : answer) request.text(text);
  request.send(Procedure::user);
}
