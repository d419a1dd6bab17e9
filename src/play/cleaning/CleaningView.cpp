#include "src/play/cleaning/CleaningView.h"

#include "engine/Actions.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/PlayState.h"
#include "src/data/ZupSoundManager.h"
#include "src/play/cleaning/DirtyThing.h"
#include "src/ui/PlayStage.h"
#include "src/ui/cZupSprite.h"

namespace {

constexpr char folder[] = "UI_Resources/Image_UI_Clean/";

/// A cleaning tool at work: its film strip in `picture`, and its sound.
struct CleaningTool {
  const char* picture;
  int frameCount;
  int sound;
};
constexpr CleaningTool broom{"clean3", 5, 23}, mop{"clean2", 5, 22}, duster{"clean1", 3, 22};
constexpr std::array<CleaningTool, DirtyThing::kindCount> toolsByRubbishKind{broom, broom, broom, mop, mop, duster};

Sprite* addPicture(Node& counter, const std::string& picture, Point position) {
  Sprite* sprite = ZupUtility::makeZupSprite(picture, folder, position, {0, 0});
  if (sprite) counter.addChild(sprite);
  return sprite;
}

const char* digitPicture(int number) { return MakeStr("allclean%d", number); }

}  // namespace

CleaningView::~CleaningView() { hideCounter(); }

void CleaningView::showSweeping(const DirtyThing& thing) {
  constexpr float secondsPerFrame = 0.1f, scale = 0.7f;
  constexpr Point aboveRubbish{0, 18};
  const CleaningTool& tool = toolsByRubbishKind[static_cast<size_t>(thing.kind())];
  playEffect(tool.sound);
  const auto frames = frames::split(ZupUtility::initTexture(tool.picture, folder), tool.frameCount);
  toolSprite_ = new cZupSprite(frames.front());
  toolSprite_->setScale(scale);
  toolSprite_->setPosition(thing.position() + aboveRubbish);
  toolSprite_->run(actions::sequence({actions::animate(frames, secondsPerFrame), actions::removeNode()}));
  if (Node* map = PlayStage::mapLayer()) map->addChild(toolSprite_, mapOrder::overFurniture);
}

bool CleaningView::isSweeping() const { return toolSprite_ && toolSprite_->parent(); }

void CleaningView::showCounter(int total) {
  hideCounter();
  PlayStage* stage = PlayStage::current();
  if (!stage) return;
  // In the player's own shop, the title and the numbers stand side by side, between the upper corners of the HUD. In
  // a friend's shop, the counter is beside the friend's card, with the numbers below the title.
  struct Place {
    Point title, numbers;  // `numbers` is relative to `title`
    float scale;
  };
  constexpr Place inOwnShop{{160, 264}, {98, 3}, 0.85f}, inFriendShop{{216, 287}, {21, -35}, 1};
  const Place& place = isVisitingFriend() ? inFriendShop : inOwnShop;
  counter_ = new Node;
  counter_->setPosition(place.title);
  counter_->setScale(place.scale);
  addPicture(*counter_, "allclean_s", {0, 0});
  remainingDigit_ = addPicture(*counter_, digitPicture(total), place.numbers);
  addPicture(*counter_, "allclean_slash", place.numbers + Point{22, 0});
  addPicture(*counter_, digitPicture(total), place.numbers + Point{47, 0});
  stage->addChild(counter_, stageOrder::cleaning);
}

void CleaningView::setPiecesLeft(int count) {
  if (remainingDigit_) remainingDigit_->setTexture(ZupUtility::initTexture(digitPicture(count), folder));
}

void CleaningView::hideCounter() {
  if (counter_) counter_->removeFromParent();
  counter_ = nullptr;
  remainingDigit_ = nullptr;
}

void CleaningView::setCounterVisible(bool isVisible) {
  if (counter_) counter_->setVisible(isVisible);
}
