#include "src/world/people/NpcAI.h"

#include <algorithm>
#include <cmath>

#include "src/app/ZupUtility.h"
#include "src/data/ZupGameData.h"
#include "src/world/map/AStar.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacter.h"
#include "src/world/people/GuestAction.h"
#include "src/world/people/HairAction.h"
#include "src/world/people/PasserbyAction.h"
#include "src/world/people/ShopAction.h"
#include "src/world/people/shopClock.h"

namespace {

using grid::WalkDirection;

/// The numbers of the animations for walking. The row depends on what the person carries: nothing, or one of
/// people::Item. The column depends on the direction, in the order of grid::WalkDirection.
constexpr int walkAnimations[][8] = {{2, 2, 4, 0, 3, 3, 1, 1},
                                     {17, 17, 19, 15, 18, 18, 16, 16},
                                     {7, 7, 9, 5, 8, 8, 6, 6},
                                     {12, 12, 14, 10, 13, 13, 11, 11}};

bool goesLeft(WalkDirection direction) {
  return direction == WalkDirection::left || direction == WalkDirection::upLeft ||
         direction == WalkDirection::downLeft;
}

bool isRunning(const GCharacter& person) {
  return person.isClerk() && player().wingsEndTime > ZupUtility::getCurrentTimeSecond();
}

/// How many points the person walks each time movePlayer() is called.
float pointsPerUpdate(const GCharacter& person) {
  constexpr float verticalPoints = 1.8f, otherPoints = 2.4f, factorWithWings = 1.5f;
  const bool isVertical = person.m_direction == WalkDirection::twoUp || person.m_direction == WalkDirection::twoDown;
  return (isVertical ? verticalPoints : otherPoints) * (isRunning(person) ? factorWithWings : 1);
}

/// Begins to walk to the next tile of the path.
void startWalkingTo(GCharacter& person, IntPoint next) {
  person.m_nextTile = next;
  if (const auto direction = grid::directionBetween(person.m_currTile, next); direction != WalkDirection::none)
    person.m_direction = direction;
  if (person.m_direction == WalkDirection::none) return;  // the person is already there
  const int* animations = walkAnimations[std::clamp(person.m_walkStyle, 0, 3)];
  person.m_zupCharacter->setAnimation(animations[static_cast<int>(person.m_direction)],
                                      goesLeft(person.m_direction) ? CzupCharacter::left : CzupCharacter::right);
  person.ChangeAniPos();  // moves the doll, because the last animation may have shown it next to the tile
}

/// Allows a path through the furniture between two opposite corners, so that nobody stays locked in. Walls still
/// block the way.
void unblockFloor(AStar& search, IntPoint corner, IntPoint oppositeCorner) {
  for (int y = corner.y; y <= oppositeCorner.y; ++y)
    for (int x = corner.x; x <= oppositeCorner.x; ++x)
      if (CIsometricMap::sharedMap()->isRealShopTile({x, y})) search.SetOccupideTile({x, y});
}

/// Begins to walk to the next tile. If that is a seat, the walk ends here, because sitDown() shows the last part.
void walkToNextTile(GCharacter& person) {
  const IntPoint next = person.m_pathList.back();
  if (person.m_pathList.size() > 1 || !person.endsOnSeat()) return startWalkingTo(person, next);
  person.m_pathList.clear();
  person.m_currTile = person.m_nextTile = next;
  person.m_mapPos = GCharacter::dollPosition(next);
  person.m_state = GCharacter::readyForNextStep;
}

bool findPath(GCharacter& person) {
  const IntPoint start = person.m_currTile, goal = person.m_target;
  AStar search(start, goal);
  search.SetOccupideTile(goal);  // makes the tile walkable, even if it is a seat
  // `m_pathRetry` counts the failed attempts. After the first, the path may lead through furniture next to the start
  // and the goal. After the second, it may lead through furniture up to two tiles away from them. After the third, it
  // may lead through all furniture between them.
  constexpr int maxRadius = 2, failuresBeforeLastAttempt = 3;
  if (const int radius = person.m_pathRetry; radius > 0 && radius <= maxRadius)
    for (const IntPoint end : {start, goal})
      unblockFloor(search, {end.x - radius, end.y - radius}, {end.x + radius, end.y + radius});
  if (person.m_pathRetry == failuresBeforeLastAttempt)
    unblockFloor(search, {std::min(start.x, goal.x), std::min(start.y, goal.y)},
                 {std::max(start.x, goal.x), std::max(start.y, goal.y)});
  person.m_pathList = search.getSolve();
  if (person.m_pathList.empty()) return false;
  person.m_state = GCharacter::walking;
  walkToNextTile(person);
  return true;
}

bool canStandOn(const GCharacter& person, IntPoint tile) {
  const CIsometricMap& map = *CIsometricMap::sharedMap();
  // People can only walk onto furniture that they have reserved. A clerk can also use what the clerk's customer has
  // reserved. For example, a nail artist sits at the customer's table.
  return map.isWalkable(tile, person.m_chaIndex) ||
         (!person.isFree() && map.isWalkable(tile, person.m_occupied_char_id));
}

void arriveAtNextTile(GCharacter& person) {
  person.m_currTile = person.m_nextTile;
  person.m_pathList.pop_back();
  if (person.m_pathList.empty()) person.m_state = GCharacter::readyForNextStep;
  else walkToNextTile(person);
}

void walk(GCharacter& person) {
  for (float remaining = pointsPerUpdate(person); remaining > 0 && person.m_state == GCharacter::walking;) {
    const Point goal = GCharacter::dollPosition(person.m_nextTile);
    const Point toGoal = goal - person.m_mapPos;
    const float distance = std::hypot(toGoal.x, toGoal.y);
    if (distance > remaining) {
      person.m_mapPos = person.m_mapPos + toGoal * (remaining / distance);
      // When the person has passed the middle between two tiles, the next one becomes the current one.
      const Point toCurrentTile = GCharacter::dollPosition(person.m_currTile) - person.m_mapPos;
      if (distance - remaining < std::hypot(toCurrentTile.x, toCurrentTile.y)) person.m_currTile = person.m_nextTile;
      break;
    }
    person.m_mapPos = goal;
    remaining -= distance;
    arriveAtNextTile(person);
  }
  // The feet of a running person move faster, too: three frames in the time of two.
  if (isRunning(person) && (person.m_showsExtraFrame = !person.m_showsExtraFrame))
    person.m_zupCharacter->goOneFrame();
  // When the person has reached a seat, the doll stays in front of it until sitDown() is called.
  if (person.m_state == GCharacter::walking || !person.endsOnSeat()) person.ChangeAniPos();
}

}  // namespace

void NpcAI::movePlayer(GCharacter& person) {
  person.speech.RunMentTimer();
  switch (person.m_state) {
    case GCharacter::standing:
      if (person.m_delayTime > 0 && shopClock::now() >= person.m_delayTime)
        person.m_state = GCharacter::readyForNextStep;
      break;
    case GCharacter::walkRequested: startWalk(person); break;
    case GCharacter::retryingSearch: retrySearch(person); break;
    case GCharacter::walking:
      if (!person.isHopping()) walk(person);
      break;
    case GCharacter::readyForNextStep: break;
  }
}

void NpcAI::startWalk(GCharacter& person) {
  constexpr int maxAttempts = 100;  // then the person stops waiting for a target that somebody else is using
  if (canStandOn(person, person.m_target)) {
    person.m_pathRetry = 0;
    if (findPath(person)) return;
    if (!retriesFailedWalks()) return onWalkFailed(person);
    person.m_state = GCharacter::retryingSearch;
  } else if (!retriesFailedWalks() || ++person.m_pathRetry > maxAttempts) {
    onWalkFailed(person);
  }
}

void NpcAI::retrySearch(GCharacter& person) {
  constexpr int maxTries = 3;
  if (person.m_pathRetry++ >= maxTries) onWalkFailed(person);
  else findPath(person);
}

std::unique_ptr<NpcAI> LoadNpcAI(int peopleType, int job) {
  switch (peopleType) {
    case people::passerBy: return std::make_unique<PasserbyAction>();
    case people::noticeNpc: return std::make_unique<NoticeNpcAction>();
    case people::clerk:
      if (job == people::shopMasterJob) return std::make_unique<ShopAction>();
      return std::make_unique<HairAction>();
    default: return std::make_unique<GuestAction>();
  }
}
