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
struct Signpost {
  enum Mode { any, menuOpen, decorating };  // `menuOpen`: the main menu is open; `decorating`: the player furnishes
  enum Target { fixedPlace, cabinet, clerk };  // for `cabinet` and `clerk`, `position` is relative to them

  int quest;  // a TutorialQuest
  int frontState;
  Mode mode;
  // How far the player is inside the screen (QuestBook::arrowStep), or anyStep. Each screen begins with 0. In the
  // shop, 3 is a small menu over the main menu.
  int step;
  UIArrowAni::Direction direction;
  Point position;
  Target target = fixedPlace;
};

/// The quests of the tutorial, by their numbers.
enum TutorialQuest { orderProducts = 1, giveWork = 2, learnLicence = 3, hireClerk = 4, buyFurniture = 5 };

// On the map, the arrow points at the cabinet's sign and at the clerk's balloon.
constexpr Signpost signposts[] = {
    {orderProducts, inFront::shop, Signpost::any, anyStep, UIArrowAni::right, {0, 90}, Signpost::cabinet},
    {orderProducts, inFront::beautyProducts, Signpost::any, anyStep, UIArrowAni::right, {126, 153}},
    {giveWork, inFront::shop, Signpost::any, anyStep, UIArrowAni::right, {42, 78}, Signpost::clerk},
    {giveWork, inFront::styleBook, Signpost::any, anyStep, UIArrowAni::right, {222, 130}},
    {learnLicence, inFront::shop, Signpost::menuOpen, anyStep, UIArrowAni::down, {165, 30}},
    {learnLicence, inFront::shop, Signpost::any, 0, UIArrowAni::right, {60, 30}},
    {learnLicence, inFront::shop, Signpost::any, 3, UIArrowAni::right, {185, 128}},
    {learnLicence, inFront::licences, Signpost::any, 0, UIArrowAni::right, {114, 24}},
    {learnLicence, inFront::licences, Signpost::any, 1, UIArrowAni::up, {462, 206}},
    {hireClerk, inFront::shop, Signpost::menuOpen, anyStep, UIArrowAni::down, {110, 30}},
    {hireClerk, inFront::shop, Signpost::any, anyStep, UIArrowAni::right, {60, 30}},
    {hireClerk, inFront::staff, Signpost::any, 0, UIArrowAni::right, {376, 31}},
    {hireClerk, inFront::staff, Signpost::any, 1, UIArrowAni::up, {462, 206}},
    {hireClerk, inFront::staff, Signpost::any, 2, UIArrowAni::down, {200, 80}},
    {buyFurniture, inFront::shop, Signpost::decorating, 2, UIArrowAni::down, {434, 22}},
    {buyFurniture, inFront::shop, Signpost::menuOpen, anyStep, UIArrowAni::down, {30, 30}},
    {buyFurniture, inFront::shop, Signpost::any, 0, UIArrowAni::right, {60, 30}},
    {buyFurniture, inFront::shop, Signpost::any, 3, UIArrowAni::right, {55, 90}},
    {buyFurniture, inFront::furnitureShop, Signpost::any, 0, UIArrowAni::right, {136, 20}},
    {buyFurniture, inFront::furnitureShop, Signpost::any, 1, UIArrowAni::right, {136, 20}},
};

const Signpost* signpostFor(int quest, int step) {
  const PlayState& playState = PlayState::current();
  const auto fits = [&](const Signpost& signpost) {
    const bool isInMode =
        signpost.mode == Signpost::any ||
        (signpost.mode == Signpost::menuOpen ? playState.menu == PlayState::mainMenu : playState.isFurnishingShop);
    return signpost.quest == quest && signpost.frontState == playState.screenInFront && isInMode &&
           (signpost.step == anyStep || signpost.step == step);
  };
  const auto* signpost = std::ranges::find_if(signposts, fits);
  return signpost == std::end(signposts) ? nullptr : signpost;
}

struct ArrowTarget {
  Point position;  // on the map's layer
  IntPoint tile;
};

std::optional<ArrowTarget> firstCabinet() {
  const auto tile = CFurnitureMng::sharedMng()->GetPosFirstFurniture(furniture::cabinet);
  return tile ? std::optional(ArrowTarget{grid::positionOnMap(*tile), *tile}) : std::nullopt;
}

std::optional<ArrowTarget> clerkWithoutWork() {
  const auto& people = GCharacterManager::sharedManager()->getM_charInstance();
  const auto clerk = std::ranges::find_if(people, &GCharacter::needsWork);
  if (clerk == people.end()) return {};
  return ArrowTarget{(*clerk)->m_zupCharacter->position(), (*clerk)->m_currTile};
}

/// What the arrow points at; nullopt if the shop has no such cabinet or clerk.
std::optional<ArrowTarget> targetOf(const Signpost& signpost) {
  if (signpost.target == Signpost::fixedPlace) return ArrowTarget{};
  return signpost.target == Signpost::cabinet ? firstCabinet() : clerkWithoutWork();
}

/// Moves the map if the player can't see what the arrow points at: the cabinet's sign or the clerk's balloon, to the
/// left of the arrow. It may be outside the window or behind the HUD.
void scrollIntoView(IntPoint tile, Point arrowPosition) {
  constexpr Size signSize{56, 48};
  const Node& map = *PlayStage::mapLayer();
  const Size windowSize = director::windowSize();
  const bool isInWindow =
      Rect{0, 0, windowSize.width, windowSize.height}.contains(map.toWindow().apply(arrowPosition));
  if (isInWindow && !Balloons::isUnderHud({arrowPosition.x - signSize.width, arrowPosition.y - signSize.height / 2,
                                           signSize.width, signSize.height}))
    return;
  // The quest's progress, at the left, reaches almost to the middle of the window. So the tile to the upper left is
  // centred, and the arrow's tile appears further right and further down. (`twoUp` is the tile exactly above.)
  const IntPoint tileToCentre = grid::neighbour(grid::neighbour(tile, grid::twoUp), grid::left);
  CIsometricMap::sharedMap()->lookAt(tileToCentre, map.scaleX());
}

}  // namespace

QuestGuide* QuestGuide::getInstance() {
  static auto& guide = *new QuestGuide;
  return &guide;
}

/// Moves the arrow to what the player should tap now.
void QuestGuide::SetArrowPosition() {
  const QuestBook& quests = *QuestBook::getInstance();
  PlayStage* stage = PlayStage::current();
  if (!stage || !quests.isTutorialRunning()) return;
  const QuestData& quest = *quests.get_cur_quest(questSlots::main);
  // A new or completed quest already has an arrow beside its own button (UIQuestState.h).
  if (!quest.isAccepted || (quest.isComplete() && quests.arrowStep() == 0)) return;
  const Signpost* signpost = signpostFor(quest.number, quests.arrowStep());
  if (!signpost) return;
  const auto target = targetOf(*signpost);
  const bool isOnMap = signpost->target != Signpost::fixedPlace;
  Node* screen = stage->currentScreen();  // the arrow slides in together with the screen
  Node* parent = isOnMap ? PlayStage::mapLayer() : screen ? screen : stage;
  if (!target || !parent) return HideArrowPositon();

  const Point arrowPosition = target->position + signpost->position;
  const bool isShown = isArrowShown_ && arrow_->isVisible() && arrow_->parent() == parent;
  if (isShown && arrowPosition_ == arrowPosition) return;  // otherwise the arrow's movement would start again
  if (isOnMap && !isShown) scrollIntoView(target->tile, arrowPosition);
  if (!arrow_) arrow_ = new UIArrowAni;
  if (arrow_->parent() != parent) {
    constexpr int tag = 71;
    arrow_->removeFromParent();
    parent->addChild(arrow_, stageOrder::guideArrow, tag);
  }
  arrow_->setMoveAni(signpost->direction, arrowPosition);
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

/// Shows the levels at which the locked menus open.
void QuestGuide::ShowLimitBalloon() {
  PlayStage* stage = PlayStage::current();
  if (!stage || !QuestBook::getInstance()->isTutorialRunning()) return;
  if (!limitBalloon_) limitBalloon_ = new UIMenuBalloon;
  constexpr int tag = 70;
  if (!limitBalloon_->parent()) stage->addChild(limitBalloon_, stageOrder::hud, tag);
}

void QuestGuide::HideLimitBalloon() {
  if (!limitBalloon_) return;
  limitBalloon_->removeFromParent();
  limitBalloon_ = nullptr;  // its text depends on the player's level
}

void QuestGuide::clear() {
  HideArrowPositon();
  HideLimitBalloon();
}
