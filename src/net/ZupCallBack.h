#pragma once

#include <cstddef>
#include <string>
#include <utility>
#include <vector>

#include "engine/Value.h"
#include "src/net/Reply.h"

/// Marks requests whose reply can get lost without harm: they change nothing that the player owns, they are repeated,
/// or a later reply contains the same data, for example when the player returns from a friend's shop.
enum Harmless { harmless };

/// Registers the handlers for a feature's replies. Define such an object outside any function:
///
///   const Replies replies({{"licensemy", callBackLicenseList, harmless},
///                          {"workdoneinstant", callBackWorkDoneInstant, 3}, ...});
///
/// A handler is also called if the server has refused the request. If there was no usable reply, the server may have
/// carried out the request all the same. Then the handler is called with a reply for which isInDoubt() is true, only
/// so that its screen can continue, and the game loads the player's shop again, unless the row says otherwise. Each
/// mode has one handler. If two features use the same mode, a small function chooses between them.
class Replies {
 public:
  using Handler = void (*)(const Reply& reply);
  using RequestFunction = void (*)();

  enum RepeatUntil { accepted, answered };

  struct Row {
    /// `elementsNeeded`: after a success, "data" must have at least this many elements, the last of them a number.
    /// `requestChanges` is called if the result is unknown. It requests what may have changed, instead of the whole
    /// shop. Money and other totals are requested in any case.
    Row(std::string mode, Handler handler, size_t elementsNeeded = 0, RequestFunction requestChanges = nullptr)
        : mode(std::move(mode)), handler(handler), elementsNeeded(elementsNeeded), requestChanges(requestChanges) {}
    Row(std::string mode, Handler handler, RequestFunction requestChanges)
        : Row(std::move(mode), handler, 0, requestChanges) {}
    /// `requestAgain` repeats the request if the game needs its data. It is called until the server accepts the
    /// request, or, with `answered`, until it sends any usable reply.
    Row(std::string mode, Handler handler, Harmless, RequestFunction requestAgain = nullptr,
        RepeatUntil repeatUntil = accepted)
        : mode(std::move(mode)),
          handler(handler),
          isHarmless(true),
          requestAgain(requestAgain),
          repeatUntil(repeatUntil) {}

    std::string mode;
    Handler handler;
    size_t elementsNeeded = 0;
    RequestFunction requestChanges = nullptr;
    bool isHarmless = false;
    RequestFunction requestAgain = nullptr;
    RepeatUntil repeatUntil = accepted;
  };

  /// Use this as `requestChanges` if the request can't have changed anything but money and other totals.
  static void onlyTotals() {}

  explicit Replies(const std::vector<Row>& rows);

  static const std::vector<Row>& all();
};

/// Hands the game server's replies to their handlers, on the main thread.
namespace ZupCallBack {

/// Calls the handler of a reply, also if the server has refused the request. Before that, touches are allowed again.
/// `requestMode` is the name of the request, for replies that don't contain it. `isRepeated` means that the request
/// was sent again, because the first attempt failed.
void processWithRecivedData(const Reply& reply, const std::string& requestMode = "", bool isRepeated = false);

/// Returns the list "data" of a reply. If there is none, this throws, and the reply counts as unusable.
Reply dataListOf(const Reply& reply);

/// Reads a JSON list that a reply contains as text. Returns its lists and whole numbers, and leaves out everything
/// else. Empty if the text isn't a JSON list.
Value::List getArrayFromJsonString(const std::string& text);

}  // namespace ZupCallBack
