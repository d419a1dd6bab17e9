#pragma once

#include <cstdint>
#include <map>
#include <mutex>
#include <string>

#include "engine/Value.h"
#include "src/net/Json.h"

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

/// Travels with a request and comes back with its reply.
struct Sender {
  int session = 0;  // a Session::number
  std::string mode;
  std::string echo = {};  // as JSON, for a reply that can't send it back
  std::string wish = {};  // what the player is to get once (Request::sendOnce)
};

/// One request to the game server, written in one go:
///
///   Request("licenselearn").id().num(license).num(kind).echo(license).send(Procedure::license);
///
/// id() to add() fill the list "data" in the order of the calls; without any of them there is none. The reply goes to
/// whoever registered the mode (Replies in ZupCallBack.h). Main thread: Java's callbacks get there with runOnMain.
class Request {
 public:
  explicit Request(const std::string& mode);

  /// The player's own user id.
  Request& id();
  Request& num(int64_t number) { return add(number); }
  Request& text(const std::string& text) { return add(text); }
  Request& list(const JsonList& list) { return add(list); }
  template <class T>
  Request& add(const T& value) {
    data_.add(value);
    return *this;
  }

  /// What the server sends back untouched, as the reply's echo(): these values, or what
  /// "data" holds by now.
  template <class... T>
  Request& echo(const T&... values) {
    JsonList echoed;
    (echoed.add(values), ...);
    return field("rdata2", echoed);
  }
  Request& echoData() { return field("rdata2", data_); }

  /// A member beside "data", as the older requests have them.
  Request& field(const std::string& key, const Value& value);
  Request& field(const std::string& key, const JsonList& list);

  /// As it goes to the server.
  std::string json() const;

  /// Adds the session and hands the request to the transport. Touches rest until the reply has come. Returns the key
  /// under which it is sent: where nobody hears what became of it, the same can be sent under it again, and is done
  /// only once.
  std::string send(Procedure procedure, const std::string& oldKey = "");
  /// For what the player wishes and is to get and to pay once. Any reply sets the buttons free, and this may still
  /// wait behind something else: whoever taps again then, as nothing seems to happen, asks for nothing more. Where
  /// the second request would differ, as by a price that falls, `wish` names what both are for. What he sets to and
  /// fro is not for this: the last tap counts.
  void sendOnce(Procedure procedure, const std::string& wish = "");

 private:
  std::unique_lock<std::recursive_mutex> lock_;
  std::string mode_;
  std::map<std::string, std::string> members_;  // as JSON, without "data"
  std::string wish_;
  JsonList data_;
};
