#include "host/robot/AutoPlayer.h"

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
#include "src/features/quests/goalScreen.h"
#include "src/play/balloons/CIconCollecting.h"
#include "src/play/hud/QuestHud.h"
#include "src/play/objectsOnMap.h"
#include "src/ui/PlayStage.h"
#include "src/ui/lists/cUIScrollitem.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/GuestAction.h"

namespace {

constexpr Point cross{462, 304};

const PlayState& now() { return PlayState::current(); }
QuestBook& quests() { return *QuestBook::getInstance(); }

/// What the player does on a screen. `words` are the labels to tap. If none of them is there and `triesItems` is
/// true, the items of the screen are tapped one after the other. If a message appears after a tap, `afterRefusal` is
/// tapped next.
struct Habit {
  int state;
  std::vector<const char*> words;
  bool triesItems = false;
  const char* afterRefusal = nullptr;
};

const Habit habits[] = {
    {inFront::beautyProducts, {}, true},
    {inFront::styleBook, {"12회", "6회", "3회"}, true, "컷"},  // perms are shown first, but need a machine each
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

/// A step of an errand: a tap at `at`. If there are `words`, `at` is relative to the label with these words.
struct Way {
  Point at;
  const char* words = nullptr;
};
constexpr Way menu{{30, 28}}, furniture{{40, 40}}, buying{{40, 90}}, firstCard{{78, 95}}, friends{{450, 28}};

}  // namespace

struct AutoPlayer::Errand {
  int kind;  // a QuestKind
  int cash;
  std::vector<Way> ways;
};

namespace {

const AutoPlayer::Errand toFurnitureShop{QuestKind::furniturePlaced, 0, {menu, furniture, buying}};
const AutoPlayer::Errand errands[] = {
    {QuestKind::shopExtended, 10, {menu, furniture, buying, {{}, "확장"}, firstCard}},
    {QuestKind::friendCaredFor, 0, {friends, {{0, 50}, "캐서린"}}},
    {QuestKind::friendCaredFor, 0, {friends, {{0, 50}, "민지헤어"}}},
};

/// The work that keeps the shop going, and after how many seconds it may be repeated.
constexpr std::pair<const char*, double> chores[] = {
    {"clerk", 1}, {"idler", 3}, {"guest", 8}, {"shelf", 20}, {"rubbish", 2}};

bool isThereReasonFor(const std::string& chore) {
  const bool needsMaterials = player().beautyProducts * 5 < player().getM_BMPlimit() * 4;
  return (chore != "shelf" || needsMaterials) && finger::finderOf(chore)();
}

}  // namespace

Tour::Progress AutoPlayer::play() {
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

/// Logs the state of the game once a minute, which helps to balance it.
void AutoPlayer::keepDiary() {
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

/// Counts the customers who leave angrily. Each of them complains for some seconds, but is only counted once.
void AutoPlayer::watchCustomers() {
  if (!now().isShopInFront()) return;
  std::set<int> angry;
  for (const auto& person : GCharacterManager::sharedManager()->getM_charInstance())
    if (person->m_peopleType == people::customer && person->nextStep() == GuestAction::getUpAngry)
      angry.insert(person->m_chaIndex);
  angryCustomers_ += static_cast<int>(std::ranges::count_if(angry, [&](int who) { return !angry_.contains(who); }));
  angry_ = std::move(angry);
}

bool AutoPlayer::isTimeFor(const std::string& what, double every) {
  const auto last = last_.find(what);
  if (last != last_.end() && all_.passed() - last->second < every) return false;
  last_[what] = all_.passed();
  return true;
}

void AutoPlayer::act() {
  if (!PlayStage::current() || now().isNetworkLocked || now().isRequestPending) return;
  if (finger::isShopLoading()) return;
  if (answerMessage()) return;
  if (errand_) return continueErrand();
  if (now().popupState == inFront::message) return;  // a message is just opening in front of the current screen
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

/// Does the next step of the errand. The label for it may not be visible yet, so this waits for some time.
void AutoPlayer::continueErrand() {
  constexpr int patience = 5;
  const Way& way = errand_->ways[errandStep_];
  const finger::Nodes found = way.words ? finger::labelsWithText(*PlayStage::current(), way.words) : finger::Nodes();
  if (way.words && found.empty() && ++tries_ < patience) return;
  tries_ = 0;
  if (++errandStep_ == errand_->ways.size()) {
    errand_ = nullptr;
    errandStep_ = 0;
  }
  if (!way.words) finger::tap(way.at);
  else if (!found.empty()) finger::tap(found.front()->middleInWindow() + way.at);
}

/// Answers the message in front. The answer is yes, except if real money is involved or the player can't afford it.
/// If the message stays, tries the other button.
bool AutoPlayer::answerMessage() {
  const Node* message = finger::message();
  const bool isStill = std::exchange(asked_, message) == message;
  if (!message) return false;
  if (const finger::Nodes rewards = finger::labelsWithText(*message, "보상받기"); !rewards.empty()) {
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

void AutoPlayer::runShop() {
  if (wanted_) return touchWanted();
  constexpr Point crossOfFriends{459, 183};
  if (now().isFriendListOpen) return finger::tap(crossOfFriends);
  if (!collect() && !openQuest() && !runErrand()) doChore();
}

/// Begins an errand for a quest whose window has no button that leads to the right place.
bool AutoPlayer::runErrand() {
  for (const Errand& errand : errands) {
    const bool isWanted = quests().IsLiveQuestKind(errand.kind) && player().getM_cash() >= errand.cash;
    if (!isWanted || !isTimeFor("errand" + std::to_string(&errand - errands), 180)) continue;
    errand_ = &errand;
    return true;
  }
  return false;
}

/// Looks after the customers in a friend's shop, which is possible once a day, and then returns to the player's own
/// shop.
void AutoPlayer::helpFriend() {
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

void AutoPlayer::touchWanted() {
  if (const auto target = std::exchange(wanted_, nullptr)()) finger::tap(*target);
}

/// Taps a coin or star over finished work. Returns false if there is none within reach.
bool AutoPlayer::collect() {
  for (const auto& bubble : objectsOnMap<CIconCollecting>()) {
    const finger::Buttons buttons = finger::buttonsOf(*bubble);
    if (bubble->isAwaitingReply() || buttons.empty()) continue;
    const Point at = buttons.front()->toWindow().apply({20, 20});
    constexpr Rect besidesTheHud{60, 70, 320, 160};
    if (!besidesTheHud.contains(at)) continue;
    finger::tap(at);
    return true;
  }
  return false;
}

/// Opens a quest: first those that are completed, then new ones, then those whose window leads to the work.
bool AutoPlayer::openQuest() {
  const auto open = [this](int slot) {
    const int place = QuestHud::getInstance()->get_quest_icon_slot(slot);
    if (place == 0) return false;
    constexpr Point nextPage{25, 70};
    const bool isOnPage = (place - 1) / QuestIcons::perPage == QuestHud::getInstance()->currentPage();
    if (isOnPage) openedSlot_ = slot;
    finger::tap(isOnPage ? Point{25, QuestIcons::yOfPlace(place)} : nextPage);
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
      return goal.exists() && !goal.isReached() && goalScreen::exists(goal);
    });
  };
  return openFirst("done", 5, [](int slot, const QuestData&) { return quests().IsQuestOK(slot); }) ||
         openFirst("new", 5, [](int, const QuestData& quest) { return !quest.isRead; }) ||
         openFirst("work", 60, leadsToWork);
}

/// Of the chores that there is a reason for, does the one that was done the longest time ago.
void AutoPlayer::doChore() {
  std::string next;
  double least = all_.passed();
  for (const auto& [what, every] : chores) {
    const auto known = last_.find(what);
    const double last = known == last_.end() ? -every : known->second;
    if (last >= least || all_.passed() - last < every || !isThereReasonFor(what)) continue;
    next = what;
    least = last;
  }
  if (next.empty()) return;
  last_[next] = all_.passed();
  wanted_ = finger::finderOf(next);
  CIsometricMap::sharedMap()->lookAt(wanted_()->tile, 1.2f);
}

/// Places furniture. After each piece, the game offers another one until "배치완료" (done) is tapped.
void AutoPlayer::furnish() {
  constexpr int enough = 3;
  const finger::Nodes place = finger::labelsWithText(*PlayStage::current(), "배치");
  const finger::Nodes done = finger::labelsWithText(*PlayStage::current(), "배치완료");
  const finger::Nodes& next = place.empty() || tries_++ >= enough ? done : place;
  if (!next.empty()) finger::press(*next.front());
}

/// Taps a button in the quest's window. If there is none, the window tells a story or shows an episode, and any tap
/// leads on.
void AutoPlayer::readQuest() {
  constexpr Point firstOfEpisode{218, 110};
  const Node* window = PlayStage::current()->childByTag(inFront::quest);
  if (!window) return;
  const finger::Nodes ok = finger::labelsWithText(*window, "확인"), go = finger::labelsWithText(*window, "바로가기");
  if (!go.empty() && isTimeFor("go" + std::to_string(openedSlot_), 30)) finger::press(*go[tries_++ % go.size()]);
  else if (!ok.empty()) finger::press(*ok.front());
  else finger::tap(firstOfEpisode);
}

/// Tries the buttons and items of a screen one after the other. If nothing happens after some tries, closes the
/// screen.
void AutoPlayer::useScreen() {
  constexpr int patience = 6;
  const Node* screen = PlayStage::current()->childByTag(shownState_);
  const auto* habit = std::ranges::find(habits, shownState_, &Habit::state);
  if (!screen || habit == std::end(habits) || tries_ == patience) return finger::tap(cross);
  if (std::exchange(isRefused_, false) && habit->afterRefusal)
    if (const finger::Nodes others = finger::labelsWithText(*screen, habit->afterRefusal); !others.empty()) {
      ++tries_;
      return finger::press(*others.front());
    }
  finger::Nodes offers;
  for (const char* words : habit->words)
    std::ranges::copy(finger::labelsWithText(*screen, words), std::back_inserter(offers));
  if (offers.empty() && habit->triesItems) itemsOf(*screen, offers);
  if (offers.empty()) {  // there may be more of them further to the right
    ++tries_;
    return finger::swipe({340, 140}, {140, 140});
  }
  finger::press(*offers[static_cast<size_t>(tries_++) % offers.size()]);
}
