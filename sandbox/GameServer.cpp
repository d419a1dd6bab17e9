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
#include "sandbox/game/Wire.h"

namespace {

constexpr int database = 1;

Modes allModes() {
  Modes all;
  for (const auto& theme :
       {accountModes, shopModes, licenceModes, clerkModes, workModes, questModes, friendModes, guestModes, careModes,
        partTimeModes, boxModes, collectionModes, paymentModes, saleModes, namedRequestModes})
    all.merge(theme());
  return all;
}

/// These requests are sent before a session begins. They name an account instead of a session.
bool isForAccounts(const std::string& mode) {
  static const std::set<std::string> modes{"init", "addaccount", "delaccount", "getguestid", "rejoingame"};
  return modes.contains(mode);
}

/// The request is plain JSON after "req=", without URL encoding.
Json::Value requestIn(const std::string& body) {
  constexpr std::string_view name = "req=";
  Json::Value request;
  if (body.starts_with(name)) std::istringstream(body.substr(name.size())) >> request;
  if (!request.isObject()) throw Refusal(Refusal::wrong, "no request");
  return request;
}

std::string textOf(const Json::Value& value) { return value.isString() ? value.asString() : ""; }

Json::Value withWrongTypes(const Json::Value& value) {
  if (value.isString()) return 7;
  if (!value.isArray() && !value.isObject()) return "?";
  Json::Value wrong(value.type());
  for (auto member = value.begin(); member != value.end(); ++member)
    (value.isArray() ? wrong[member.index()] : wrong[member.name()]) = withWrongTypes(*member);
  return wrong;
}

std::string damagedReply(Json::Value reply, GameServer::Fault::Kind how) {
  using Fault = GameServer::Fault;
  if (how == Fault::empty) return "";
  // The beginning of a list with four billion elements.
  if (how == Fault::malformed) return "\xdd\xff\xff\xff\xff";
  if (how == Fault::withoutData) reply.removeMember("data");
  if (how == Fault::wrongTypes)
    for (const char* part : {"data", "sdata"})
      if (reply.isMember(part)) reply[part] = withWrongTypes(reply[part]);
  std::string bytes = packed(reply);
  if (how == Fault::cut) bytes.resize(bytes.size() / 2);
  return bytes;
}

}  // namespace

GameServer::GameServer(std::filesystem::path tables, std::filesystem::path players)
    : modes_(allModes()),
      tables_(std::move(tables)),
      players_(std::move(players)),
      clock_([] { return std::time(nullptr); }) {}

void GameServer::addAnswers(httplib::Server& http, const std::string& path) {
  answerPosts(http, path + R"(/\w+\.php)", [this](const std::string& body) { return answer(body); });
  http.Get(path + R"(/clock/(\d+))", [this](const httplib::Request& request, httplib::Response&) {
    setClock([time = std::strtoll(request.matches[1].str().c_str(), nullptr, 10)] { return std::time_t{time}; });
  });
}

void GameServer::fail(const std::string& mode, Fault fault, int times) {
  const std::lock_guard lock(mutex_);
  troubles_[mode] = {fault, times};
}

void GameServer::endFaults() {
  const std::lock_guard lock(mutex_);
  troubles_.clear();
  faultsEnded_.notify_all();
}

std::vector<Json::Value> GameServer::asked(const std::string& mode) const {
  const std::lock_guard lock(mutex_);
  std::vector<Json::Value> requests;
  std::ranges::copy_if(asked_, std::back_inserter(requests),
                       [&](const Json::Value& one) { return one["mode"] == mode; });
  return requests;
}

std::vector<std::string> GameServer::askedModes() const {
  const std::lock_guard lock(mutex_);
  std::vector<std::string> modes;
  for (const Json::Value& request : asked_) modes.push_back(textOf(request["mode"]));
  return modes;
}

std::vector<std::string> GameServer::modes() const {
  std::vector<std::string> names;
  for (const auto& [name, mode] : modes_) names.push_back(name);
  std::ranges::sort(names);
  return names;
}

void GameServer::setClock(std::function<std::time_t()> clock) {
  const std::lock_guard lock(mutex_);
  clock_ = std::move(clock);
}

void GameServer::setFirstLevel(int level) {
  const std::lock_guard lock(mutex_);
  players_.firstLevel = level;
}

void GameServer::setWording(Wording wording) {
  const std::lock_guard lock(mutex_);
  wording_ = wording;
}

void GameServer::setPhotos(std::string address) {
  const std::lock_guard lock(mutex_);
  photos_ = std::move(address);
}

std::string GameServer::nickname(const std::string& account) const {
  const std::lock_guard lock(mutex_);
  return textOf(players_.ofAccount(account)["name"]);
}

Sent GameServer::answer(const std::string& body) {
  Json::Value request;
  try {
    request = requestIn(body);
  } catch (const std::exception& error) {
    std::cerr << "The game server cannot read a request: " << error.what() << '\n';
    Json::Value refusal;
    refusal["retCode"] = Refusal::wrong;
    return packed(refusal);
  }
  const std::string mode = textOf(request["mode"]);
  const std::optional<Fault> fault = noted(mode, request);
  const auto is = [&](auto... kinds) { return fault && (... || (fault->kind == kinds)); };
  if (is(Fault::late)) std::this_thread::sleep_for(std::chrono::milliseconds(fault->detail));
  if (is(Fault::held)) {
    std::unique_lock lock(mutex_);
    faultsEnded_.wait(lock, [&] { return !troubles_.contains(mode); });
  }

  if (is(Fault::forgotten, Fault::refusedWhenRepeated)) carryOut(mode, request);
  Json::Value reply;
  if (is(Fault::refused, Fault::refusedWhenRepeated)) reply["retCode"] = fault->detail;
  else reply = carryOut(mode, request);
  for (const char* echoed : {"rdata", "rdata2"})
    if (request.isMember(echoed)) reply[echoed] = request[echoed];
  const std::lock_guard lock(mutex_);
  reply = applyWording(mode, reply, wording_);
  const Json::Value last = std::exchange(lastReply_, reply);
  if (!fault) return packed(reply);
  if (is(Fault::lost, Fault::forgotten, Fault::refusedWhenRepeated)) return {packed(reply), std::nullopt};
  // The client recognises a wrong reply by its "rdata". If both have the same, it gets the right reply.
  const bool isOfAnother = is(Fault::previousReply) && last["rdata"] != reply["rdata"];
  return {packed(reply), damagedReply(isOfAnother ? last : reply, fault->kind)};
}

std::optional<GameServer::Fault> GameServer::noted(const std::string& mode, const Json::Value& request) {
  const std::lock_guard lock(mutex_);
  asked_.push_back(request);
  constexpr size_t remembered = 200;
  if (asked_.size() > remembered) asked_.pop_front();
  const auto trouble = troubles_.find(mode);
  if (trouble == troubles_.end() || trouble->second.times < 1) return {};
  --trouble->second.times;
  return trouble->second.fault;
}

Json::Value GameServer::carryOut(const std::string& mode, const Json::Value& request) {
  const std::lock_guard lock(mutex_);
  Json::Value reply;
  try {
    const Json::Value& data = request.isMember("data") ? request["data"] : request;
    Json::Value file;
    if (isForAccounts(mode)) {
      file = players_.ofAccount(text(data[0]));
    } else {
      file = players_.ofSession(textOf(request["sesskey"]));
      if (file.isNull() || number(request["db"]) != database)
        throw Refusal(Refusal::playsElsewhere, "the session is over");
    }
    Answer answer;
    if (const auto found = modes_.find(mode); found != modes_.end()) {
      Player player{file, tables_, clock_(), photos_, &players_};
      answer = found->second(player, data);
    } else {
      std::cerr << "The game server doesn't know \"" << mode << "\" and says yes\n";
    }
    if (file.isMember("name")) players_.keep(file);
    if (answer.more.isObject()) reply = answer.more;
    reply["retCode"] = 0;
    if (!answer.data.isNull()) reply["data"] = answer.data;
    if (!answer.sdata.isNull()) reply["sdata"] = answer.sdata;
  } catch (const std::exception& error) {
    const auto* refusal = dynamic_cast<const Refusal*>(&error);
    reply = {};
    reply["retCode"] = refusal ? refusal->code : Refusal::wrong;
    std::cerr << "The game server refuses " << mode << ": " << error.what() << '\n';
  }
  return reply;
}
