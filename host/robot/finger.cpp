#include "host/robot/finger.h"

#include <algorithm>
#include <iterator>

#include "engine/Director.h"
#include "engine/Label.h"
#include "engine/NodeLoading.h"
#include "engine/Touches.h"
#include "src/app/FurnitureKind.h"
#include "src/data/PlayState.h"
#include "src/play/GameScene.h"
#include "src/play/balloons/CCareBalloon.h"
#include "src/play/balloons/CIconCollecting.h"
#include "src/play/balloons/CIconFurnitureStand.h"
#include "src/play/cleaning/CleaningController.h"
#include "src/play/cleaning/DirtyThing.h"
#include "src/play/effects/EffectAction.h"
#include "src/play/hud/CabinetSigns.h"
#include "src/play/hud/TrainingBubble.h"
#include "src/play/objectsOnMap.h"
#include "src/play/touch/PeopleTouch.h"
#include "src/play/touch/isUnderFinger.h"
#include "src/ui/PlayStage.h"
#include "src/ui/cUIButton.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/mayTouch.h"
#include "src/ui/messages/PopupManager.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/Furniture.h"
#include "src/world/map/underFinger.h"
#include "src/world/people/GCharacterManager.h"

namespace {

using finger::Target;

/// All visible nodes of a class, in the order in which they are drawn.
template <class Kind>
std::vector<const Kind*> visibleNodes(const Node& node) {
  std::vector<const Kind*> found;
  if (!node.isVisible()) return found;
  if (const auto* one = dynamic_cast<const Kind*>(&node)) found.push_back(one);
  for (const auto& child : node.children()) std::ranges::copy(visibleNodes<Kind>(*child), std::back_inserter(found));
  return found;
}

bool hasExperience(const GCharacter& person) { return person.work() == people::AI_COLLECT_WAIT; }
bool needsWork(const GCharacter& person) { return person.isWaitingForWork() && !person.Is_Clerk_Collecting(); }
bool isShopMaster(const GCharacter& person) { return person.isShopMaster(); }
bool isAtWork(const GCharacter& person) { return person.Is_Clerk_Working() && person.hasWork(); }

template <class Kind>
bool isAnyUnder(Point window) {
  return std::ranges::any_of(objectsOnMap<Kind>(), [=](const auto& one) { return isUnderFinger(*one, window); });
}

auto earningsUnder(Point window) {
  return std::ranges::count_if(objectsOnMap<CIconCollecting>(), [=](const auto& bubble) {
    return std::ranges::any_of(finger::buttonsOf(*bubble), [=](const auto* b) { return isUnderFinger(*b, window); });
  });
}
bool isEarningUnder(Point window) { return earningsUnder(window) > 0; }

bool isDeliveryUnder(Point window) {
  return std::ranges::any_of(CFurnitureMng::sharedMng()->getM_furnitureObjectIDList(), [=](const auto& piece) {
    const Node* sign = hasDeliveryNews(*piece) ? findCabinetSign(*piece) : nullptr;
    return sign && isUnderFinger(*sign, window);
  });
}

// These functions return whether a tap on this point reaches a balloon, a photo of a friend, or a person or thing on
// the map. Otherwise something in front of it would take the tap.
bool isClearForBalloon(Point window) {
  return !isEarningUnder(window) && !isDeliveryUnder(window) && !isAnyUnder<EffectAction>(window);
}
bool isClearForPhoto(Point window) { return isClearForBalloon(window) && !balloonOwnerAt(window); }
bool isClearForMap(Point window) { return isClearForPhoto(window) && !isAnyUnder<FurnitureBalloon>(window); }

Target targetAt(Point window, IntPoint tile, bool isFree) {
  return {tile, PlayStage::mapLayer()->fromWindow(window), isFree};
}

/// Finds a point on the node where nothing else would take the tap, beginning at the middle.
template <class IsFree>
Target findFreePoint(const Node& node, IntPoint tile, const IsFree& isFree) {
  constexpr float parts[] = {0.5f, 0.4f, 0.6f, 0.3f, 0.7f, 0.2f, 0.8f, 0.1f, 0.9f};
  for (const float partOfHeight : parts)
    for (const float partOfWidth : parts) {
      const Point spot = node.toWindow().apply({node.size().width * partOfWidth, node.size().height * partOfHeight});
      if (isFree(spot)) return targetAt(spot, tile, true);
    }
  return targetAt(node.middleInWindow(), tile, false);
}

/// Prefers a target that can be tapped now. Returns nullopt if there is no target.
std::optional<Target> preferFree(const std::vector<Target>& targets) {
  if (targets.empty()) return {};
  const auto free = std::ranges::find(targets, true, &Target::canBeTapped);
  return free == targets.end() ? targets.front() : *free;
}

/// Where to tap a person: on the balloon, or on the person
Target findPointOn(const GCharacter& person) {
  constexpr Point body{25, 35};
  const auto* balloon = dynamic_cast<const Node*>(person.m_stateBalloon.get());
  if (balloon && !balloon->children().empty()) {
    const Target target = findFreePoint(*balloon->children().front(), person.m_currTile, [&](Point spot) {
      return isClearForBalloon(spot) && balloonOwnerAt(spot) == &person;
    });
    if (target.canBeTapped) return target;
  }
  const Point spot = PlayStage::mapLayer()->toWindow().apply(person.m_zupCharacter->position() + body);
  return targetAt(spot, person.m_currTile, isClearForMap(spot) && personAt(spot) == &person);
}

/// Where to tap a clerk: on the star, which is visible even if somebody else stands in front of the clerk
Target findPointOnStar(const GCharacter& clerk) {
  for (const auto& bubble : objectsOnMap<CIconCollecting>())
    for (const auto* star : finger::buttonsOf(*bubble))
      if (bubble->isOverClerk(clerk.m_clerkId))
        return findFreePoint(*star, clerk.m_currTile, [&](Point spot) {
          return mayTouch(*star, spot) && earningsUnder(spot) == 1 && !isDeliveryUnder(spot);
        });
  return findPointOn(clerk);
}

template <bool (*isWanted)(const GCharacter&), Target (*findPointOn)(const GCharacter&) = findPointOn>
std::optional<Target> findPerson() {
  std::vector<Target> targets;
  for (const auto& person : GCharacterManager::sharedManager()->getM_charInstance())
    if (isWanted(*person)) targets.push_back(findPointOn(*person));
  return preferFree(targets);
}

std::optional<Target> findRubbish() {
  GameScene* play = ZupUtility::getGameScene();
  if (!play || !play->cleaningController()) return {};
  std::vector<Target> targets;
  for (const auto& thing : play->cleaningController()->rubbish()) {
    const Point spot = PlayStage::mapLayer()->toWindow().apply(thing->position());
    targets.push_back(targetAt(spot, thing->tile(), isClearForMap(spot)));
  }
  return preferFree(targets);
}

bool wantsAdvice(const GCharacter& person) { return person.work() == people::AI_ADVICE_WAIT; }

bool isCabinet(const Furniture& piece) { return piece.getKind() == furniture::cabinet && piece.isMainFurniture(); }
bool isAwaitingDelivery(const Furniture& piece) { return isCabinet(piece) && piece.state == Furniture::ordered; }
bool needsPlayer(const Furniture& piece) { return isCabinet(piece) && piece.state != Furniture::ordered; }
/// Whether the piece is a sales stand whose bubble with the earnings is closed. A tap on the stand opens it.
bool hasClosedBubble(const Furniture& piece) {
  return std::ranges::any_of(objectsOnMap<CIconFurnitureStand>(),
                             [&](const auto& bubble) { return bubble->belongsTo(piece) && !bubble->isVisible(); });
}

/// Where to tap a piece of furniture: on the sign above it, or on the piece itself
Target findPointOn(const Furniture& piece) {
  if (const Node* sign = findCabinetSign(piece)) {
    const Target target = findFreePoint(*sign, piece.tile(), [&](Point spot) {
      return hasDeliveryNews(piece) ? !isAnyUnder<EffectAction>(spot) : isClearForMap(spot);
    });
    if (target.canBeTapped) return target;
  }
  return findFreePoint(*piece.getIso_Sprite(), piece.tile(), [&](Point spot) {
    return isClearForMap(spot) && !personAt(spot) && furnitureUnderFinger(spot) == &piece;
  });
}

template <bool (*isWanted)(const Furniture&)>
std::optional<Target> findFurniture() {
  std::vector<Target> targets;
  for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
    if (piece->getIso_Sprite() && isWanted(*piece)) targets.push_back(findPointOn(*piece));
  return preferFree(targets);
}

std::optional<Target> findKey() {
  constexpr IntPoint middleOfShop{9, 32};
  for (const auto& reward : objectsOnMap<EffectAction>())
    if (reward->waitsForTap())
      return findFreePoint(*reward, middleOfShop, [](Point spot) { return !isEarningUnder(spot); });
  return {};
}

/// Finds a balloon over furniture: a wish of a friend's customer, or the photo of a friend who was here
template <class Balloon>
std::optional<Target> findBalloonOverFurniture() {
  std::vector<Target> targets;
  for (const auto& balloon : objectsOnMap<Balloon>())
    for (const auto& piece : CFurnitureMng::sharedMng()->getM_furnitureObjectIDList())
      if (balloon->belongsTo(*piece) && !balloon->children().empty())
        targets.push_back(findFreePoint(*balloon->children().front(), piece->tile(),
                                        [&](Point spot) { return isClearForPhoto(spot) && balloon->isHit(spot); }));
  return preferFree(targets);
}

constexpr std::pair<const char*, finger::TargetFinder> finders[] = {
    {"clerk", findPerson<hasExperience, findPointOnStar>},
    {"idler", findPerson<needsWork>},
    {"worker", findPerson<isAtWork>},
    {"master", findPerson<isShopMaster>},
    {"guest", findPerson<wantsAdvice>},
    {"shelf", findFurniture<needsPlayer>},
    {"order", findFurniture<isAwaitingDelivery>},
    {"stand", findFurniture<hasClosedBubble>},
    {"rubbish", findRubbish},
    {"key", findKey},
    {"photo", findBalloonOverFurniture<CCareProfile>},
    {"wish", findBalloonOverFurniture<CCareBalloon>},
};

}  // namespace

finger::Buttons finger::buttonsOf(const Node& node) { return visibleNodes<cUIButton>(node); }

const Node* finger::frontMessage() {
  const PlayStage* play = PlayStage::current();
  if (!play) return nullptr;
  for (auto child = play->children().rbegin(); child != play->children().rend(); ++child)
    if ((*child)->z() >= stageOrder::popups && (*child)->tag() != TrainingBubble::screenState &&
        !buttonsOf(**child).empty())
      return child->get();
  return nullptr;
}

finger::Buttons finger::buttonsOfFrontMessage() {
  const Node* shown = frontMessage();
  return shown ? buttonsOf(*shown) : Buttons();
}

const Node* finger::findLabel(const Node& node, const std::string& words) {
  const auto labels = visibleNodes<Label>(node);
  const auto label = std::ranges::find(labels, words, &Label::text);
  return label == labels.end() ? nullptr : *label;
}

bool finger::containsText(const Node& node, const std::string& words) {
  return std::ranges::any_of(visibleNodes<Label>(node),
                             [&](const Label* label) { return label->text().find(words) != std::string::npos; });
}

void finger::tap(Point point) {
  touches::began({{0, point}});
  touches::ended({{0, point}});
}

void finger::swipe(Point from, Point to) {
  constexpr int steps = 8;  // several steps, because a list doesn't follow a finger that jumps
  touches::began({{0, from}});
  for (int step = 1; step <= steps; ++step)
    touches::moved({{0, from + (to - from) * (static_cast<float>(step) / steps)}});
  touches::moved({{0, to}});  // the finger stops here, so that the list stops, too
  touches::ended({{0, to}});
}

void finger::press(const Node& button) { tap(button.middleInWindow()); }

finger::Nodes finger::labelsWithText(const Node& node, const std::string& words) {
  Nodes found;
  for (const Label* label : visibleNodes<Label>(node))
    if (label->text() == words && canBeTouched(*label)) found.push_back(label);
  return found;
}

bool finger::isShopLoading() {
  return !PopupManager::sharedManager()->isEnableTouch() && !PlayState::current().isPopupOverLoading;
}

bool finger::isLoadingSymbolShown() {
  const PlayStage* play = PlayStage::current();
  return play && std::ranges::any_of(play->children(),
                                     [](const auto& child) { return dynamic_cast<const cZupIcon*>(child.get()); });
}

bool finger::canBeTouched(const Node& node) {
  const Point middle = node.middleInWindow();
  const Size window = director::windowSize();
  const bool isInWindow = Rect{0, 0, window.width, window.height}.contains(middle);
  return isInWindow && !nodeLoading::isInDelayedNode(node) && mayTouch(node, middle);
}

void finger::tap(const Target& target) { tap(PlayStage::mapLayer()->toWindow().apply(target.positionOnMap)); }

bool finger::isBehindEarnings(const Target& target) {
  return !target.canBeTapped && isEarningUnder(PlayStage::mapLayer()->toWindow().apply(target.positionOnMap));
}

finger::TargetFinder finger::finderOf(const std::string& what) {
  const auto* finder = std::ranges::find(finders, what, [](const auto& one) { return std::string(one.first); });
  return finder == std::end(finders) ? nullptr : finder->second;
}
