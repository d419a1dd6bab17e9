#pragma once

#include <cstddef>
#include <string>
#include <utility>
#include <vector>

#include "engine/Value.h"
#include "src/net/Reply.h"

/// Marks a request whose reply can get lost without harm: it changes nothing that the player owns, it is repeated, or
/// a later reply contains the same data. If the reply gets lost, the handler is called as after a refusal.
enum HarmlessIfLost { harmlessIfLost };

/// Registers the handlers for a feature's replies. Define such an object outside any function:
///
///   const ReplyHandlers handlers({{"licensemy", callBackLicenseList, harmlessIfLost},
///                                 {"workdoneinstant", callBackWorkDoneInstant, 3}, ...});
///
/// Each row begins with the name of a request and the function that handles its replies. This handler is also called
/// if the server has refused the request.
///
/// If there was no usable reply, it is unknown whether the server has carried out the request. Unless the row says
/// otherwise, the handler is then called with a reply for which isInDoubt() is true, so that its screen can continue.
/// After that, the game loads the player's shop again.
///
/// Each request name has only one handler. If two features send requests with the same name, the handler has to
/// choose between them.
class ReplyHandlers {
 public:
  using Handler = void (*)(const Reply& reply);
  using RequestFunction = void (*)();

  /// Until when a request is repeated: until the server accepts it, or until the server sends any usable reply.
  enum RepeatUntil { accepted, answered };

  struct Row {
    /// `elementsNeeded`: after a success, "data" must have at least this many elements, and the last one that is
    /// needed must be a number. Otherwise the reply counts as unusable. `requestChangedData` is called if it is
    /// unknown what the server did. It requests only the data that may have changed, instead of the whole shop. Money
    /// and other totals are requested in any case.
    Row(std::string requestName, Handler handler, size_t elementsNeeded = 0,
        RequestFunction requestChangedData = nullptr)
        : requestName(std::move(requestName)),
          handler(handler),
          elementsNeeded(elementsNeeded),
          requestChangedData(requestChangedData) {}
    Row(std::string requestName, Handler handler, RequestFunction requestChangedData)
        : Row(std::move(requestName), handler, 0, requestChangedData) {}
    /// Set `requestAgain` for data without which the game can't continue. This function sends the request again, and
    /// is called until the data has arrived, so a lost reply does no harm. `repeatUntil` says when that ends.
    Row(std::string requestName, Handler handler, HarmlessIfLost, RequestFunction requestAgain = nullptr,
        RepeatUntil repeatUntil = accepted)
        : requestName(std::move(requestName)),
          handler(handler),
          isHarmlessIfLost(true),
          requestAgain(requestAgain),
          repeatUntil(repeatUntil) {}

    std::string requestName;
    Handler handler;
    size_t elementsNeeded = 0;
    RequestFunction requestChangedData = nullptr;
    bool isHarmlessIfLost = false;
    RequestFunction requestAgain = nullptr;
    RepeatUntil repeatUntil = accepted;
  };

  /// Use this as `requestChangedData` if the request can only have changed money and other totals. It does nothing,
  /// because the totals are requested in any case.
  static void changesOnlyTotals() {}

  explicit ReplyHandlers(const std::vector<Row>& rows);

  /// The rows of all features.
  static const std::vector<Row>& all();
};

/// Hands the game server's replies to their handlers, on the main thread.
namespace ZupCallBack {

/// Allows touches again, and then calls the handler of the reply. `sentName` is the name of the request. It is only
/// used if the reply doesn't contain the name itself. `isRepeated` is true if the request was sent more than once,
/// because the first attempt failed.
void processWithRecivedData(const Reply& reply, const std::string& sentName = "", bool isRepeated = false);

/// Returns the list "data" of a reply. If there is none, this throws an exception, and the reply counts as unusable.
Reply dataListOf(const Reply& reply);

/// Some replies contain a list as JSON text. Returns its lists, and everything that can be read as a whole number.
/// The result is empty if the text isn't a JSON list.
Value::List getArrayFromJsonString(const std::string& text);

}  // namespace ZupCallBack
