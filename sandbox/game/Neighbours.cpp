#include "sandbox/game/Neighbours.h"

#include <algorithm>
#include <utility>

#include "sandbox/game/Clerks.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Room.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/Wire.h"
#include "src/app/FurnitureKind.h"

namespace {

constexpr Neighbour all[] = {
    {101, 101, "캐서린", 50, 28, 0, 18, "언제든지 놀러 오세요!", Neighbour::start},
    {2001, 2001, "민지헤어", 5, 22, 0, 8, "예쁜 머리는 저에게 맡기세요.", Neighbour::start},
    {2002, 2002, "바버준", 9, 31, 1, 9, "남자 머리 전문입니다.", Neighbour::start, 5},
    {2003, 2003, "살롱드소라", 16, 26, 0, 10, "서로 자주 들러요!", Neighbour::start},
    {2004, 2004, "해피네일", 4, 19, 0, 7, "친구가 되어 주세요.", Neighbour::asks},
    {2005, 2005, "뷰티하우스", 12, 35, 0, 9, "새 친구를 찾고 있어요.", Neighbour::isRecommended},
    {2007, 2007, "네일요정하나", 8, 21, 0, 8, "손끝까지 반짝반짝!", Neighbour::isUnknown},
    {2008, 2008, "헤어공방도윤", 14, 29, 1, 10, "커트는 예술이죠.", Neighbour::isUnknown},
    {2006, 2006, "가위손태오", 7, 24, 1, 8, "싹둑싹둑.", Neighbour::isRecommended},
};

template <class T>
const Neighbour* found(T Neighbour::*number, T wanted) {
  const auto* neighbour = std::ranges::find(all, wanted, number);
  return neighbour == std::end(all) ? nullptr : neighbour;
}

Json::Value clerksOf(const Neighbour& neighbour, const Tables& tables) {
  int id = neighbour.user * 100;
  Json::Value clerks =
      list(clerk::owner(neighbour.name, neighbour.sex, clerk::anyClothes(tables, neighbour.sex), id));
  for (const Json::Value& someone : clerk::staffOf(tables, neighbour.level, [&] { return ++id; }))
    clerks.append(someone);
  return clerks;
}

Json::Value licencesOf(const Neighbour& neighbour, const Tables& tables) {
  Json::Value licences = list();
  for (const TableRow& licence : tables.rows("license"))
    if (licence.number("IcType") == 0 && licence.number("Level") <= neighbour.level)
      licences.append(list(licence.number("LicenseNum"), 1));
  return licences;
}

}  // namespace

std::span<const Neighbour> neighbours() { return all; }
const Neighbour* neighbourOfMember(int64_t member) { return found(&Neighbour::member, member); }
const Neighbour* neighbourOfUser(int user) { return found(&Neighbour::user, user); }

bool isRevived(const Neighbour& neighbour, const Player& player) {
  return std::as_const(player.file)["revived"][std::to_string(neighbour.member)] == day(player.now);
}

std::string photoOf(int64_t member, const Player& asker) {
  constexpr int64_t lastBuiltIn = 1000;
  return member > lastBuiltIn ? asker.photos + "/" + std::to_string(member) + ".png" : "";
}

Json::Value shopOf(const Neighbour& neighbour, const Player& visitor) {
  Json::Value shop =
      furnished({neighbour.shopSize, neighbour.level, neighbour.sex == 1}, visitor.tables, visitor.now);
  // Every day his cabinet's delivery has gone back, so that a visitor can be of help.
  const bool isHelped = isRevived(neighbour, visitor);
  for (Json::Value& piece : shop["fitem"])
    if (piece["kind"].asInt() == furniture::cabinet) {
      piece["state"] = isHelped ? delivered : sentBack;
      piece["end"] = piece["end"].asInt64() - 24 * 60 * 60;
    }
  Json::Value shown = shownShop(shop, visitor.now);
  shown["user"] = list(neighbour.user, 0, 0, neighbour.level, 0, neighbour.shopSize, 0, 0, 0, "0", 0, 0, 0, 0);
  shown["clerk"] = clerksOf(neighbour, visitor.tables);
  shown["clerkwork"] = list();
  shown["license"] = licencesOf(neighbour, visitor.tables);
  shown["revivestatus"] = isHelped ? "1" : "0";
  shown["gbnew"] = 0;
  return shown;
}
