#pragma once

#include <cstdint>
#include <map>
#include <mutex>
#include <string>

#include "engine/Value.h"
#include "src/net/JsonWriter.h"

/// The game server's scripts, in the order of their names in QJSsl.cpp.
enum class ServerScript {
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
  int sessionNumber = 0;  // the Session::number when the request was sent
  std::string requestName;
  std::string echo = {};       // JSON, kept because some servers don't send the echo back
  std::string actionKey = {};  // see Request::sendOnce(); empty for requests sent with send()
};

/// A request to the game server, built and sent in one expression:
///
///   Request("licenselearn").addUserId().addNumber(license).addNumber(kind).addEcho(license).send(ServerScript::license);
///
/// "licenselearn" is the request's name. In JSON, its key is "mode". The functions from addUserId() to add() append
/// to the list "data". If none of them is called, the request has no "data". The reply goes to the handler that is
/// registered for this name (ReplyHandlers in ZupCallBack.h). Use this class on the main thread only.
class Request {
 public:
  explicit Request(const std::string& requestName);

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

  /// Adds a value with a name of its own, which isn't part of the list "data". Requests of an older kind need this.
  Request& addField(const std::string& key, const Value& value);
  Request& addField(const std::string& key, const JsonList& list);

  /// The request as JSON, without the session data that send() adds.
  std::string json() const;

  /// Adds the session data and sends the request to a script of the server. Touches are ignored until a reply
  /// arrives. Returns the key of the request. If no usable reply comes, you can send the same request again and pass
  /// this key as `oldKey`. The server then carries out the request only once.
  std::string send(ServerScript script, const std::string& oldKey = "");
  /// Like send(), but sends nothing if the same request is still waiting for its reply. Use it for purchases and
  /// rewards, because a second tap must not buy or collect the same thing again. Don't use it for settings that the
  /// player can switch on and off, because the last tap counts there.
  ///
  /// Two requests are the same if they have the same `actionKey`, such as "work done 5". Without a key, their whole
  /// JSON is compared. So pass a key if the JSON can change between two taps, for example because a price falls.
  void sendOnce(ServerScript script, const std::string& actionKey = "");

 private:
  std::unique_lock<std::recursive_mutex> lock_;  // see ZupSendData.h
  std::string requestName_;
  std::map<std::string, std::string> members_;  // all members except "data"; their values are JSON
  std::string actionKey_;
  JsonList data_;
};
