#include "sandbox/game/Promised.h"

#include <algorithm>
#include <map>
#include <sstream>
#include <string_view>

namespace {

struct Promise {
  /// A letter for each element of a list: "t" where a number comes as text, "n" where it comes as it is. For an
  /// object its members, with such letters where one of them is a list or has texts for numbers. Empty when all is
  /// promised.
  std::string_view data;
  /// The members of "sdata"; without any, it isn't there.
  std::string_view totals;
};

const Promise& promiseOf(const std::string& mode) {
  static const std::map<std::string, Promise> promises{
      {"init",
       {"sesskey user:tttttttttttttt tmap fmap fitem last_dttm friendreward gbnew buyflag orderexpand", "dttm"}},
      {"finit", {"user:ttttttttttttt tmap fmap fitem clerk clerkwork license gbnew", ""}},
      {"saveactivity", {"nnn", "gold cash level exp heart bmitem_qty"}},
      {"getuserprofile", {"ntnnnnnnnnnnnn", ""}},
      {"rdate", {"n", ""}},
      {"getpushoption", {"nnnn", ""}},

      {"extendmap", {"nnnt", ""}},
      {"myshopdp", {"", "gold cash"}},
      {"myitem", {"", "gold cash"}},
      {"resetcabinet", {"ntt", ""}},
      {"bmorder", {"nnnnnn", ""}},
      {"bmgather", {"nnnn", ""}},
      {"rewardpoppoint", {"gold:t", ""}},

      {"workset", {"nnnnnn", ""}},
      {"workcollect", {"nn", ""}},
      {"workdoneinstant", {"nnn", ""}},
      {"tlicenselearn", {"nnn", ""}},
      {"trainingreceipt", {"nnn", ""}},
      {"trainingcomplete", {"nnn", ""}},
      {"expandorder", {"n", "cash"}},

      {"licenselearn", {"nnn", "gold cash"}},
      {"licenselevelup", {"nnnnnn", "heart"}},
      {"licensematerialbuy", {"nn", "gold cash"}},
      {"setrewardextra", {"t", ""}},

      {"qupdate", {"n", "gold cash level exp heart"}},
      {"qupdatem", {"", "gold cash level exp heart"}},
      {"dailycnt", {"tn", ""}},
      {"rewarddailynew", {"tttttt", ""}},

      {"getgoldkey", {"ttt", ""}},
      {"setgoldkey", {"ttt", ""}},
      {"addmagicbox", {"ttt", ""}},
      {"setcollectitem", {"nn", "dttm"}},
      {"exchangecollectitem", {"nn", ""}},
      {"buycashcollectitem", {"nn", ""}},

      {"buygold", {"", "gold cash"}},
      {"crosscash", {"", "gold cash"}},
      {"checkitem", {"", "cash"}},
      {"checkitemf", {"", "cash"}},
      {"buygarbagefinditem", {"nnn", ""}},
      {"checkgarbagefinditem", {"n", ""}},
      {"checkspecialitem", {"n", ""}},
      {"chkfirstpayment", {"n", ""}},
      {"geteventreward", {"", "dttm"}},
      {"geteventrewardlist", {"", "dttm"}},
      {"checkpresentcash", {"", "dttm"}},
      {"checkgivecash", {"", "dttm"}},

      {"friends", {"friends pirko recommand", ""}},
      {"addfriend", {"ttttt", ""}},
      {"setfriendreward", {"nn", "cash"}},
      {"fvisit", {"nnnnnnnn", ""}},
      {"fallclean", {"nnn", ""}},
      {"setcare", {"", "dttm"}},
      {"getguestbook", {"totalcnt list", ""}},
      {"getranking", {"total myrank", ""}},
  };
  static const Promise everythingButTotals{};
  const auto found = promises.find(mode);
  return found == promises.end() ? everythingButTotals : found->second;
}

Json::Value asText(const Json::Value& value) { return value.isIntegral() ? Json::Value(value.asString()) : value; }

Json::Value worded(const Json::Value& value, std::string_view letters) {
  const auto word = [](const Json::Value& one, char letter) { return letter == 't' ? asText(one) : one; };
  if (letters.empty()) return value;
  if (!value.isArray()) return word(value, letters.front());
  Json::Value list(Json::arrayValue);
  const auto count = std::min(value.size(), static_cast<Json::ArrayIndex>(letters.size()));
  for (Json::ArrayIndex i = 0; i < count; ++i) list.append(word(value[i], letters[i]));
  return list;
}

/// `change(value, letters)` is what becomes of a member.
template <class Change>
Json::Value membersOf(const Json::Value& object, std::string_view promised, Change change) {
  Json::Value members(Json::objectValue);
  std::istringstream words{std::string(promised)};
  for (std::string word; words >> word;) {
    const size_t colon = std::min(word.find(':'), word.size());
    const std::string name = word.substr(0, colon), letters = word.substr(std::min(colon + 1, word.size()));
    if (object.isMember(name)) members[name] = change(object[name], letters);
  }
  return members;
}

}  // namespace

std::optional<Wording> wordingCalled(const std::string& name) {
  if (name == "plain") return Wording::plain;
  if (name == "texts") return Wording::texts;
  if (name == "doubles") return Wording::doubles;
  return {};
}

Json::Value asPromised(const std::string& mode, const Json::Value& reply, Wording wording) {
  if (wording == Wording::plain) return reply;
  const Promise& promise = promiseOf(mode);
  Json::Value said = reply;
  for (const char* number : {"retCode", "db"})
    if (said.isMember(number)) said[number] = asText(said[number]);
  if (const Json::Value& data = reply["data"]; data.isObject() && !promise.data.empty())
    said["data"] = membersOf(data, promise.data, worded);
  else if (!data.isNull()) said["data"] = worded(data, promise.data);
  said.removeMember("sdata");
  const auto total = [&](const Json::Value& value, std::string_view) {
    return wording == Wording::doubles && value.isIntegral() ? Json::Value(value.asDouble()) : asText(value);
  };
  if (reply["sdata"].isObject() && !promise.totals.empty())
    said["sdata"] = membersOf(reply["sdata"], promise.totals, total);
  return said;
}
