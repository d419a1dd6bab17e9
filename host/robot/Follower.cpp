#include "host/robot/Follower.h"

#include <algorithm>
#include <array>
#include <iterator>
#include <utility>
#include <vector>

#include "engine/Log.h"
#include "src/app/Text.h"
#include "src/data/DecoPop.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/features/quests/goToWork.h"
#include "src/play/balloons/CIconCollecting.h"
#include "src/play/hud/QuestHud.h"
#include "src/play/onMap.h"
#include "src/ui/PlayStage.h"
#include "src/ui/lists/cUIScrollitem.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/GuestAction.h"

namespace {

constexpr Point cross{462, 304};

const PlayState& now() { return PlayState::current(); }
QuestBook& quests() { return *QuestBook::getInstance(); }

/// What he taps on a screen, the first that is there. Then he tries the things it offers, one after the other.
struct Habit {
  int state;
  std::vector<const char*> words;
  bool triesItems = false;
  const char* afterRefusal = nullptr;
};

const Habit habits[] = {
    {inFront::beautyProducts, {}, true},
    {inFront::styleBook, {"12회", "6회", "3회"}, true, "컷"},  // perms come first, and need a machine each
    {inFront::licences, {"배우기", "업그레이드"}},
    {inFront::staff, {"고용하기", "구매하기"}},
    {inFront::furnitureShop, {}, true},
    {inFront::clerkDress, {"구매"}, true},
    {inFront::partTimeJobs, {"알바등록"}},
    {inFront::beautyMagazine, {"세트 완성 보상 받기", "보상받기"}, true},
    {inFront::dailyBonus, {"보상 받기"}},
};

void itemsOf(const Node& node, finger::Nodes& items) {
  if (!node.isVisible()) return;
  if (dynamic_cast<const cUIScrollitem*>(&node)) {
    if (finger::isInReach(node)) items.push_back(&node);
    return;
  }
  for (const auto& child : node.children()) itemsOf(*child, items);
}

/// A way that he knows by heart: places, and where these change, words and how far from them.
struct Way {
  Point at;
  const char* words = nullptr;
};
constexpr Way menu{{30, 28}}, furniture{{40, 40}}, buying{{40, 90}}, firstCard{{78, 95}}, friends{{450, 28}};

}  // namespace

struct Follower::Errand {
  int kind;  // a QuestKind
  int cash;
  std::vector<Way> ways;
};

namespace {

const Follower::Errand toFurnitureShop{QuestKind::furniturePlaced, 0, {menu, furniture, buying}};
const Follower::Errand errands[] = {
    {QuestKind::shopExtended, 10, {menu, furniture, buying, {{}, "확장"}, firstCard}},
    {QuestKind::friendCaredFor, 0, {friends, {{0, 50}, "캐서린"}}},
    {QuestKind::friendCaredFor, 0, {friends, {{0, 50}, "민지헤어"}}},
};

/// What keeps the shop going, and after how long he may do the same again.
constexpr std::pair<const char*, double> chores[] = {
    {"clerk", 1}, {"idler", 3}, {"guest", 8}, {"shelf", 20}, {"rubbish", 2}};

bool isThereReasonFor(const std::string& chore) {
  const bool needsMaterials = player().beautyProducts * 5 < player().getM_BMPlimit() * 4;
  return (chore != "shelf" || needsMaterials) && finger::finderOf(chore)();
}

}  // namespace

Tour::Progress Follower::play() {
  constexpr double beat = 0.6;
  if (player().getM_level() >= level_ && now().popupState == inFront::shop) return Tour::Progress::done;
  if (all_.passed() > atMost_) return Tour::Progress::failed;
  if (sinceTap_.passed() < beat) return Tour::Progress::going;
  sinceTap_ = {};
  watchCustomers();
  if (isTimeFor("diary", 60)) keepDiary();
  act();
  return Tour::Progress::going;
}

/// So that whoever balances the game sees how it went.
void Follower::keepDiary() {
  std::string work;
  for (int slot = 1; slot <= questSlots::count; ++slot)
    if (const QuestData* quest = quests().get_cur_quest(slot); quest && quests().isShown(slot))
      work += MakeStr(" %d:%d(%d/%d)", slot, quest->number, quest->goals[0].progress, quest->goals[0].value);
  logLine(
      "minute %.0f: level %d, %d experience, %lld gold, %d cash, %d hearts, %d materials, popularity %d %%, "
      "%d customers left angrily, quests%s",
      all_.passed() / 60, player().getM_level(), player().getM_Exp(), static_cast<long long>(player().getM_gold()),
      player().getM_cash(), static_cast<int>(player().hearts), player().beautyProducts, DecoPop::getPopPointPercent(),
      angryCustomers_, work.c_str());
}

/// Each is seen for some seconds while he complains.
void Follower::watchCustomers() {
  if (!now().isShopInFront()) return;
  std::set<int> angry;
  for (const auto& person : GCharacterManager::sharedManager()->getM_charInstance())
    if (person->m_peopleType == people::customer && person->nextStep() == GuestAction::getUpAngry)
      angry.insert(person->m_chaIndex);
  angryCustomers_ += static_cast<int>(std::ranges::count_if(angry, [&](int who) { return !angry_.contains(who); }));
  angry_ = std::move(angry);
}

bool Follower::isTimeFor(const std::string& what, double every) {
  const auto last = last_.find(what);
  if (last != last_.end() && all_.passed() - last->second < every) return false;
  last_[what] = all_.passed();
  return true;
}

void Follower::act() {
  if (!PlayStage::current() || now().isNetworkLocked || now().isRequestOut) return;
  if (finger::isShopLoading()) return;
  if (answerMessage()) return;
  if (errand_) return goOn();
  if (now().popupState == inFront::message) return;  // on its way over the screen that is being tried
  if (now().popupState != shownState_) {
    tries_ = 0;
    isRefused_ = false;
  }
  shownState_ = now().popupState;
  if (shownState_ == inFront::quest) return readQuest();
  if (shownState_ == inFront::friendShop) return helpFriend();
  if (!now().isShopInFront()) return useScreen();
  if (now().isInteriorMode) return furnish();
  runShop();
}

/// What he looks for may still be on its way.
void Follower::goOn() {
  constexpr int patience = 5;
  const Way& way = errand_->ways[errandStep_];
  const finger::Nodes found = way.words ? finger::saying(*PlayStage::current(), way.words) : finger::Nodes();
  if (way.words && found.empty() && ++tries_ < patience) return;
  tries_ = 0;
  if (++errandStep_ == errand_->ways.size()) {
    errand_ = nullptr;
    errandStep_ = 0;
  }
  if (!way.words) finger::tap(way.at);
  else if (!found.empty()) finger::tap(found.front()->middleInWindow() + way.at);
}

/// He says yes to everything but to offers for real money and to paying more than he has. What stays there has
/// another button.
bool Follower::answerMessage() {
  const Node* message = finger::message();
  const bool isStill = std::exchange(asked_, message) == message;
  if (!message) return false;
  if (const finger::Nodes rewards = finger::saying(*message, "보상받기"); !rewards.empty()) {
    finger::press(*rewards.front());
    return true;
  }
  const finger::Buttons buttons = finger::buttonsOf(*message);
  const bool isShort = std::ranges::any_of(std::array{"충분하지", "부족", "충전"},
                                           [&](const char* words) { return finger::mentions(*message, words); });
  const bool isSale = std::ranges::count(
      std::array{inFront::dailySale, inFront::dailySaleNotice, inFront::monthSale, inFront::firstPurchase},
      now().popupState);
  answers_ = isStill ? answers_ + 1 : 0;
  isRefused_ = true;
  if (finger::mentions(*message, "가구의 수가 부족") && isTimeFor("furniture", 60)) errand_ = &toFurnitureShop;
  finger::press(*(isShort || isSale || answers_ % 2 ? buttons.back() : buttons.front()));
  return true;
}

void Follower::runShop() {
  if (wanted_) return touchWanted();
  constexpr Point crossOfFriends{459, 183};
  if (now().isFriendListOpen) return finger::tap(crossOfFriends);
  if (!collect() && !openQuest() && !runErrand()) doChore();
}

/// What a quest asks for without leading there.
bool Follower::runErrand() {
  for (const Errand& errand : errands) {
    const bool isWanted = quests().IsLiveQuestKind(errand.kind) && player().getM_cash() >= errand.cash;
    if (!isWanted || !isTimeFor("errand" + std::to_string(&errand - errands), 180)) continue;
    errand_ = &errand;
    return true;
  }
  return false;
}

/// Each friend lets him help once a day. Then he goes home.
void Follower::helpFriend() {
  constexpr int patience = 20;
  constexpr Point home{450, 291};
  if (wanted_) return touchWanted();
  if (++tries_ > patience) return finger::tap(home);
  const finger::Find wish = finger::finderOf("wish");
  const auto target = wish();
  if (!target) return;
  CIsometricMap::sharedMap()->lookAt(target->tile, 1);
  wanted_ = wish;
}

void Follower::touchWanted() {
  if (const auto target = std::exchange(wanted_, nullptr)()) finger::tap(*target);
}

/// What hangs over finished work
bool Follower::collect() {
  for (const auto& bubble : onMap<CIconCollecting>()) {
    const finger::Buttons buttons = finger::buttonsOf(*bubble);
    if (bubble->isAwaitingAnswer() || buttons.empty()) continue;
    const Point at = buttons.front()->toWindow().apply({20, 20});
    constexpr Rect besidesTheHud{60, 70, 320, 160};
    if (!besidesTheHud.contains(at)) continue;
    finger::tap(at);
    return true;
  }
  return false;
}

/// Those that are done come first, then new ones, and then what leads to work.
bool Follower::openQuest() {
  const auto open = [this](int slot) {
    const int place = QuestHud::getInstance()->get_quest_icon_slot(slot);
    if (place == 0) return false;
    constexpr Point nextPage{25, 70};
    const bool isOnPage = (place - 1) / QuestIcons::perPage == QuestHud::getInstance()->currentPage();
    if (isOnPage) openedSlot_ = slot;
    finger::tap(isOnPage ? Point{25, QuestIcons::heightOf(place)} : nextPage);
    return true;
  };
  const auto openFirst = [&](const std::string& what, double every, auto&& isMeant) {
    for (int slot = 1; slot <= questSlots::count; ++slot) {
      const QuestData* quest = quests().get_cur_quest(slot);
      if (quest && quests().isShown(slot) && isMeant(slot, *quest) && isTimeFor(what + std::to_string(slot), every) &&
          open(slot))
        return true;
    }
    return false;
  };
  const auto leadsToWork = [](int, const QuestData& quest) {
    return std::ranges::any_of(quest.goals, [](const QuestGoal& goal) {
      return goal.exists() && !goal.isReached() && goToWork::isPossible(goal);
    });
  };
  return openFirst("done", 5, [](int slot, const QuestData&) { return quests().IsQuestOK(slot); }) ||
         openFirst("new", 5, [](int, const QuestData& quest) { return !quest.isRead; }) ||
         openFirst("work", 60, leadsToWork);
}

/// Each has its turn: of those that there is a reason for, the one that he did longest ago.
bool Follower::doChore() {
  std::string next;
  double least = all_.passed();
  for (const auto& [what, every] : chores) {
    const auto known = last_.find(what);
    const double last = known == last_.end() ? -every : known->second;
    if (last >= least || all_.passed() - last < every || !isThereReasonFor(what)) continue;
    next = what;
    least = last;
  }
  if (next.empty()) return false;
  last_[next] = all_.passed();
  wanted_ = finger::finderOf(next);
  CIsometricMap::sharedMap()->lookAt(wanted_()->tile, 1.2f);
  return true;
}

/// Of each piece that he has placed he is handed another, until he says that he is done.
void Follower::furnish() {
  constexpr int enough = 3;
  const finger::Nodes place = finger::saying(*PlayStage::current(), "배치");
  const finger::Nodes done = finger::saying(*PlayStage::current(), "배치완료");
  const finger::Nodes& next = place.empty() || tries_++ >= enough ? done : place;
  if (!next.empty()) finger::press(*next.front());
}

/// Its story is told, or it is one of an episode: any touch leads on.
void Follower::readQuest() {
  constexpr Point firstOfEpisode{218, 110};
  const Node* window = PlayStage::current()->childByTag(inFront::quest);
  if (!window) return;
  const finger::Nodes ok = finger::saying(*window, "확인"), go = finger::saying(*window, "바로가기");
  if (!go.empty() && isTimeFor("go" + std::to_string(openedSlot_), 30)) finger::press(*go[tries_++ % go.size()]);
  else if (!ok.empty()) finger::press(*ok.front());
  else finger::tap(firstOfEpisode);
}

/// One after the other, until something comes of it.
void Follower::useScreen() {
  constexpr int patience = 6;
  const Node* screen = PlayStage::current()->childByTag(shownState_);
  const auto* habit = std::ranges::find(habits, shownState_, &Habit::state);
  if (!screen || habit == std::end(habits) || tries_ == patience) return finger::tap(cross);
  if (std::exchange(isRefused_, false) && habit->afterRefusal)
    if (const finger::Nodes others = finger::saying(*screen, habit->afterRefusal); !others.empty()) {
      ++tries_;
      return finger::press(*others.front());
    }
  finger::Nodes offers;
  for (const char* words : habit->words)
    std::ranges::copy(finger::saying(*screen, words), std::back_inserter(offers));
  if (offers.empty() && habit->triesItems) itemsOf(*screen, offers);
  if (offers.empty()) {  // it may lie further on
    ++tries_;
    return finger::swipe({340, 140}, {140, 140});
  }
  finger::press(*offers[static_cast<size_t>(tries_++) % offers.size()]);
}
