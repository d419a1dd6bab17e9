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
  int sessionNumber = 0;  // a Session::number
  std::string mode;
  std::string echo = {};          // JSON, kept because some servers don't send the echo back
  std::string duplicateKey = {};  // see sendOnce(); empty for requests sent with send()
};

/// A request to the game server, built and sent in one expression:
///
///   Request("licenselearn").addUserId().addNumber(license).addNumber(kind).addEcho(license).send(Procedure::license);
///
/// The text at the beginning is the request's name, which the servers call its mode. The functions from addUserId()
/// to add() append to the list "data". If none of them is called, the request has no "data". The reply goes to the
/// handler that is registered for the mode (Replies in ZupCallBack.h). Use this class on the main thread only;
/// callbacks from Java get there with runOnMain().
class Request {
 public:
  explicit Request(const std::string& mode);

  /// Adds the player's user id.
  Request& addUserId();
  Request& addNumber(int64_t number) { return add(number); }
  Request& addText(const std::string& text) { return add(text); }
  Request& addList(const JsonList& list) { return add(list); }
  template <class T>
  Request& add(const T& value) {
    data_.add(value);
    return *this;
  }

  /// Asks the server to send these values back unchanged, so that the handler of the reply can read them
  /// (Reply::echo()).
  template <class... T>
  Request& addEcho(const T&... values) {
    JsonList echoed;
    (echoed.add(values), ...);
    return addField("rdata2", echoed);
  }
  /// Like addEcho(), with all values that "data" has so far.
  Request& addDataAsEcho() { return addField("rdata2", data_); }

  /// Adds a named value beside the list "data". Older requests need this.
  Request& addField(const std::string& key, const Value& value);
  Request& addField(const std::string& key, const JsonList& list);

  /// The request as JSON, without the session data that send() adds.
  std::string json() const;

  /// Adds the session data and sends the request. Touches are ignored until a reply arrives. Returns the key of the
  /// request. If its result stays unknown, you can send the same request again with this key as `oldKey`; the server
  /// then carries it out only once.
  std::string send(Procedure procedure, const std::string& oldKey = "");
  /// Like send(), but sends nothing if the same request is still waiting for its reply. Use it for purchases and
  /// rewards. Otherwise a second tap could send them twice, because the reply to any other request already ends the
  /// time in which touches are ignored. Don't use it for settings that the player can switch back, because there the
  /// last tap counts.
  ///
  /// Two requests are the same if they have the same `duplicateKey`. Without one, their whole JSON is compared. Pass
  /// a key, such as "work done 5", if a second request for the same thing can differ, for example because a price
  /// falls.
  void sendOnce(Procedure procedure, const std::string& duplicateKey = "");

 private:
  std::unique_lock<std::recursive_mutex> lock_;
  std::string mode_;
  std::map<std::string, std::string> members_;  // as JSON, without "data"
  std::string duplicateKey_;
  JsonList data_;
};
