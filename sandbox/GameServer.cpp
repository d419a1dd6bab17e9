#include "sandbox/GameServer.h"

#include <httplib.h>

#include <algorithm>
#include <chrono>
#include <iostream>
#include <set>
#include <sstream>
#include <thread>
#include <utility>

#include "sandbox/game/Player.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/jsonValues.h"

namespace {

RequestHandlers allRequestHandlers() {
  RequestHandlers all;
  for (const auto& handlersOfTheme :
       {accountHandlers, shopHandlers, licenceHandlers, clerkHandlers, workHandlers, questHandlers, friendHandlers,
        visitorHandlers, careHandlers, partTimeHandlers, boxHandlers, collectionHandlers, paymentHandlers,
        saleHandlers, handlersWithNamedValues})
    all.merge(handlersOfTheme());
  return all;
}

/// Whether this request is sent before a session begins. Such requests contain an account instead of a session key.
bool isSentBeforeSession(const std::string& requestName) {
  static const std::set<std::string> requestNames{"init", "addaccount", "delaccount", "getguestid", "rejoingame"};
  return requestNames.contains(requestName);
}

/// Reads a request. It is plain JSON after "req=", without URL encoding.
Json::Value parseRequest(const std::string& body) {
  constexpr std::string_view prefix = "req=";
  Json::Value request;
  if (body.starts_with(prefix)) std::istringstream(body.substr(prefix.size())) >> request;
  if (!request.isObject()) throw Refusal(Refusal::invalid, "the request isn't a JSON object after req=");
  return request;
}

std::string textOrEmpty(const Json::Value& value) { return value.isString() ? value.asString() : ""; }

/// Returns a copy in which each text is replaced by a number, and each number by a text.
Json::Value withWrongTypes(const Json::Value& value) {
  if (value.isString()) return 7;
  if (!value.isArray() && !value.isObject()) return "?";
  Json::Value wrong(value.type());
  for (auto member = value.begin(); member != value.end(); ++member)
    (value.isArray() ? wrong[member.index()] : wrong[member.name()]) = withWrongTypes(*member);
  return wrong;
}

/// Returns the reply in MessagePack, with the damage that this kind of fault does to it. Some kinds do none: for
/// example, a delayed reply stays as it is.
std::string replyWithFault(Json::Value reply, GameServer::Fault::Kind kind) {
  using Fault = GameServer::Fault;
  if (kind == Fault::empty) return "";
  // The beginning of a list with four billion elements.
  if (kind == Fault::malformed) return "\xdd\xff\xff\xff\xff";
  if (kind == Fault::withoutData) reply.removeMember("data");
  if (kind == Fault::wrongTypes)
    for (const char* part : {"data", "sdata"})
      if (reply.isMember(part)) reply[part] = withWrongTypes(reply[part]);
  std::string bytes = toMessagePack(reply);
  if (kind == Fault::truncated) bytes.resize(bytes.size() / 2);
  return bytes;
}

}  // namespace

GameServer::GameServer(std::filesystem::path tables, std::filesystem::path players)
    : requestHandlers_(allRequestHandlers()),
      tables_(std::move(tables)),
      players_(std::move(players)),
      clock_([] { return std::time(nullptr); }) {}

void GameServer::addHandlers(httplib::Server& http, const std::string& path) {
  addPostHandler(http, path + R"(/\w+\.php)", [this](const std::string& body) { return handleRequest(body); });
  http.Get(path + R"(/clock/(\d+))", [this](const httplib::Request& request, httplib::Response&) {
    // The number in the address is the new time, in seconds since 1970.
    setClock([time = std::strtoll(request.matches[1].str().c_str(), nullptr, 10)] { return std::time_t{time}; });
  });
}

void GameServer::setFault(const std::string& requestName, Fault fault, int times) {
  const std::lock_guard lock(mutex_);
  activeFaults_[requestName] = {fault, times};
}

void GameServer::endFaults() {
  const std::lock_guard lock(mutex_);
  activeFaults_.clear();
  faultsEnded_.notify_all();
}

std::vector<Json::Value> GameServer::recentRequests(const std::string& requestName) const {
  const std::lock_guard lock(mutex_);
  std::vector<Json::Value> requests;
  std::ranges::copy_if(recentRequests_, std::back_inserter(requests),
                       [&](const Json::Value& request) { return request["mode"] == requestName; });
  return requests;
}

std::vector<std::string> GameServer::recentRequestNames() const {
  const std::lock_guard lock(mutex_);
  std::vector<std::string> names;
  for (const Json::Value& request : recentRequests_) names.push_back(textOrEmpty(request["mode"]));
  return names;
}

std::vector<std::string> GameServer::requestNames() const {
  std::vector<std::string> names;
  for (const auto& [name, handler] : requestHandlers_) names.push_back(name);
  std::ranges::sort(names);
  return names;
}

void GameServer::setClock(std::function<std::time_t()> clock) {
  const std::lock_guard lock(mutex_);
  clock_ = std::move(clock);
}

void GameServer::setStartLevel(int level) {
  const std::lock_guard lock(mutex_);
  players_.startLevel = level;
}

void GameServer::setWording(Wording wording) {
  const std::lock_guard lock(mutex_);
  wording_ = wording;
}

void GameServer::setPhotoAddress(std::string address) {
  const std::lock_guard lock(mutex_);
  photoAddress_ = std::move(address);
}

std::string GameServer::nickname(const std::string& account) const {
  const std::lock_guard lock(mutex_);
  return textOrEmpty(players_.fileOfAccount(account)["name"]);
}

ServerReply GameServer::handleRequest(const std::string& body) {
  Json::Value request;
  try {
    request = parseRequest(body);
  } catch (const std::exception& error) {
    std::cerr << "The game server cannot read a request: " << error.what() << '\n';
    Json::Value refusal;
    refusal["retCode"] = Refusal::invalid;
    return toMessagePack(refusal);
  }
  const std::string requestName = textOrEmpty(request["mode"]);
  const std::optional<Fault> fault = recordRequest(requestName, request);
  const auto isFault = [&](auto... kinds) { return fault && (... || (fault->kind == kinds)); };
  if (isFault(Fault::delayed)) std::this_thread::sleep_for(std::chrono::milliseconds(fault->codeOrMilliseconds));
  if (isFault(Fault::heldBack)) {
    std::unique_lock lock(mutex_);
    faultsEnded_.wait(lock, [&] { return !activeFaults_.contains(requestName); });
  }

  // With these two faults, the request is carried out here, but the reply to it is lost. The client then repeats the
  // request and gets the reply that is made below. Either the request is carried out a second time, or it is refused.
  if (isFault(Fault::carriedOutTwice, Fault::refusedWhenRepeated)) carryOut(requestName, request);
  Json::Value reply;
  if (isFault(Fault::refused, Fault::refusedWhenRepeated)) reply["retCode"] = fault->codeOrMilliseconds;
  else reply = carryOut(requestName, request);
  // The game finds the handler of the reply by "rdata". "rdata2" contains values for the handler.
  for (const char* member : {"rdata", "rdata2"})
    if (request.isMember(member)) reply[member] = request[member];
  const std::lock_guard lock(mutex_);
  reply = applyWording(requestName, reply, wording_);
  const Json::Value previous = std::exchange(lastReply_, reply);
  if (!fault) return toMessagePack(reply);
  if (isFault(Fault::lost, Fault::carriedOutTwice, Fault::refusedWhenRepeated))
    return {toMessagePack(reply), std::nullopt};
  // The client only notices that a reply belongs to another request if the "rdata" differs. Otherwise it gets the
  // right reply.
  const bool sendsPrevious = isFault(Fault::previousReply) && previous["rdata"] != reply["rdata"];
  return {toMessagePack(reply), replyWithFault(sendsPrevious ? previous : reply, fault->kind)};
}

std::optional<GameServer::Fault> GameServer::recordRequest(const std::string& requestName,
                                                           const Json::Value& request) {
  const std::lock_guard lock(mutex_);
  recentRequests_.push_back(request);
  constexpr size_t maxRequests = 200;
  if (recentRequests_.size() > maxRequests) recentRequests_.pop_front();
  const auto found = activeFaults_.find(requestName);
  if (found == activeFaults_.end() || found->second.timesLeft < 1) return {};
  --found->second.timesLeft;
  return found->second.fault;
}

Json::Value GameServer::carryOut(const std::string& requestName, const Json::Value& request) {
  const std::lock_guard lock(mutex_);
  Json::Value reply;
  try {
    const Json::Value& data = request.isMember("data") ? request["data"] : request;
    Json::Value playerFile;
    if (isSentBeforeSession(requestName)) {
      const Json::Value& account = data[0];
      playerFile = players_.fileOfAccount(toText(account));
    } else {
      playerFile = players_.fileOfSession(textOrEmpty(request["sesskey"]));
      if (playerFile.isNull() || toNumber(request["db"]) != databaseNumber)
        throw Refusal(Refusal::playsElsewhere, "the session is over");
    }
    ReplyContent content;
    if (const auto handler = requestHandlers_.find(requestName); handler != requestHandlers_.end()) {
      Player player{playerFile, tables_, clock_(), photoAddress_, &players_};
      content = handler->second(player, data);
    } else {
      std::cerr << "The game server doesn't know the request \"" << requestName
                << "\" and accepts it without an effect\n";
    }
    // The file contains the player's name as soon as the player has a shop. Without a shop, there is nothing to keep.
    if (playerFile.isMember("name")) players_.save(playerFile);
    if (content.extraMembers.isObject()) reply = content.extraMembers;
    reply["retCode"] = 0;
    if (!content.data.isNull()) reply["data"] = content.data;
    if (!content.sdata.isNull()) reply["sdata"] = content.sdata;
  } catch (const std::exception& error) {
    const auto* refusal = dynamic_cast<const Refusal*>(&error);
    reply = {};
    reply["retCode"] = refusal ? refusal->code : Refusal::invalid;
    std::cerr << "The game server refuses " << requestName << ": " << error.what() << '\n';
  }
  return reply;
}
