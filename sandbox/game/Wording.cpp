#include "sandbox/game/Wording.h"

#include <algorithm>
#include <map>
#include <sstream>
#include <string_view>

namespace {

/// The parts of a reply that every game server sends, so that the game can rely on them.
struct PromisedParts {
  /// The promised part of "data". If "data" is a list, this is the number of promised elements. If it is an object,
  /// these are the names of the promised members. "user:14" promises the first 14 elements of the list "user". An
  /// empty text promises all of "data".
  std::string_view data;
  /// The names of the promised members of "sdata". If this is empty, the reply has no "sdata".
  std::string_view sdata;
};

const PromisedParts& promisedPartsOf(const std::string& requestName) {
  static const std::map<std::string, PromisedParts> promises{
      {"init", {"sesskey user:14 tmap fmap fitem last_dttm friendreward gbnew buyflag orderexpand", "dttm"}},
      {"finit", {"user:13 tmap fmap fitem clerk clerkwork license gbnew", ""}},
      {"saveactivity", {"3", "gold cash level exp heart bmitem_qty"}},
      {"getuserprofile", {"14", ""}},
      {"rdate", {"1", ""}},
      {"getpushoption", {"4", ""}},

      {"extendmap", {"4", ""}},
      {"myshopdp", {"", "gold cash"}},
      {"myitem", {"", "gold cash"}},
      {"resetcabinet", {"3", ""}},
      {"bmorder", {"6", ""}},
      {"bmgather", {"4", ""}},
      {"rewardpoppoint", {"gold", ""}},

      {"workset", {"6", ""}},
      {"workcollect", {"2", ""}},
      {"workdoneinstant", {"3", ""}},
      {"tlicenselearn", {"3", ""}},
      {"trainingreceipt", {"3", ""}},
      {"trainingcomplete", {"3", ""}},
      {"expandorder", {"1", "cash"}},

      {"licenselearn", {"3", "gold cash"}},
      {"licenselevelup", {"6", "heart"}},
      {"licensematerialbuy", {"2", "gold cash"}},
      {"setrewardextra", {"1", ""}},

      {"qupdate", {"1", "gold cash level exp heart"}},
      {"qupdatem", {"", "gold cash level exp heart"}},
      {"dailycnt", {"2", ""}},
      {"rewarddailynew", {"6", ""}},

      {"getgoldkey", {"3", ""}},
      {"setgoldkey", {"3", ""}},
      {"addmagicbox", {"3", ""}},
      {"setcollectitem", {"2", "dttm"}},
      {"exchangecollectitem", {"2", ""}},
      {"buycashcollectitem", {"2", ""}},

      {"buygold", {"", "gold cash"}},
      {"crosscash", {"", "gold cash"}},
      {"checkitem", {"", "cash"}},
      {"checkitemf", {"", "cash"}},
      {"buygarbagefinditem", {"3", ""}},
      {"checkgarbagefinditem", {"1", ""}},
      {"checkspecialitem", {"1", ""}},
      {"chkfirstpayment", {"1", ""}},
      {"geteventreward", {"", "dttm"}},
      {"geteventrewardlist", {"", "dttm"}},
      {"checkpresentcash", {"", "dttm"}},
      {"checkgivecash", {"", "dttm"}},

      {"friends", {"friends pirko recommand", ""}},
      {"addfriend", {"5", ""}},
      {"setfriendreward", {"2", "cash"}},
      {"fvisit", {"8", ""}},
      {"fallclean", {"3", ""}},
      {"setcare", {"", "dttm"}},
      {"getguestbook", {"totalcnt list", ""}},
      {"getranking", {"total myrank", ""}},
  };
  static const PromisedParts allOfData{};  // and no "sdata"
  const auto found = promises.find(requestName);
  return found == promises.end() ? allOfData : found->second;
}

/// Returns the first elements of a list. `count` is their number as a text. If it is empty, the whole list is
/// returned.
Json::Value firstElements(const Json::Value& list, const std::string& count) {
  if (!list.isArray() || count.empty()) return list;
  Json::Value first = list;
  first.resize(std::min(list.size(), static_cast<Json::ArrayIndex>(std::stoul(count))));
  return first;
}

/// Returns the promised members of an object. `promised` is written as in PromisedParts::data.
Json::Value promisedMembers(const Json::Value& object, std::string_view promised) {
  Json::Value members(Json::objectValue);
  std::istringstream words{std::string(promised)};
  for (std::string word; words >> word;) {
    const size_t colon = std::min(word.find(':'), word.size());
    const std::string name = word.substr(0, colon), count = word.substr(std::min(colon + 1, word.size()));
    if (object.isMember(name)) members[name] = firstElements(object[name], count);
  }
  return members;
}

/// Returns a copy of the value, with numbers and empty lists in the form of this wording.
Json::Value convertTypes(const Json::Value& value, Wording wording) {
  const bool asTexts = wording == Wording::texts;
  if (value.isIntegral()) return asTexts ? Json::Value(value.asString()) : Json::Value(value.asDouble());
  if (value.isArray() && value.empty() && !asTexts) return {};
  Json::Value converted = value;
  if (value.isArray() || value.isObject())
    for (Json::Value& part : converted) part = convertTypes(part, wording);
  return converted;
}

}  // namespace

std::optional<Wording> parseWording(const std::string& name) {
  if (name == "plain") return Wording::plain;
  if (name == "texts") return Wording::texts;
  if (name == "doubles") return Wording::doubles;
  return {};
}

Json::Value applyWording(const std::string& requestName, const Json::Value& reply, Wording wording) {
  if (wording == Wording::plain) return reply;
  const PromisedParts& promise = promisedPartsOf(requestName);
  Json::Value worded = reply;
  if (const Json::Value& data = reply["data"]; !data.isNull() && !promise.data.empty())
    worded["data"] =
        data.isObject() ? promisedMembers(data, promise.data) : firstElements(data, std::string(promise.data));
  worded.removeMember("sdata");
  if (reply["sdata"].isObject() && !promise.sdata.empty())
    worded["sdata"] = promisedMembers(reply["sdata"], promise.sdata);
  // The other members are copies from the request, which the game needs unchanged.
  for (const char* member : {"retCode", "db", "data", "sdata"})
    if (worded.isMember(member)) worded[member] = convertTypes(worded[member], wording);
  return worded;
}
