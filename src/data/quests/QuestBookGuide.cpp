#include <algorithm>
#include <optional>

#include "src/app/ZupUtility.h"
#include "src/data/FurnitureKind.h"
#include "src/data/PlayState.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/play/GameScene.h"
#include "src/play/hud/GameSceneUI.h"
#include "src/play/hud/UIArrowAni.h"
#include "src/play/hud/UIMenuBalloon.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/furniture/Furniture.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacterManager.h"

namespace {

// Popup states
constexpr int shop = 1, licences = 3, staff = 5, furnitureShop = 9, products = 10, styleBook = 11;

constexpr int anyStep = -1;

/// Where the arrow points. The first row that fits holds.
struct Signpost {
  enum Mode { any, menuOpen, decorating };
  enum Target { place, shelf, clerk };  // the last two are on the map, and the point is counted from them

  int quest;
  int popupState;
  Mode mode;
  int step;
  UIArrowAni::Direction direction;
  Point at;
  Target target = place;
};

constexpr Signpost signposts[] = {
    {1, shop, Signpost::any, anyStep, UIArrowAni::down, {0, 30}, Signpost::shelf},
    {1, products, Signpost::any, anyStep, UIArrowAni::up, {60, 110}},
    {2, shop, Signpost::any, anyStep, UIArrowAni::down, {0, 20}, Signpost::clerk},
    {2, styleBook, Signpost::any, anyStep, UIArrowAni::down, {155, 198}},
    {3, shop, Signpost::menuOpen, anyStep, UIArrowAni::down, {165, 30}},
    {3, shop, Signpost::any, 0, UIArrowAni::right, {60, 30}},
    {3, shop, Signpost::any, 3, UIArrowAni::right, {185, 128}},
    {3, licences, Signpost::any, 0, UIArrowAni::down, {75, 30}},
    {3, licences, Signpost::any, 1, UIArrowAni::up, {464, 210}},
    {4, shop, Signpost::menuOpen, anyStep, UIArrowAni::down, {110, 30}},
    {4, shop, Signpost::any, anyStep, UIArrowAni::right, {60, 30}},
    {4, staff, Signpost::any, 0, UIArrowAni::down, {320, 30}},
    {4, staff, Signpost::any, 1, UIArrowAni::up, {464, 210}},
    {4, staff, Signpost::any, 2, UIArrowAni::down, {200, 80}},
    {5, shop, Signpost::decorating, 2, UIArrowAni::down, {434, 22}},
    {5, shop, Signpost::menuOpen, anyStep, UIArrowAni::down, {30, 30}},
    {5, shop, Signpost::any, 0, UIArrowAni::right, {60, 30}},
    {5, shop, Signpost::any, 3, UIArrowAni::right, {55, 90}},
    {5, furnitureShop, Signpost::any, 0, UIArrowAni::down, {77, 110}},
    {5, furnitureShop, Signpost::any, 1, UIArrowAni::down, {75, 160}},
};

const Signpost* signpostFor(int quest, int step, const GameScene& play) {
  const auto fits = [&](const Signpost& post) {
    const bool isInMode =
        post.mode == Signpost::any ||
        (post.mode == Signpost::menuOpen ? PlayState::current().isOtherMenuOpen : play.getM_isInteriorMode());
    return post.quest == quest && post.popupState == play.getGamePopupState() && isInMode &&
           (post.step == anyStep || post.step == step);
  };
  const auto* post = std::ranges::find_if(signposts, fits);
  return post == std::end(signposts) ? nullptr : post;
}

/// Nothing when there is no such object in the shop.
std::optional<Point> pointOf(const Signpost& post) {
  constexpr int firstClerk = 1;
  if (post.target == Signpost::place) return post.at;
  const IntPoint tile = post.target == Signpost::shelf
                            ? CFurnitureMng::sharedMng()->GetPosFirstFurniture(furniture::cabinet)
                            : GCharacterManager::sharedManager()->GetPosClerk(firstClerk);
  if (tile == IntPoint()) return {};
  return CIsometricMap::sharedMap()->getTilePoint(tile.x, tile.y) + post.at;
}

/// From here on the menus are open, whatever the tutorial.
constexpr int experienced = 10;

bool isExperienced() { return ZupGameData::sharedData()->getM_level() >= experienced; }

}  // namespace

void QuestBook::SetArrowPosition() {
  GameScene* play = ZupUtility::getGameScene();
  if (!play || !IsOnTutorial() || mainSlot().state == ended) return;
  const QuestData& quest = *mainSlot().quest;
  if (!quest.isRead || (quest.isComplete() && arrowStep_ == 0)) return;
  const Signpost* post = signpostFor(quest.number, arrowStep_, *play);
  if (!post) return;
  const auto point = pointOf(*post);
  Node* parent = post->target == Signpost::place ? play : play->getLayerMap();
  if (!point || !parent) return HideArrowPositon();

  if (!arrow_) {
    arrow_ = new UIArrowAni;
    arrow_->AddSprite();
  }
  if (arrow_->parent() != parent) {
    constexpr int z = 451, tag = 71;
    arrow_->removeFromParent();
    parent->addChild(arrow_, z, tag);
  }
  arrow_->setMoveAni(post->direction, *point);
  isArrowShown_ = true;
}

void QuestBook::HideArrowPositon() {
  if (!isArrowShown_) return;
  isArrowShown_ = false;
  arrow_->stopAni();
  arrow_->removeFromParent();
}

void QuestBook::CodiArrowInfo(int slot, bool isThere) {
  const QuestData* quest = get_cur_quest(slot);
  arrowStep_ = quest && quest->number == lastTutorialQuest && !quest->isComplete() && !isThere ? 1 : 0;
}

void QuestBook::ShowLimitBalloon() {
  GameScene* play = ZupUtility::getGameScene();
  if (!play || !IsOnTutorial() || mainSlot().state == ended) return;
  if (!limitBalloon_) limitBalloon_ = new UIMenuBalloon;
  constexpr int z = 6, tag = 70;
  if (!limitBalloon_->parent()) play->addChild(limitBalloon_, z, tag);
}

void QuestBook::HideLimitBalloon() {
  if (limitBalloon_) limitBalloon_->removeFromParent();
}

bool QuestBook::IsOnTutorial() const {
  const auto& quest = mainSlot().quest;
  return quest && quest->number >= 1 && quest->number <= lastTutorialQuest;
}

bool QuestBook::IsTutorialQuest() const { return !mainSlot().quest || (IsOnTutorial() && mainSlot().state != ended); }

bool QuestBook::IsQuestActive(int number, int readNumber) const {
  const auto& quest = mainSlot().quest;
  if (!quest) return mainSlot().state == ended;
  return quest->number > number || (quest->number == readNumber && quest->isRead);
}

bool QuestBook::HoldSubMenuForTutorial(int type, int index) const {
  enum Menu { decoration = 1, clerks = 2, licenceMenu = 3 };
  if (!IsOnTutorial() || mainSlot().state == ended || isExperienced()) return false;
  const QuestData& quest = *mainSlot().quest;
  if (!quest.isRead) return true;
  switch (type) {
    case decoration: return quest.number != 5;
    case clerks: return quest.number != 4;
    case licenceMenu: return quest.number != 3 || index != 0;
    default: return true;
  }
}

bool QuestBook::HoldScrollForQuest(int step, int) const {
  if (!IsOnTutorial() || mainSlot().state == ended || isExperienced()) return false;
  return mainSlot().quest->number == step && !mainSlot().quest->isComplete();
}

bool QuestBook::HoldMenuInBtnForQuest(int type, int index) const {
  enum Screen { staffScreen = 4, decorationMode = 5 };
  if (!IsOnTutorial() || mainSlot().state == ended || isExperienced()) return false;
  const QuestData& quest = *mainSlot().quest;
  // Furniture was placed: it can't be sold again before the quest is over.
  if (quest.isComplete()) return type == decorationMode && quest.number == 5 && (index == 3 || index == 4);
  if (type == staffScreen && quest.number == 4) return index != 4;
  return type == decorationMode && quest.number == 5 && index != 1;
}
