#include "src/platform/ZupSendDataPlatform.h"

#include <charconv>

#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "src/data/ZupGameData.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"
#include "src/platform/ZMPManagerAndroid.h"

namespace {

ZMPManagerAndroid& platform() { return *ZMPManagerAndroid::getInstance(); }

/// Where the report of a purchase is kept until the server has answered. It waits for its player while others play,
/// and outlives his settings.
std::string receiptFile() { return files::writablePath() + "receipt_" + player().getM_originalUserID() + ".json"; }

}  // namespace

void ZupSendData::callGetPaymentKey(const std::string& product, float price) {
  // With a point and six decimals, in any language of the machine.
  std::array<char, 64> digits;
  char* const end = std::to_chars(digits.begin(), digits.end(), price, std::chars_format::fixed, 6).ptr;
  const std::string priceText(digits.data(), end);
  Request("getpaymentkey")
      .id()
      .text(product)
      .text(priceText)
      .echo(player().userId(), product, priceText, "AOS")
      .send(Procedure::user);
}

void ZupSendData::callPurchaseDone(const std::string& paymentKey, const std::array<std::string, 5>& answer) {
  Request request(player().get_SelectFirstBuy() ? "checkitemf" : "checkitem");
  request.id()
      .text(player().purchase.product)
      .text(paymentKey)
      .text(player().getGiftFriend())
      .num(player().getDailyCash())
      .num(player().getDailyItem());
  for (const std::string& text : answer) request.text(text);
  files::write(receiptFile(), request.json());
  request.send(Procedure::user);
}

void ZupSendData::callPurchaseAgain() {
  const std::string kept = files::read(receiptFile()).value_or("");
  if (kept.empty()) return;
  // Asked on the way into the shop: a damaged report must not keep its player out.
  try {
    Json::Value receipt;
    if (!readJson(kept, receipt) || !receipt.isObject()) return logLine("a purchase's report is not readable");
    Request request(receipt["mode"].asString());
    for (const Json::Value& value : receipt["data"])
      value.isString() ? request.text(value.asString()) : request.num(value.asInt64());
    request.send(Procedure::user);
  } catch (const Json::Exception& error) {
    logLine("a purchase's report is not readable: %s", error.what());
  }
}

void ZupSendData::forgetReceipt() { files::remove(receiptFile()); }

void ZupSendData::callEventReward(int number, const std::string& coupon) {
  Request request("geteventreward");
  request.id().text(std::to_string(number));
  if (!coupon.empty()) request.text(coupon);
  request.send(Procedure::event);
}

void ZupSendData::callEventRewardList() { Request("geteventrewardlist").id().send(Procedure::event); }

void ZupSendData::callPushDeviceToken() {
  sendNamed("addpushoption", {{"user_id", player().userId()}, {"device_token", platform().getGCMRegistrationId()}});
}

void ZupSendData::callDeviceID() {
  sendNamed("infodevicetoken", {{"user_id", player().userId()}, {"device_token", platform().getDeviceID()}});
}

void ZupSendData::callAppPlayFriendsInfo(const std::string& memberNumbers) {
  Request("friends").id().text(memberNumbers).send(Procedure::social);
}

void ZupSendData::callChangeNickName(const std::string& nickname) {
  sendNamed("setusernm",
            {{"site_id", platform().getMemberNo()}, {"user_id", player().userId()}, {"nickname", nickname}});
}

void ZupSendDataUser::callSavePushToken() {
  Request request("savepushtoken");
  request.id().num(ZupSendData::device).text(platform().getGCMRegistrationId());
  for (const int option : player().pushOptions) request.num(option);
  request.send(Procedure::push);
}
