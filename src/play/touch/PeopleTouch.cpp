#include "src/play/touch/PeopleTouch.h"

#include <algorithm>
#include <iterator>

#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/play/balloons/CIconCollectingMng.h"
#include "src/play/touch/isUnderFinger.h"
#include "src/ui/Screen.h"
#include "src/world/map/rectInMap.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/GuestAction.h"
#include "src/world/people/PasserbyAction.h"

using namespace people;

namespace {

template <Work work>
bool isDoing(const GCharacter& person) {
  return person.work() == work;
}
bool isFriendsShopMaster(const GCharacter& person) { return isVisitingFriend() && person.isShopMaster(); }
bool isInFriendsShop(const GCharacter&) { return isVisitingFriend(); }
bool carriesNotice(const GCharacter& person) { return person.m_peopleType == noticeNpc; }
bool wantsAdviceOutside(const GCharacter& person) {
  // In spite of its name, `m_adviceGiven` is already true when the person has asked for advice.
  return isDoing<AI_PASSERBY_SHOPFRONT>(person) && person.m_adviceGiven;
}

void openJobsOfFriend(GCharacter&) {
  constexpr int jobsOfFriend = 2;  // lets the screen show the part-time jobs in the friend's shop
  Screen::open(inFront::partTimeJobs, {jobsOfFriend, cFriendManager::GetInstance()->visitedUserId()});
}

void openAdvertisedShop(GCharacter& person) {
  person.continueWith(PasserbyAction::vanish);
  Screen::open(inFront::cashShop);
}

/// Opens the pop-up in which the player gives a person advice about style. The person only starts to listen if the
/// pop-up has really opened.
template <void (GCharacter::*listen)()>
void openStyleAdvice(GCharacter& person) {
  Screen::open(inFront::styleAdvice, {person.m_chaIndex, person.m_sex});
  if (!PlayState::current().isShopInFront()) (person.*listen)();
}

void helpAfterAccident(GCharacter& guest) { guest.continueWith(GuestAction::accidentWasHelped); }

void letMasterBringItem(GCharacter& guest) { guest.continueWith(GuestAction::callForItem); }

void collectExperience(GCharacter& clerk) { CIconCollectingMng::sharedMng()->ActiveIconCollecting(clerk.m_clerkId); }

/// Whether the shop master has nothing to do, so that the player can give him work. Other clerks ask for work with a
/// balloon. The shop master doesn't need work, because he can always bring customers coffee. So he has no balloon,
/// and is tapped himself.
bool isIdleMaster(const GCharacter& person) {
  return person.isShopMaster() && person.isFree() && !person.Is_Clerk_License() && !person.Is_Clerk_Collecting();
}

/// Whether the tutorial has begun to explain how to give work to clerks.
bool hasWorkLessonBegun() {
  constexpr int workQuest = 2;  // the tutorial's quest about giving work
  // The first argument asks whether the player has completed this quest, the second one whether he has accepted it.
  return QuestBook::getInstance()->IsQuestActive(workQuest, workQuest);
}

/// Whether a clerk asks for work. Before the lesson about this, the clerk's balloon ignores taps, because they are
/// meant for the cabinet behind it.
bool awaitsWork(const GCharacter& person) { return isDoing<AI_NEED_WORK>(person) && hasWorkLessonBegun(); }

void openStyleBook(GCharacter& clerk) {
  if (hasWorkLessonBegun()) Screen::open(inFront::styleBook, {clerk.m_clerkId, clerk.m_workType});
}

void openClerkWork(GCharacter& clerk) { Screen::open(inFront::clerkWork, {clerk.m_chaIndex}); }

/// A part of a person's look. Some quests ask the player to find people with certain clothes or a certain hairstyle.
struct Look {
  int questKind;  // the kind of the quests that ask for it
  int (*wornItem)(const CzupCharacter& doll);
};
constexpr Look looks[] = {
    {QuestKind::topTapped, [](const CzupCharacter& doll) { return doll.getClothesInfo()[CzupCharacter::chest]; }},
    {QuestKind::hairstyleTapped,
     [](const CzupCharacter& doll) { return doll.getClothesInfo()[CzupCharacter::hair]; }},
};

bool isLookWanted(const Look& look) { return QuestBook::getInstance()->IsLiveQuestKind(look.questKind); }
bool mayBeWantedByQuest(const GCharacter& person) {
  return !person.isClerk() && std::ranges::any_of(looks, isLookWanted);
}

void reportFoundLooks(GCharacter& person) {
  for (const Look& look : looks)
    if (isLookWanted(look))
      QuestBook::getInstance()->Change_Quest_Value(look.questKind, look.wornItem(*person.m_zupCharacter), 1);
}

struct TapReaction {
  bool (*condition)(const GCharacter& person);
  void (*react)(GCharacter& person);
};
/// How people react to a tap. The first row that fits is used. In a friend's shop, only the shop master reacts.
constexpr TapReaction tapReactions[] = {
    {isFriendsShopMaster, openJobsOfFriend},
    {isInFriendsShop, nullptr},
    {carriesNotice, openAdvertisedShop},
    {isDoing<AI_ADVICE_WAIT>, openStyleAdvice<&GCharacter::ChangeState_ADVICE_WAIT>},
    {wantsAdviceOutside, openStyleAdvice<&GCharacter::ChangeState_MOVE_IN_ADVICE>},
    {isDoing<AI_ALERT_WAIT>, helpAfterAccident},
    {isDoing<AI_ITEM_SERV_CALL>, letMasterBringItem},
    {[](const GCharacter& person) { return person.isClerk() && person.Is_Clerk_Collecting(); }, collectExperience},
    {awaitsWork, openStyleBook},
    {isIdleMaster, openStyleBook},
    {[](const GCharacter& person) { return person.Is_Clerk_Working(); }, openClerkWork},
    {mayBeWantedByQuest, reportFoundLooks},
};

const TapReaction* findReaction(const GCharacter& person) {
  const auto* reaction =
      std::ranges::find_if(tapReactions, [&](const TapReaction& row) { return row.condition(person); });
  return reaction != std::end(tapReactions) && reaction->react ? reaction : nullptr;
}

bool isBalloonUnderFinger(const GCharacter& person, Point point) {
  const auto* balloon = dynamic_cast<const Node*>(person.m_stateBalloon.get());
  return balloon && isUnderFinger(*balloon, point);
}

/// Whether the point lies on the person or on the name above. The name counts because a walking person is hard to
/// hit.
bool isBodyUnderFinger(const GCharacter& person, Point point) {
  const Node& doll = *person.m_zupCharacter;
  // `corner` is the area's lower left corner, seen from the person's position.
  const auto contains = [&](Size size, Point corner) {
    return ZupUtility::getRectInMapWithCharacterSprite(&doll, size, corner).contains(point);
  };
  return doll.isVisibleWithParents() &&
         (contains({30, 40}, {10, 15}) || (person.m_nameBalloon && contains({50, 14}, {0, 55})));
}

/// The frontmost person at that point who reacts to a tap; null if there is none.
GCharacter* findReactingPerson(Point point, bool (*isHit)(const GCharacter&, Point)) {
  GCharacter* front = nullptr;
  for (const auto& person : GCharacterManager::sharedManager()->getM_charInstance())
    if ((!front || person->drawingOrder() > front->drawingOrder()) && isHit(*person, point) && findReaction(*person))
      front = person;
  return front;
}

bool reactToTap(GCharacter* person) {
  if (!person) return false;
  constexpr int tapSound = 6;
  playEffect(tapSound);
  findReaction(*person)->react(*person);
  return true;
}

}  // namespace

bool tapPersonsBalloon(Point point) { return reactToTap(findReactingPerson(point, isBalloonUnderFinger)); }

bool tapPerson(Point point) { return reactToTap(findReactingPerson(point, isBodyUnderFinger)); }

const GCharacter* balloonOwnerAt(Point point) { return findReactingPerson(point, isBalloonUnderFinger); }

const GCharacter* personAt(Point point) { return findReactingPerson(point, isBodyUnderFinger); }
