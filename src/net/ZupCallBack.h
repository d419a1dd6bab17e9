#pragma once

#include <string>
#include <vector>

#include "engine/Value.h"
#include "src/net/Reply.h"

/// The replies that a feature answers to. To define it, outside any function, is enough:
///
///   const Replies licenses({{"licensemy", ZupCallBackLicense::callBackLicenseList}, ...});
///
/// A mode has one handler; where two share a mode, a small function chooses.
class Replies {
 public:
  struct Row {
    std::string mode;
    void (*handler)(const Reply& reply);
    /// Asks for it. Named where play is crippled without an answer: after a refusal it is asked for again.
    void (*ask)() = nullptr;
  };

  explicit Replies(const std::vector<Row>& rows);

  static const std::vector<Row>& all();
};

/// Hands the game server's replies to their handlers, on the main thread.
namespace ZupCallBack {

/// Refused replies go to their handlers too: each checks ok() itself. Afterwards the game may be touched again.
/// `asked` is the request's mode, for a reply that doesn't say it.
void processWithRecivedData(const Reply& reply, const std::string& asked = "");

/// The lists and whole numbers of a JSON list that a reply carries as text; anything else in it is left out. Empty
/// for a text that isn't one.
Value::List getArrayFromJsonString(const std::string& text);

}  // namespace ZupCallBack
