#include "sandbox/game/Neighbours.h"

#include <algorithm>
#include <utility>

#include "content/dolls/Body.h"
#include "content/dolls/Friends.h"
#include "sandbox/game/Clerks.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/ShopProperties.h"
#include "sandbox/game/Tables.h"
#include "sandbox/game/jsonValues.h"
#include "src/app/FurnitureKind.h"
#include "src/app/isBuiltInFriend.h"

namespace {

// Each row has the members of Neighbour in their order: member number, user id, name, level, age, sex (0 women, 1
// men), greeting and first contact. Some rows also have the days since the neighbour last played, and whether the
// friendship comes from another game.
constexpr Neighbour allNeighbours[] = {
    {101, 101, "캐서린", 50, 28, 0, "언제든지 놀러 오세요!", Neighbour::friendFromStart},
    {2001, 2001, "민지헤어", 5, 22, 0, "예쁜 머리는 저에게 맡기세요.", Neighbour::friendFromStart},
    {2002, 2002, "바버준", 9, 31, 1, "남자 머리 전문입니다.", Neighbour::friendFromStart, 5},
    {2003, 2003, "살롱드소라", 16, 26, 0, "서로 자주 들러요!", Neighbour::friendFromStart, 0, true},
    {2004, 2004, "해피네일", 4, 19, 0, "친구가 되어 주세요.", Neighbour::asksForFriendship},
    {2005, 2005, "뷰티하우스", 12, 35, 0, "새 친구를 찾고 있어요.", Neighbour::recommended},
    {2007, 2007, "봄봄살롱", 3, 21, 0, "봄처럼 예쁘게 해 드릴게요.", Neighbour::recommendedOrFriend},
    {2008, 2008, "곱슬곱슬유진", 6, 27, 0, "파마는 유진에게!", Neighbour::recommendedOrFriend},
    {2009, 2009, "이발사형우", 8, 41, 1, "오늘도 깔끔하게!", Neighbour::recommendedOrFriend},
    {2010, 2010, "체리네일", 10, 23, 0, "체리처럼 반짝이는 손끝.", Neighbour::recommendedOrFriend},
    {2011, 2011, "달빛미용실", 11, 30, 0, "밤에도 열려 있어요.", Neighbour::recommendedOrFriend},
    {2012, 2012, "스타일러진", 13, 25, 1, "스타일은 자신감!", Neighbour::recommendedOrFriend},
    {2013, 2013, "라벤더하우스", 14, 33, 0, "향기로운 하루 되세요.", Neighbour::recommendedOrFriend},
    {2014, 2014, "토끼공방", 15, 20, 0, "깡충깡충 놀러 오세요.", Neighbour::recommendedOrFriend},
    {2015, 2015, "쿨컷민호", 17, 29, 1, "시원하게 잘라 드려요.", Neighbour::recommendedOrFriend},
    {2016, 2016, "별이네샵", 18, 24, 0, "별이 쏟아지는 우리 샵!", Neighbour::recommendedOrFriend},
    {2017, 2017, "코코메이크업", 19, 26, 0, "오늘의 주인공은 나!", Neighbour::recommendedOrFriend},
    {2018, 2018, "풀잎스파", 20, 37, 0, "푹 쉬다 가세요.", Neighbour::recommendedOrFriend},
    {2019, 2019, "하늘이발소", 21, 34, 1, "하늘만큼 높은 실력.", Neighbour::recommendedOrFriend},
    {2020, 2020, "딸기우유", 22, 19, 0, "분홍색이 제일 좋아!", Neighbour::recommendedOrFriend},
    {2021, 2021, "엘레강스미라", 23, 38, 0, "우아함은 디테일에서.", Neighbour::recommendedOrFriend, 0, true},
    {2022, 2022, "선샤인", 24, 22, 0, "햇살 같은 미소로!", Neighbour::recommendedOrFriend},
    {2023, 2023, "태닝보이", 25, 28, 1, "여름은 계속된다!", Neighbour::recommendedOrFriend},
    {2024, 2024, "블루밍지아", 26, 31, 0, "꽃처럼 피어나는 하루.", Neighbour::recommendedOrFriend},
    {2025, 2025, "고양이헤어", 27, 23, 0, "야옹, 어서 오세요.", Neighbour::recommendedOrFriend},
    {2026, 2026, "젠틀맨준영", 28, 36, 1, "신사의 품격을 지켜 드립니다.", Neighbour::recommendedOrFriend},
    {2027, 2027, "은하수뷰티", 29, 27, 0, "은하수를 건너오세요.", Neighbour::recommendedOrFriend},
    {2028, 2028, "로즈가든", 34, 32, 0, "장미 향기가 가득해요.", Neighbour::recommendedOrFriend},
    {2029, 2029, "오로라", 41, 29, 0, "빛나는 당신을 위해.", Neighbour::recommendedOrFriend},
    {2030, 2030, "마스터강", 48, 45, 1, "기술은 배신하지 않는다.", Neighbour::recommendedOrFriend},
    {2031, 2031, "솜사탕언니", 2, 20, 0, "같이 놀아요!", Neighbour::asksForFriendship},
    {2032, 2032, "새싹미용사", 1, 18, 1, "이제 막 시작했어요. 잘 부탁해요!", Neighbour::asksForFriendship},
    {2033, 2033, "네일요정하나", 8, 21, 0, "손끝까지 반짝반짝!", Neighbour::foundByNickname},
    {2034, 2034, "헤어공방도윤", 14, 29, 1, "커트는 예술이죠.", Neighbour::foundByNickname},
    {2035, 2035, "구름머리방", 3, 24, 0, "구름처럼 폭신하게 쉬다 가세요.", Neighbour::recommended},
    {2036, 2036, "노을빛네일", 5, 32, 0, "해 질 녘엔 손톱도 노을빛!", Neighbour::recommended},
    {2037, 2037, "빗자루도사", 7, 27, 1, "청소부터 하고 인사드릴게요!", Neighbour::recommended},
    {2038, 2038, "콩이네", 8, 31, 0, "우리 강아지 콩이도 반갑대요. 멍!", Neighbour::recommended},
    {2039, 2039, "수박머리", 9, 19, 1, "여름 하면 수박, 머리 하면 저죠.", Neighbour::recommended},
    {2040, 2040, "할머니손길", 10, 68, 0, "밥은 먹고 다니지요?", Neighbour::recommended},
    {2041, 2041, "종이학서준", 11, 22, 1, "손님마다 종이학을 접어 드려요.", Neighbour::recommended},
    {2042, 2042, "달콤파이", 12, 26, 0, "파이 구웠어요. 따뜻할 때 오세요!", Neighbour::recommended},
    {2043, 2043, "파도소리", 13, 33, 1, "머리도 하고 바다도 보고 가세요.", Neighbour::recommended},
    {2044, 2044, "첫눈이네", 15, 23, 0, "첫눈이 오면 제일 먼저 알려 드릴게요.", Neighbour::recommended},
    {2045, 2045, "느긋한태경", 16, 39, 1, "천천히 오세요. 저는 늘 여기 있어요.", Neighbour::recommended},
    {2046, 2046, "박하사탕", 17, 20, 0, "시원하게 웃고 가세요!", Neighbour::recommended},
    {2047, 2047, "단골환영", 18, 42, 1, "처음 오셔도 단골처럼 모십니다.", Neighbour::recommended},
    {2048, 2048, "책읽는가위", 20, 30, 0, "기다리는 동안 책 한 권 어때요?", Neighbour::recommended},
    {2049, 2049, "쌍둥이언니", 21, 27, 0, "동생은 옆 가게에 있어요.", Neighbour::recommended},
    {2050, 2050, "쌍둥이동생", 22, 27, 0, "언니보다 제가 더 웃겨요!", Neighbour::recommended},
    {2051, 2051, "빨간자전거", 23, 26, 1, "부르시면 자전거로 달려갈게요!", Neighbour::recommended},
    {2052, 2052, "은방울뷰티", 25, 29, 0, "문에 달린 방울이 먼저 인사해요.", Neighbour::recommended},
    {2053, 2053, "감자머리윤호", 26, 21, 1, "머리 모양은 감자, 솜씨는 보석!", Neighbour::recommended},
    {2054, 2054, "바닐라라떼", 28, 25, 0, "커피 향이 나는 샵이에요.", Neighbour::recommended},
    {2055, 2055, "꽃집옆이발소", 30, 44, 1, "꽃향기는 덤입니다.", Neighbour::recommended},
    {2056, 2056, "새벽네시", 31, 28, 1, "일찍 일어난 김에 문 열었어요.", Neighbour::recommended},
    {2057, 2057, "마카롱공주", 32, 22, 0, "색깔별로 하나씩 드릴게요!", Neighbour::recommended},
    {2058, 2058, "무지개뷰티", 33, 36, 0, "일곱 가지 색이 다 어울리세요.", Neighbour::recommended},
    {2059, 2059, "산타수염", 35, 61, 1, "겨울이 아니어도 반갑습니다. 허허.", Neighbour::recommended},
    {2060, 2060, "탱고선생", 36, 52, 1, "머리도 춤도 박자가 중요하지요.", Neighbour::recommended},
    {2061, 2061, "온돌스파", 37, 47, 0, "발끝부터 따뜻하게 해 드릴게요.", Neighbour::recommended},
    {2062, 2062, "별자리소연", 38, 29, 0, "오늘의 행운은 새 머리예요!", Neighbour::recommended},
    {2063, 2063, "목련헤어", 39, 55, 0, "목련이 피면 꼭 들러 주세요.", Neighbour::recommended},
    {2064, 2064, "왕언니순자", 40, 63, 0, "원장님 말고 언니라고 불러요!", Neighbour::recommended},
    // The last row is the neighbour to whom the players have recommended the game (listRecommendedPlayers()).
    {2006, 2006, "가위손태오", 7, 24, 1, "싹둑싹둑.", Neighbour::recommended},
};

/// Returns the neighbour whose member variable `field` has this value, or null if there is none.
template <class T>
const Neighbour* findNeighbour(T Neighbour::*field, T value) {
  const auto* neighbour = std::ranges::find(allNeighbours, value, field);
  return neighbour == std::end(allNeighbours) ? nullptr : neighbour;
}

/// Returns the clothes that the neighbour wears in the shop: those of the profile photo (content/dolls/Friends.h),
/// and ordinary ones for the other parts of the body.
Json::Value clothesOf(const Neighbour& neighbour, const Tables& tables) {
  Json::Value clothes = clerk::ordinaryClothes(tables, neighbour.sex);
  const dolls::FriendLook* look = dolls::friendLook(neighbour.memberNumber);
  if (!look) return clothes;
  for (const auto& [part, item] : {std::pair{dolls::face, look->face},
                                   {dolls::hair, look->hair},
                                   {dolls::hat, look->hat},
                                   {dolls::foot, look->shoes},
                                   {dolls::chest, look->top},
                                   {dolls::hips, look->bottom}}) {
    if (!item) continue;
    removeWhere(clothes, [&](const Json::Value& piece) { return piece[0].asInt() == part; });
    clothes.append(list(static_cast<int>(part), item));
  }
  return clothes;
}

Json::Value clerksOf(const Neighbour& neighbour, const Tables& tables) {
  int id = neighbour.userId * 100;  // differs from the ids of all other neighbours' clerks
  Json::Value clerks = list(clerk::createShopMaster(neighbour.name, neighbour.sex, clothesOf(neighbour, tables), id));
  for (const Json::Value& clerkEntry : clerk::createUsualStaff(tables, neighbour.level, [&] { return ++id; }))
    clerks.append(clerkEntry);
  return clerks;
}

Json::Value licencesOf(const Neighbour& neighbour, const Tables& tables) {
  constexpr int licenceLevel = 1;
  Json::Value licences = list();
  // "IcType" is the grade of a licence. Only those of grade 0 can be learnt.
  for (const TableRow& licence : tables.rows("license"))
    if (licence.number("IcType") == 0 && licence.number("Level") <= neighbour.level)
      licences.append(list(licence.number("LicenseNum"), licenceLevel));
  return licences;
}

}  // namespace

std::span<const Neighbour> neighbours() { return allNeighbours; }
const Neighbour* findNeighbourByMember(int64_t memberNumber) {
  return findNeighbour(&Neighbour::memberNumber, memberNumber);
}
const Neighbour* findNeighbourByUser(int userId) { return findNeighbour(&Neighbour::userId, userId); }

bool isDeliverySaved(const Neighbour& neighbour, const Player& player) {
  return std::as_const(player.file)["revived"][std::to_string(neighbour.memberNumber)] == dayStamp(player.now);
}

std::string photoAddressOf(int64_t memberNumber, const Player& asker) {
  return isBuiltInFriend(memberNumber) ? "" : asker.photoAddress + "/" + std::to_string(memberNumber) + ".png";
}

Json::Value createNeighbourShop(const Neighbour& neighbour, const Player& visitor) {
  const int size = shopSizeForLevel(neighbour.level, visitor.tables);
  Json::Value shop =
      createFurnishedShop({size, neighbour.level, /*isForMen=*/neighbour.sex == 1}, visitor.tables, visitor.now);
  // Every day, the beauty products for a neighbour's cabinet are sent back, so that visitors can help by saving them.
  const bool isSaved = isDeliverySaved(neighbour, visitor);
  for (Json::Value& piece : shop["fitem"])
    if (piece["kind"].asInt() == furniture::cabinet) {
      piece["state"] = isSaved ? deliveredAgain : sentBack;
      constexpr int secondsPerDay = 24 * 60 * 60;
      // `deliveredAgain` and `sentBack` both need a time of arrival in the past. Here it is yesterday.
      piece["end"] = piece["end"].asInt64() - secondsPerDay;
    }
  Json::Value reply = shopForReply(shop, visitor.now);
  reply["user"] = ownerForVisitors(neighbour.userId, neighbour.level, size);
  reply["clerk"] = clerksOf(neighbour, visitor.tables);
  reply["clerkwork"] = list();
  reply["license"] = licencesOf(neighbour, visitor.tables);
  reply["revivestatus"] = isSaved ? "1" : "0";
  reply["gbnew"] = 0;  // no new entries in the guest book
  return reply;
}
