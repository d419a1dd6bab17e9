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
  enum Mode { any, menuOpen, decorating };
  enum Target { fixedPlace, cabinet, clerk };  // for `cabinet` and `clerk`, `at` is relative to them

  int quest;
  int popupState;
  Mode mode;
  int step;
  UIArrowAni::Direction direction;
  Point at;
  Target target = fixedPlace;
};

constexpr Signpost signposts[] = {
    {1, inFront::shop, Signpost::any, anyStep, UIArrowAni::right, {0, 90}, Signpost::cabinet},  // beside its sign
    {1, inFront::beautyProducts, Signpost::any, anyStep, UIArrowAni::right, {126, 153}},
    {2, inFront::shop, Signpost::any, anyStep, UIArrowAni::right, {42, 78}, Signpost::clerk},  // beside his balloon
    {2, inFront::styleBook, Signpost::any, anyStep, UIArrowAni::right, {222, 130}},
    {3, inFront::shop, Signpost::menuOpen, anyStep, UIArrowAni::down, {165, 30}},
    {3, inFront::shop, Signpost::any, 0, UIArrowAni::right, {60, 30}},
    {3, inFront::shop, Signpost::any, 3, UIArrowAni::right, {185, 128}},
    {3, inFront::licences, Signpost::any, 0, UIArrowAni::right, {114, 24}},
    {3, inFront::licences, Signpost::any, 1, UIArrowAni::up, {462, 206}},
    {4, inFront::shop, Signpost::menuOpen, anyStep, UIArrowAni::down, {110, 30}},
    {4, inFront::shop, Signpost::any, anyStep, UIArrowAni::right, {60, 30}},
    {4, inFront::staff, Signpost::any, 0, UIArrowAni::right, {376, 31}},
    {4, inFront::staff, Signpost::any, 1, UIArrowAni::up, {462, 206}},
    {4, inFront::staff, Signpost::any, 2, UIArrowAni::down, {200, 80}},
    {5, inFront::shop, Signpost::decorating, 2, UIArrowAni::down, {434, 22}},
    {5, inFront::shop, Signpost::menuOpen, anyStep, UIArrowAni::down, {30, 30}},
    {5, inFront::shop, Signpost::any, 0, UIArrowAni::right, {60, 30}},
    {5, inFront::shop, Signpost::any, 3, UIArrowAni::right, {55, 90}},
    {5, inFront::furnitureShop, Signpost::any, 0, UIArrowAni::right, {136, 20}},
    {5, inFront::furnitureShop, Signpost::any, 1, UIArrowAni::right, {136, 20}},
};

const Signpost* signpostFor(int quest, int step) {
  const PlayState& now = PlayState::current();
  const auto fits = [&](const Signpost& post) {
    const bool isInMode = post.mode == Signpost::any ||
                          (post.mode == Signpost::menuOpen ? now.menu == PlayState::subMenu : now.isInteriorMode);
    return post.quest == quest && post.popupState == now.popupState && isInMode &&
           (post.step == anyStep || post.step == step);
  };
  const auto* post = std::ranges::find_if(signposts, fits);
  return post == std::end(signposts) ? nullptr : post;
}

struct ArrowTarget {
  Point place;  // on the map's layer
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
std::optional<ArrowTarget> targetOf(const Signpost& post) {
  if (post.target == Signpost::fixedPlace) return ArrowTarget{};
  return post.target == Signpost::cabinet ? firstCabinet() : clerkWithoutWork();
}

/// Moves the map if the bubble left of the arrow isn't visible, because it is outside the window or behind the HUD.
void scrollIntoView(IntPoint tile, Point arrow) {
  constexpr Size bubble{56, 48};
  const Node& map = *PlayStage::mapLayer();
  const Size window = director::windowSize();
  const bool isInWindow = Rect{0, 0, window.width, window.height}.contains(map.toWindow().apply(arrow));
  if (isInWindow &&
      !Balloons::isUnderHud({arrow.x - bubble.width, arrow.y - bubble.height / 2, bubble.width, bubble.height}))
    return;
  // The quest's progress, at the left, reaches almost to the middle of the window. So the map shows the tile further
  // right and further down.
  const IntPoint middle = grid::neighbour(grid::neighbour(tile, grid::twoUp), grid::left);
  CIsometricMap::sharedMap()->lookAt(middle, map.scaleX());
}

}  // namespace

QuestGuide* QuestGuide::getInstance() {
  static auto& guide = *new QuestGuide;
  return &guide;
}

void QuestGuide::SetArrowPosition() {
  const QuestBook& quests = *QuestBook::getInstance();
  PlayStage* play = PlayStage::current();
  if (!play || !quests.isTutorialRunning()) return;
  const QuestData& quest = *quests.get_cur_quest(questSlots::main);
  if (!quest.isRead || (quest.isComplete() && quests.arrowStep() == 0)) return;
  const Signpost* post = signpostFor(quest.number, quests.arrowStep());
  if (!post) return;
  const auto thing = targetOf(*post);
  const bool isOnMap = post->target != Signpost::fixedPlace;
  Node* screen = play->screen();  // the arrow slides in together with the screen
  Node* parent = isOnMap ? PlayStage::mapLayer() : screen ? screen : play;
  if (!thing || !parent) return HideArrowPositon();

  const Point point = thing->place + post->at;
  const bool isShown = isArrowShown_ && arrow_->isVisible() && arrow_->parent() == parent;
  if (isShown && arrowPlace_ == point) return;  // otherwise the arrow's movement would start again
  if (isOnMap && !isShown) scrollIntoView(thing->tile, point);
  if (!arrow_) arrow_ = new UIArrowAni;
  if (arrow_->parent() != parent) {
    constexpr int tag = 71;
    arrow_->removeFromParent();
    parent->addChild(arrow_, stageOrder::guideArrow, tag);
  }
  arrow_->setMoveAni(post->direction, point);
  arrowPlace_ = point;
  isArrowShown_ = true;
}

void QuestGuide::update() {
  const QuestData* quest = QuestBook::getInstance()->get_cur_quest(questSlots::main);
  if (quest && !quest->isComplete() && PlayState::current().popupState == inFront::shop) SetArrowPosition();
}

void QuestGuide::HideArrowPositon() {
  if (!isArrowShown_) return;
  isArrowShown_ = false;
  arrow_->removeFromParent();
}

void QuestGuide::ShowLimitBalloon() {
  PlayStage* play = PlayStage::current();
  if (!play || !QuestBook::getInstance()->isTutorialRunning()) return;
  if (!limitBalloon_) limitBalloon_ = new UIMenuBalloon;
  constexpr int tag = 70;
  if (!limitBalloon_->parent()) play->addChild(limitBalloon_, stageOrder::hud, tag);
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
