#include "src/platform/ZupSendDataPlatform.h"

#include <algorithm>
#include <charconv>
#include <vector>

#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/net/Request.h"
#include "src/net/ZupSendData.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/platform/openPayments.h"

namespace {

/// The file with the receipts of a player. A receipt is a line with the request that reports a purchase to the game
/// server, as JSON. The line is deleted when the server has accepted the report. The file isn't deleted when somebody
/// else signs in, or when the settings are reset.
std::string receiptFile(int buyer) { return files::writablePath() + "receipt_" + std::to_string(buyer) + ".json"; }

/// The saved receipts of the current player.
std::vector<std::string> readReceipts() {
  return ZupUtility::ArrayByString(files::read(receiptFile(player().userId())).value_or(""), "\n");
}

/// Indexes in the report's "data": the payment key, the member who gets the cash, and the number of the daily sale.
constexpr int keyIndex = 2, receiverIndex = 3, saleOfTheDayIndex = 5;

void saveReceipts(const std::vector<std::string>& receipts) {
  std::string lines;
  for (const std::string& receipt : receipts) lines += receipt + '\n';
  const std::string file = receiptFile(player().userId());
  lines.empty() ? files::remove(file) : files::write(file, lines);
}

/// Reads the report of a receipt. Returns null if the receipt is damaged.
Json::Value parseReceipt(const std::string& receipt) {
  const auto isValue = [](const Json::Value& value) { return value.isString() || value.isInt64(); };
  Json::Value report;
  const bool isReport = readJson(receipt, report) && report.isObject() && report["mode"].isString() &&
                        report["data"].isArray() && report["data"][keyIndex].isString() &&
                        report["data"][saleOfTheDayIndex].isInt() &&
                        std::all_of(report["data"].begin(), report["data"].end(), isValue);
  return isReport ? report : Json::Value();
}

/// Sends the report to the server's script for players (Procedure::user). The server sends the echo back with its
/// reply, so that the handler of the reply knows which purchase was accepted.
void resendReport(const Json::Value& report) {
  const Json::Value& data = report["data"];
  Request request(report["mode"].asString());
  for (const Json::Value& value : data)
    value.isString() ? request.addText(value.asString()) : request.addNumber(value.asInt64());
  request.addEcho(data[keyIndex].asString(), data[receiverIndex].asString(), data[saleOfTheDayIndex].asInt())
      .send(Procedure::user);
}

}  // namespace

Payment Payment::withKey(const std::string& key) { return {key, player().userId(), player().purchase}; }

void ZupSendData::callGetPaymentKey(const std::string& product, float price) {
  // Always with a decimal point and six decimals, whatever the device's language is.
  std::array<char, 64> digits;
  char* const end = std::to_chars(digits.begin(), digits.end(), price, std::chars_format::fixed, 6).ptr;
  const std::string priceText(digits.data(), end);
  Request("getpaymentkey")
      .addUserId()
      .addText(product)
      .addText(priceText)
      .addEcho(player().userId(), product, priceText, /*store=*/"AOS")
      .send(Procedure::user);
}

bool ZupSendData::callPurchaseDone(const Payment& payment, const std::array<std::string, 5>& answer) {
  const PlayerRecord::Purchase& bought = payment.purchase;
  Request request(bought.isFirstPurchase ? "checkitemf" : "checkitem");
  request.addNumber(payment.buyer)
      .addText(bought.product)
      .addText(payment.key)
      .addText(bought.receiver)
      .addNumber(bought.dailySaleNumber > 0)
      .addNumber(bought.dailySaleNumber);
  for (const std::string& text : answer) request.addText(text);
  request.addEcho(payment.key, bought.receiver, bought.dailySaleNumber);
  const std::string file = receiptFile(payment.buyer);
  const bool isSaved = files::write(file, files::read(file).value_or("") + request.json() + "\n");
  if (payment.buyer == player().userId()) request.send(Procedure::user);
  return isSaved;
}

/// Sends the reports that the server hasn't accepted yet.
void ZupSendData::callPurchaseAgain() {
  auto allReceipts = readReceipts();
  const auto damaged =
      std::erase_if(allReceipts, [](const std::string& receipt) { return parseReceipt(receipt).isNull(); });
  if (damaged > 0) {
    logLine("unreadable reports of purchases: %zu", static_cast<size_t>(damaged));
    saveReceipts(allReceipts);
  }
  for (const std::string& receipt : allReceipts) resendReport(parseReceipt(receipt));
}

void ZupSendData::forgetReceipt(const std::string& paymentKey) {
  auto remainingReceipts = readReceipts();
  std::erase_if(remainingReceipts, [&](const std::string& receipt) {
    const Json::Value report = parseReceipt(receipt);
    return report.isNull() || report["data"][keyIndex] == paymentKey;
  });
  saveReceipts(remainingReceipts);
  openPayments::remove(paymentKey);
}

void ZupSendData::callEventReward(int eventNumber, const std::string& coupon) {
  Request request("geteventreward");
  request.addUserId().addText(std::to_string(eventNumber));
  if (!coupon.empty()) request.addText(coupon);
  request.sendOnce(Procedure::event);
}

void ZupSendData::callEventRewardList() { Request("geteventrewardlist").addUserId().send(Procedure::event); }

// The next three requests are of an older kind: the server finds their values by name. The values of all newer
// requests have a fixed order.

void ZupSendData::callPushDeviceToken() {
  sendNamedValues("addpushoption",
                  {{"user_id", player().userId()}, {"device_token", platform().getGCMRegistrationId()}});
}

void ZupSendData::callDeviceID() {
  sendNamedValues("infodevicetoken", {{"user_id", player().userId()}, {"device_token", platform().getDeviceID()}});
}

void ZupSendData::callChangeNickName(const std::string& nickname) {
  sendNamedValues("setusernm",
                  {{"site_id", platform().getMemberNo()}, {"user_id", player().userId()}, {"nickname", nickname}});
}

void ZupSendDataSocial::callFriends() { Request("friends").addUserId().send(Procedure::social); }

void ZupSendDataSocial::callFriends(const std::string& memberNumbers) {
  Request("friends").addUserId().addText(memberNumbers).send(Procedure::social);
}

/// The usual request for the friends. In spite of its name, m_strMemberNoList only contains the player's own number.
void ZupSendDataSocial::requestFriends() { callFriends(cFriendManager::GetInstance()->m_strMemberNoList); }
