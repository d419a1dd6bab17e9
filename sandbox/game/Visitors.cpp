#include "sandbox/game/Visitors.h"

#include <algorithm>
#include <iterator>
#include <utility>
#include <vector>

#include "sandbox/game/Neighbours.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Players.h"
#include "sandbox/game/Refusal.h"
#include "sandbox/game/RequestHandlers.h"
#include "sandbox/game/jsonValues.h"

// A comment such as [owner, page] above a function shows the list that the game sends with the request.
namespace {

/// The messages that one neighbour writes in guest books.
struct NeighbourMessages {
  int64_t memberNumber;
  std::vector<const char*> messages;
};

const std::vector<NeighbourMessages> neighbourMessages{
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
    {2040, {"밥 두 공기 먹고 왔는데 여긴 간식도 주네요.", "우리 집보다 곱게 해 놨네요. 자주 와야겠어요."}},
    {2041, {"학 한 마리 접어 두고 가요. 날개는 조금 짝짝이예요.", "오늘은 학이 두 마리예요. 혼자는 심심하잖아요."}},
    {2045, {"어제 오려고 했는데 오늘 도착했어요.", "뭐라고 쓸지 생각하다가 해가 졌네요. 다음에 마저 쓸게요."}},
    {2049, {"혹시 제 동생 왔다 갔어요? 저랑 똑같이 생겼어요.", "지난번에 온 건 저예요. 아마도요."}},
    {2050, {"언니인 척하고 왔는데 바로 들켰어요.", "언니가 여기 쿠키가 맛있대요. 진짜네요!"}},
    {2053, {"머리 예쁘다고 해 주셔서 감자합니다. 아니, 감사합니다!", "감자 한 봉지 두고 가요. 친척은 아니에요."}},
    {2056, {"너무 일찍 왔나 봐요. 문 앞에서 해 뜨는 걸 봤어요.", "오늘은 늦잠 잤어요. 다섯 시까지요."}},
    {2059, {"굴뚝이 없어서 문으로 들어왔습니다. 허허.", "착한 원장님이라고 적어 두었습니다."}},
    {2060,
     {"하나, 둘, 빗질! 하나, 둘, 빗질! 박자가 좋습니다.", "소파 사이로 한 바퀴 돌다 갑니다. 화분은 무사합니다."}},
    {2064, {"동생, 오늘도 예쁘네! 언니 왔다 가.", "김치 조금 두고 가. 통은 천천히 돌려줘."}},
};

const std::vector<const char*> commonMessages{"놀러 왔다가 기분 좋게 돌아가요.",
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
                                              "내일은 우리 샵 쉬는 날이에요. 그러니까 내일 또 올게요.",
                                              "의자가 편해서 잠깐 졸았어요. 코는 안 골았죠?",
                                              "이 동네에 이런 샵이 있다니! 저도 이 동네 살지만요.",
                                              "비누 향이 좋아서 손을 세 번 씻었어요.",
                                              "인사만 하려고 했는데 머리까지 하고 가요.",
                                              "화분한테도 인사했어요. 대답은 없었지만 잎이 반짝했어요.",
                                              "사진 한 장 찍었어요. 잘 나온 건 샵이고 흔들린 건 저예요."};

/// Returns the next message of a neighbour who has come `earlierVisits` times before.
const char* chooseMessage(const Neighbour& neighbour, int earlierVisits) {
  const auto own = std::ranges::find(neighbourMessages, neighbour.memberNumber, &NeighbourMessages::memberNumber);
  if (own != neighbourMessages.end()) return own->messages[static_cast<size_t>(earlierVisits) % own->messages.size()];
  // The other neighbours share the common messages. Each of them begins with another one.
  return commonMessages[static_cast<size_t>(neighbour.userId + earlierVisits) % commonMessages.size()];
}

/// Adds an entry to the guest book of a shop's owner. Entries are stored in the form in which they are sent to the
/// game: [entry, member, name, photo, message, date, is secret].
void addGuestBookEntry(Player& shopOwner, int64_t writerMemberNumber, const Json::Value& writerName,
                       const std::string& message, std::time_t time, int isSecret = 0) {
  constexpr Json::ArrayIndex maxEntries = 80;
  Json::Value& book = shopOwner.file["guestbook"];
  book.append(list(std::to_string(shopOwner.takeNextKey()), std::to_string(writerMemberNumber), writerName, "",
                   message, timeStamp(time), isSecret));
  Json::Value removed;
  if (book.size() > maxEntries) book.removeIndex(0, &removed);
  shopOwner.file["gbnew"] = 1;  // the guest book has new entries
}

/// The elements of a visit in the file of the shop's owner. The file has the list of visits as "callers".
/// `isReported` is true when listLatestVisitors() has told the game about the visit.
enum VisitField { visitorNumber = 0, name, hearts, visitTime, isReported };

void recordVisit(Player& shopOwner, int64_t visitorMemberNumber, const std::string& visitorName, int heartCount,
                 std::time_t time) {
  constexpr Json::ArrayIndex maxVisits = 30;
  Json::Value& visits = shopOwner.file["callers"];
  visits.append(list(std::to_string(visitorMemberNumber), visitorName, heartCount, Json::Int64{time}, false));
  Json::Value removed;
  if (visits.size() > maxVisits) visits.removeIndex(0, &removed);
}

/// Lets the next neighbour visit the shop. Returns the number of hearts that the neighbour leaves.
int addNeighbourVisit(Player& shopOwner, std::time_t time) {
  // The first neighbour never visits anybody, because it is the guide, who explains the game to new players.
  const auto visitors = neighbours().subspan(1);
  // Neighbours visit in the order of the list, round after round. "callersInTurn" counts their visits.
  const int earlierVisits = shopOwner.file["callersInTurn"].asInt(),
            visitorCount = static_cast<int>(std::ssize(visitors));
  shopOwner.file["callersInTurn"] = earlierVisits + 1;
  const int place = earlierVisits % visitorCount, round = earlierVisits / visitorCount;
  const Neighbour& visitor = visitors[static_cast<size_t>(place)];
  const int heartCount = 1 + earlierVisits % 3;
  recordVisit(shopOwner, visitor.memberNumber, visitor.name, heartCount, time);
  const bool writesNothing = (place + round) % 4 == 3;  // each neighbour writes in three of four rounds
  if (!writesNothing)
    addGuestBookEntry(shopOwner, visitor.memberNumber, visitor.name, chooseMessage(visitor, round), time);
  return heartCount;
}

/// [player]: Returns the visitors since the last request of this kind, at most ten, with the latest first. Each
/// visitor has one row, with the hearts of all these visits.
ReplyContent listLatestVisitors(Player& player, const Json::Value&) {
  constexpr Json::ArrayIndex maxVisitors = 10;
  Json::Value& visits = player.file["callers"];
  Json::Value rows = list();
  for (Json::ArrayIndex i = visits.size(); i-- > 0 && !visits[i][isReported].asBool();) {
    Json::Value& visit = visits[i];
    visit[isReported] = true;
    const auto found =
        std::ranges::find_if(rows, [&](const Json::Value& row) { return row[0] == visit[visitorNumber]; });
    constexpr int heartsOfRow = 3;
    if (found != rows.end()) (*found)[heartsOfRow] = (*found)[heartsOfRow].asInt() + visit[hearts].asInt();
    else if (rows.size() < maxVisitors)
      rows.append(list(visit[visitorNumber], photoAddressOf(toNumber(visit[visitorNumber]), player), visit[name],
                       visit[hearts]));
  }
  return {.data = rows};
}

/// Returns a neighbour's guest book. Each player's file has a copy of its own, under "letters". The book begins with
/// some entries by other neighbours.
Json::Value& guestBookOfNeighbour(Player& player, const Neighbour& owner) {
  Json::Value& book = player.file["letters"][std::to_string(owner.userId)];
  if (!book.isNull()) return book;
  constexpr std::time_t secondsBetweenEntries = 7 * 60 * 60;
  // Between 3 and 15 entries, so that the guest books aren't all equally long.
  const int entryCount = 3 + owner.userId % 4 * 4;
  const auto writers = neighbours().subspan(1);
  for (int i = 0; i < entryCount; ++i) {
    // Who writes, and what, depends on the owner's id, so that the guest books differ.
    const Neighbour& writer = writers[static_cast<size_t>(owner.userId + i) % writers.size()];
    if (writer.userId == owner.userId) continue;
    book.append(list(std::to_string(player.takeNextKey()), std::to_string(writer.memberNumber), writer.name, "",
                     chooseMessage(writer, owner.userId),
                     timeStamp(player.now - (entryCount - i) * secondsBetweenEntries), 0));
  }
  return book;
}

Json::Value guestBookOf(Player& player, int ownerId) {
  if (ownerId == player.id()) return player.file["guestbook"];
  if (const Neighbour* neighbour = findNeighbourByUser(ownerId)) return guestBookOfNeighbour(player, *neighbour);
  const Json::Value file = player.allPlayers ? player.allPlayers->fileOfUser(ownerId) : Json::Value();
  if (file.isNull()) throw Refusal(Refusal::invalid, "no player has this number");
  return file["guestbook"];
}

/// Whether an entry must not be shown to this reader, who isn't the owner of the guest book. Secret entries are only
/// for the owner and for the person who wrote them.
bool isHidden(const Json::Value& entry, const Player& reader) {
  enum Field { writer = 1, isSecret = 6 };
  return toSmallNumber(entry[isSecret]) != 0 && toNumber(entry[writer]) != reader.memberNumber();
}

/// [owner, page]: Returns up to ten entries of a guest book, and how many it has. Page 1 has the newest entries.
ReplyContent readGuestBook(Player& player, const Json::Value& data) {
  const int ownerId = toSmallNumber(data[0]);
  Json::Value book = guestBookOf(player, ownerId);
  if (ownerId != player.id()) removeWhere(book, [&](const Json::Value& entry) { return isHidden(entry, player); });
  enum Field { writer = 1, photo = 3 };
  constexpr int entriesPerPage = 10;
  const int page = std::max(toSmallNumber(data[1]), 1);
  Json::Value reply;
  reply["totalcnt"] = book.size();
  reply["list"] = list();
  // New entries are at the end of the book, so it is read backwards.
  for (int64_t i = int64_t{book.size()} - 1 - int64_t{page - 1} * entriesPerPage, count = 0;
       i >= 0 && count < entriesPerPage; --i, ++count) {
    Json::Value entry = book[static_cast<Json::ArrayIndex>(i)];
    entry[photo] = photoAddressOf(toNumber(entry[writer]), player);
    reply["list"].append(entry);
  }
  if (ownerId == player.id()) player.file["gbnew"] = 0;
  return {.data = reply};
}

/// [player, owner, is secret, message]: Adds an entry to a neighbour's, another player's or the player's own guest
/// book.
ReplyContent writeGuestBook(Player& player, const Json::Value& data) {
  const int ownerId = toSmallNumber(data[1]), isSecret = toSmallNumber(data[2]);
  const std::string message = toText(data[3]);
  const Neighbour* neighbour = findNeighbourByUser(ownerId);
  if (ownerId == player.id() || neighbour) {
    Json::Value& book = neighbour ? guestBookOfNeighbour(player, *neighbour) : player.file["guestbook"];
    // Unlike addGuestBookEntry(), this never removes an old entry.
    book.append(list(std::to_string(player.takeNextKey()), std::to_string(player.memberNumber()), player.file["name"],
                     "", message, timeStamp(player.now), isSecret));
    return {};
  }
  Json::Value file = player.allPlayers ? player.allPlayers->fileOfUser(ownerId) : Json::Value();
  if (file.isNull()) throw Refusal(Refusal::invalid, "no player has this number");
  Player shopOwner{file, player.tables, player.now, player.photoAddress};
  addGuestBookEntry(shopOwner, player.memberNumber(), player.file["name"], message, player.now, isSecret);
  player.allPlayers->save(file);
  return {};
}

/// [player, entry]: Deletes an entry of the player's own guest book.
ReplyContent deleteEntry(Player& player, const Json::Value& data) {
  removeWhere(player.file["guestbook"],
              [&](const Json::Value& entry) { return entry[0].asString() == toText(data[1]); });
  return {};
}

}  // namespace

void addFirstVisits(Player& player) {
  // These visits bring no more hearts, because the hearts with which a new player begins already include them.
  constexpr int secondsBetweenVisits = 60;
  // The server can be started so that new players begin at a higher level.
  const int visitCount = player.level() > 1 ? 6 : 2;
  for (int i = visitCount; i-- > 0;) addNeighbourVisit(player, player.now - i * secondsBetweenVisits);
  player.file["lastCaller"] = Json::Int64{player.now};
}

void addNewVisits(Player& player) {
  constexpr std::time_t secondsBetweenVisits = 3 * 60 * 60, maxVisits = 6;
  std::time_t lastVisit =
      std::max(player.file["lastCaller"].asInt64(), int64_t{player.now - maxVisits * secondsBetweenVisits});
  for (; lastVisit + secondsBetweenVisits <= player.now; lastVisit += secondsBetweenVisits)
    player.earn(Money::hearts, addNeighbourVisit(player, lastVisit + secondsBetweenVisits));
  player.file["lastCaller"] = Json::Int64{lastVisit};
}

void addPlayerVisit(Player& shopOwner, int64_t visitorMemberNumber, const std::string& visitorName) {
  constexpr int heartCount = 1;
  shopOwner.earn(Money::hearts, heartCount);
  recordVisit(shopOwner, visitorMemberNumber, visitorName, heartCount, shopOwner.now);
}

int countVisitorsToday(const Player& player) {
  return static_cast<int>(std::ranges::count_if(std::as_const(player.file)["callers"], [&](const Json::Value& visit) {
    return dayStamp(visit[visitTime].asInt64()) == dayStamp(player.now);
  }));
}

RequestHandlers visitorHandlers() {
  return {{"getlastvisitfriends", listLatestVisitors},
          {"getguestbook", readGuestBook},
          {"setguestbook", writeGuestBook},
          {"delguestbook", deleteEntry}};
}
