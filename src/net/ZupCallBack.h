#pragma once

#include <cstddef>
#include <string>
#include <utility>
#include <vector>

#include "engine/Value.h"
#include "src/net/Reply.h"

/// Without an answer to such a request nothing is lost: it changes nothing that the player has, it will be repeated,
/// or what follows tells all anew, as the way home from a friend's shop does.
enum Harmless { harmless };

/// The replies that a feature answers to. To define it, outside any function, is enough:
///
///   const Replies replies({{"licensemy", callBackLicenseList, harmless},
///                          {"workdoneinstant", callBackWorkDoneInstant, 3}, ...});
///
/// A handler is told yes or no. An answer that never came, or makes no sense, may have been a yes: then it is called
/// in doubt (Reply::isInDoubt), only so that its screen goes on, and the shop is checked, unless the row says
/// otherwise. A mode has one handler; where two share a mode, a small function chooses.
class Replies {
 public:
  using Handler = void (*)(const Reply& reply);
  using Ask = void (*)();

  enum Until { accepted, answered };

  struct Row {
    /// A yes that can be used has at least so many elements in its "data", and the last of these is a number. `look`
    /// asks how things stand when nobody knows, in place of checking the whole shop. What money and the like there is
    /// needs no asking: that is always done.
    Row(std::string mode, Handler handler, size_t needed = 0, Ask look = nullptr)
        : mode(std::move(mode)), handler(handler), needed(needed), look(look) {}
    Row(std::string mode, Handler handler, Ask look) : Row(std::move(mode), handler, 0, look) {}
    /// `again` asks for it once more until it is accepted, where play is crippled without it, or at least answered.
    Row(std::string mode, Handler handler, Harmless, Ask again = nullptr, Until until = accepted)
        : mode(std::move(mode)), handler(handler), isHarmless(true), again(again), until(until) {}

    std::string mode;
    Handler handler;
    size_t needed = 0;
    Ask look = nullptr;
    bool isHarmless = false;
    Ask again = nullptr;
    Until until = accepted;
  };

  /// For a `look`: nothing else can have changed.
  static void onlyTotals() {}

  explicit Replies(const std::vector<Row>& rows);

  static const std::vector<Row>& all();
};

/// Hands the game server's replies to their handlers, on the main thread.
namespace ZupCallBack {

/// Refused replies go to their handlers too: each checks ok() itself. Afterwards the game may be touched again.
/// `asked` is the request's mode, for a reply that doesn't say it. `isRepeated` is what had been asked before,
/// without an answer.
void processWithRecivedData(const Reply& reply, const std::string& asked = "", bool isRepeated = false);

/// What a reply lists. Where nothing came, or no list, the handler ends, and what is needed is asked for again.
Reply listIn(const Reply& reply);

/// The lists and whole numbers of a JSON list that a reply carries as text; anything else in it is left out. Empty
/// for a text that isn't one.
Value::List getArrayFromJsonString(const std::string& text);

}  // namespace ZupCallBack
