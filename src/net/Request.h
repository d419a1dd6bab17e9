#pragma once

#include <cstdint>
#include <map>
#include <mutex>
#include <string>

#include "engine/Value.h"
#include "src/net/JsonWriter.h"

/// The game server's scripts, in the order of their names in QJSsl.cpp.
enum class Procedure {
  user = 0,
  item = 1,
  clerk = 2,
  license = 3,
  clerkwork = 4,
  perk = 5,
  collection = 6,
  social = 7,
  poppoint = 8,
  quest = 9,
  push = 10,
  pirko = 11,
  magicbox = 12,
  event = 13,
  guest = 14,
  dev = 15,
};

/// Data that the game keeps with a request until the reply arrives.
struct RequestContext {
  int session = 0;  // a Session::number
  std::string mode;
  std::string echo = {};     // JSON, kept because some servers don't send the echo back
  std::string purpose = {};  // identifies a request from sendOnce(); otherwise empty
};

/// A request to the game server, built and sent in one expression:
///
///   Request("licenselearn").userId().number(license).number(kind).echo(license).send(Procedure::license);
///
/// The text at the beginning is the request's name, which the servers call its mode. The functions from userId() to
/// add() append to the list "data". If none of them is called, the request has no "data". The reply goes to the
/// handler that is registered for the mode (Replies in ZupCallBack.h). Use this class on the main thread only;
/// callbacks from Java get there with runOnMain().
class Request {
 public:
  explicit Request(const std::string& mode);

  /// Adds the player's user id.
  Request& userId();
  Request& number(int64_t number) { return add(number); }
  Request& text(const std::string& text) { return add(text); }
  Request& list(const JsonList& list) { return add(list); }
  template <class T>
  Request& add(const T& value) {
    data_.add(value);
    return *this;
  }

  /// Values that the server sends back unchanged (Reply::echo()). The second function uses what "data" has so far.
  template <class... T>
  Request& echo(const T&... values) {
    JsonList echoed;
    (echoed.add(values), ...);
    return field("rdata2", echoed);
  }
  Request& echoData() { return field("rdata2", data_); }

  /// Adds a member next to "data". Older requests need this.
  Request& field(const std::string& key, const Value& value);
  Request& field(const std::string& key, const JsonList& list);

  /// The request as JSON, without the session data that send() adds.
  std::string json() const;

  /// Adds the session data and sends the request. Touches are ignored until a reply arrives. Returns the key of the
  /// request. If its result stays unknown, you can send the same request again with this key as `oldKey`; the server
  /// then carries it out only once.
  std::string send(Procedure procedure, const std::string& oldKey = "");
  /// Like send(), but sends nothing if the same request is still waiting for its reply. Use it for purchases and
  /// rewards: the reply to any other request unlocks the buttons, so the player may tap again too early. Normally the
  /// whole request is compared. If a second request for the same thing could differ, for example because a price is
  /// falling, describe the thing in `purpose`. Don't use this function for settings that the player can switch back,
  /// because there the last tap counts.
  void sendOnce(Procedure procedure, const std::string& purpose = "");

 private:
  std::unique_lock<std::recursive_mutex> lock_;
  std::string mode_;
  std::map<std::string, std::string> members_;  // as JSON, without "data"
  std::string purpose_;
  JsonList data_;
};
