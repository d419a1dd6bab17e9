#include "sandbox/game/Visitors.h"

#include <algorithm>
#include <iterator>
#include <utility>
#include <vector>

#include "sandbox/game/Modes.h"
#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Players.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/Wire.h"

namespace {

/// A neighbour's own messages for guest books. Each visit uses the next one.
struct Guest {
  int64_t member;
  std::vector<const char*> says;
};

const std::vector<Guest> guests{
    {2001,
     {"개업 축하해요! 자주 놀러 올게요.", "커튼 색이 정말 예뻐요. 저도 따라 해도 되죠?",
      "오늘 손님이 많네요! 점심은 꼭 챙겨 드세요 :)", "지난번에 알려 준 커트, 우리 손님들도 좋아해요!",
      "비 오는 날엔 여기 소파가 최고예요. 잘 쉬다 가요~"}},
    {2002,
     {"옆 동네 이발사입니다. 가위 갈 일 있으면 언제든 부르세요!", "바닥이 반짝반짝하네요. 비결이 뭡니까?",
      "거울 앞에서 저도 모르게 포즈를 잡았습니다. 하하.", "남자 손님 보내 드렸는데, 만족하고 갔답니다!",
      "커피 잘 마셨어요. 다음엔 제가 쏩니다."}},
    {2003,
     {"안녕하세요, 살롱드소라예요. 이 골목에 새 친구가 생겨서 기뻐요!",
      "샴푸 향기가 길 건너까지 나요. 기분 좋은 하루 보내세요.", "화분에 물 주고 가요. 무럭무럭 자라라~",
      "점원분이 어찌나 친절한지! 우리 샵도 배워야겠어요.",
      "해바라기 한 송이 두고 가요. 계산대 옆에 잘 어울릴 거예요."}},
    {2004,
     {"손톱이 예뻐지는 샵, 해피네일이에요. 우리 친구 해요!",
      "오늘의 네일은 딸기 우유색! 원장님한테도 잘 어울릴 것 같아요.", "살짝 들렀는데 벌써 단골이 된 기분이에요.",
      "힘든 손님 있었죠? 토닥토닥. 내일은 더 좋을 거예요!", "새로 산 가구 구경 왔어요. 앉아 보고 싶어서 혼났네!"}},
    {2005,
     {"지나가다 불빛이 예뻐서 들어왔어요. 또 올게요.", "이 동네에서 제일 아늑한 샵이에요. 진심으로요!",
      "메이크업 도구 정리하는 법, 다음에 꼭 알려 주세요.", "레벨이 또 올랐네요? 축하 케이크 먹으러 갑시다!",
      "조용한 오후에 음악 들으며 쉬다 가요. 고마워요."}},
    {2006,
     {"싹둑싹둑! 가위손태오 왔다 감.", "벽지 바꾸셨어요? 센스가 장난 아닌데요!",
      "바닥에 머리카락 한 올 없네... 존경합니다.", "염색 손님 줄이 길던데, 비법 좀 나눠 주세요!",
      "하트 두고 가요. 제 샵에도 놀러 오세요~"}},
    {2007, {"봄이 온 줄 알았어요. 여기 벽지였네요!", "꽃씨 두고 가요. 물은 원장님이, 자랑은 제가 할게요."}},
    {2008,
     {"곱슬머리는 비 오는 날 두 배가 돼요. 그래서 오늘 두 배로 반가워요!",
      "파마 이야기만 하다 갔네요. 다음엔 꼭 펌 이야기도..."}},
    {2009,
     {"이십 년 가위 잡은 손으로 씁니다. 바닥이 깨끗하니 됐습니다.",
      "젊은 사람이 참 잘하네. 우리 아들한테 보여 줘야겠어."}},
    {2010,
     {"체리 두 알 두고 가요. 하나는 원장님, 하나는 토미 씨 거예요.",
      "오는 길에 손톱이 하나 깨졌어요. 그래도 왔어요!"}},
    {2011, {"밤에도 불이 켜져 있어서 반가웠어요.", "우리 골목에서 제일 늦게 자는 사람, 저랑 원장님이네요."}},
    {2012,
     {"스타일은 자신감! 그런데 여기 오면 조금 겸손해져요.", "오늘 제 셔츠 어땠어요? 아무도 말을 안 해 줘서요."}},
    {2014, {"당근 하나 두고 가요. 깡충!", "두 번 깡충, 세 번 깡충. 그러다 꽃병을 깰 뻔했어요. 뻔만요!"}},
    {2015,
     {"시원하게 인사만 하고 갑니다. 안녕하세요! 안녕히 계세요!", "제 머리도 제가 자릅니다. 뒤는... 보지 마세요."}},
    {2017, {"오늘의 주인공은 원장님! 저는 내일 할게요.", "거울 앞에서 삼십 분 있었어요. 샵 구경은 오 분 했고요."}},
    {2020,
     {"분홍색이 이만큼이나! 저 오늘 여기서 자도 돼요?", "딸기우유 두 개 사서 하나 두고 가요. 사실 세 개 샀어요."}},
    {2023, {"겨울에도 여름입니다! 문 좀 닫아 주세요, 추워요.", "저 보고 놀란 손님께 죄송해요. 그냥 많이 탄 거예요."}},
    {2025, {"야옹. 나비가 안부 전해 달래요.", "고양이 털이 조금 묻었을 거예요. 선물이에요."}},
    {2030, {"가위 소리가 좋군. 합격.", "지난번보다 낫군. 차도 낫고."}},
    {2032,
     {"저 오늘 첫 손님 받았어요! 자랑할 데가 여기밖에 없어서요.",
      "앞치마 매는 법 좀 알려 주세요. 자꾸 등에 제가 묶여요."}},
};

const std::vector<const char*> anybodySays{"놀러 왔다가 기분 좋게 돌아가요.",
                                           "샵이 점점 예뻐지네요! 저 지난달에도 이렇게 말했죠? 진짜라서요.",
                                           "소파에 앉았다가 한 시간이 지났어요. 소파한테 따질 거예요.",
                                           "다음엔 친구도 데려올게요. 그 친구는 친구를 데려온대요.",
                                           "따뜻하게 맞아 주셔서 고마워요. 쿠키도요. 쿠키가 특히요.",
                                           "문을 밀었는데 안 열려서 당겼어요. 저만 그런 거 아니죠?",
                                           "거울이 참 친절하네요. 우리 집 거울이랑 바꿀래요?",
                                           "손님들 표정이 좋아서 저도 따라 웃다 가요.",
                                           "오늘도 힘내세요. 힘이 남으면 우리 샵으로 조금 보내 주시고요!",
                                           "비를 피하러 들어왔는데, 비가 그치고도 안 나갔어요.",
                                           "점원분이 제 이름을 기억해 주셨어요. 하루 종일 좋았어요.",
                                           "가구 하나 바뀐 거 맞죠? 다섯 번 돌아보고 찾았어요.",
                                           "이 골목 오면 꼭 들르게 돼요. 오늘은 이 골목에 일부러 왔지만요.",
                                           "커피 향, 샴푸 향, 꽃향기. 저 지금 무슨 냄새게요?",
                                           "바쁘신 것 같아 조용히 보고 가요. 하트는 시끄럽게 두고요!",
                                           "내일은 우리 샵 쉬는 날이에요. 그러니까 내일 또 올게요."};

/// Returns the message that a neighbour leaves. Neighbours without own messages use the common ones. `turn` decides
/// which one it is: it counts the visits of all neighbours together.
const char* lineOf(const Neighbour& neighbour, int turn) {
  const auto guest = std::ranges::find(guests, neighbour.member, &Guest::member);
  const bool isKnown = guest != guests.end();
  const std::vector<const char*>& says = isKnown ? guest->says : anybodySays;
  const int all = static_cast<int>(std::ssize(neighbours())) - 1;
  return says[static_cast<size_t>(isKnown ? turn / all : turn) % says.size()];
}

/// Adds an entry to the player's guest book. It is kept in the form in which it is sent to the game: [entry, member,
/// name, photo, message, date, is secret].
void write(Player& host, int64_t member, const Json::Value& name, const std::string& message, std::time_t when,
           int isSecret = 0) {
  constexpr Json::ArrayIndex mostLetters = 80;
  Json::Value& book = host.file["guestbook"];
  book.append(list(std::to_string(host.newKey()), std::to_string(member), name, "", message, stamp(when), isSecret));
  Json::Value forgotten;
  if (book.size() > mostLetters) book.removeIndex(0, &forgotten);
  host.file["gbnew"] = 1;
}

enum Visit { member = 0, name, hearts, when, isTold };

void note(Player& host, int64_t guest, const std::string& itsName, int left, std::time_t time) {
  constexpr Json::ArrayIndex remembered = 30;
  Json::Value& visits = host.file["callers"];
  visits.append(list(std::to_string(guest), itsName, left, Json::Int64{time}, false));
  Json::Value forgotten;
  if (visits.size() > remembered) visits.removeIndex(0, &forgotten);
}

/// Lets the next neighbour visit the shop. Returns the number of hearts that the neighbour leaves.
int addNeighbourVisit(Player& host, std::time_t time) {
  const auto guests = neighbours().subspan(1);  // all except the guide, who never visits
  const int turn = host.file["callersInTurn"].asInt(), all = static_cast<int>(std::ssize(guests));
  host.file["callersInTurn"] = turn + 1;
  const Neighbour& guest = guests[static_cast<size_t>(turn % all)];
  const int left = 1 + turn % 3;
  note(host, guest.member, guest.name, left, time);
  const bool isInAHurry = turn % 4 == 3;
  if (!isInAHurry) write(host, guest.member, guest.name, lineOf(guest, turn), time);
  return left;
}

/// [player]: Returns the last visitors since the previous request, at most ten and the latest first. Each has one row
/// with the total of hearts from this visitor.
Answer latest(Player& player, const Json::Value&) {
  constexpr Json::ArrayIndex most = 10;
  Json::Value& visits = player.file["callers"];
  Json::Value rows = list();
  for (Json::ArrayIndex i = visits.size(); i-- > 0 && !visits[i][isTold].asBool();) {
    Json::Value& visit = visits[i];
    visit[isTold] = true;
    const auto known = std::ranges::find_if(rows, [&](const Json::Value& row) { return row[0] == visit[member]; });
    if (known != rows.end()) (*known)[3] = (*known)[3].asInt() + visit[hearts].asInt();
    else if (rows.size() < most)
      rows.append(list(visit[member], photoOf(number(visit[member]), player), visit[name], visit[hearts]));
  }
  return {.data = rows};
}

/// Returns a neighbour's guest book as this player sees it. It is kept in the player's file and begins with some
/// entries by other neighbours.
Json::Value& lettersTo(Player& player, const Neighbour& owner) {
  Json::Value& book = player.file["letters"][std::to_string(owner.user)];
  if (!book.isNull()) return book;
  constexpr std::time_t apart = 7 * 60 * 60;
  const int letters = 3 + owner.user % 4 * 4;
  const auto all = neighbours().subspan(1);
  for (int i = 0; i < letters; ++i) {
    const Neighbour& writer = all[static_cast<size_t>(i) % all.size()];
    if (writer.user == owner.user) continue;
    book.append(list(std::to_string(player.newKey()), std::to_string(writer.member), writer.name, "",
                     lineOf(writer, i + owner.user), stamp(player.now - (letters - i) * apart), 0));
  }
  return book;
}

Json::Value bookOf(Player& player, int owner) {
  if (owner == player.id()) return player.file["guestbook"];
  if (const Neighbour* neighbour = neighbourOfUser(owner)) return lettersTo(player, *neighbour);
  const Json::Value file = player.everybody ? player.everybody->ofUser(owner) : Json::Value();
  if (file.isNull()) throw Refusal(Refusal::wrong, "nobody has that number");
  return file["guestbook"];
}

/// Secret entries are only shown to the owner of the book and to the person who wrote them.
bool isHidden(const Json::Value& letter, const Player& reader) {
  enum Field { writer = 1, isSecret = 6 };
  return smallNumber(letter[isSecret]) != 0 && number(letter[writer]) != reader.member();
}

/// [owner, page]
Answer readBook(Player& player, const Json::Value& data) {
  const int owner = smallNumber(data[0]);
  Json::Value book = bookOf(player, owner);
  if (owner != player.id()) removeWhere(book, [&](const Json::Value& letter) { return isHidden(letter, player); });
  enum Field { writer = 1, photo = 3 };
  constexpr int aPage = 10;
  const int page = std::max(smallNumber(data[1]), 1);
  Json::Value answer;
  answer["totalcnt"] = book.size();
  answer["list"] = list();
  // The newest comes first.
  for (int64_t i = int64_t{book.size()} - 1 - int64_t{page - 1} * aPage, n = 0; i >= 0 && n < aPage; --i, ++n) {
    Json::Value letter = book[static_cast<Json::ArrayIndex>(i)];
    letter[photo] = photoOf(number(letter[writer]), player);
    answer["list"].append(letter);
  }
  if (owner == player.id()) player.file["gbnew"] = 0;
  return {.data = answer};
}

/// [player, owner, is secret, message]
Answer writeBook(Player& player, const Json::Value& data) {
  const int owner = smallNumber(data[1]), isSecret = smallNumber(data[2]);
  const std::string message = text(data[3]);
  const Neighbour* neighbour = neighbourOfUser(owner);
  if (owner == player.id() || neighbour) {
    Json::Value& book = neighbour ? lettersTo(player, *neighbour) : player.file["guestbook"];
    book.append(list(std::to_string(player.newKey()), std::to_string(player.member()), player.file["name"], "",
                     message, stamp(player.now), isSecret));
    return {};
  }
  Json::Value file = player.everybody ? player.everybody->ofUser(owner) : Json::Value();
  if (file.isNull()) throw Refusal(Refusal::wrong, "nobody has that number");
  Player host{file, player.tables, player.now, player.photos};
  write(host, player.member(), player.file["name"], message, player.now, isSecret);
  player.everybody->keep(file);
  return {};
}

/// [player, entry]
Answer tearOut(Player& player, const Json::Value& data) {
  removeWhere(player.file["guestbook"],
              [&](const Json::Value& letter) { return letter[0].asString() == text(data[1]); });
  return {};
}

}  // namespace

void welcomeGuests(Player& player) {
  // The hearts that these neighbours leave are part of what a new player begins with, so they aren't added here.
  const int first = player.level() > 1 ? 6 : 2;
  for (int i = first; i-- > 0;) addNeighbourVisit(player, player.now - i * 60);
  player.file["lastCaller"] = Json::Int64{player.now};
}

void receiveGuests(Player& player) {
  constexpr std::time_t untilTheNext = 3 * 60 * 60, mostAtOnce = 6;
  std::time_t last = std::max(player.file["lastCaller"].asInt64(), int64_t{player.now - mostAtOnce * untilTheNext});
  for (; last + untilTheNext <= player.now; last += untilTheNext)
    player.earn(Money::hearts, addNeighbourVisit(player, last + untilTheNext));
  player.file["lastCaller"] = Json::Int64{last};
}

void noteGuest(Player& host, int64_t guest, const std::string& itsName) {
  constexpr int left = 1;
  host.earn(Money::hearts, left);
  note(host, guest, itsName, left, host.now);
}

int guestsToday(const Player& player) {
  return static_cast<int>(std::ranges::count_if(std::as_const(player.file)["callers"], [&](const Json::Value& visit) {
    return day(visit[when].asInt64()) == day(player.now);
  }));
}

Modes guestModes() {
  return {{"getlastvisitfriends", latest},
          {"getguestbook", readBook},
          {"setguestbook", writeBook},
          {"delguestbook", tearOut}};
}
