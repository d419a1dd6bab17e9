#include "src/platform/openPayments.h"

#include <json/value.h>

#include <algorithm>
#include <vector>

#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "src/app/ZupUtility.h"
#include "src/net/JsonWriter.h"

namespace {

std::string paymentsFile() { return files::writablePath() + "payments.json"; }

/// Writes a payment as one line of the file: a JSON list.
std::string toJsonLine(const Payment& payment) {
  return JsonList()
      .add(payment.key)
      .add(payment.buyerUserId)
      .add(payment.purchase.product)
      .add(payment.purchase.receiverMemberNo)
      .add(payment.purchase.priceInWon)
      .add(payment.purchase.dailySaleNumber)
      .add(payment.purchase.isFirstPurchase)
      .json();
}

/// Reads a line that toJsonLine() has written. Returns nullopt if the line is damaged.
std::optional<Payment> parsePayment(const std::string& line) {
  try {
    Json::Value values;
    if (readJson(line, values) && values.isArray())
      return Payment{values[0].asString(),
                     values[1].asInt(),
                     {.product = values[2].asString(),
                      .priceInWon = values[4].asInt(),
                      .receiverMemberNo = values[3].asString(),
                      .isFirstPurchase = values[6].asInt() != 0,
                      .dailySaleNumber = values[5].asInt()}};
  } catch (const Json::Exception&) {  // handled below, like any other damaged line
  }
  logLine("an open payment can't be read");
  return {};
}

std::vector<Payment> readPayments() {
  std::vector<Payment> payments;
  for (const std::string& line : ZupUtility::ArrayByString(files::read(paymentsFile()).value_or(""), "\n"))
    if (const auto payment = parsePayment(line)) payments.push_back(*payment);
  return payments;
}

/// The open payments, including those of earlier runs. They are read from the file only once.
std::vector<Payment>& payments() {
  static auto& payments = *new std::vector<Payment>(readPayments());
  return payments;
}

bool savePayments() {
  std::string lines;
  for (const Payment& payment : payments()) lines += toJsonLine(payment) + '\n';
  return lines.empty() ? files::remove(paymentsFile()) : files::write(paymentsFile(), lines);
}

}  // namespace

bool openPayments::add(const Payment& payment) {
  // The server may send the same key again if nobody has paid with it. The newest payment comes first, so that find()
  // returns it and not the older one.
  payments().insert(payments().begin(), payment);
  if (savePayments()) return true;
  payments().erase(payments().begin());
  return false;
}

std::optional<Payment> openPayments::find(const std::string& key) {
  const auto payment = std::ranges::find(payments(), key, &Payment::key);
  return payment == payments().end() ? std::nullopt : std::optional(*payment);
}

void openPayments::remove(const std::string& key) {
  if (std::erase_if(payments(), [&](const Payment& payment) { return payment.key == key; })) savePayments();
}
