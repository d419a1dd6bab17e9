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

constexpr Point closeButton{462, 304};

const PlayState& playState() { return PlayState::current(); }
QuestBook& quests() { return *QuestBook::getInstance(); }

/// What the automatic player does on a screen. It taps one of the `labels`. If none of them is there and `triesItems`
/// is true, it taps the items of the screen one after the other. If a message appears after a tap, it taps the label
/// `afterRefusal` next.
struct Habit {
  int state;
  std::vector<const char*> labels;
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

void collectItems(const Node& node, finger::Nodes& items) {
  if (!node.isVisible()) return;
  if (dynamic_cast<const cUIScrollitem*>(&node)) {
    if (finger::canBeTouched(node)) items.push_back(&node);
    return;
  }
  for (const auto& child : node.children()) collectItems(*child, items);
}

/// A step of an errand: a tap at `position`. If there is a `label`, `position` is relative to the label with this
/// text.
struct ErrandStep {
  Point position;
  const char* label = nullptr;
};
constexpr ErrandStep menuButton{{30, 28}}, furniture{{40, 40}}, buying{{40, 90}}, firstCard{{78, 95}},
    friends{{450, 28}};

}  // namespace

struct AutoPlayer::Errand {
  int kind;  // a QuestKind
  int cash;
  std::vector<ErrandStep> steps;
};

namespace {

const AutoPlayer::Errand furnitureShopErrand{QuestKind::furniturePlaced, 0, {menuButton, furniture, buying}};
const AutoPlayer::Errand errands[] = {
    {QuestKind::shopExtended, 10, {menuButton, furniture, buying, {{}, "확장"}, firstCard}},
    {QuestKind::friendCaredFor, 0, {friends, {{0, 50}, "캐서린"}}},
    {QuestKind::friendCaredFor, 0, {friends, {{0, 50}, "민지헤어"}}},
};

/// The work that keeps the shop running, and after how many seconds it may be repeated. The names are explained in
/// Tour.h, under "touch".
constexpr std::pair<const char*, double> chores[] = {
    {"clerk", 1}, {"idler", 3}, {"guest", 8}, {"shelf", 20}, {"rubbish", 2}};

bool isChoreUseful(const std::string& chore) {
  const bool needsMaterials = player().beautyProducts * 5 < player().getM_BMPlimit() * 4;
  return (chore != "shelf" || needsMaterials) && finger::finderOf(chore)();
}

}  // namespace

Tour::Progress AutoPlayer::play() {
  constexpr double secondsBetweenTaps = 0.6;
  if (player().getM_level() >= targetLevel_ && playState().screenInFront == inFront::shop)
    return Tour::Progress::done;
  if (playTime_.secondsPassed() > maxSeconds_) return Tour::Progress::failed;
  if (sinceTap_.secondsPassed() < secondsBetweenTaps) return Tour::Progress::going;
  sinceTap_ = {};
  countAngryCustomers();
  if (isTimeFor("diary", 60)) logProgress();
  act();
  return Tour::Progress::going;
}

/// Logs the state of the game once a minute, which helps to balance it.
void AutoPlayer::logProgress() {
  std::string work;
  for (int slot = 1; slot <= questSlots::count; ++slot)
    if (const QuestData* quest = quests().get_cur_quest(slot); quest && quests().isShown(slot))
      work += MakeStr(" %d:%d(%d/%d)", slot, quest->number, quest->goals[0].progress, quest->goals[0].requiredCount);
  logLine(
      "minute %.0f: level %d, %d experience, %lld gold, %d cash, %d hearts, %d materials, popularity %d %%, "
      "%d customers left angrily, quests%s",
      playTime_.secondsPassed() / 60, player().getM_level(), player().getM_Exp(),
      static_cast<long long>(player().getM_gold()), player().getM_cash(), static_cast<int>(player().hearts),
      player().beautyProducts, DecoPop::getPopPointPercent(), angryCustomerCount_, work.c_str());
}

/// Counts the customers who leave angrily. Each of them complains for some seconds, but is only counted once.
void AutoPlayer::countAngryCustomers() {
  if (!playState().isShopInFront()) return;
  std::set<int> angry;
  for (const auto& person : GCharacterManager::sharedManager()->getM_charInstance())
    if (person->m_peopleType == people::customer && person->nextStep() == GuestAction::getUpAngry)
      angry.insert(person->m_chaIndex);
  angryCustomerCount_ += static_cast<int>(
      std::ranges::count_if(angry, [&](int customerId) { return !complainingCustomers_.contains(customerId); }));
  complainingCustomers_ = std::move(angry);
}

bool AutoPlayer::isTimeFor(const std::string& what, double interval) {
  const auto last = lastTimes_.find(what);
  if (last != lastTimes_.end() && playTime_.secondsPassed() - last->second < interval) return false;
  lastTimes_[what] = playTime_.secondsPassed();
  return true;
}

void AutoPlayer::act() {
  if (!PlayStage::current() || playState().areTouchesLocked || playState().isRequestPending) return;
  if (finger::isShopLoading()) return;
  if (answerMessage()) return;
  if (errand_) return continueErrand();
  if (playState().screenInFront == inFront::message)
    return;  // a message is just opening in front of the current screen
  if (playState().screenInFront != shownState_) {
    tries_ = 0;
    isRefused_ = false;
  }
  shownState_ = playState().screenInFront;
  if (shownState_ == inFront::quest) return readQuest();
  if (shownState_ == inFront::friendShop) return helpFriend();
  if (!playState().isShopInFront()) return useScreen();
  if (playState().isFurnishingShop) return furnish();
  runShop();
}

/// Does the next step of the errand. The label for it may not be visible yet, so this waits for some time.
void AutoPlayer::continueErrand() {
  constexpr int maxTries = 5;
  const ErrandStep& step = errand_->steps[errandStep_];
  const finger::Nodes found =
      step.label ? finger::labelsWithText(*PlayStage::current(), step.label) : finger::Nodes();
  if (step.label && found.empty() && ++tries_ < maxTries) return;
  tries_ = 0;
  if (++errandStep_ == errand_->steps.size()) {
    errand_ = nullptr;
    errandStep_ = 0;
  }
  if (!step.label) finger::tap(step.position);
  else if (!found.empty()) finger::tap(found.front()->middleInWindow() + step.position);
}

/// Answers the message in front. The answer is yes, except if real money is involved or the player can't afford it.
/// If the message stays, tries the other button.
bool AutoPlayer::answerMessage() {
  const Node* message = finger::frontMessage();
  const bool isSameMessage = std::exchange(lastMessage_, message) == message;
  if (!message) return false;
  if (const finger::Nodes rewards = finger::labelsWithText(*message, "보상받기"); !rewards.empty()) {
    finger::press(*rewards.front());
    return true;
  }
  const finger::Buttons buttons = finger::buttonsOf(*message);
  const bool saysMoneyIsMissing = std::ranges::any_of(std::array{"충분하지", "부족", "충전"}, [&](const char* words) {
    return finger::containsText(*message, words);
  });
  const bool isSale = std::ranges::count(
      std::array{inFront::dailySale, inFront::dailySaleNotice, inFront::monthSale, inFront::firstPurchase},
      playState().screenInFront);
  answerTries_ = isSameMessage ? answerTries_ + 1 : 0;
  isRefused_ = true;
  if (finger::containsText(*message, "가구의 수가 부족") && isTimeFor("furniture", 60))
    errand_ = &furnitureShopErrand;
  finger::press(*(saysMoneyIsMissing || isSale || answerTries_ % 2 ? buttons.back() : buttons.front()));
  return true;
}

void AutoPlayer::runShop() {
  if (findNextTarget_) return tapNextTarget();
  constexpr Point closeFriendListButton{459, 183};
  if (playState().isFriendListOpen) return finger::tap(closeFriendListButton);
  if (!collectEarnings() && !openQuest() && !beginErrand()) doChore();
}

/// Begins an errand for a quest whose window has no button that leads to the right place.
bool AutoPlayer::beginErrand() {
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
  constexpr int maxTries = 20;
  constexpr Point homeButton{450, 291};
  if (findNextTarget_) return tapNextTarget();
  if (++tries_ > maxTries) return finger::tap(homeButton);
  const finger::TargetFinder findWish = finger::finderOf("wish");
  const auto target = findWish();
  if (!target) return;
  CIsometricMap::sharedMap()->lookAt(target->tile, 1);
  findNextTarget_ = findWish;
}

void AutoPlayer::tapNextTarget() {
  if (const auto target = std::exchange(findNextTarget_, nullptr)()) finger::tap(*target);
}

/// Taps a coin or star over finished work. Returns false if there is none within reach.
bool AutoPlayer::collectEarnings() {
  for (const auto& bubble : objectsOnMap<CIconCollecting>()) {
    const finger::Buttons buttons = finger::buttonsOf(*bubble);
    if (bubble->isAwaitingReply() || buttons.empty()) continue;
    const Point at = buttons.front()->toWindow().apply({20, 20});
    constexpr Rect areaOutsideHud{60, 70, 320, 160};
    if (!areaOutsideHud.contains(at)) continue;
    finger::tap(at);
    return true;
  }
  return false;
}

/// Opens a quest: first those that are completed, then new ones, then those whose window leads to the work.
bool AutoPlayer::openQuest() {
  const auto open = [this](int slot) {
    const int iconPlace = QuestHud::getInstance()->get_quest_icon_slot(slot);
    if (iconPlace == 0) return false;
    constexpr Point nextPage{25, 70};
    const bool isOnPage = (iconPlace - 1) / QuestPlaces::placesPerPage == QuestHud::getInstance()->currentPage();
    if (isOnPage) openedQuestSlot_ = slot;
    finger::tap(isOnPage ? Point{25, QuestPlaces::yOfPlace(iconPlace)} : nextPage);
    return true;
  };
  const auto openFirst = [&](const std::string& what, double interval, auto&& isWanted) {
    for (int slot = 1; slot <= questSlots::count; ++slot) {
      const QuestData* quest = quests().get_cur_quest(slot);
      if (quest && quests().isShown(slot) && isWanted(slot, *quest) &&
          isTimeFor(what + std::to_string(slot), interval) && open(slot))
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
         openFirst("new", 5, [](int, const QuestData& quest) { return !quest.isAccepted; }) ||
         openFirst("work", 60, leadsToWork);
}

/// Does a chore that is useful now. If there are several, it chooses the one that was done the longest time ago.
void AutoPlayer::doChore() {
  std::string nextChore;
  double oldestTime = playTime_.secondsPassed();
  for (const auto& [what, interval] : chores) {
    const auto known = lastTimes_.find(what);
    const double last = known == lastTimes_.end() ? -interval : known->second;
    if (last >= oldestTime || playTime_.secondsPassed() - last < interval || !isChoreUseful(what)) continue;
    nextChore = what;
    oldestTime = last;
  }
  if (nextChore.empty()) return;
  lastTimes_[nextChore] = playTime_.secondsPassed();
  findNextTarget_ = finger::finderOf(nextChore);
  CIsometricMap::sharedMap()->lookAt(findNextTarget_()->tile, 1.2f);
}

/// Places furniture. After each piece, the game offers another one until "배치완료" (done) is tapped.
void AutoPlayer::furnish() {
  constexpr int piecesToPlace = 3;
  const finger::Nodes placeButtons = finger::labelsWithText(*PlayStage::current(), "배치");
  const finger::Nodes doneButtons = finger::labelsWithText(*PlayStage::current(), "배치완료");
  const finger::Nodes& buttons = placeButtons.empty() || tries_++ >= piecesToPlace ? doneButtons : placeButtons;
  if (!buttons.empty()) finger::press(*buttons.front());
}

/// Taps a button in the quest's window. If there is none, the window tells a story or shows an episode, and any tap
/// leads on.
void AutoPlayer::readQuest() {
  constexpr Point firstOfEpisode{218, 110};
  const Node* window = PlayStage::current()->childByTag(inFront::quest);
  if (!window) return;
  const finger::Nodes okButtons = finger::labelsWithText(*window, "확인"),
                      goButtons = finger::labelsWithText(*window, "바로가기");
  if (!goButtons.empty() && isTimeFor("go" + std::to_string(openedQuestSlot_), 30))
    finger::press(*goButtons[tries_++ % goButtons.size()]);
  else if (!okButtons.empty()) finger::press(*okButtons.front());
  else finger::tap(firstOfEpisode);
}

/// Tries the buttons and items of a screen one after the other. After some tries, closes the screen.
void AutoPlayer::useScreen() {
  constexpr int maxTries = 6;
  const Node* screen = PlayStage::current()->childByTag(shownState_);
  const auto* habit = std::ranges::find(habits, shownState_, &Habit::state);
  if (!screen || habit == std::end(habits) || tries_ == maxTries) return finger::tap(closeButton);
  if (std::exchange(isRefused_, false) && habit->afterRefusal)
    if (const finger::Nodes otherLabels = finger::labelsWithText(*screen, habit->afterRefusal);
        !otherLabels.empty()) {
      ++tries_;
      return finger::press(*otherLabels.front());
    }
  finger::Nodes targets;
  for (const char* words : habit->labels)
    std::ranges::copy(finger::labelsWithText(*screen, words), std::back_inserter(targets));
  if (targets.empty() && habit->triesItems) collectItems(*screen, targets);
  if (targets.empty()) {  // there may be more of them further to the right
    ++tries_;
    return finger::swipe({340, 140}, {140, 140});
  }
  finger::press(*targets[static_cast<size_t>(tries_++) % targets.size()]);
}
