#include "src/play/hud/QuestGuide.h"

#include <algorithm>
#include <iterator>
#include <optional>

#include "engine/Director.h"
#include "src/app/FurnitureKind.h"
#include "src/data/PlayState.h"
#include "src/data/quests/QuestBook.h"
#include "src/play/balloons/Balloons.h"
#include "src/play/hud/UIArrowAni.h"
#include "src/play/hud/UIMenuBalloon.h"
#include "src/ui/PlayStage.h"
#include "src/ui/ZupBaseLayer.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacterManager.h"

namespace {

constexpr int anyStep = -1;

/// Where the arrow points in a step of the tutorial. The first row that fits is used.
struct ArrowPlace {
  /// What the player has to be doing: anything, using the main menu, or furnishing the shop.
  enum Mode { any, menuOpen, decorating };
  /// The arrow points at a fixed place of the screen, at the first cabinet, or at a clerk without work. For a cabinet
  /// or clerk, `position` is relative to it.
  enum Target { fixedPlace, cabinet, clerk };

  int quest;          // a TutorialQuest
  int screenInFront;  // the inFront::State of the shop or screen
  Mode mode;
  // The step inside the screen (QuestBook::arrowStep), or anyStep. Each screen begins with step 0. In the shop, step
  // 2 is to leave the furnishing mode, and step 3 to use the small menu that is open above the main menu.
  int step;
  UIArrowAni::Direction direction;
  Point position;
  Target target = fixedPlace;
};

enum TutorialQuest { orderProducts = 1, giveWork = 2, learnLicence = 3, hireClerk = 4, buyFurniture = 5 };

// For a cabinet, the arrow points at the sign above it. For a clerk, it points at the clerk's balloon.
constexpr ArrowPlace arrowPlaces[] = {
    {orderProducts, inFront::shop, ArrowPlace::any, anyStep, UIArrowAni::pointingLeft, {0, 90}, ArrowPlace::cabinet},
    {orderProducts, inFront::beautyProducts, ArrowPlace::any, anyStep, UIArrowAni::pointingLeft, {126, 153}},
    {giveWork, inFront::shop, ArrowPlace::any, anyStep, UIArrowAni::pointingLeft, {42, 78}, ArrowPlace::clerk},
    {giveWork, inFront::styleBook, ArrowPlace::any, anyStep, UIArrowAni::pointingLeft, {222, 130}},
    {learnLicence, inFront::shop, ArrowPlace::menuOpen, anyStep, UIArrowAni::pointingDown, {165, 30}},
    {learnLicence, inFront::shop, ArrowPlace::any, 0, UIArrowAni::pointingLeft, {60, 30}},
    {learnLicence, inFront::shop, ArrowPlace::any, 3, UIArrowAni::pointingLeft, {185, 128}},
    {learnLicence, inFront::licences, ArrowPlace::any, 0, UIArrowAni::pointingLeft, {114, 24}},
    {learnLicence, inFront::licences, ArrowPlace::any, 1, UIArrowAni::pointingUp, {462, 206}},
    {hireClerk, inFront::shop, ArrowPlace::menuOpen, anyStep, UIArrowAni::pointingDown, {110, 30}},
    {hireClerk, inFront::shop, ArrowPlace::any, anyStep, UIArrowAni::pointingLeft, {60, 30}},
    {hireClerk, inFront::staff, ArrowPlace::any, 0, UIArrowAni::pointingLeft, {376, 31}},
    {hireClerk, inFront::staff, ArrowPlace::any, 1, UIArrowAni::pointingUp, {462, 206}},
    {hireClerk, inFront::staff, ArrowPlace::any, 2, UIArrowAni::pointingDown, {200, 80}},
    {buyFurniture, inFront::shop, ArrowPlace::decorating, 2, UIArrowAni::pointingDown, {434, 22}},
    {buyFurniture, inFront::shop, ArrowPlace::menuOpen, anyStep, UIArrowAni::pointingDown, {30, 30}},
    {buyFurniture, inFront::shop, ArrowPlace::any, 0, UIArrowAni::pointingLeft, {60, 30}},
    {buyFurniture, inFront::shop, ArrowPlace::any, 3, UIArrowAni::pointingLeft, {55, 90}},
    // The arrow points at the same place in both steps, and there is no arrow in the steps 2 and 3.
    {buyFurniture, inFront::furnitureShop, ArrowPlace::any, 0, UIArrowAni::pointingLeft, {136, 20}},
    {buyFurniture, inFront::furnitureShop, ArrowPlace::any, 1, UIArrowAni::pointingLeft, {136, 20}},
};

/// Returns where the arrow points now, or null if this step of the tutorial has no arrow.
const ArrowPlace* findArrowPlace(int quest, int step) {
  const PlayState& playState = PlayState::current();
  const auto fits = [&](const ArrowPlace& arrowPlace) {
    const bool isInMode = arrowPlace.mode == ArrowPlace::any ||
                          (arrowPlace.mode == ArrowPlace::menuOpen ? playState.menu == PlayState::mainMenu
                                                                   : playState.isFurnishingShop);
    return arrowPlace.quest == quest && arrowPlace.screenInFront == playState.screenInFront && isInMode &&
           (arrowPlace.step == anyStep || arrowPlace.step == step);
  };
  const auto* arrowPlace = std::ranges::find_if(arrowPlaces, fits);
  return arrowPlace == std::end(arrowPlaces) ? nullptr : arrowPlace;
}

struct ArrowTarget {
  Point position;  // on the map's layer; (0, 0) for a fixed place
  IntPoint tile;
};

std::optional<ArrowTarget> firstCabinet() {
  const auto tile = CFurnitureMng::sharedMng()->GetPosFirstFurniture(furniture::cabinet);
  return tile ? std::optional(ArrowTarget{grid::positionOnMap(*tile), *tile}) : std::nullopt;
}

std::optional<ArrowTarget> clerkWithoutWork() {
  const auto& people = GCharacterManager::sharedManager()->getM_charInstance();
  const auto clerk = std::ranges::find_if(people, &GCharacter::isWaitingForWork);
  if (clerk == people.end()) return {};
  return ArrowTarget{(*clerk)->m_zupCharacter->position(), (*clerk)->m_currTile};
}

/// Returns the cabinet or clerk at which the arrow points, or nullopt if the shop has none. For a fixed place,
/// returns the corner from which `position` counts.
std::optional<ArrowTarget> findArrowTarget(const ArrowPlace& arrowPlace) {
  if (arrowPlace.target == ArrowPlace::fixedPlace) return ArrowTarget{};
  return arrowPlace.target == ArrowPlace::cabinet ? firstCabinet() : clerkWithoutWork();
}

/// Scrolls the map if the arrow's target is outside the window or behind the HUD. The target is a cabinet's sign or a
/// clerk's balloon, to the left of the arrow. `tile` is the tile of the cabinet or clerk.
void scrollIntoView(IntPoint tile, Point arrowPosition) {
  constexpr Size signSize{56, 48};
  const Node& map = *PlayStage::mapLayer();
  const Size windowSize = director::windowSize();
  const bool isInWindow =
      Rect{0, 0, windowSize.width, windowSize.height}.contains(map.toWindow().apply(arrowPosition));
  if (isInWindow && !Balloons::isUnderHud({arrowPosition.x - signSize.width, arrowPosition.y - signSize.height / 2,
                                           signSize.width, signSize.height}))
    return;
  // The balloon with the quest's progress covers almost the left half of the window, so the target has to appear at
  // the lower right. For this, the map shows another tile in the middle: one tile up from the target, and one to the
  // left. (The rows are only half a tile apart, so `twoUp` is the next tile straight up.)
  const IntPoint tileToCentre = grid::neighbour(grid::neighbour(tile, grid::twoUp), grid::left);
  CIsometricMap::sharedMap()->lookAt(tileToCentre, map.scaleX());
}

}  // namespace

QuestGuide* QuestGuide::getInstance() {
  static auto& guide = *new QuestGuide;
  return &guide;
}

void QuestGuide::SetArrowPosition() {
  const QuestBook& quests = *QuestBook::getInstance();
  PlayStage* stage = PlayStage::current();
  if (!stage || !quests.isTutorialRunning()) return;
  const QuestData& quest = *quests.get_cur_quest(questSlots::main);
  // If the quest is new, or is complete and has no step left, another arrow already points at its button
  // (UIQuestState.h).
  if (!quest.isAccepted || (quest.isComplete() && quests.arrowStep() == 0)) return;
  const ArrowPlace* arrowPlace = findArrowPlace(quest.number, quests.arrowStep());
  if (!arrowPlace) return;
  const auto target = findArrowTarget(*arrowPlace);
  const bool isOnMap = arrowPlace->target != ArrowPlace::fixedPlace;
  Node* screen = stage->currentScreen();  // the arrow slides in together with the screen
  Node* parent = isOnMap ? PlayStage::mapLayer() : screen ? screen : stage;
  if (!target || !parent) return HideArrowPositon();

  const Point arrowPosition = target->position + arrowPlace->position;
  const bool isShown = isArrowShown_ && arrow_->isVisible() && arrow_->parent() == parent;
  if (isShown && arrowPosition_ == arrowPosition) return;  // so that the arrow's movement doesn't start again
  if (isOnMap && !isShown) scrollIntoView(target->tile, arrowPosition);
  if (!arrow_) arrow_ = new UIArrowAni;
  if (arrow_->parent() != parent) {
    constexpr int arrowTag = 71;
    arrow_->removeFromParent();
    parent->addChild(arrow_, stageOrder::guideArrow, arrowTag);
  }
  arrow_->setMoveAni(arrowPlace->direction, arrowPosition);
  arrowPosition_ = arrowPosition;
  isArrowShown_ = true;
}

void QuestGuide::update() {
  const QuestData* quest = QuestBook::getInstance()->get_cur_quest(questSlots::main);
  if (quest && !quest->isComplete() && PlayState::current().screenInFront == inFront::shop) SetArrowPosition();
}

void QuestGuide::HideArrowPositon() {
  if (!isArrowShown_) return;
  isArrowShown_ = false;
  arrow_->removeFromParent();
}

void QuestGuide::ShowLimitBalloon() {
  PlayStage* stage = PlayStage::current();
  if (!stage || !QuestBook::getInstance()->isTutorialRunning()) return;
  if (!levelBalloons_) levelBalloons_ = new UIMenuBalloon;
  constexpr int balloonTag = 70;
  if (!levelBalloons_->parent()) stage->addChild(levelBalloons_, stageOrder::hud, balloonTag);
}

void QuestGuide::HideLimitBalloon() {
  if (!levelBalloons_) return;
  levelBalloons_->removeFromParent();
  levelBalloons_ = nullptr;  // created anew each time, because the texts depend on the player's level
}

void QuestGuide::clear() {
  HideArrowPositon();
  HideLimitBalloon();
}
