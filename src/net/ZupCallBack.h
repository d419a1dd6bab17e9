#pragma once

#include <cstddef>
#include <string>
#include <utility>
#include <vector>

#include "engine/Value.h"
#include "src/net/Reply.h"

/// Marks requests whose reply can get lost without harm: they change nothing that the player owns, they are repeated,
/// or a later reply contains the same data, for example when the player returns from a friend's shop.
enum HarmlessIfLost { harmlessIfLost };

/// Registers the handlers for a feature's replies. Define such an object outside any function:
///
///   const ReplyHandlers handlers({{"licensemy", callBackLicenseList, harmlessIfLost},
///                          {"workdoneinstant", callBackWorkDoneInstant, 3}, ...});
///
/// A handler is also called if the server has refused the request. If there was no usable reply, it is unknown
/// whether the server has carried out the request. Then the handler is called with a reply for which isInDoubt() is
/// true, only so that its screen can continue, and the game loads the player's shop again, unless the row says
/// otherwise. Each mode has one handler. If two features use the same mode, a small function chooses between them.
class ReplyHandlers {
 public:
  using Handler = void (*)(const Reply& reply);
  using RequestFunction = void (*)();

  /// Until when a request is repeated: until the server has accepted it, or until it has answered at all.
  enum RepeatUntil { accepted, answered };

  struct Row {
    /// `elementsNeeded`: after a success, "data" must have at least this many elements, the last of them a number.
    /// `requestChangedData` is called if the result is unknown. It requests what may have changed, instead of the
    /// whole shop. Money and other totals are requested in any case.
    Row(std::string mode, Handler handler, size_t elementsNeeded = 0, RequestFunction requestChangedData = nullptr)
        : mode(std::move(mode)),
          handler(handler),
          elementsNeeded(elementsNeeded),
          requestChangedData(requestChangedData) {}
    Row(std::string mode, Handler handler, RequestFunction requestChangedData)
        : Row(std::move(mode), handler, 0, requestChangedData) {}
    /// `requestAgain` repeats the request if the game needs its data. It is called until the server accepts the
    /// request, or, with `answered`, until it sends any usable reply.
    Row(std::string mode, Handler handler, HarmlessIfLost, RequestFunction requestAgain = nullptr,
        RepeatUntil repeatUntil = accepted)
        : mode(std::move(mode)),
          handler(handler),
          isHarmlessIfLost(true),
          requestAgain(requestAgain),
          repeatUntil(repeatUntil) {}

    std::string mode;
    Handler handler;
    size_t elementsNeeded = 0;
    RequestFunction requestChangedData = nullptr;
    bool isHarmlessIfLost = false;
    RequestFunction requestAgain = nullptr;
    RepeatUntil repeatUntil = accepted;
  };

  /// Use this as `requestChangedData` if the request can't have changed anything but money and other totals. It does
  /// nothing, because the totals are requested in any case.
  static void changesOnlyTotals() {}

  explicit ReplyHandlers(const std::vector<Row>& rows);

  /// The rows of all features.
  static const std::vector<Row>& all();
};

/// Hands the game server's replies to their handlers, on the main thread.
namespace ZupCallBack {

/// Calls the handler of a reply, also if the server has refused the request. Before that, touches are allowed again.
/// `requestMode` is the name of the request, for replies that don't contain it. `isRepeated` means that the request
/// was sent again, because the first attempt failed.
void processWithRecivedData(const Reply& reply, const std::string& requestMode = "", bool isRepeated = false);

/// Returns the list "data" of a reply. If there is none, this throws an exception, and the reply counts as unusable.
Reply dataListOf(const Reply& reply);

/// Reads a JSON list that a reply contains as text. Returns its lists and whole numbers, and leaves out everything
/// else. Empty if the text isn't a JSON list.
Value::List getArrayFromJsonString(const std::string& text);

}  // namespace ZupCallBack
