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

/// The file with a player's reports: the requests that report purchases to the game server. Each report is a line of
/// JSON, which is deleted when the server has accepted it. The file stays when somebody else signs in, and when the
/// settings are reset.
std::string reportFile(int userId) { return files::writablePath() + "receipt_" + std::to_string(userId) + ".json"; }

/// The current player's saved reports, as JSON.
std::vector<std::string> readReports() {
  return ZupUtility::ArrayByString(files::read(reportFile(player().userId())).value_or(""), "\n");
}

/// The indices of three values in a report's "data": the payment key, the member who gets the cash, and the number of
/// the daily sale to which the product belongs.
constexpr int paymentKeyIndex = 2, receiverIndex = 3, dailySaleIndex = 5;

void saveReports(const std::vector<std::string>& reports) {
  std::string lines;
  for (const std::string& report : reports) lines += report + '\n';
  const std::string file = reportFile(player().userId());
  lines.empty() ? files::remove(file) : files::write(file, lines);
}

/// Reads a line of the file. Returns null if the line is damaged.
Json::Value parseReport(const std::string& line) {
  const auto isValue = [](const Json::Value& value) { return value.isString() || value.isInt64(); };
  Json::Value report;
  const bool isReport = readJson(line, report) && report.isObject() && report["mode"].isString() &&
                        report["data"].isArray() && report["data"][paymentKeyIndex].isString() &&
                        report["data"][dailySaleIndex].isInt() &&
                        std::all_of(report["data"].begin(), report["data"].end(), isValue);
  return isReport ? report : Json::Value();
}

/// Sends a saved report again. The server repeats the echo in its reply, so that the reply's handler knows which
/// purchase was accepted.
void resendReport(const Json::Value& report) {
  const Json::Value& data = report["data"];
  Request request(report["mode"].asString());
  for (const Json::Value& value : data)
    value.isString() ? request.addText(value.asString()) : request.addNumber(value.asInt64());
  request.addEcho(data[paymentKeyIndex].asString(), data[receiverIndex].asString(), data[dailySaleIndex].asInt())
      .send(ServerScript::user);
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
      .send(ServerScript::user);
}

bool ZupSendData::sendPurchaseReport(const Payment& payment, const std::array<std::string, 5>& storeReply) {
  const PlayerRecord::Purchase& bought = payment.purchase;
  Request request(bought.isFirstPurchase ? "checkitemf" : "checkitem");
  request.addNumber(payment.buyerUserId)
      .addText(bought.product)
      .addText(payment.key)
      .addText(bought.receiverMemberNo)
      .addNumber(bought.dailySaleNumber > 0)
      .addNumber(bought.dailySaleNumber);
  for (const std::string& text : storeReply) request.addText(text);
  request.addEcho(payment.key, bought.receiverMemberNo, bought.dailySaleNumber);
  const std::string file = reportFile(payment.buyerUserId);
  const bool isSaved = files::write(file, files::read(file).value_or("") + request.json() + "\n");
  if (payment.buyerUserId == player().userId()) {
    // The server may accept the report much later. Meanwhile the presents for a first purchase aren't offered again.
    player().earlierPurchaseState = 1;
    request.send(ServerScript::user);
  }
  return isSaved;
}

void ZupSendData::resendPurchaseReports() {
  auto reports = readReports();
  const auto damagedCount =
      std::erase_if(reports, [](const std::string& report) { return parseReport(report).isNull(); });
  if (damagedCount > 0) {
    logLine("unreadable reports of purchases: %zu", static_cast<size_t>(damagedCount));
    saveReports(reports);
  }
  if (!reports.empty()) player().earlierPurchaseState = 1;
  for (const std::string& report : reports) resendReport(parseReport(report));
}

void ZupSendData::deletePurchaseReport(const std::string& paymentKey) {
  auto remainingReports = readReports();
  std::erase_if(remainingReports, [&](const std::string& line) {
    const Json::Value report = parseReport(line);
    return report.isNull() || report["data"][paymentKeyIndex] == paymentKey;
  });
  saveReports(remainingReports);
  openPayments::remove(paymentKey);  // it is still open if the device had no room to save the report
}

void ZupSendData::callEventReward(int eventNumber, const std::string& coupon) {
  Request request("geteventreward");
  request.addUserId().addText(std::to_string(eventNumber));
  if (!coupon.empty()) request.addText(coupon);
  request.sendOnce(ServerScript::event);
}

void ZupSendData::callEventRewardList() { Request("geteventrewardlist").addUserId().send(ServerScript::event); }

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

void ZupSendDataSocial::callFriends() { Request("friends").addUserId().send(ServerScript::social); }

void ZupSendDataSocial::callFriends(const std::string& memberNumbers) {
  Request("friends").addUserId().addText(memberNumbers).send(ServerScript::social);
}

/// In spite of its name, m_strMemberNoList only contains the player's own number.
void ZupSendDataSocial::requestFriendList() { callFriends(cFriendManager::GetInstance()->m_strMemberNoList); }
